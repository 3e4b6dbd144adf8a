/** One line of `npm run bench`. */
export interface Figure {
  what: string;
  measured: number;
  /** The most that it may be. */
  limit: number;
  unit: string;
}

/** The middle one of several runs: others work on the same machine. */
export const median = (values: number[]): number =>
  values.sort((a, b) => a - b)[values.length >> 1] ?? Infinity;
