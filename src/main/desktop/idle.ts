/** The computer's idle time, sleep and waking: the page goes Away and closes its lock by them. */
import type { Power } from '../platform/platform.ts';
import type { MainWindow } from './main-window.ts';

const TICK_MS = 5000;

export function watchIdle(power: Power, main: MainWindow): void {
  power.on('sleep', () => main.send({ type: 'sleep' }));
  power.on('wake', () => main.send({ type: 'wake' }));
  setInterval(() => main.send({ type: 'idle', seconds: idleSeconds(power) }), TICK_MS);
}

function idleSeconds(power: Power): number {
  try {
    return Math.floor(power.idleSeconds());
  } catch {
    return 0;
  }
}
