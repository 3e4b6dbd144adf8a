import { expect, test } from 'vitest';
import { writeLength } from './length.ts';

// As Chromium and Safari begin a recording: 48,000 parts a second, and the first piece has 441 of them.
test.each([
  ['6d646864 01000000 0000000000000000 0000000000000000 0000bb80', '00000000 000001b9', '00000000 0001d4c0'],
  ['6d646864 00000000 00000000 00000000 0000bb80', '000001b9', '0001d4c0'],
])('a recording says how long all of it is: %s', (box, piece, whole) => {
  const file = (length: string) =>
    Uint8Array.from(
      Buffer.from(`6d6f6f76 ${box} ${length} 55c40000 0000002d 68646c72`.replaceAll(' ', ''), 'hex'),
    );
  const recorded = file(piece);
  writeLength(recorded.buffer, 2.5);
  expect(recorded).toEqual(file(whole));
});
