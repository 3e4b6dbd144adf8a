/** The accounts: each one's log and sealed state, and whether it was closed for good. */
import type { LogEntry, StateAnswer } from '../src/shared/contract/cloud.ts';
import type { AccountId } from '../src/shared/contract/ids.ts';
import type { Clock } from './clock.ts';
import type { Journal } from './journal.ts';
import { LIFE } from './readers.ts';

interface KeptEntry extends LogEntry {
  /** It makes a contact or a membership: it also waits until the account has read past it. */
  keep?: true;
}

interface Account {
  log: KeptEntry[];
  /** The highest sequence number given out. It never goes back: devices keep their place in the log. */
  last: number;
  /** The highest number that a device has asked to read on from. */
  read: number;
  state: StateAnswer;
  closed: boolean;
}

type Change =
  | { op: 'entry'; id: AccountId; entry: KeptEntry }
  | { op: 'read'; id: AccountId; since: number }
  | { op: 'state'; id: AccountId; state: StateAnswer }
  | { op: 'wipe'; id: AccountId; forever: boolean }
  | { op: 'last'; id: AccountId; last: number };

/**
 * An answer with more text than this ends early. Full pages of what devices write stay below it; whoever fills
 * somebody's log with more must not make it too long to be answered at all.
 */
const PAGE = 64 * 1024 * 1024;

export class Accounts {
  readonly #all = new Map<AccountId, Account>();
  readonly #clock: Clock;
  readonly #write: (change: Change) => void;

  constructor(clock: Clock, journal: Journal) {
    this.#clock = clock;
    this.#write = journal.part<Change>('accounts', {
      apply: (change) => this.#apply(change),
      snapshot: () => this.#snapshot(),
    });
  }

  isClosed(id: AccountId): boolean {
    return this.#all.get(id)?.closed === true;
  }

  /** Adds to an account's log; what is sent to a closed account is dropped. */
  add(id: AccountId, kind: LogEntry['kind'], sender: AccountId, data: string, keep: boolean): void {
    if (this.isClosed(id)) return;
    const at = this.#clock.now();
    const seq = Math.max((this.#all.get(id)?.last ?? 0) + 1, at);
    const entry: KeptEntry = { seq, at, kind, sender, data };
    this.#write({ op: 'entry', id, entry: keep ? { ...entry, keep } : entry });
  }

  /** The entries after `since`, at most `limit` of them; `cut` when there would have been room for more. */
  entries(id: AccountId, since: number, limit: number): { entries: LogEntry[]; cut: boolean } {
    const entries: LogEntry[] = [];
    const account = this.#all.get(id);
    if (!account) return { entries, cut: false };
    const read = Math.min(since, account.last);
    if (account.log.some((entry) => entry.keep && entry.seq > account.read && entry.seq <= read))
      this.#write({ op: 'read', id, since: read });
    let size = 0;
    for (const entry of account.log) {
      if (entries.length >= limit) break;
      if (entry.seq <= since || this.#expired(account, entry)) continue;
      if (size >= PAGE) return { entries, cut: true };
      const { keep: _, ...shown } = entry;
      entries.push(shown);
      size += entry.data.length;
    }
    return { entries, cut: false };
  }

  state(id: AccountId): StateAnswer {
    return this.#all.get(id)?.state ?? { v: 0 };
  }

  putState(id: AccountId, text: string): number {
    const v = this.state(id).v + 1;
    this.#write({ op: 'state', id, state: { state: text, v } });
    return v;
  }

  wipe(id: AccountId, forever: boolean): void {
    this.#write({ op: 'wipe', id, forever });
  }

  sweep(): void {
    for (const account of this.#all.values())
      if (account.log.some((entry) => this.#expired(account, entry)))
        account.log = account.log.filter((entry) => !this.#expired(account, entry));
  }

  #expired(account: Account, entry: KeptEntry): boolean {
    return entry.at + LIFE <= this.#clock.now() && !(entry.keep && entry.seq > account.read);
  }

  #account(id: AccountId): Account {
    let account = this.#all.get(id);
    if (!account) {
      account = { log: [], last: 0, read: 0, state: { v: 0 }, closed: false };
      this.#all.set(id, account);
    }
    return account;
  }

  #apply(change: Change): void {
    const account = this.#account(change.id);
    switch (change.op) {
      case 'entry':
        account.log.push(change.entry);
        account.last = Math.max(account.last, change.entry.seq);
        break;
      case 'read':
        account.read = Math.max(account.read, change.since);
        break;
      case 'state':
        account.state = change.state;
        break;
      case 'wipe':
        account.log = [];
        account.state = { v: account.state.v };
        account.closed ||= change.forever;
        break;
      case 'last':
        account.last = Math.max(account.last, change.last);
        break;
    }
  }

  *#snapshot(): Iterable<Change> {
    this.sweep();
    for (const [id, account] of this.#all) {
      if (account.closed) yield { op: 'wipe', id, forever: true };
      yield { op: 'last', id, last: account.last };
      yield { op: 'read', id, since: account.read };
      if (account.state.v) yield { op: 'state', id, state: account.state };
      for (const entry of account.log) yield { op: 'entry', id, entry };
    }
  }
}
