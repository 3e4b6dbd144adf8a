/** Words sent with files: they stand below the last of them, and leave when none of them is still to leave. */
import type { Mid, Route } from '../../contract/ids.ts';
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

/**
 * To be told whenever a file has got there, failed, goes again or was deleted. Words wait with those on their way, or
 * fail with those that can be tried again. `there` now stands at the conversation's end.
 */
export function follow(cx: Cx, route: Route, there = ''): void {
  const conversation = cx.state.convs.get(route);
  if (!conversation || cx.run.stopped) return;
  for (const words of conversation.list.filter((one) => !one.deleted && one.after)) {
    const files = words.after?.map((mid) => conversation.find(mid)).filter(isPlaceholder) ?? [];
    const wait = files.some(({ pending }) => pending);
    const failed = !wait && files.some((file) => file.failed);
    const leave = !wait && !failed;
    if (leave || words.after?.includes(there)) {
      conversation.remove(words.id);
      push(cx, route, Object.assign(words, { at: sayingAt(cx), born: cx.now() }));
    }
    Object.assign(words, { pending: !failed, failed });
    cx.touch(route);
    if (!leave) continue;
    delete words.after;
    sendLate(cx, route, words);
  }
}
