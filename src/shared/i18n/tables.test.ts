import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { expect, test } from 'vitest';
import { faults, type Rules } from './check.ts';
import type { Table } from './index.ts';
import { LANGS } from './languages.ts';
import { readTableFile, tableFile } from './table-file.ts';

const read = (name: string): unknown =>
  JSON.parse(readFileSync(new URL(`./${name}.json`, import.meta.url), 'utf8'));

test.each(LANGS.filter((code) => code !== 'en'))('the table of %s says what it should', (code) => {
  const file = tableFile(code, read(`tables/${code}`) as Table);
  const table = readTableFile(file);
  expect(faults(table, read(`rules/${code}`) as Rules)).toEqual([]);
  runInNewContext(file, { XavoI18n: { add: (...page: unknown[]) => expect(page).toEqual([code, table]) } });
  expect.assertions(2);
});
