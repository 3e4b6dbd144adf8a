import { reducedMotion } from '../ui/index.ts';

/** What the effects take from outside, so that tests can say what time it is and what chance brings. */
export interface Source {
  /** Milliseconds that never run backwards. */
  now(): number;
  /** From 0 to 1. */
  random(): number;
}

export const SOURCE: Source = { now: () => performance.now(), random: Math.random };

export const reduced = (): boolean => reducedMotion().matches;
