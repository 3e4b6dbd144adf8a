/** The browser's other tabs of one account. They bear this device's name, so the cloud tells them nothing of it. */
import type { OwnLivePayload } from '../../../shared/contract/payloads.ts';
import { fields } from '../../../shared/values.ts';

export interface Tabs {
  /** Says to them what the account's other devices were told. */
  tell(payload: OwnLivePayload): void;
}

interface TabsOptions {
  /** The account that runs here, or the empty text. */
  account(): string;
  hear(payload: unknown): void;
}

export function createTabs({ account, hear }: TabsOptions): Tabs {
  const channel = new BroadcastChannel('xavo-tabs');
  channel.addEventListener('message', ({ data }) => {
    const said = fields(data);
    if (said?.account && said.account === account()) hear(said.payload);
  });
  return { tell: (payload) => channel.postMessage({ account: account(), payload }) };
}
