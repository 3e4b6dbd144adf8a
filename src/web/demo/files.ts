/** The files behind what was sent in the demonstration: they are made when somebody asks for them. */
import type { MediaId } from '../../shared/contract/ids.ts';
import { randomHex } from '../../shared/core/base/clean.ts';

const files = new Map<MediaId, () => Uint8Array | Promise<Uint8Array>>();

/** Media without a key can't be asked for. */
export function fileOf(make: () => Uint8Array | Promise<Uint8Array>) {
  const id = randomHex(16) as MediaId;
  files.set(id, make);
  return { id, key: 'demo', n: 'demo' };
}

export async function download({ id }: { id: MediaId }): Promise<Uint8Array> {
  const make = files.get(id);
  if (!make) throw new Error('no such file');
  return make();
}

const RATE = 16_000;
/** Semitones of a tune that goes with anything. */
const TUNE = [0, 0, 4, 7, 5, 4, 2, 4, 7, 9, 7, 5, 4, 2, 0, 0];

/** A hummed clip as loud as its drawing says: `levels` up to 31, in `seconds`. */
export function hum(levels: readonly number[], seconds: number): Uint8Array {
  const length = seconds * RATE;
  const bytes = new DataView(new ArrayBuffer(44 + 2 * length));
  const text = (at: number, word: string) => {
    for (let i = 0; i < word.length; i++) bytes.setUint8(at + i, word.charCodeAt(i));
  };
  text(0, 'RIFF');
  bytes.setUint32(4, 36 + 2 * length, true);
  text(8, 'WAVEfmt ');
  bytes.setUint32(16, 16, true);
  // Plain samples, one channel.
  bytes.setUint32(20, 0x0001_0001, true);
  bytes.setUint32(24, RATE, true);
  bytes.setUint32(28, 2 * RATE, true);
  bytes.setUint32(32, 0x0010_0002, true);
  text(36, 'data');
  bytes.setUint32(40, 2 * length, true);
  let phase = 0;
  let pitch = 196;
  let loud = 0;
  for (let i = 0; i < length; i++) {
    const note = TUNE[Math.floor((i / RATE) * 2.5) % TUNE.length] ?? 0;
    // A voice glides from note to note, and from loud to soft.
    pitch += (196 * 2 ** (note / 12) - pitch) / 900;
    loud += ((levels[Math.floor((i / length) * levels.length)] ?? 0) - loud) / 1200;
    phase += (2 * Math.PI * pitch * (1 + 0.006 * Math.sin((i / RATE) * 34))) / RATE;
    const tone = Math.sin(phase) + 0.35 * Math.sin(2 * phase) + 0.12 * Math.sin(3 * phase);
    bytes.setInt16(44 + 2 * i, 9_000 * (loud / 31) ** 2 * tone, true);
  }
  return new Uint8Array(bytes.buffer);
}
