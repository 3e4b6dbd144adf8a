import { execFile } from 'node:child_process';

/** What a command of the system answers; empty when it fails or takes longer than it may. */
export type RunCommand = (path: string, args: string[], ms: number) => Promise<string>;

export const runCommand: RunCommand = (path, args, timeout) =>
  new Promise((resolve) => {
    execFile(path, args, { timeout }, (error, answer) => resolve(error ? '' : answer.trim()));
  });
