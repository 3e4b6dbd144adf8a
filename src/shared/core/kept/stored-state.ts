/**
 * The account's state as long as the cloud has yet to get it. It has a record of its own for each tab: whoever adds a
 * friend in a second tab and closes it at once would find them gone as soon as the first tab wrote the account.
 */
import { fields, num } from '../../values.ts';
import { uuid } from '../base/clean.ts';
import type { Cx } from '../base/context.ts';
import { stateBody } from './cloud-state.ts';
import { mergeState } from './merge.ts';
import { recordKey } from './record-key.ts';

export class StoredState {
  readonly #cx: Cx;
  /**
   * The device's records of which all is here: this tab's own, and those taken in. None is ever written again: what
   * another tab changes later is in a new one, which nobody removes unread.
   */
  readonly #known = new Set<string>();
  #edits = 0;
  /** How many of them the device has. */
  #kept = 0;

  constructor(cx: Cx) {
    this.#cx = cx;
  }

  #key(name: string): string {
    return recordKey('owed', this.#cx.client.id, name);
  }

  /** The state was changed here, and is to be written to the cloud. */
  owe(): void {
    this.#edits++;
  }

  /** The device has lost it. */
  renew(): void {
    this.#kept = -1;
  }

  /** What a write has to change there; call `wrote` once that has gone well. */
  values(): Record<string, unknown> {
    const { state } = this.#cx;
    if (state.owed && this.#kept === this.#edits) return {};
    const values: Record<string, unknown> = {};
    for (const key of this.#known) values[key] = undefined;
    if (state.owed)
      values[this.#key(uuid())] = { at: this.#cx.device(), edits: this.#edits, body: this.#body() };
    return values;
  }

  wrote(values: Readonly<Record<string, unknown>>): void {
    for (const [key, value] of Object.entries(values)) {
      if (value) {
        this.#known.add(key);
        this.#kept = num(fields(value)?.edits);
      } else this.#known.delete(key);
    }
  }

  /** Without people's pictures, which are large: as if it were older than anything that they told of themselves. */
  #body(): unknown {
    const body = stateBody(this.#cx);
    const contacts = Object.entries(body.contacts).map(([id, one]) => [id, { ...one, face: null, told: -1 }]);
    return { ...body, contacts: Object.fromEntries(contacts) };
  }

  /** What the device has, for `take`. */
  async read(): Promise<Record<string, unknown>> {
    return this.#cx.hooks.store.getAll(this.#key(''));
  }

  /** Joins to what is here what was stored before that time. */
  take(found: Readonly<Record<string, unknown>>, before = Infinity): void {
    for (const [key, value] of Object.entries(found)) {
      const record = fields(value);
      if (!record || this.#known.has(key) || num(record.at) >= before) continue;
      this.#known.add(key);
      mergeState(this.#cx, record.body);
      const edits = this.#edits;
      this.#cx.saveState();
      // The device has it: stored once more, it would come back from the other tab for ever.
      this.#edits = edits;
    }
  }
}
