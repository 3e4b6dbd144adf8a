import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { attach, pick, set } from '../../shared/i18n/index.ts';
import { readTableFile, tableFileName } from '../../shared/i18n/table-file.ts';

export function readTablesFrom(folder: string): void {
  attach({ read: (code) => readTableFile(readFileSync(join(folder, tableFileName(code)), 'utf8')) });
}

/** The language of menus and notices: the one chosen, else the system's. */
export function applyLang(choice: unknown, system: string[]): void {
  set(typeof choice === 'string' && choice && choice !== 'auto' ? choice : pick(system));
}
