/** Who is there: what an account shows of itself, and who watches it. */
import type { PresenceAnswer } from '../src/shared/contract/cloud.ts';
import type { AccountId } from '../src/shared/contract/ids.ts';
import type { Clock } from './clock.ts';
import type { Journal } from './journal.ts';

/** A watch is renewed every few minutes; one that is not ends after this. */
const WATCH = 12 * 60_000;

interface Shown {
  /** When it was last seen online. */
  seen: number;
  /** It appears offline. */
  hidden: boolean;
  /** It hides when it was last seen. */
  secret: boolean;
}

type Change = { id: AccountId } & Shown;

interface PresenceLinks {
  connected(id: AccountId): boolean;
  tell(watcher: AccountId, id: AccountId, answer: PresenceAnswer): void;
}

export class Presence {
  readonly #all = new Map<AccountId, Shown>();
  /** What the watchers of an account were told last. */
  readonly #told = new Map<AccountId, string>();
  /** Watched account → watcher → end of the watch. */
  readonly #watchers = new Map<AccountId, Map<AccountId, number>>();
  readonly #clock: Clock;
  readonly #links: PresenceLinks;
  readonly #write: (change: Change) => void;

  constructor(clock: Clock, journal: Journal, links: PresenceLinks) {
    this.#clock = clock;
    this.#links = links;
    this.#write = journal.part<Change>('presence', {
      apply: ({ id, ...shown }) => this.#all.set(id, shown),
      snapshot: () => [...this.#all].map(([id, shown]) => ({ id, ...shown })),
    });
  }

  of(id: AccountId): PresenceAnswer {
    const { seen, hidden, secret } = this.#shown(id);
    const online = !hidden && this.#links.connected(id);
    return { online, last: secret ? 0 : online ? this.#clock.now() : seen };
  }

  watch(watcher: AccountId, ids: readonly AccountId[]): void {
    for (const id of ids) {
      const watchers = this.#watchers.get(id) ?? new Map<AccountId, number>();
      watchers.set(watcher, Date.now() + WATCH);
      this.#watchers.set(id, watchers);
      if (!this.#told.has(id)) this.#told.set(id, mark(this.of(id)));
    }
  }

  /** The account's first socket opened, or its last one closed. */
  connection(id: AccountId): void {
    const shown = this.#shown(id);
    if (!shown.hidden) this.#write({ id, ...shown, seen: this.#clock.now() });
    this.#tell(id);
  }

  hide(id: AccountId, hidden: boolean, secret: boolean): void {
    const seen = this.of(id).online ? this.#clock.now() : this.#shown(id).seen;
    this.#write({ id, seen, hidden, secret });
    this.#tell(id);
  }

  #shown(id: AccountId): Shown {
    return this.#all.get(id) ?? { seen: 0, hidden: false, secret: false };
  }

  #tell(id: AccountId): void {
    const watchers = this.#watchers.get(id);
    if (!watchers) return;
    const answer = this.of(id);
    if (this.#told.get(id) === mark(answer)) return;
    this.#told.set(id, mark(answer));
    for (const [watcher, end] of watchers)
      if (end > Date.now()) this.#links.tell(watcher, id, answer);
      else watchers.delete(watcher);
  }
}

/** While an account is online its last time moves on by itself, which is no change. */
const mark = ({ online, last }: PresenceAnswer): string =>
  online ? `online ${last > 0}` : `offline ${last}`;
