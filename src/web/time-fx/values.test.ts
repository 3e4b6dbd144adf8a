/*
 * Pins pure helpers to fixed results without drawing anything. The noise and the outlines must
 * come out the same on every run, so a changed constant or an extra draw of chance fails here. The
 * other tables hold the limits of reading colours and corners, of the pull and of the grains'
 * spacing.
 */
import { describe, expect, it } from 'vitest';
import { radii } from './box.ts';
import { cssColor } from './colour.ts';
import { giving } from './edge.ts';
import { spacing } from './grains.ts';
import { noise } from './noise.ts';
import { shapesFor } from './shapes.ts';

// Channels run from 0 to 1, yet srgb values beyond that range are kept. A colour may stand inside
// longer text; forms that can't be read give null.
it.each([
  ['color(srgb 0.5 0.25 1 / 0.5)', [0.5, 0.25, 1, 0.5]],
  ['color(srgb 1.14 -0.02 1e-05)', [1.14, -0.02, 0.00001, 1]],
  ['rgba(255, 0, 0, .4)', [1, 0, 0, 0.4]],
  ['rgb(0 51 255 / 0)', [0, 0.2, 1, 0]],
  ['0 0 #FF0033', [1, 0, 0.2, 1]],
  ['#ff0033', [1, 0, 0.2, 1]],
  ['#f03', null],
  ['oklch(0.8 0.1 250)', null],
  ['red', null],
])('reads the colour %s', (text, colour) => {
  expect(cssColor(text)).toEqual(colour);
});

// A radius ends at half the shorter side: 50% of 40 is 20, but a height of 20 allows 10. Of two
// values the first counts.
it.each([
  ['20px', 300, 40, 20],
  ['50%', 40, 20, 10],
  ['10% 30px', 100, 100, 10],
  ['999px', 60, 40, 20],
  ['', 60, 40, 0],
])('a corner of %s in a box of %d by %d', (text, width, height, radius) => {
  const style = {
    borderTopLeftRadius: text,
    borderTopRightRadius: '0px',
    borderBottomRightRadius: '4px',
    borderBottomLeftRadius: '0px',
  } as CSSStyleDeclaration;
  expect(radii(style, width, height)).toEqual([radius, 0, 4, 0]);
});

it('makes the same noise on every page', () => {
  const field = [...noise()];
  expect(field.slice(0, 8)).toEqual([71, 107, 150, 135, 68, 31, 61, 111]);
  expect(field.slice(-4)).toEqual([171, 186, 161, 107]);
  // The weight makes the sum depend on order, so it also notices values that trade places.
  expect(field.reduce((sum, value, i) => sum + (i % 251) * value, 0)).toBe(60_602_029);
});

describe('the outlines of the past', () => {
  const of = (seed: string) => shapesFor(seed, 390, 854, 214, 26);

  it.each([
    [`c:${'ab'.repeat(32)}`, 10, { x: 26, y: 778, w: 180.56, h: 36, mine: 0, a: 0.607 }],
    ['g:lake', 9, { x: 183.07, y: 757, w: 180.93, h: 57, mine: 1, a: 0.717 }],
    ['c:€😀', 12, { x: 26, y: 778, w: 214.78, h: 36, mine: 0, a: 0.703 }],
    ['', 9, { x: 26, y: 736, w: 121.51, h: 78, mine: 0, a: 0.789 }],
  ])('follow from the route %s', (seed, count, first) => {
    const shapes = of(seed);
    expect(shapes).toHaveLength(count);
    for (const [name, value] of Object.entries(first))
      expect(shapes[0]?.[name as keyof typeof first]).toBeCloseTo(value, 2);
  });

  it('leave the sentence room in any conversation', () => {
    const shapes = Array.from({ length: 200 }, (_, i) => of(`g:${i}`)).flat();
    // The line is at 214 and keeps 70 free on both sides, hence 144 to 284.
    expect(shapes.filter(({ y, h }) => y < 284 && y + h > 144)).toEqual([]);
  });
});

// These rows fit 1 - e^(-pull / 230), with 0 for a negative pull.
it.each([
  [-5, 0],
  [100, 0.353],
  [230, 0.632],
  [520, 0.896],
])('a pull of %d pixels gives by %d', (pull, k) => {
  expect(giving(pull)).toBeCloseTo(k, 3);
});

// The rows fit the root of area / (130000 - busy), that divisor held between 6000 and 42000, and a
// step of at least 1.3.
it.each([
  [300 * 40, 0, 1.3],
  [400 * 600, 0, Math.sqrt(240_000 / 42_000)],
  [400 * 600, 100_000, Math.sqrt(240_000 / 30_000)],
  [400 * 600, 129_000, Math.sqrt(240_000 / 6000)],
])('spreads grains over %d pixels while %d fly', (area, busy, step) => {
  expect(spacing(area, busy)).toBeCloseTo(step, 6);
});
