import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { replaceFile } from './files.ts';

test('what could not be put in its place lies nowhere else', () => {
  const folder = mkdtempSync(join(tmpdir(), 'xavo-files-'));
  mkdirSync(join(folder, 'account.key/in-the-way'), { recursive: true });
  expect(() => replaceFile(join(folder, 'account.key'), 'secret')).toThrow();
  expect(readdirSync(folder)).toEqual(['account.key']);
  rmSync(folder, { recursive: true });
});
