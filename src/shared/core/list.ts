/** The messages of a conversation: adding them, finding them and raising the send state of own ones. */
import type { Mid, Route } from '../contract/ids.ts';
import type { ReceiptState } from '../contract/payloads.ts';
import type { Contact, Message } from '../contract/records.ts';
import { takeWaiting } from './apply.ts';
import { idOfRoute } from './clean.ts';
import { MAX_CONV } from './constants.ts';
import type { Cx } from './context.ts';

export { dropFile, dropFiles } from './stored-files.ts';

export function contactByRoute(cx: Cx, route: Route): Contact | null {
  const id = idOfRoute(route);
  return (id && cx.state.contacts.get(id)) ?? null;
}

export function findMsg(cx: Cx, route: Route, mid: Mid): Message | null {
  return cx.state.convs.get(route)?.find(mid) ?? null;
}

/** Adds a message in its place by time. False when the conversation already has one with its id. */
export function push(cx: Cx, route: Route, message: Message): boolean {
  if (!cx.state.convs.conv(route).insert(message, MAX_CONV)) return false;
  takeWaiting(cx, route, message);
  cx.touch(route);
  return true;
}

type SendFlag = 'sent' | 'delivered' | 'seen' | 'played';

/** What each state says of a message; the first flag is the state's own. */
const FLAGS: Readonly<Record<'sent' | ReceiptState, readonly SendFlag[]>> = {
  sent: ['sent'],
  dlv: ['delivered', 'sent'],
  seen: ['seen', 'delivered', 'sent'],
  played: ['played', 'seen', 'delivered', 'sent'],
  opened: ['seen', 'delivered', 'sent'],
};

/** Raises the send state of own messages. States only rise, in whatever order the receipts come. */
export function mark(cx: Cx, route: Route, mids: Iterable<Mid>, state: 'sent' | ReceiptState): void {
  const conv = cx.state.convs.get(route);
  if (!conv) return;
  let changed = false;
  for (const mid of mids) {
    const message = conv.find(mid);
    if (!message?.mine || !raise(message, state)) continue;
    message.pending = false;
    message.failed = false;
    changed = true;
  }
  if (changed) cx.touch(route);
}

function raise(message: Message, state: 'sent' | ReceiptState): boolean {
  const flags = FLAGS[state];
  if (state === 'opened') {
    if (message.kind !== 'media' || message.media.opened) return false;
    message.media.opened = true;
  } else if (flags[0] && message[flags[0]]) {
    return false;
  }
  for (const flag of flags) message[flag] = true;
  return true;
}

/** An own message was refused for good. One that is already with the other side stays sent. */
export function failMsg(cx: Cx, route: Route, mid: Mid): void {
  const message = findMsg(cx, route, mid);
  if (!message?.mine || message.sent) return;
  message.failed = true;
  message.pending = false;
  cx.touch(route);
}
