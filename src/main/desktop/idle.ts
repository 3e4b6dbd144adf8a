/** The computer's idle time, sleep and waking: the page goes Away and closes its lock by them. */
import type { Power } from '../platform/platform.ts';
import type { MainWindow } from './main-window.ts';

const TICK_MS = 5000;

export function watchIdle(power: Power, main: MainWindow): void {
  power.on('sleep', () => main.send({ type: 'sleep' }));
  power.on('wake', () => main.send({ type: 'wake' }));
  // Where the system can't tell, some say "0" for ever: the page would take it for somebody at work.
  let tells = false;
  setInterval(() => {
    const seconds = idleSeconds(power);
    tells ||= seconds > 0;
    if (tells && seconds >= 0) main.send({ type: 'idle', seconds });
  }, TICK_MS);
}

/** Whole seconds; -1 when they can't be read. */
function idleSeconds(power: Power): number {
  try {
    const seconds = Math.floor(power.idleSeconds());
    return seconds >= 0 ? seconds : -1;
  } catch {
    return -1;
  }
}
