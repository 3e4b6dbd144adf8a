import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ShellWindow, WindowState } from '../platform/window.ts';
import { Shake } from './shake.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const STOOD = { x: 300, y: 200, width: 800, height: 600 };

function desk() {
  const now = { place: { ...STOOD }, state: 'normal' as WindowState, visible: true, moves: 0 };
  const window = {
    visible: () => now.visible,
    state: () => now.state,
    bounds: () => ({ ...now.place }),
    setBounds(bounds: object) {
      Object.assign(now.place, bounds);
      now.moves++;
    },
  } as unknown as ShellWindow;
  const shake = new Shake();
  return { now, shake, nudge: () => shake.start(window) };
}

test('a window that is nudged twice stands where it stood', () => {
  const { now, shake, nudge } = desk();
  nudge();
  expect(now.place).toMatchObject({ x: 290, y: 203 });
  vi.advanceTimersByTime(200);
  expect(now.place).not.toEqual(STOOD);
  nudge();
  expect(now.place).toMatchObject({ x: 290, y: 203 });
  vi.advanceTimersByTime(360);
  expect([now.place, now.moves]).toEqual([STOOD, 14]);
  vi.runAllTimers();
  expect([now.moves, shake.running]).toEqual([14, false]);
});

test.each<Partial<ReturnType<typeof desk>['now']>>([
  { state: 'fullscreen' },
  { state: 'maximized' },
  { visible: false },
])('a window that is %o stays still', (how) => {
  const { now, nudge } = desk();
  Object.assign(now, how);
  nudge();
  vi.runAllTimers();
  expect(now.moves).toBe(0);

  const late = desk();
  late.nudge();
  Object.assign(late.now, how);
  vi.runAllTimers();
  // Only one that was put away can still be moved back.
  expect(late.now.place.x).toBe(how.visible === false ? STOOD.x : STOOD.x - 10);
});
