import type { Mid, Route } from '../../contract/ids.ts';
import type { Message } from '../../contract/records.ts';
import type { CallRow, Preview } from '../../contract/snapshots.ts';

/**
 * What the snapshots would otherwise work out anew up to twenty times a second. Everything here is dropped
 * whenever the conversation is touched.
 */
interface Derived {
  unread?: number;
  preview?: Preview | null;
  newest?: number;
  /** When the next message or quote ends, for an account whose messages live `life` ms. */
  ends?: { life: number; at: number };
  /** Call rows without what changes with the contact (name, picture, blocked). */
  calls?: Omit<CallRow, 'name' | 'face' | 'blocked'>[];
}

/** One conversation: its messages, oldest first, and an index of their ids. */
export class Conversation {
  #list: Message[] = [];
  #byId = new Map<Mid, Message>();
  derived: Derived = {};

  /** Read it, never change it: every change goes through the methods, which keep the index. */
  get list(): readonly Message[] {
    return this.#list;
  }

  /** The newest that the log has brought here, by the log's time. */
  get newest(): number {
    this.derived.newest ??= this.#list.reduce(
      (last, one) => (one.unheard ? last : Math.max(last, one.born)),
      0,
    );
    return this.derived.newest;
  }

  find(id: Mid): Message | undefined {
    return this.#byId.get(id);
  }

  has(id: Mid): boolean {
    return this.#byId.has(id);
  }

  /** Adds a message in its place by time; equal times keep the order of arrival. */
  insert(message: Message, max: number): boolean {
    if (this.#byId.has(message.id)) return false;
    this.#byId.set(message.id, message);
    let at = this.#list.length;
    while (at > 0 && (this.#list[at - 1]?.at ?? 0) > message.at) at--;
    this.#list.splice(at, 0, message);
    while (this.#list.length > max) {
      const oldest = this.#list.shift();
      if (oldest) this.#byId.delete(oldest.id);
    }
    return true;
  }

  /** Keeps the messages for which `stays` holds and answers the others. */
  keep(stays: (message: Message) => boolean): Message[] {
    const staying: Message[] = [];
    const gone: Message[] = [];
    for (const message of this.#list) (stays(message) ? staying : gone).push(message);
    if (gone.length) this.replace(staying);
    return gone;
  }

  remove(id: Mid): Message | undefined {
    const message = this.#byId.get(id);
    if (message) {
      this.#list.splice(this.#list.indexOf(message), 1);
      this.#byId.delete(id);
    }
    return message;
  }

  replace(list: Message[]): void {
    this.#list = list;
    this.#byId = new Map(list.map((message) => [message.id, message]));
  }
}

/** All conversations, in the order in which they were loaded or first written on this device. */
export class Conversations {
  #all = new Map<Route, Conversation>();

  /** The conversation of a route, made when there is none. */
  conv(route: Route): Conversation {
    let found = this.#all.get(route);
    if (!found) {
      found = new Conversation();
      this.#all.set(route, found);
    }
    return found;
  }

  get(route: Route): Conversation | undefined {
    return this.#all.get(route);
  }

  delete(route: Route): void {
    this.#all.delete(route);
  }

  entries(): IterableIterator<[Route, Conversation]> {
    return this.#all.entries();
  }
}
