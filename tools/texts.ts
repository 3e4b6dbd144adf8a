/**
 * Puts the tables of all languages into the order of the interface's texts, takes out what is no text any more, and
 * names what has yet to be translated. Run it after adding a text and its translations, anywhere in the tables:
 * `npx tsx tools/texts.ts`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Table } from '../src/shared/i18n/index.ts';
import { LANGS } from '../src/shared/i18n/languages.ts';
import { tableText } from '../src/shared/i18n/table-file.ts';
import { TEXTS } from '../src/shared/i18n/texts.ts';

const missing = new Map<string, string[]>();

for (const code of LANGS.filter((lang) => lang !== 'en')) {
  const path = fileURLToPath(new URL(`../src/shared/i18n/tables/${code}.json`, import.meta.url));
  const table = JSON.parse(readFileSync(path, 'utf8')) as Table;
  const sorted: Record<string, string> = {};
  for (const text of TEXTS) {
    const translation = table[text];
    if (translation === undefined) missing.set(text, [...(missing.get(text) ?? []), code]);
    else sorted[text] = translation;
  }
  writeFileSync(path, `${tableText(sorted)}\n`);
}

for (const [text, codes] of missing) console.log(`missing: "${text}" in ${codes.join(', ')}`);
if (missing.size > 0) process.exitCode = 1;
