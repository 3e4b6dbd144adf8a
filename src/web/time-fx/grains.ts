/** A copied element taken apart: thousands of grains, each with the colour that stood there. */
import type { Copy } from './copy.ts';

/** In seconds after an element's first frame: when its grains let go. */
const FIRST_RELEASE = 0.1;
export const LAST_RELEASE = 1.5;

/** Grains in the air at once, and for one element. */
const MOST = 130_000;
const LEAST_EACH = 6000;
const MOST_EACH = 42_000;
/** Between grains, in the page's pixels. */
const CLOSEST = 1.3;
/** Less than that is nothing to see. */
const FAINTEST = 0.08 * 255;

/** Numbers for each: place, colour, seed, when it lets go, size. */
export const FLOATS = 9;

/** How far apart grains begin, when `busy` others fly already. */
export function spacing(area: number, busy: number): number {
  const budget = Math.max(LEAST_EACH, Math.min(MOST_EACH, MOST - busy));
  return Math.max(CLOSEST, Math.sqrt(area / budget));
}

/** The grains' numbers one after the other; places count from (`left`, `top`) of the window. */
export function grainsOf(
  { canvas, data, x, y, w, h, scale }: Copy,
  step: number,
  left: number,
  top: number,
  random: () => number,
): Float32Array {
  if (!data) return new Float32Array();
  const { width, height } = canvas;
  const grains = new Float32Array(Math.ceil(w / step) * Math.ceil(h / step) * FLOATS);
  let n = 0;
  for (let row = step / 2; row < h; row += step)
    for (let column = step / 2; column < w; column += step) {
      const jx = column + (random() - 0.5) * step;
      const jy = row + (random() - 0.5) * step;
      const px = Math.min(width - 1, Math.max(0, Math.round(jx * scale)));
      const py = Math.min(height - 1, Math.max(0, Math.round(jy * scale)));
      const at = 4 * (py * width + px);
      const alpha = data[at + 3] ?? 0;
      if (alpha < FAINTEST) continue;
      grains[n++] = x - left + jx;
      grains[n++] = y - top + jy;
      grains[n++] = (data[at] ?? 0) / 255;
      grains[n++] = (data[at + 1] ?? 0) / 255;
      grains[n++] = (data[at + 2] ?? 0) / 255;
      grains[n++] = alpha / 255;
      grains[n++] = random();
      // Those near the top tend to go first.
      grains[n++] = FIRST_RELEASE + (LAST_RELEASE - FIRST_RELEASE) * (0.7 * random() + (0.3 * jy) / h);
      grains[n++] = 0.75 + 0.5 * random();
    }
  return grains.subarray(0, n);
}
