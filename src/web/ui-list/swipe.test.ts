import { expect, it } from 'vitest';
import { slide } from './swipe.ts';

const sliding = (x: number, rest: number, side: 's' | 'e') => ({ is: 'sliding', x, rest, side });

it.each([
  [0, [11, 9], 'undecided'],
  [0, [5, 11], 'over'],
  [0, [-12, 11], sliding(-12, 0, 'e')],
  [0, [60, 0], sliding(60, 0, 's')],
  [0, [80, 0], sliding(80, 156, 's')],
  [0, [-80, 30], sliding(-80, -156, 'e')],
  [0, [200, 0], sliding(169.2, 156, 's')],
  [0, [400, 0], sliding(196, 156, 's')],
  [156, [20, 0], sliding(162, 156, 's')],
  [156, [-90, 0], sliding(66, 0, 's')],
  [156, [-240, 0], sliding(-84, -156, 'e')],
])('a row at %i whose finger goes %j', (from, [dx, dy], result) => {
  expect(slide(from, dx as number, dy as number, false)).toEqual(
    typeof result === 'string' ? { is: result } : result,
  );
});

it('keeps to the finger once it slides, and turns with the language', () => {
  expect(slide(0, 3, 80, false, true)).toEqual(sliding(3, 0, 's'));
  expect(slide(0, 80, 0, true)).toEqual(sliding(80, 156, 'e'));
});
