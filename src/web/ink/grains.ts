/** A finished line as dust: where its grains begin, and where each of them is after so many seconds. */
import { clamp, smooth } from '../../renderer/curves.ts';

/** In seconds after the line begins to crumble: its grains let go, and each flies for so long. */
const RELEASE = { from: 0.08, to: 1.25 };
const LIFE = { least: 2, most: 3.2 };
/** Then nothing is left of it. */
export const GONE = RELEASE.to + LIFE.most + 0.1;

const BUDGET = 2600;
const MOST = 9000;
const CLOSEST = 1.1;
const WIDEST = 3.2;
/** Numbers for each grain: place, seed, when it lets go, size. */
const FLOATS = 5;

export interface Grains {
  readonly n: number;
  readonly g: Float32Array;
  /** The middle, from which they spread. */
  readonly cx: number;
  readonly cy: number;
  readonly size: number;
}

/** Of a line given in pixels (x, y, x, y …) and `width` wide. `random` is as Math.random. */
export function grainsOf(px: readonly number[], width: number, random: () => number): Grains {
  const at = (i: number) => px[i] ?? 0;
  let length = 0;
  for (let i = 2; i < px.length; i += 2) length += Math.hypot(at(i) - at(i - 2), at(i + 1) - at(i - 1));
  const step = clamp(Math.sqrt(Math.max(1, length * width) / BUDGET), CLOSEST, WIDEST);
  const grains: number[] = [];
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];

  const row = (x: number, y: number, dirX: number, dirY: number, share: number): void => {
    for (let o = -width / 2; o <= width / 2 + 0.01; o += step) {
      const gx = x - dirY * o + (random() - 0.5) * step;
      const gy = y + dirX * o + (random() - 0.5) * step;
      // They leave in the order in which the line was drawn, loosely.
      const birth = RELEASE.from + (RELEASE.to - RELEASE.from) * (0.55 * share + 0.45 * random());
      grains.push(gx, gy, random(), birth, 0.75 + 0.6 * random());
      left = Math.min(left, gx);
      right = Math.max(right, gx);
      top = Math.min(top, gy);
      bottom = Math.max(bottom, gy);
    }
  };

  if (length === 0) row(at(0), at(1), 1, 0, 0);
  // The steps go on over the corners: a slow hand leaves points that are closer than one step.
  let [walked, next] = [0, 0];
  for (let i = 2; i < px.length && grains.length <= MOST * FLOATS; i += 2) {
    const [x, y] = [at(i - 2), at(i - 1)];
    const long = Math.hypot(at(i) - x, at(i + 1) - y);
    const [dirX, dirY] = [(at(i) - x) / long, (at(i + 1) - y) / long];
    for (; next < walked + long; next += step) {
      const d = next - walked;
      row(x + dirX * d, y + dirY * d, dirX, dirY, next / length);
    }
    walked += long;
  }
  return {
    n: grains.length / FLOATS,
    g: Float32Array.from(grains),
    cx: (left + right) / 2,
    cy: (top + bottom) / 2,
    size: clamp(step * 1.25, 1.2, 3.4),
  };
}

/** One grain at one moment. Written over for each: thousands fly in every frame. */
export interface Grain {
  x: number;
  y: number;
  size: number;
  alpha: number;
  glint: '' | 'ice' | 'gold';
}
export const newGrain = (): Grain => ({ x: 0, y: 0, size: 0, alpha: 0, glint: '' });

const fract = (x: number): number => x - Math.floor(x);
/** What can't be seen is not drawn. */
const FAINTEST = 0.01;

/** Where grain `i` is after `s` seconds. Answers false when there is nothing to see of it. */
export function moveGrain({ g, cx, cy, size }: Grains, i: number, s: number, grain: Grain): boolean {
  const at = i * FLOATS;
  const [x0, y0] = [g[at] as number, g[at + 1] as number];
  const seed = g[at + 2] as number;
  const age = Math.max(0, s - (g[at + 3] as number));
  const k = age / (LIFE.least + (LIFE.most - LIFE.least) * fract(seed * 7.31));
  if (k >= 1) return false;
  const alpha = (1 - smooth(0.3, 1, k)) * (age === 0 ? 1 : 0.88);
  if (alpha <= FAINTEST) return false;
  let [x, y] = [x0, y0];
  const e = k * k * (3 - 2 * k);
  if (age > 0) {
    const settle = smooth(0, 0.8, age);
    const spread = age * (0.5 + fract(seed * 4.1));
    const turn = seed * 6.283;
    const tt = s * 0.5;
    // It rises …
    y -= (5 + 35 * fract(seed * 13.17) ** 2) * age + 4 * age * age;
    // … wavers …
    x += (fract(seed * 3.7) - 0.5) * 30 * age;
    x += Math.sin(age * (0.9 + 1.3 * fract(seed * 5.3)) + turn) * 9 * settle;
    y += Math.cos(age * (0.7 + 0.9 * fract(seed * 2.9)) + seed * 3.1) * 5 * settle;
    // … moves away from the others, and a slow swirl takes them all.
    x += (x0 - cx) * 0.1 * spread + Math.sin(y0 * 0.0345 + tt + turn) * 12 * e;
    y += (y0 - cy) * 0.16 * spread + Math.cos(x0 * 0.0315 - tt * 0.8 + seed * 4) * 12 * e;
  }
  grain.x = x;
  grain.y = y;
  grain.alpha = alpha;
  grain.size = size * (g[at + 4] as number) * (1 - 0.4 * e);
  const glints = age > 0 && fract(seed * 91.7) > 0.955;
  grain.glint = glints ? (fract(seed * 17.3) > 0.55 ? 'gold' : 'ice') : '';
  return true;
}

/** How far the grains' colour has turned from the line's to that of the dust. */
export const turned = (s: number): number =>
  (0.12 + 0.4 * clamp(s / (RELEASE.to + LIFE.most), 0, 1)) * smooth(0.1, 0.9, s - 0.08);
