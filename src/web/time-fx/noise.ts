/** The noise that the past flows by: soft, without an edge, and the same on every page. */
import { texture } from './webgl.ts';

/** Cells on a side. */
export const NS = 64;

/** The mulberry32 generator. */
function chance(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Softens the field; beyond a border lies the opposite one. */
function blur(field: Float64Array): Float64Array {
  const at = (x: number, y: number) => field[((y + NS) % NS) * NS + ((x + NS) % NS)] ?? 0;
  return field.map((value, i) => {
    const x = i % NS;
    const y = (i - x) / NS;
    const sides = at(x - 1, y) + at(x + 1, y) + at(x, y - 1) + at(x, y + 1);
    const corners = at(x - 1, y - 1) + at(x + 1, y - 1) + at(x - 1, y + 1) + at(x + 1, y + 1);
    return (4 * value + 2 * sides + corners) / 16;
  });
}

function make(): Uint8Array {
  const next = chance(0x9e3779b9);
  const field = blur(blur(new Float64Array(NS * NS).map(next)));
  const least = Math.min(...field);
  const range = Math.max(...field) - least;
  return Uint8Array.from(field, (value) => Math.round(((value - least) / range) * 255));
}

let made: Uint8Array | undefined;

export function noise(): Uint8Array {
  made ??= make();
  return made;
}

export function noiseTexture(gl: WebGLRenderingContext): WebGLTexture | null {
  const made = texture(gl, true);
  gl.pixelStorei(gl.UNPACK_ALIGNMENT, 1);
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.LUMINANCE, NS, NS, 0, gl.LUMINANCE, gl.UNSIGNED_BYTE, noise());
  gl.pixelStorei(gl.UNPACK_ALIGNMENT, 4);
  return made;
}
