import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Power } from '../platform/platform.ts';
import { watchIdle } from './idle.ts';
import type { MainWindow } from './main-window.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  ['tells', [0, 3.7, 0, 9], [3, 0, 9]],
  ['always says 0', [0, 0, 0, 0], []],
  ['fails now and then', [5, null, Number.NaN, 20], [5, 20]],
])('the page hears of the idle time of a computer that %s', (_name, readings, heard) => {
  const left: (number | null)[] = [...readings];
  const send = vi.fn();
  const idleSeconds = () => {
    const seconds = left.shift();
    if (typeof seconds !== 'number') throw new Error('not here');
    return seconds;
  };
  watchIdle({ on() {}, idleSeconds } as unknown as Power, { send } as unknown as MainWindow);
  vi.advanceTimersByTime(20_000);
  expect(send.mock.calls).toEqual(heard.map((seconds) => [{ type: 'idle', seconds }]));
});
