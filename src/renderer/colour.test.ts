import { expect, test } from 'vitest';
import { shade } from './colour.ts';

test.each([
  ['#ffcc2e', -0.42, '#94761b'],
  ['#ffcc2e', 0.62, '#ffecb0'],
  ['#3cbf2a', -0.35, '#277c1b'],
  ['#3cbf2a', 0, '#3cbf2a'],
  ['#3cbf2a', -1, '#000000'],
  ['#3cbf2a', 1, '#ffffff'],
])('%s shaded by %d is %s', (colour, k, shaded) => {
  expect(shade(colour, k)).toBe(shaded);
});
