import { capture, release } from '../../renderer/devices.ts';

/** A microphone or a camera that is being tried out: at most one stream, and none that came too late. */
export class Capture {
  readonly #kind: 'audio' | 'video';
  #stream: MediaStream | null = null;
  /** Numbers the wishes: what the system grants for any but the last is let go at once. */
  #run = 0;

  constructor(kind: 'audio' | 'video') {
    this.#kind = kind;
  }

  /** Opens the device in place of the last one: its stream, null when refused, nothing when no longer wanted. */
  async open(id: string): Promise<MediaStream | null | undefined> {
    this.stop();
    const run = this.#run;
    const stream = await capture({ [this.#kind]: id ? { deviceId: { exact: id } } : true });
    if (run !== this.#run) {
      release(stream);
      return;
    }
    this.#stream = stream;
    return stream;
  }

  stop(): void {
    this.#run++;
    release(this.#stream);
    this.#stream = null;
  }
}

/** Asks for both, else for the microphone alone: only then does the system name its devices. */
export async function mayCapture(): Promise<boolean> {
  const stream = (await capture({ audio: true, video: true })) ?? (await capture({ audio: true }));
  release(stream);
  return stream !== null;
}
