/** The end of an account: first in the cloud, then on this device, where nothing of it may remain. */
import { symbolsOf } from '../../../shared/cloud/index.ts';
import type { CallAnswer, CallArg } from '../../../shared/contract/host.ts';
import type { Core } from '../../../shared/core/core.ts';
import { fields } from '../../../shared/values.ts';
import type { Database } from '../device/database.ts';
import type { TextStore } from '../device/text-store.ts';
import type { Push } from '../notices/push.ts';

interface DeletionOptions {
  core(): Pick<Core, 'code' | 'deleteAll' | 'stop'> | null;
  database: Pick<Database, 'delete'>;
  lasting: TextStore;
  visit: TextStore;
  /** Whether what is stored here is another account's. */
  others(): boolean;
  notices: Pick<Push, 'remove' | 'start'>;
  /** The quiet sign-out; it also calls `forget` of the parts. */
  signOut(): void;
}

export type DeleteAccount = (arg: CallArg<'deleteAccount'>) => Promise<CallAnswer<'deleteAccount'>>;

export function createDeletion(options: DeletionOptions): DeleteAccount {
  const { database, lasting, visit, others, notices, signOut } = options;
  return async ({ code }) => {
    const core = options.core();
    const given = symbolsOf(String(code ?? ''));
    if (!core || !given || given !== symbolsOf(core.code)) return { ok: false, error: 'code' };
    await notices.remove();
    try {
      await core.deleteAll({ forever: true });
    } catch (error) {
      // An earlier try got through and only its answer was lost: the account is gone.
      if (fields(error)?.status !== 410) {
        notices.start();
        return { ok: false };
      }
    }
    // In this order: a core that still runs would write its records again.
    await core.stop({ discard: true });
    if (!others()) {
      for (const store of [lasting, visit]) {
        store.close();
        store.clear();
      }
      await database.delete();
    }
    signOut();
    return { ok: true };
  };
}
