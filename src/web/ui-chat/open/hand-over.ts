/** Files on their way to the host. The lock holds them up, and nothing more. */
import type { SendMediaArgs } from '../../../shared/contract/host.ts';
import { App, api, toast, tr } from '../../ui/index.ts';

let waiting: (() => void)[] = [];

/** Settles once the device is unlocked: what was sent before the lock closed is still to go. */
export const unlocked = (): Promise<void> =>
  App.locked ? new Promise((resolve) => waiting.push(resolve)) : Promise.resolve();

export const notSent = (): void => toast(tr('Could not send.'), { kind: 'error' });

/** Hands a file over; what became of it shows in its conversation. */
export async function sendFile(file: SendMediaArgs): Promise<void> {
  await unlocked();
  const sent = await api('sendMedia', file);
  if (sent && 'error' in sent) notSent();
}

export function startHandOver(): void {
  App.on('lock', ({ locked }) => {
    if (locked) return;
    const now = waiting;
    waiting = [];
    for (const go of now) go();
  });
}
