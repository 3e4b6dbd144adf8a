/** Recording by the phone app, which the page only drives. */
import { api } from '../../ui/index.ts';
import { tellVoice } from '../voice/native-audio.ts';
import type { Capture, CaptureTold, Microphone, Opened, Take } from './capture.ts';
import { NO_PHONE_MICROPHONE } from './page-microphone.ts';

const discard = () => tellVoice({ op: 'rec-stop', send: false });

export class PhoneMicrophone implements Microphone {
  #recording: PhoneCapture | null = null;

  async open(told: CaptureTold, press: AbortSignal): Promise<Opened> {
    const answer = await api('nvoice', { op: 'rec-start' });
    if (answer?.ok !== true) {
      // It may still be asking the person, and would begin with nobody there.
      if (answer?.timeout) discard();
      return answer?.denied && !press.aborted ? { refused: NO_PHONE_MICROPHONE } : {};
    }
    if (press.aborted) {
      discard();
      return {};
    }
    this.#recording = new PhoneCapture(told, () => {
      this.#recording = null;
    });
    return { capture: this.#recording };
  }

  release(): void {}

  /** What the app tells of its recorder. */
  heard(event: Readonly<Record<string, unknown>>): void {
    this.#recording?.heard(event);
  }
}

class PhoneCapture implements Capture {
  readonly #told: CaptureTold;
  readonly #done: () => void;
  #hearing = false;

  constructor(told: CaptureTold, done: () => void) {
    this.#told = told;
    this.#done = done;
  }

  heard({ ev, v }: Readonly<Record<string, unknown>>): void {
    if (ev === 'level') this.#told.level(Number(v) || 0);
    else if (ev === 'rec-paused') this.#told.paused();
    else if (ev === 'hear-ended') {
      this.#hearing = false;
      this.#told.heard();
    } else if (ev === 'rec-ended') {
      this.#done();
      this.#told.gone();
    }
  }

  pause(): void {
    tellVoice({ op: 'rec-pause' });
  }

  async resume(): Promise<boolean> {
    this.#hearing = false;
    return (await api('nvoice', { op: 'rec-resume' }))?.ok === true;
  }

  async hear(on: boolean): Promise<void> {
    this.#hearing = on;
    tellVoice({ op: 'rec-hear', on });
  }

  #end(): void {
    if (this.#hearing) void this.hear(false);
    this.#done();
  }

  async finish(): Promise<Take | null> {
    this.#end();
    const answer = await api('nvoice', { op: 'rec-stop', send: true });
    const { ok, path, dur } = answer ?? {};
    if (ok !== true || typeof path !== 'string' || !path) return null;
    const data = await fetch(path)
      .then((file) => file.arrayBuffer())
      .catch(() => null);
    tellVoice({ op: 'rec-done', path });
    return data && { data, mime: 'audio/mp4', ...(Number(dur) > 0 && { dur: Number(dur) }) };
  }

  drop(): void {
    this.#end();
    discard();
  }
}
