/** What the usage ping tells of this computer. */
import { hostname, release } from 'node:os';
import type { ShellPlatform } from '../../shared/contract/shell.ts';
import type { RunCommand } from './command.ts';

export interface Computer {
  name: string;
  model: string;
  os: string;
}

const NAME = 80;
const MODEL = 40;
const LIMIT_MS = 3_000;
/** The first build that calls itself 11. */
const WINDOWS_11 = 22_000;

/** `version` is the system's own, or the kernel's where the system has none. */
export async function learnComputer(
  system: ShellPlatform,
  version: string,
  run: RunCommand,
): Promise<Computer> {
  if (system === 'mac') {
    const [name, model] = await Promise.all([
      run('/usr/sbin/scutil', ['--get', 'ComputerName'], LIMIT_MS),
      run('/usr/sbin/sysctl', ['-n', 'hw.model'], LIMIT_MS),
    ]);
    return {
      os: `macOS ${version || release()}`,
      name: name.trim().slice(0, NAME),
      model: model
        .trim()
        .replace(/[^\w ,.-]/g, '')
        .slice(0, MODEL),
    };
  }
  if (system === 'linux')
    return { os: `Linux ${version || release()}`, name: hostname().slice(0, NAME), model: '' };
  const build = Number(version.split('.')[2]) || 0;
  return {
    os: `Windows ${build >= WINDOWS_11 ? 11 : 10} (${build})`,
    name: (process.env.COMPUTERNAME || hostname()).slice(0, NAME),
    model: '',
  };
}
