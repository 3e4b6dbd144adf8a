import { expect, test } from 'vitest';
import { isMoving } from './moving.ts';

const word = (text: string) => [...text].map((letter) => letter.charCodeAt(0));
const gif = (...blocks: number[][]) => [
  ...word('GIF89a'),
  1,
  0,
  1,
  0,
  0x80,
  0,
  0,
  ...Array(6).fill(44),
  ...blocks.flat(),
  0x3b,
];
const picture = [0x2c, 0, 0, 0, 0, 1, 0, 1, 0, 0x81, ...Array(12).fill(44), 2, 2, 0x2c, 1, 0];
const pause = [0x21, 0xf9, 4, 0, 9, 0x2c, 0, 0];
const chunk = (name: string, ...data: number[]) => [0, 0, 0, data.length, ...word(name), ...data, 9, 9, 9, 9];
const png = (...chunks: number[][]) => [
  137,
  ...word('PNG\r\n\x1a\n'),
  ...chunk('IHDR', 1, 2),
  ...chunks.flat(),
];
const count = (n: number) => chunk('acTL', 0, 0, 0, n, 0, 0, 0, 0);
const webp = (kind: string, flags: number) => [...word(`RIFF1234WEBP${kind}`), 10, 0, 0, 0, flags, 0, 0, 0];

test.each([
  ['GIF of one picture', gif(pause, picture), false],
  ['GIF of two', gif(pause, picture, pause, picture), true],
  ['GIF cut off', gif(pause, picture).slice(0, 40), false],
  ['PNG', png(chunk('IDAT', 1), count(3)), false],
  ['PNG that moves', png(count(3), chunk('IDAT', 1)), true],
  ['PNG of one picture that could', png(count(1), chunk('IDAT', 1)), false],
  ['PNG with a false length', [...png(), 255, 255, 255, 255, ...word('IDAX'), 1, 2, 3, 4], false],
  ['WebP', webp('VP8X', 0x10), false],
  ['WebP that moves', webp('VP8X', 0x12), true],
  ['plain WebP', webp('VP8 ', 0xff), false],
  ['AVIF that moves', [0, 0, 0, 32, ...word('ftypavis')], true],
  ['JPEG', [0xff, 0xd8, 0xff, 0xe0], false],
  ['nothing', [], false],
])('%s: %s', (_, bytes, moves) => {
  expect(isMoving(new Uint8Array(bytes))).toBe(moves);
});
