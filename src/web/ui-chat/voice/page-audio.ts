import { Devices } from '../../../renderer/devices.ts';
import { C } from '../open/conversation.ts';
import { fixDuration, TOLD, type Told, type VoiceAudio } from './audio.ts';

/** A clip played by the page itself, on the chosen speaker. */
export class PageAudio implements VoiceAudio {
  readonly ready: Promise<void>;
  readonly #audio: HTMLAudioElement;
  readonly #heard = new AbortController();

  constructor(src: string, told: Told, audio = new Audio()) {
    this.#audio = audio;
    const { signal } = this.#heard;
    audio.preload = 'auto';
    audio.src = src;
    audio.addEventListener('error', () => told.error?.(), { signal });
    // While its length is looked for, the clip tells of places that nobody has heard.
    this.ready = Promise.all([fixDuration(audio, signal), Devices.speaker(audio, C.state?.me.devices)]).then(
      () => {
        for (const event of TOLD)
          if (event !== 'error') audio.addEventListener(event, () => told[event]?.(), { signal });
      },
    );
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
