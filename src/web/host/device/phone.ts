/** The bridge to the phone app: messages, questions that are answered by id, and the app's own events. */
import { type Fields, fields } from '../../../shared/values.ts';
import type { PhoneBridge } from './kinds.ts';

/** What the phone app answered, as it came, or why there is no answer. */
type PhoneAnswer = Fields & { ok?: unknown; timeout?: unknown; unsupported?: unknown };

/** What the app tells by itself, by its `type`. */
export type PhoneEvents = Partial<Record<string, (event: Fields) => void>>;

const PATIENCE = 120_000;

export class Phone {
  readonly #bridge: PhoneBridge | null;
  #events: PhoneEvents = {};
  readonly #waiting = new Map<string, (answer: PhoneAnswer) => void>();
  #asked = 0;

  constructor(bridge: PhoneBridge | null) {
    this.#bridge = bridge;
  }

  listen(events: PhoneEvents): void {
    this.#events = events;
  }

  /** The page runs inside the phone app. */
  get here(): boolean {
    return this.#bridge !== null;
  }

  post(name: string, data: Fields = {}): void {
    try {
      this.#bridge?.post(name, data);
    } catch {
      // An app that can't take the message does without it.
    }
  }

  ask(name: string, data: Fields = {}, patience = PATIENCE): Promise<PhoneAnswer> {
    if (!this.here) return Promise.resolve({ ok: false, unsupported: true });
    const id = `a${++this.#asked}`;
    return new Promise((resolve) => {
      const timer = setTimeout(() => answer({ ok: false, timeout: true }), patience);
      const answer = (value: PhoneAnswer): void => {
        clearTimeout(timer);
        this.#waiting.delete(id);
        resolve(value);
      };
      this.#waiting.set(id, answer);
      this.post(name, { ...data, ask: id });
    });
  }

  /** Takes the detail of one window event "xavo-native": an answer, or something the app tells. */
  take(detail: unknown): void {
    const event = fields(detail) ?? {};
    const waiting = this.#waiting.get(String(event.ask));
    if (waiting) waiting(event);
    else if (Object.hasOwn(this.#events, String(event.type))) this.#events[String(event.type)]?.(event);
  }
}
