import { Devices } from '../../../renderer/devices.ts';
import { C } from '../open/conversation.ts';
import { fixDuration, TOLD, type Told, type VoiceAudio } from './audio.ts';
import { writeLength } from './length.ts';

/** A clip played by the page itself, on the chosen speaker. */
export class PageAudio implements VoiceAudio {
  readonly ready: Promise<void>;
  readonly #audio: HTMLAudioElement;
  readonly #heard = new AbortController();

  /** `dur` is the length that the message states, in seconds. */
  constructor(src: string, told: Told, dur = 0, audio = new Audio()) {
    this.#audio = audio;
    const { signal } = this.#heard;
    audio.preload = 'auto';
    audio.addEventListener('error', () => told.error?.(), { signal });
    // While its length is looked for, the clip tells of places that nobody has heard.
    this.ready = Promise.all([this.#load(src, dur), Devices.speaker(audio, C.state?.me.devices)]).then(() => {
      for (const event of TOLD)
        if (event !== 'error') audio.addEventListener(event, () => told[event]?.(), { signal });
    });
  }

  /** What a browser takes for far shorter than stated gets the stated length written into it. */
  async #load(src: string, dur: number): Promise<void> {
    const audio = this.#audio;
    const { signal } = this.#heard;
    audio.src = src;
    await fixDuration(audio, signal);
    if (signal.aborted || !(audio.duration < dur / 2)) return;
    const data = await fetch(src)
      .then((response) => response.arrayBuffer())
      .catch(() => null);
    if (signal.aborted || !data || !writeLength(data, dur)) return;
    // That is not looked at again: whoever sent the clip may have stated any length.
    const own = URL.createObjectURL(new Blob([data], { type: 'audio/mp4' }));
    signal.addEventListener('abort', () => URL.revokeObjectURL(own));
    audio.src = own;
    await fixDuration(audio, signal);
  }

  get paused(): boolean {
    return this.#audio.paused;
  }
  get currentTime(): number {
    return this.#audio.currentTime;
  }
  set currentTime(seconds: number) {
    this.#audio.currentTime = seconds;
  }
  get duration(): number {
    return this.#audio.duration;
  }
  get playbackRate(): number {
    return this.#audio.playbackRate;
  }
  set playbackRate(rate: number) {
    this.#audio.playbackRate = rate;
  }

  async play(): Promise<void> {
    // It may have been let go while it got ready.
    if (!this.#heard.signal.aborted) await this.#audio.play();
  }
  pause(): void {
    this.#audio.pause();
  }
  drop(): void {
    this.#heard.abort();
    this.#audio.pause();
  }
}
