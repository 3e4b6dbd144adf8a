/** The number of this installation: it tells an account's devices apart and counts installations. */
import { randomHex } from '../../../shared/core/base/clean.ts';
import type { Kind } from './kinds.ts';
import type { TextStore } from './text-store.ts';

interface InstallOptions {
  kind: Pick<Kind, 'desktop'>;
  lasting: TextStore;
}
/** 32 hex digits, the same at every start. */
type InstallId = () => string;

const KEY = 'xavo-install';
const ID = /^[0-9a-f]{32}$/;

export function createInstallId({ kind, lasting }: InstallOptions): InstallId {
  return () => {
    const known = [kind.desktop?.installId, lasting.get(KEY)].find((id) => id && ID.test(id));
    if (known) return known;
    const id = randomHex(16);
    lasting.set(KEY, id);
    return id;
  };
}
