/** The chosen microphone, camera and speaker as capture settings and streams. Every failure ends in a fallback. */
import type { DeviceChoice, DeviceRef } from '../shared/contract/host.ts';

const REMEMBER_MS = 60_000;
const CAMERA: MediaTrackConstraints = { width: { ideal: 1280 }, height: { ideal: 720 } };

/** Which device a saved choice stands for just now, so that a call starts without asking the system's list. */
const seen = new Map<string, { id: string; at: number }>();

type Saved = Readonly<DeviceChoice> | null | undefined;

/** What the system grants of it, or null. */
export async function capture(constraints: MediaStreamConstraints): Promise<MediaStream | null> {
  try {
    return await navigator.mediaDevices.getUserMedia(constraints);
  } catch {
    return null;
  }
}

/** Turns a stream's devices off. */
export function release(stream: MediaStream | null | undefined): void {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

/** At most one stream at a time, and none that came too late: the system may take its time to grant it. */
export class OneStream {
  #stream: MediaStream | null = null;
  /** Numbers the wishes. */
  #run = 0;

  /** Opens one in place of the last: the stream, null when refused, nothing when it is no longer wanted. */
  async open(ask: () => Promise<MediaStream | null>): Promise<MediaStream | null | undefined> {
    this.stop();
    const run = this.#run;
    const stream = await ask();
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

const exactly = (id: string): MediaTrackConstraints => (id ? { deviceId: { exact: id } } : {});

export const Devices = {
  /** The system's own records; names only after a permission was given. */
  async list(): Promise<MediaDeviceInfo[]> {
    try {
      return await navigator.mediaDevices.enumerateDevices();
    } catch {
      return [];
    }
  },

  /** The id of the device to use, or the empty text for the system's own. */
  async resolve(kind: MediaDeviceKind, saved: Readonly<DeviceRef> | null | undefined): Promise<string> {
    if (!saved?.id) return '';
    const key = `${kind}|${saved.id}|${saved.label ?? ''}`;
    const known = seen.get(key);
    if (known && performance.now() - known.at < REMEMBER_MS) return known.id;
    const devices = (await Devices.list()).filter((device) => device.kind === kind);
    // A device plugged in again may come back with a new id but the same name.
    const found =
      devices.find((device) => device.deviceId === saved.id) ??
      (saved.label ? devices.find((device) => device.label === saved.label) : undefined);
    const id = found?.deviceId ?? '';
    seen.set(key, { id, at: performance.now() });
    return id;
  },

  /** The microphone's settings. A voice message has no echo to cancel and keeps the full band. */
  async audio(saved: Saved, voice = false): Promise<MediaTrackConstraints> {
    const device = exactly(await Devices.resolve('audioinput', saved?.mic));
    const clean = { noiseSuppression: true, autoGainControl: true };
    return voice
      ? {
          echoCancellation: false,
          ...clean,
          channelCount: { ideal: 1 },
          sampleRate: { ideal: 48_000 },
          ...device,
        }
      : { echoCancellation: true, ...clean, ...device };
  },

  async video(saved: Saved): Promise<MediaTrackConstraints> {
    return { ...CAMERA, ...exactly(await Devices.resolve('videoinput', saved?.cam)) };
  },

  canPickSpeaker(): boolean {
    return 'setSinkId' in HTMLMediaElement.prototype;
  },

  /** Sends a player's sound to the chosen speaker, where the page can choose one. */
  async speaker(el: HTMLMediaElement | null | undefined, saved: Saved): Promise<void> {
    if (!el || !Devices.canPickSpeaker()) return;
    const id = await Devices.resolve('audiooutput', saved?.speaker);
    if (id !== el.sinkId) await el.setSinkId(id).catch(() => {});
  },

  /** A capture stream: the chosen devices, else the system's own, else sound alone, else null. */
  async open(
    saved: Saved,
    {
      audio = true,
      video = false,
      voice = false,
    }: { audio?: boolean; video?: boolean; voice?: boolean } = {},
  ): Promise<MediaStream | null> {
    return (
      (await capture({
        audio: audio && (await Devices.audio(saved, voice)),
        video: video && (await Devices.video(saved)),
      })) ??
      (await capture({
        audio: audio && { echoCancellation: true, noiseSuppression: true },
        video: video && CAMERA,
      })) ??
      (audio && video ? await capture({ audio: true }) : null)
    );
  },
};
