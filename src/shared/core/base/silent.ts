import type { AccountId, BoxKey, MediaId } from '../../contract/ids.ts';
import type { CloudClient } from './context.ts';

/** A client that reaches nobody and accepts everything: for the demonstration account and for tests. */
export function silentClient(account: {
  id: AccountId;
  box: BoxKey;
  code?: string;
  url?: string;
}): CloudClient {
  const nothing = async () => ({});
  return {
    id: account.id,
    box: account.box,
    code: account.code ?? '',
    url: account.url ?? '',
    skew: undefined,
    on() {},
    connect() {},
    pause() {},
    resume() {},
    doubt() {},
    close() {},
    request: nothing,
    getState: async () => ({ state: null, v: 0, digest: null }),
    putState: nothing,
    send: nothing,
    live: nothing,
    keep: nothing,
    mine: nothing,
    pull: async (since) => ({ last: since, more: false, items: [] }),
    presence: async () => ({}),
    watch: async () => ({}),
    report: nothing,
    where: async () => ({ lat: 0, lon: 0, city: '', region: '', country: '' }),
    upload: async (_bytes, options) => ({
      id: '0'.repeat(32) as MediaId,
      key: '',
      n: '',
      expires: 0,
      ...(options?.once ? { ck: '0'.repeat(32) } : {}),
    }),
    download: async () => new Uint8Array(),
    forgetMedia: async () => {},
    prepareLink: async () => ({ lid: '0'.repeat(32), k: '0'.repeat(43) }),
    deleteAll: nothing,
  };
}
