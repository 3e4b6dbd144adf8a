import { expect, test } from 'vitest';
import type { Display } from '../platform/platform.ts';
import { placeWindow } from './place.ts';

const display = (x: number): Display => ({
  id: String(x),
  bounds: { x, y: 0, width: 1440, height: 900 },
  work: { x, y: 25, width: 1440, height: 875 },
});

test.each([
  ['nothing saved', undefined, { width: 1120, height: 760 }],
  ['nonsense', { x: 'left', width: null, height: Number.NaN }, { width: 1120, height: 760 }],
  [
    'as it was left',
    { x: 1500, y: 30, width: 900, height: 600 },
    { width: 900, height: 600, place: { x: 1500, y: 30 } },
  ],
  ['too large and too small', { width: 5000, height: 10 }, { width: 1440, height: 540 }],
  ['on a display that is gone', { x: 3000, y: 30, width: 900, height: 600 }, { width: 900, height: 600 }],
  ['its head out of reach', { x: 100, y: 850, width: 900, height: 600 }, { width: 900, height: 600 }],
])('the window opens: %s', (_name, saved, placed) => {
  expect(placeWindow(saved, [display(0), display(1440)])).toEqual(placed);
});
