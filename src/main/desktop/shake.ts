/** A nudge shakes the window and leaves it where it stood. */
import type { Bounds } from '../platform/bounds.ts';
import type { ShellWindow } from '../platform/window.ts';

const STEP_MS = 45;
const STEPS = [
  [-10, 3],
  [10, -3],
  [-12, 2],
  [12, -2],
  [-8, 3],
  [8, -3],
  [-5, 1],
  [5, -1],
  [0, 0],
] as const;

export class Shake {
  /** Where the window stood before it began to shake. */
  #place: Pick<Bounds, 'x' | 'y'> | undefined;
  #timer: ReturnType<typeof setTimeout> | undefined;

  get running(): boolean {
    return this.#place !== undefined;
  }

  start(window: ShellWindow): void {
    if (!canMove(window)) return;
    // Shaken again, it returns to where the first nudge found it.
    const { x, y } = this.#place ?? window.bounds();
    this.#place = { x, y };
    this.#step(window, 0);
  }

  stop(): void {
    clearTimeout(this.#timer);
    this.#place = undefined;
  }

  #step(window: ShellWindow, k: number): void {
    clearTimeout(this.#timer);
    const [step, place] = [STEPS[k], this.#place];
    if (!step || !place || !canMove(window)) {
      // Put away while it shook.
      if (step && place && window.state() === 'normal') window.setBounds(place);
      this.stop();
      return;
    }
    window.setBounds({ x: place.x + step[0], y: place.y + step[1] });
    this.#timer = setTimeout(() => this.#step(window, k + 1), STEP_MS);
  }
}

const canMove = (window: ShellWindow): boolean => window.visible() && window.state() === 'normal';
