/** How far an own message has come: taken by the cloud, delivered, seen, played or opened. */
import type { ReceiptState } from '../../contract/payloads.ts';
import type { Message } from '../../contract/records.ts';

export type SendState = 'sent' | ReceiptState;
type SendFlag = 'sent' | 'delivered' | 'seen' | 'played';

/** What each state says of a message; the first flag is the state's own. */
const FLAGS: Readonly<Record<SendState, readonly SendFlag[]>> = {
  sent: ['sent'],
  dlv: ['delivered', 'sent'],
  seen: ['seen', 'delivered', 'sent'],
  played: ['played', 'seen', 'delivered', 'sent'],
  opened: ['seen', 'delivered', 'sent'],
};

/** States only rise, in whatever order the receipts come. Answers whether the message is different now. */
export function raise(message: Message, state: SendState): boolean {
  if (!message.mine) return false;
  const flags = FLAGS[state];
  if (state === 'opened') {
    if (message.kind !== 'media' || message.media.opened) return false;
    message.media.opened = true;
  } else if (flags[0] && message[flags[0]]) {
    return false;
  }
  for (const flag of flags) message[flag] = true;
  message.pending = false;
  message.failed = false;
  return true;
}
