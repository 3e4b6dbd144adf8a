/** What the device's records of an account are called. Who clears up after an account finds all of them by it. */
import type { AccountId } from '../../contract/ids.ts';

/**
 * The account itself, its conversations, own messages that wait for the cloud, its queue, its state where the cloud has
 * yet to get it, and people's pictures.
 */
const KINDS = ['cache', 'conv', 'wait', 'out', 'owed', 'face'] as const;
type Kind = (typeof KINDS)[number];

const KEY = new RegExp(`^(${KINDS.join('|')})-([0-9a-f]{64})`);

export const recordKey = (kind: Kind, account: AccountId, rest?: string): string =>
  `${kind}-${account}${rest === undefined ? '' : `-${rest}`}`;

export function readRecordKey(key: string): { kind: Kind; account: AccountId } | null {
  const [, kind, account] = KEY.exec(key) ?? [];
  return kind && account ? { kind: kind as Kind, account: account as AccountId } : null;
}
