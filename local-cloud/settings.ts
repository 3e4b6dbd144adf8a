/**
 * What the cloud answers from configuration: `cloud.json` in the data folder, read at each question, so that a
 * new notice or release shows without a restart.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { WhereAnswer } from '../src/shared/contract/cloud.ts';
import type { Fields } from './readers.ts';

export interface Settings {
  /** The place given for every connection. */
  where: WhereAnswer;
  /** Told once to every installation that says hello: {id, kind, title, body, button, url}. */
  notice?: Fields;
  /** The newest release: {version, date, notes: {language: text}, url}. */
  release?: Fields;
}

const { version } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'));

const DEFAULT: Settings = {
  release: { version, date: '', notes: {}, url: '' },
  where: { lat: 38.7223, lon: -9.1393, city: 'Lisbon', region: 'Lisbon', country: 'Portugal' },
};

export function readSettings(data: string | undefined, given: Partial<Settings> | undefined): Settings {
  return { ...DEFAULT, ...(data ? readFile(join(data, 'cloud.json')) : {}), ...given };
}

function readFile(path: string): Partial<Settings> {
  let text: string;
  try {
    text = readFileSync(path, 'utf8');
  } catch {
    return {};
  }
  try {
    return JSON.parse(text);
  } catch (error) {
    console.error(`${path} is not read: ${error instanceof Error ? error.message : error}`);
    return {};
  }
}
