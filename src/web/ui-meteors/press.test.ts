import { expect, it } from 'vitest';
import { Press, pulled } from './press.ts';

/** A finger that comes down at 100, 100 and moves to each place; the last number is the time. */
const finger = (...moves: [x: number, y: number, at: number][]) => {
  const press = new Press(100, 100, 0);
  for (const move of moves) press.move(...move);
  return press;
};
type Move = [x: number, y: number, at: number];

it.each<[string, Move[], [x: number, at: number], string | null]>([
  ['a tap', [], [100, 150], 'tap'],
  ['a tap that slips a little', [[115, 104, 50]], [115, 150], 'tap'],
  ['a slow press', [], [100, 700], null],
  ['a stroke to the side', [[140, 110, 80]], [140, 120], null],
  [
    '17 % of the height',
    [
      [100, 270, 400],
      [100, 270.1, 500],
    ],
    [100, 600],
    'back',
  ],
  [
    '19 % of the height',
    [
      [100, 290, 400],
      [100, 290.1, 500],
    ],
    [100, 600],
    'close',
  ],
  [
    '50 px at 0.6 px/ms',
    [
      [100, 120, 200],
      [100, 150, 250],
    ],
    [100, 260],
    'close',
  ],
  [
    '50 px at 0.4 px/ms',
    [
      [100, 120, 200],
      [100, 150, 275],
    ],
    [100, 285],
    'back',
  ],
  ['35 px in a flick', [[100, 135, 20]], [100, 30], 'back'],
  [
    'back up again',
    [
      [100, 300, 200],
      [100, 90, 400],
    ],
    [100, 410],
    'back',
  ],
])('%s', (_, moves, end, expected) => {
  expect(finger(...moves).end(...end, 1000)).toBe(expected);
});

it('is a hold once it has lasted, and still becomes a pull', () => {
  const press = finger();
  press.hold();
  expect([press.end(100, 230, 1000), press.cancel()]).toEqual(['hold', 'hold']);
  press.move(100, 120, 400);
  expect([press.end(100, 410, 1000), press.cancel()]).toEqual(['back', 'back']);
});

it('follows the finger exactly and fades with it', () => {
  expect(pulled(-20, 800)).toEqual({
    transform: 'translateY(0px) scale(1.0000)',
    borderRadius: '0px',
    filter: 'none',
    opacity: '1',
  });
  expect(pulled(200, 800)).toMatchObject({
    transform: 'translateY(200px) scale(0.9300)',
    borderRadius: '14px',
    filter: 'blur(1.8px)',
  });
});
