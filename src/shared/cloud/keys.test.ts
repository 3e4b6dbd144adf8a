import nacl from 'tweetnacl';
import { beforeAll, expect, test } from 'vitest';
import {
  account,
  b64,
  b64url,
  codeFromSeed,
  newSeed,
  ready,
  seedFromCode,
  unb64,
  unb64url,
} from './index.ts';

beforeAll(ready);

const SEED = Uint8Array.from({ length: 32 }, (_, i) => i);
const CODE = 'AAAS-EA2E-AWDA-QCAK-BJFS-2DJQ-B6JB-CESV-CSLT-NF22-DEPB-YHA7-D2RS';

test('a seed always gives the same account', () => {
  // Computed with another library. A difference here would lock everybody out of their accounts.
  const keys = account(SEED);
  expect(keys.id).toBe('c2176dc580f8fd06469e2c0286ce34dc851ad2aa0370466e02852bebfc87597d');
  expect(b64(keys.boxPub)).toBe('QZ48xdCfJFNEjqiByYDFN5QS86L9ZUSXPniTE1sZnC8=');
  expect(Buffer.from(keys.key).toString('hex')).toBe(
    'ba0e0e7bc88dd3ba643a652f7c1a762969099945f9976325f7e7a3c5e0d06796',
  );
  expect(keys.code).toBe(CODE);
  expect(nacl.box.keyPair.fromSecretKey(keys.boxSecret).publicKey).toEqual(keys.boxPub);
  expect(nacl.sign.keyPair.fromSecretKey(keys.signSecret).publicKey).toEqual(keys.signSecret.slice(32));
});

test.each([
  ['as shown', CODE],
  ['in small letters, with blanks and line breaks', ` ${CODE.toLowerCase().replaceAll('-', ' \n')} `],
  ['scanned', `XAVO://chave/${CODE}`],
  ['with letters and digits that are no symbols', `0I${CODE}1o`],
  ['ending in a symbol with the same first bit', `${CODE.slice(0, -1)}9`],
])('an access code is read %s', (_, text) => {
  expect(seedFromCode(text)).toEqual(SEED);
});

test('the last symbol carries one bit', () => {
  const seed = (last: string) => seedFromCode(CODE.slice(0, -1) + last);
  for (const [first, ...same] of ['ABCDEFGHJKLMNPQR', 'STUVWXYZ23456789'])
    for (const last of same) expect(seed(last)).toEqual(seed(first as string));
  expect(seed('A')).not.toEqual(seed('S'));
});

test.each([null, undefined, '', CODE.slice(1), `${CODE}A`, `.xavo://chave/${CODE}`])(
  '%j is no access code',
  (text) => {
    expect(seedFromCode(text)).toBeNull();
  },
);

test('codes and base64 give back any bytes', () => {
  for (let i = 0; i < 50; i++) {
    const seed = newSeed();
    expect(seedFromCode(codeFromSeed(seed))).toEqual(seed);
    const bytes = nacl.randomBytes(i);
    expect(b64(bytes)).toBe(Buffer.from(bytes).toString('base64'));
    expect(unb64(b64(bytes))).toEqual(bytes);
    expect(b64url(bytes)).toBe(Buffer.from(bytes).toString('base64url'));
    expect(unb64url(b64url(bytes))).toEqual(bytes);
    expect(unb64url(b64(bytes))).toEqual(bytes);
  }
  for (const text of ['A', 'AAA', 'A===', 'AA=A', 'AA A', 'AAé=', '{"n":1}?'])
    expect(() => unb64(text)).toThrow();
});
