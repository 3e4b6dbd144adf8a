import { App, api, phone } from '../../ui/index.ts';
import type { Told, VoiceAudio } from './audio.ts';
import { PageAudio } from './page-audio.ts';

/** Whether the phone app records and plays voice messages itself. */
export const nativeVoice = (): boolean => phone() !== undefined && App.S?.can.voice === true;

/** Tells the phone app's voice engine something that needs no answer. */
export function tellVoice(record: Record<string, unknown>): void {
  try {
    phone()?.post('voice', record);
  } catch {
    // An app that can't take the message does without it.
  }
}

/** What the phone app can play. Clips that browsers record as WebM are not among it. */
const TYPES = /mp4|m4a|aac|mpeg|mp3|wav|caf/;
const SEEK_MS = 70;
/** The app tells the time a few times a second; when it stalls, the clip does not seem to run on. */
const MOST_AHEAD = 0.45;
const AT_END = 0.05;

const clips = new Map<string, NativeAudio>();
let made = 0;

/** One of the phone app's voice events. Those of a clip that was let go fall on nothing. */
export function hearVoice(event: Readonly<Record<string, unknown>>): void {
  if (typeof event.id === 'string') clips.get(event.id)?.heard(event);
}

async function base64(blob: Blob): Promise<string> {
  const reader = new FileReader();
  const read = new Promise((resolve, reject) => {
    reader.onload = resolve;
    reader.onerror = reject;
  });
  reader.readAsDataURL(blob);
  await read;
  return String(reader.result).replace(/^[^,]*,/, '');
}

/**
 * A clip played by the phone app, which knows earpiece and speaker. What the app can't take, or gives up midway,
 * the page's own voice goes on with.
 */
export class NativeAudio implements VoiceAudio {
  readonly ready: Promise<void>;
  readonly #id = `v${++made}`;
  readonly #src: string;
  readonly #told: Told;
  /** The app has the clip. */
  #native = false;
  /** The page's own voice, once it took over. */
  #web: PageAudio | null = null;
  #gone = false;
  /** The position as last known, and since when. */
  #time = 0;
  #at = 0;
  #duration = Number.NaN;
  #rate = 1;
  #playing = false;
  /** Playing was asked for, and nothing has ended that since. */
  #wanted = false;
  #seeking: ReturnType<typeof setTimeout> | undefined;

  constructor(src: string, told: Told) {
    this.#src = src;
    this.#told = told;
    clips.set(this.#id, this);
    this.ready = this.#load();
  }

  async #load(): Promise<void> {
    const file = await fetch(this.#src)
      .then((response) => response.blob())
      .catch(() => null);
    const [mime = ''] = (file?.type ?? '').toLowerCase().split(';');
    const data = file && TYPES.test(mime) ? await base64(file).catch(() => '') : '';
    if (this.#gone) return;
    const answer = data ? await api('nvoice', { op: 'load', id: this.#id, mime, data }) : null;
    if (this.#gone) return;
    if (answer?.ok !== true) return this.#byPage();
    if (Number(answer.dur) > 0) this.#duration = Number(answer.dur);
    this.#native = true;
  }

  async #byPage(): Promise<void> {
    this.#native = false;
    this.#playing = false;
    const web = new PageAudio(this.#src, this.#told);
    this.#web = web;
    await web.ready;
    web.playbackRate = this.#rate;
    if (this.#time > 0) web.currentTime = this.#time;
  }

  /** Fixes the position. */
  #stay(seconds: unknown = this.currentTime): void {
    if (typeof seconds === 'number' && seconds >= 0) this.#time = seconds;
    this.#at = performance.now();
  }

  get paused(): boolean {
    return this.#web?.paused ?? !this.#playing;
  }

  get duration(): number {
    return this.#web?.duration ?? this.#duration;
  }

  get currentTime(): number {
    if (this.#web) return this.#web.currentTime;
    if (!this.#playing) return this.#time;
    const ahead = Math.min(MOST_AHEAD, (performance.now() - this.#at) / 1000) * this.#rate;
    return Math.min(this.#time + ahead, this.#duration || Number.POSITIVE_INFINITY);
  }

  set currentTime(seconds: number) {
    if (this.#web) this.#web.currentTime = seconds;
    this.#stay(seconds);
    if (!this.#native) return;
    // A finger on the wave seeks many times a second: the app is told the last place of each moment.
    this.#seeking ??= setTimeout(() => {
      this.#seeking = undefined;
      if (this.#native) tellVoice({ op: 'seek', id: this.#id, t: this.#time });
    }, SEEK_MS);
  }

  get playbackRate(): number {
    return this.#rate;
  }

  set playbackRate(rate: number) {
    this.#stay();
    this.#rate = rate > 0 ? rate : 1;
    if (this.#web) this.#web.playbackRate = this.#rate;
    if (this.#native) tellVoice({ op: 'rate', id: this.#id, rate: this.#rate });
  }

  async play(): Promise<void> {
    this.#wanted = true;
    await this.ready;
    if (!this.#wanted || this.#gone) return;
    if (this.#web) return this.#web.play();
    const t = this.#time >= this.#duration - AT_END ? 0 : this.#time;
    const answer = await api('nvoice', { op: 'play', id: this.#id, t, rate: this.#rate });
    if (answer?.ok !== true && this.#native) this.#told.error?.();
  }

  pause(): void {
    this.#wanted = false;
    if (this.#web) this.#web.pause();
    else if (this.#playing) tellVoice({ op: 'pause', id: this.#id });
  }

  drop(): void {
    if (this.#web) this.#web.drop();
    else if (!this.#gone) tellVoice({ op: 'drop', id: this.#id });
    clearTimeout(this.#seeking);
    clips.delete(this.#id);
    this.#gone = true;
    this.#native = this.#wanted = this.#playing = false;
  }

  /** The app tells what became of the clip. */
  heard({ ev, t }: Readonly<Record<string, unknown>>): void {
    if (!this.#native) return;
    switch (ev) {
      case 'play':
        this.#playing = true;
        this.#stay(t);
        this.#told.play?.();
        break;
      case 'time':
        this.#stay(t);
        this.#told.timeupdate?.();
        break;
      case 'pause':
        this.#stay();
        this.#playing = false;
        this.#stay(t);
        this.#told.pause?.();
        break;
      case 'ended':
        this.#playing = this.#wanted = false;
        this.#stay(this.#duration);
        this.#told.ended?.();
        break;
      case 'error':
        void this.#giveUp();
    }
  }

  async #giveUp(): Promise<void> {
    this.#stay();
    tellVoice({ op: 'drop', id: this.#id });
    const goesOn = this.#wanted;
    await this.#byPage();
    if (!goesOn || !this.#wanted || !this.#web) return;
    await this.#web.play().catch(() => this.#told.error?.());
  }
}
