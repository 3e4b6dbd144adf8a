/** What accounts that were signed out have left in the object database: their messages and people, unsealed. */
import type { AccountId } from '../../../shared/contract/ids.ts';
import { LIFE } from '../../../shared/core/base/constants.ts';
import { readRecordKey, recordKey } from '../../../shared/core/kept/record-key.ts';
import { fields, num } from '../../../shared/values.ts';
import type { Database } from '../device/database.ts';

interface LeftoverOptions {
  database: Pick<Database, 'get' | 'keys' | 'remove'>;
  /** The account that runs on this device. */
  own(): AccountId | undefined;
}

const SWEEP_MS = 10 * 60_000;

/** Signing in again within the life of a message finds everything; after that, no message would be left. */
async function forgotten({ database }: LeftoverOptions, account: AccountId): Promise<'all' | 'talks' | null> {
  const record = fields(await database.get(recordKey('cache', account)));
  const clock = fields(record?.clock);
  // By the cloud's clock, as the core counts.
  if (Date.now() + num(clock?.skew) - num(clock?.floor) < LIFE) return null;
  // Someone added offline may be known only here.
  return record?.owed ? 'talks' : 'all';
}

async function sweep(options: LeftoverOptions): Promise<void> {
  const { database, own } = options;
  const keys = await database.keys();
  for (const account of new Set(keys.map((key) => readRecordKey(key)?.account))) {
    if (!account || account === own()) continue;
    const gone = await forgotten(options, account);
    // It may have come back meanwhile.
    if (!gone || account === own()) continue;
    const goes = (key: string) => {
      const record = readRecordKey(key);
      const talk = record?.kind === 'conv' || record?.kind === 'wait';
      return record?.account === account && (talk || gone === 'all');
    };
    await database.remove(keys.filter(goes));
  }
}

/** Removes them now and every ten minutes. Call it once it is known which account runs here. */
export function sweepLeftovers(options: LeftoverOptions): void {
  void sweep(options);
  setInterval(() => void sweep(options), SWEEP_MS);
}
