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
  readonly #own: string;
  /** Records of other tabs that were taken in: they go once the cloud has the state. */
  readonly #taken = new Set<string>();
  #edits = 0;
  /** How many of them the device has; 0 when it has no record of this tab. */
  #kept = 0;

  constructor(cx: Cx) {
    this.#cx = cx;
    this.#own = this.#key(uuid());
  }

  #key(tab: string): string {
    return recordKey('owed', this.#cx.client.id, tab);
  }

  /** The state is to be written to the cloud. */
  owe(): void {
    this.#edits++;
  }

  /** The device has lost it. */
  renew(): void {
    this.#kept = 0;
  }

  /** What a write has to change there; call `wrote` once that has gone well. */
  values(): Record<string, unknown> {
    const { state } = this.#cx;
    if (!state.owed)
      return Object.fromEntries(
        [...this.#taken, ...(this.#kept ? [this.#own] : [])].map((key) => [key, undefined]),
      );
    if (this.#kept === this.#edits) return {};
    return { [this.#own]: { at: this.#cx.device(), edits: this.#edits, body: this.#body() } };
  }

  wrote(values: Readonly<Record<string, unknown>>): void {
    for (const [key, value] of Object.entries(values)) {
      if (key === this.#own) this.#kept = num(fields(value)?.edits);
      else this.#taken.delete(key);
    }
  }

  /** Without people's pictures, which are large: as if nobody had told of themselves yet. */
  #body(): unknown {
    const body = stateBody(this.#cx);
    const contacts = Object.entries(body.contacts).map(([id, one]) => [id, { ...one, face: null, told: 0 }]);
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
      if (!record || key === this.#own || this.#taken.has(key) || num(record.at) >= before) continue;
      this.#taken.add(key);
      mergeState(this.#cx, record.body);
      this.#cx.saveState();
    }
  }
}
