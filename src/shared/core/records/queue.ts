/** The queue: what still has to reach the cloud. It is changed here alone; everybody else reads `state.outbox`. */
import type { OutboxItem } from '../../contract/records.ts';
import { uuid } from '../base/clean.ts';
import type { Cx } from '../base/context.ts';
import { writable } from '../base/writable.ts';

type New<T> = T extends unknown ? Omit<T, 'qid' | 'n' | 'since'> : never;

/** Puts a copy aside: the item is sealed when it is sent, maybe hours later, and says what was said now. */
export function putAside(cx: Cx, item: New<OutboxItem>): void {
  const n = Math.max(cx.device(), (cx.state.outbox.at(-1)?.n ?? 0) + 1);
  writable(cx).outbox.push({ ...structuredClone(item), qid: uuid(), n } as OutboxItem);
  // Receipts are many, and no conversation goes wrong without one: they don't wait for the device.
  if (item.kind !== 'send' || item.payload.t !== 'rcpt') cx.run.outbox.unstored = true;
  cx.saveLocal();
}

/** Items that the device has kept take their places. */
export function takeUp(cx: Cx, items: readonly OutboxItem[]): void {
  const known = new Set(cx.state.outbox.map(({ qid }) => qid));
  const others = items.filter(({ qid }) => !known.has(qid));
  if (others.length)
    writable(cx).outbox = [...cx.state.outbox, ...others].sort((a, b) => (a.n ?? 0) - (b.n ?? 0));
}

/** An item has reached the cloud, or never will. */
export function wentOut(cx: Cx, { qid }: OutboxItem): void {
  // While its answer was awaited the queue may have changed.
  const at = cx.state.outbox.findIndex((one) => one.qid === qid);
  if (at >= 0) writable(cx).outbox.splice(at, 1);
  cx.saveLocal();
}

/** The cloud is too busy for an item. Answers since when. */
export function heldUp(cx: Cx, item: OutboxItem): number {
  if (item.since) return item.since;
  const since = cx.device();
  (item as { since?: number }).since = since;
  cx.saveLocal();
  return since;
}

/** Takes items out that nobody is to get any more. */
export function takeBack(cx: Cx, goes: (item: OutboxItem) => boolean): void {
  const staying = cx.state.outbox.filter((item) => !goes(item));
  if (staying.length === cx.state.outbox.length) return;
  writable(cx).outbox = staying;
  cx.saveLocal();
}

/**
 * Others take the place of some items: `anew` answers null for one that goes. They count as new ones, since the
 * earlier one may be on its way just now.
 */
export function putAnew(cx: Cx, anew: (item: OutboxItem) => OutboxItem | null): void {
  writable(cx).outbox = cx.state.outbox.flatMap((item) => {
    const next = anew(item);
    if (next === item) return item;
    return next ? { ...next, qid: uuid() } : [];
  });
  cx.saveLocal();
}
