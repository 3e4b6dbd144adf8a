import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Chromium without windows, where the system has it as a program of its own: a page costs it half as much. */
export const findHeadless = (): string | undefined =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, 'chromium-headless-shell'))
    .find((path) => existsSync(path));
