import type { ShellPlatform } from '../../shared/contract/shell.ts';

const SYSTEMS: Partial<Record<NodeJS.Platform, ShellPlatform>> = { darwin: 'mac', win32: 'windows' };

export const thisSystem = (): ShellPlatform => SYSTEMS[process.platform] ?? 'linux';
