/** The messages of a conversation: adding them, finding them and raising the send state of own ones. */
import type { Mid, Route } from '../../contract/ids.ts';
import type { Contact, Message } from '../../contract/records.ts';
import { idOfRoute } from '../base/clean.ts';
import { MAX_CONV } from '../base/constants.ts';
import type { Cx } from '../base/context.ts';
import { raise, type SendState } from '../base/send-state.ts';
import { wasRemoved } from '../kept/removed.ts';
import { takeWaiting } from './apply.ts';

export function contactByRoute(cx: Cx, route: Route): Contact | null {
  const id = idOfRoute(route);
  return (id && cx.state.contacts.get(id)) ?? null;
}

export function findMsg(cx: Cx, route: Route, mid: Mid): Message | null {
  return cx.state.convs.get(route)?.find(mid) ?? null;
}

/** Adds a message in its place by time. False when the conversation has one with its id, or had it removed. */
export function push(cx: Cx, route: Route, message: Message): boolean {
  if (wasRemoved(cx, route, message.id)) return false;
  if (!cx.state.convs.conv(route).insert(message, MAX_CONV)) return false;
  takeWaiting(cx, route, message);
  cx.touch(route);
  return true;
}

/** Raises the send state of own messages. */
export function mark(cx: Cx, route: Route, mids: readonly Mid[], state: SendState): void {
  const raised = mids.filter((mid) => {
    const message = findMsg(cx, route, mid);
    return message && raise(message, state);
  });
  if (raised.length) cx.touch(route);
}

/** An own message was refused for good. One that is already with the other side stays sent. */
export function failMsg(cx: Cx, route: Route, mid: Mid): void {
  const message = findMsg(cx, route, mid);
  if (!message?.mine || message.sent) return;
  message.failed = true;
  message.pending = false;
  cx.touch(route);
}
