import { expect, it } from 'vitest';
import { b64, unhex } from '../../cloud/bytes.ts';
import { bearable, drawable } from './picture.ts';

const png = (width: string, height: string, first = '49484452') =>
  `89504e470d0a1a0a0000000d${first}${width}${height}0802000000`;
const jpeg = (before: string, width: string, height: string, mark = 'ffc0') =>
  `ffd8${before}${mark}001108${height}${width}03012200`;
const NOTES = 'ffe000104a46494600010100000100010000';
/** Notes that hold a small picture of their own. */
const EXIF = 'ffe10015ffd8ffc0001108004000400301220000ffd9';

// The beginnings of real files of 300 by 200 points, and of what they would be with other sides.
it.each([
  ['a PNG', png('0000012c', '000000c8'), true],
  ['the largest PNG', png('00000800', '00000800'), true],
  ['a PNG too high', png('00000001', '00000801'), false],
  ['a PNG of half a billion points', png('000059d8', '000059d8'), false],
  ['a PNG without height', png('00000001', '00000000'), false],
  ['a PNG that begins with something else', png('00000001', '00000001', '43674249'), false],
  ['a PNG that ends early', png('', ''), false],
  ['a JPEG', jpeg(NOTES, '012c', '00c8'), true],
  ['a JPEG in several passes', jpeg(NOTES, '012c', '00c8', 'ffc2'), true],
  ['a JPEG too wide', jpeg(NOTES, '0801', '00c8'), false],
  ['a large JPEG around a small one', jpeg(NOTES + EXIF, 'ffdc', 'ffdc'), false],
  ['a JPEG without a frame', `ffd8${NOTES}ffda000c03010002110311003f00`, false],
  ['a WebP', '52494646d80000005745425056503820cc000000d010009d012a2c01c800', true],
  ['a WebP too high', '52494646d80000005745425056503820cc000000d010009d012a2c010108', false],
  ['a WebP without loss', '5249464624000000574542505650384c170000002f2bc131000710fd8ffe', true],
  ['a WebP without loss, too large', '5249464624000000574542505650384c170000002fffffff0f00', false],
  ['a WebP with transparent parts', '52494646fc04000057454250565038580a000000100000002b0100c70000', true],
  [
    'a WebP with transparent parts, too wide',
    '52494646fc04000057454250565038580a00000010000000000800c70000',
    false,
  ],
  ['a GIF', '47494638396101000100800000ffffff0000002c', false],
])('%s', (_name, bytes, fits) => {
  // The type that an address names says nothing.
  expect(drawable(`data:image/png;base64,${b64(unhex(bytes))}`)).toBe(fits);
});

it.each([
  ['a photo of 100 million points', png('00002710', '00002710'), true],
  ['a PNG of 256 million', png('00003e80', '00003e80'), false],
  ['a GIF of 4 billion', '474946383961ffffffff800000ffffff0000002c', false],
  ['no picture', '3c68746d6c3e', true],
])('a file of its own: %s', (_name, bytes, fits) => {
  expect(bearable(unhex(`00${bytes}`).subarray(1))).toBe(fits);
});
