/** "mdhd", the box of a track's length, which stands in the head of the file. */
const TRACK = 0x6d646864;
const HEAD_BYTES = 4096;

/**
 * Browsers write an MP4 recording piece by piece, and at its head the length of the first piece. Firefox takes that
 * for all of it: it would show the clip as played at once, and could look for no place in it. Tells whether the file
 * has a place for the length.
 */
export function writeLength(data: ArrayBuffer, seconds: number): boolean {
  const head = new DataView(data, 0, Math.min(data.byteLength, HEAD_BYTES));
  for (let at = 0; at + 36 <= head.byteLength; at++) {
    if (head.getUint32(at) !== TRACK) continue;
    // Its times take eight bytes each, or four.
    const long = head.getUint8(at + 4) === 1;
    const scale = at + (long ? 24 : 16);
    const length = Math.round(seconds * head.getUint32(scale));
    if (long) head.setBigUint64(scale + 4, BigInt(length));
    else head.setUint32(scale + 4, length);
    return true;
  }
  return false;
}
