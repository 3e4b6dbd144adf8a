/** Readers of what comes from outside: they give a clean value or nothing. */
import type { AccountId } from '../src/shared/contract/ids.ts';

const HOUR = 3_600_000;
/** How long the cloud keeps messages and media. */
export const LIFE = 48 * HOUR;

export const isAccountId = (text: unknown): text is AccountId =>
  typeof text === 'string' && /^[0-9a-f]{64}$/.test(text);

export type Fields = Record<string, unknown>;

/** The fields of a JSON object; none when the bytes hold anything else. */
export function readFields(bytes: Buffer): Fields {
  try {
    const value: unknown = JSON.parse(bytes.toString('utf8'));
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Fields) : {};
  } catch {
    return {};
  }
}
