/**
 * The queue on the device. Each item is a record of its own: in one with the rest of the account it would be gone as
 * soon as another tab, which never heard of it, wrote that one.
 */
import type { OutboxItem } from '../../contract/records.ts';
import { fields, num, str } from '../../values.ts';
import type { Cx } from '../base/context.ts';
import { takeUp } from '../records/queue.ts';
import { recordKey } from './record-key.ts';

export class StoredQueue {
  readonly #cx: Cx;
  /** The items that the device has, and since when each is held up. */
  readonly #kept = new Map<string, number | undefined>();

  constructor(cx: Cx) {
    this.#cx = cx;
  }

  #key(qid: string): string {
    return recordKey('out', this.#cx.client.id, qid);
  }

  /** The device has lost them. */
  renew(): void {
    this.#kept.clear();
  }

  /** What a write has to change there; call `wrote` with it once that has gone well. */
  changes(): Map<string, OutboxItem | undefined> {
    const { outbox } = this.#cx.state;
    const changed = new Map<string, OutboxItem | undefined>();
    for (const qid of this.#kept.keys()) changed.set(qid, undefined);
    for (const item of outbox) {
      if (this.#kept.has(item.qid) && this.#kept.get(item.qid) === item.since) changed.delete(item.qid);
      else changed.set(item.qid, item);
    }
    return changed;
  }

  values(changes: ReadonlyMap<string, OutboxItem | undefined>): Record<string, unknown> {
    return Object.fromEntries([...changes].map(([qid, item]) => [this.#key(qid), item]));
  }

  wrote(changes: ReadonlyMap<string, OutboxItem | undefined>): void {
    for (const [qid, item] of changes) {
      if (item) this.#kept.set(qid, item.since);
      else this.#kept.delete(qid);
    }
  }

  /** What the device has, for `take`. */
  async read(): Promise<unknown[]> {
    return Object.values(await this.#cx.hooks.store.getAll(this.#key('')));
  }

  /** Takes into the queue what was put there before that time. */
  take(found: readonly unknown[], before = Infinity): void {
    const items = found.filter((value): value is OutboxItem => {
      const item = fields(value);
      const qid = str(item?.qid);
      return !!qid && !!str(item?.kind) && num(item?.n) < before && !this.#kept.has(qid);
    });
    for (const { qid, since } of items) this.#kept.set(qid, since);
    takeUp(this.#cx, items);
  }
}
