/** What accounts that were signed out have left in the object database: their messages and people, unsealed. */
import type { AccountId } from '../../../shared/contract/ids.ts';
import { LIFE } from '../../../shared/core/base/constants.ts';
import { durable } from '../../../shared/core/base/flags.ts';
import { readRecordKey, recordKey } from '../../../shared/core/kept/record-key.ts';
import { fields, num } from '../../../shared/values.ts';
import type { Database } from '../device/database.ts';

interface LeftoverOptions {
  database: Pick<Database, 'get' | 'getAll' | 'keys' | 'remove'>;
  /** The account that runs on this device. */
  own(): AccountId | undefined;
}

const SWEEP_MS = 10 * 60_000;

/** The keys of what nobody needs any more of an account that is signed out. */
async function over(
  database: LeftoverOptions['database'],
  account: AccountId,
  keys: readonly string[],
): Promise<string[]> {
  const record = fields(await database.get(recordKey('cache', account)));
  const clock = fields(record?.clock);
  // Signing in again within the life of a message finds everything. By the cloud's clock, as the core counts.
  if (Date.now() + num(clock?.skew) - num(clock?.floor) < LIFE) return [];
  const kindOf = (key: string) => readRecordKey(key)?.kind;
  if (!record?.owed && !keys.some((key) => kindOf(key) === 'owed')) return [...keys];
  // Someone added offline may be known only here, and has yet to hear of it.
  const queue = await database.getAll(recordKey('out', account));
  const unsaid = Object.keys(queue).filter((key) => !durable(fields(queue[key])?.payload));
  return [...unsaid, ...keys.filter((key) => kindOf(key) === 'conv' || kindOf(key) === 'wait')];
}

async function sweep(options: LeftoverOptions): Promise<void> {
  const { database, own } = options;
  const keys = await database.keys();
  for (const account of new Set(keys.map((key) => readRecordKey(key)?.account))) {
    if (!account || account === own()) continue;
    const left = keys.filter((key) => readRecordKey(key)?.account === account);
    const gone = await over(database, account, left);
    // It may have come back meanwhile.
    if (account !== own()) await database.remove(gone);
  }
}

/** Removes them now and every ten minutes. Call it once it is known which account runs here. */
export function sweepLeftovers(options: LeftoverOptions): void {
  void sweep(options);
  setInterval(() => void sweep(options), SWEEP_MS);
}
