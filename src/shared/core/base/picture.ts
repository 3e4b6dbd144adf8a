/**
 * How large a picture unfolds. A few kilobytes can hold half a billion points, which the page would have to draw.
 * Read from the bytes: browsers go by them too, whatever type an address names.
 */
import { unb64 } from '../../cloud/bytes.ts';

/** The longest side of a picture that travels inside a message or a profile. */
const EDGE = 2048;

/** In points, of a file of its own: a browser needs four bytes for each. */
const MOST_POINTS = 100_000_000;

/** Some bytes of a picture. Fails where it is shorter than it says. */
type Look = (at: number, length: number) => DataView;

/** Only what is looked at is decoded. */
const looker =
  (base64: string): Look =>
  (at, length) => {
    const group = Math.floor(at / 3);
    const bytes = unb64(base64.slice(group * 4, Math.ceil((at + length) / 3) * 4));
    return new DataView(bytes.buffer, at - group * 3, length);
  };

type Size = readonly [width: number, height: number];

const GIF = 0x47494638;
const PNG = 0x89504e47;
const IHDR = 0x49484452;
const RIFF = 0x52494646;
const WEBP = 0x57454250;
const JPEG = 0xffd8;

/** The frame's header follows pieces of any length, each after its mark. */
function jpegSize(look: Look): Size | null {
  for (let at = 2; ; ) {
    const piece = look(at, 9);
    const mark = piece.getUint16(0);
    if (mark >= 0xffc0 && mark <= 0xffcf && mark !== 0xffc4 && mark !== 0xffc8 && mark !== 0xffcc)
      return [piece.getUint16(7), piece.getUint16(5)];
    // Before the frame stand only tables, notes and what programs add.
    if (mark < 0xffc4 || (mark > 0xffcf && mark < 0xffdb) || mark > 0xfffe) return null;
    at += 2 + piece.getUint16(2);
  }
}

function webpSize(look: Look): Size | null {
  const piece = look(12, 18);
  const low = (at: number) => piece.getUint16(at, true);
  switch (piece.getUint32(0)) {
    case 0x56503820: // "VP8 "
      return [low(14) & 0x3fff, low(16) & 0x3fff];
    case 0x5650384c: {
      // "VP8L"
      const bits = piece.getUint32(9, true);
      return [(bits & 0x3fff) + 1, ((bits >> 14) & 0x3fff) + 1];
    }
    case 0x56503858: // "VP8X"
      return [(piece.getUint32(12, true) & 0xffffff) + 1, (piece.getUint32(14, true) >>> 8) + 1];
    default:
      return null;
  }
}

function sizeOf(look: Look): Size | null {
  const head = look(0, 12);
  if (head.getUint16(0) === JPEG) return jpegSize(look);
  if (head.getUint32(0) === RIFF && head.getUint32(8) === WEBP) return webpSize(look);
  if (head.getUint32(0) !== PNG) return null;
  const start = look(12, 12);
  return start.getUint32(0) === IHDR ? [start.getUint32(4), start.getUint32(8)] : null;
}

/** Whether a data address holds a JPEG, PNG or WebP of a size that any device draws at once. */
export function drawable(address: string): boolean {
  try {
    const size = sizeOf(looker(address.slice(address.indexOf(',') + 1)));
    return size !== null && Math.min(...size) > 0 && Math.max(...size) <= EDGE;
  } catch {
    return false;
  }
}

/**
 * Whether the page can be given this file as a picture. Of the kinds that nobody here measures, and of what is no
 * picture at all, the browser makes what it can.
 */
export function bearable(bytes: Uint8Array): boolean {
  const look: Look = (at, length) => new DataView(bytes.buffer, bytes.byteOffset + at, length);
  try {
    const head = look(0, 10);
    const size: Size | null =
      head.getUint32(0) === GIF ? [head.getUint16(6, true), head.getUint16(8, true)] : sizeOf(look);
    return size === null || size[0] * size[1] <= MOST_POINTS;
  } catch {
    return true;
  }
}
