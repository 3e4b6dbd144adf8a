/** The pens, and colours as the grains need them: red, green and blue from 0 to 1. */
import { clamp } from '../../renderer/curves.ts';

export const COLORS = ['#ff375f', '#ffd60a', '#30d158', '#40c8ff', '#ffffff'] as const;

type Rgb = readonly [red: number, green: number, blue: number];

export const isColor = (text: unknown): text is string =>
  typeof text === 'string' && /^#[\da-f]{6}$/i.test(text);

/** Whatever is no colour becomes the first pen. */
export const goodColor = (text: unknown): string => (isColor(text) ? text : COLORS[0]);

export function rgb(text: string): Rgb {
  if (!isColor(text)) return [1, 1, 1];
  const part = (at: number) => Number.parseInt(text.slice(at, at + 2), 16) / 255;
  return [part(1), part(3), part(5)];
}

/** `k` of the way from one to the other. */
export const mixed = (a: Rgb, b: Rgb, k: number): Rgb => [
  a[0] + (b[0] - a[0]) * k,
  a[1] + (b[1] - a[1]) * k,
  a[2] + (b[2] - a[2]) * k,
];

export function css(colour: Rgb, alpha = 1): string {
  const parts = colour.map((part) => Math.round(255 * clamp(part)));
  return `rgba(${parts.join(', ')}, ${alpha})`;
}
