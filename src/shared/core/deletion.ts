/**
 * Whether the account was deleted on another device. On the line that is one word without a signature, and this device
 * may have the only copy of the key: it counts once the cloud refuses a signed request as well.
 */
import { fields } from '../values.ts';
import type { Cx } from './base/context.ts';

const FIRST_WAIT_MS = 15_000;
const LONGEST_WAIT_MS = 300_000;

export class Deletion {
  readonly #cx: Cx;
  #timer: ReturnType<typeof setTimeout> | undefined;
  /** The next question is asked no sooner, whoever says the word how often. */
  #wait = 0;
  #asked = 0;
  #paused = false;

  constructor(cx: Cx) {
    this.#cx = cx;
  }

  /** The line said so. */
  told(): void {
    if (this.#timer !== undefined) return;
    if (this.#cx.device() - this.#asked > 2 * LONGEST_WAIT_MS) this.#wait = 0;
    this.#timer = setTimeout(() => void this.#ask(), this.#wait);
    this.#wait = Math.min(LONGEST_WAIT_MS, 2 * this.#wait || FIRST_WAIT_MS);
  }

  async #ask(): Promise<void> {
    const { client, device, emit, run, state } = this.#cx;
    this.#asked = device();
    const failure = await client.pull(state.cursor, 1).then(
      () => null,
      (error: unknown) => fields(error) ?? {},
    );
    this.#timer = undefined;
    if (run.stopped) return;
    if (failure?.status === 410) emit('deleted', {});
    else if (failure) {
      // The line would go on saying it.
      client.pause();
      this.#paused = true;
      this.told();
    } else if (this.#paused) {
      client.resume();
      this.#paused = false;
    }
  }

  close(): void {
    clearTimeout(this.#timer);
  }
}
