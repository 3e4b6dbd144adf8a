/** The time and its alarms, for what waits for hours. Tests have a clock of their own. */
export interface Clock {
  now(): number;
  after(ms: number, run: () => void): void;
}

export const CLOCK: Clock = {
  now: () => Date.now(),
  after: (ms, run) => void setTimeout(run, ms),
};
