/** Files and the words sent with them: these stand below the last file, and leave when none is still to leave. */
import type { Mid, Route } from '../../contract/ids.ts';
import type { Message } from '../../contract/records.ts';
import type { Cx } from '../base/context.ts';
import { isPlaceholder } from '../base/stored-files.ts';
import { push } from './list.ts';
import { sayingAt, sendLate } from './post.ts';

/** Of the files on their way up the last ones, which words are to follow. */
export function lastFiles(cx: Cx, route: Route, count: number): Mid[] {
  const { list = [] } = (count && cx.state.convs.get(route)) || {};
  const files = list.filter((one) => isPlaceholder(one) && one.pending);
  return files.slice(-count).map(({ id }) => id);
}

function toEnd(cx: Cx, route: Route, message: Message): void {
  cx.state.convs.get(route)?.remove(message.id);
  push(cx, route, Object.assign(message, { at: sayingAt(cx), born: cx.now() }));
}

/** A file has gone to the conversation's end: what came after it and is still to leave stays below. */
export function keepBelow(cx: Cx, route: Route, { at }: Message): void {
  const { list = [] } = cx.state.convs.get(route) ?? {};
  // A voice message keeps its place.
  const waits = (one: Message) => isPlaceholder(one) && one.pending && one.media.kind !== 'audio';
  for (const one of list.filter((one) => one.at > at && (one.after || waits(one)))) toEnd(cx, route, one);
}

/**
 * To be told whenever a file has got there, failed, goes again or was deleted. Words wait with those on their way, or
 * fail with those that can be tried again.
 */
export function follow(cx: Cx, route: Route): void {
  const conversation = cx.state.convs.get(route);
  if (!conversation || cx.run.stopped) return;
  for (const words of conversation.list.filter((one) => !one.deleted && one.after)) {
    const files = words.after?.map((mid) => conversation.find(mid)).filter(isPlaceholder) ?? [];
    const wait = files.some(({ pending }) => pending);
    const failed = !wait && files.some((file) => file.failed);
    const leave = !wait && !failed;
    if (leave) toEnd(cx, route, words);
    Object.assign(words, { pending: !failed, failed });
    cx.touch(route);
    if (!leave) continue;
    delete words.after;
    sendLate(cx, route, words);
  }
}
