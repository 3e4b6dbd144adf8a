/** Starting with the computer: an entry in the person's autostart folder on Linux, the system's own list elsewhere. */
import { existsSync, rmSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import type { Program } from '../platform/platform.ts';
import { replaceFile } from './files.ts';

const ARGS = ['--hidden'];
const entryFile = (): string => join(homedir(), '.config/autostart/xavo-radovoriz.desktop');

export function opensAtLogin(program: Program): boolean {
  try {
    return program.system === 'linux' ? existsSync(entryFile()) : program.opensAtLogin(ARGS);
  } catch {
    return false;
  }
}

export function setOpensAtLogin(program: Program, on: boolean): void {
  try {
    if (program.system !== 'linux') program.setOpensAtLogin(on, ARGS);
    else if (on) replaceFile(entryFile(), autostartEntry(program.command));
    else rmSync(entryFile(), { force: true });
  } catch {
    // The page is told what really holds.
  }
}

export function autostartEntry(command: readonly string[]): string {
  const lines = [
    '[Desktop Entry]',
    'Type=Application',
    'Name=Xavo Radovoriz',
    `Exec=${[...command.map(quoted), ...ARGS].join(' ')}`,
    'Icon=xavo-messenger',
    'X-GNOME-Autostart-enabled=true',
    'Terminal=false',
  ];
  return lines.map((line) => `${line}\n`).join('');
}

/** An argument as such files want it: first quoted as in a shell, then escaped as any text of the file. */
function quoted(argument: string): string {
  const inQuotes = argument.replace(/["`$\\]/g, '\\$&').replaceAll('%', '%%');
  return `"${inQuotes.replaceAll('\\', '\\\\').replaceAll('\n', '\\n')}"`;
}
