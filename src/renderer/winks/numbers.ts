/**
 * What all scenes reckon with. Places are pixels from the stage's upper left corner, times milliseconds, angles
 * radians that grow clockwise. What moves does so in steps of a sixtieth of a second: a frame is worth `f` of them,
 * whatever the display's rate, so speeds are taken times f and drags to the power of f.
 */
import { clamp } from '../curves.ts';

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** How much of the time from a to b has passed: 0 before it, 1 after it. */
export const span = (t: number, a: number, b: number): number => clamp((t - a) / (b - a));

export const outCubic = (t: number): number => 1 - (1 - t) ** 3;

/** Rises past 1 and settles there. */
export function outBack(t: number): number {
  const c = 1.70158;
  return 1 + (c + 1) * (t - 1) ** 3 + c * (t - 1) ** 2;
}

export const inOut = (t: number): number => 0.5 - Math.cos(Math.PI * t) / 2;

/** A scene's own opacity: it comes and goes softly. */
export const fade = (t: number, dur: number, inMs = 300, outMs = 600): number =>
  Math.min(clamp(t / inMs), clamp((dur - t) / outMs));

/** One coordinate of an arc from a to b that leans towards m. */
export const curve = (q: number, a: number, m: number, b: number): number =>
  (1 - q) ** 2 * a + 2 * (1 - q) * q * m + q ** 2 * b;

/** A short swell around a moment. */
export const swell = (t: number, at: number, width: number): number => Math.exp(-(((t - at) / width) ** 2));

/** True once, in the first frame that has reached the time. */
export function once(at: number): (t: number) => boolean {
  let done = false;
  return (t) => {
    if (done || t < at) return false;
    done = true;
    return true;
  };
}

/** How many are due in this frame when one is born every so often; after a pause they come all at once. */
export function births(from: number, every: number, end: number): (t: number) => number {
  let clock = from;
  return (t) => {
    let due = 0;
    for (; t > clock && clock < end; clock += every) due++;
    return due;
  };
}

/** Chance. The same source of numbers makes a scene repeat itself. */
export interface Luck {
  rnd(a: number, b: number): number;
  pick<L extends readonly [unknown, ...unknown[]]>(list: L): L[number];
  pick<T>(list: readonly T[]): T | undefined;
  /** For what happens with this probability. */
  chance(p: number): boolean;
}

export function luckOf(random: () => number): Luck {
  return {
    rnd: (a, b) => a + random() * (b - a),
    pick: <T>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T,
    chance: (p) => random() < p,
  };
}

/** Takes what has no life left out of a list. */
export function bury(list: { readonly life: number }[]): void {
  let kept = 0;
  for (const one of list) if (one.life > 0) list[kept++] = one;
  list.length = kept;
}
