import { chmodSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ProtectedStorage } from '../platform/platform.ts';
import { AccountKey } from './account-key.ts';

const ONE = '1a'.repeat(32);
const TWO = '2b'.repeat(32);

/** A keyring that turns bits over, and can be locked. */
const ring = { there: true, locked: false };
const turn = (bytes: Uint8Array) => bytes.map((byte) => byte ^ 0xff);
const storage: ProtectedStorage = {
  available: () => ring.there,
  seal: (text) => turn(Buffer.from(text)),
  open(sealed) {
    if (ring.locked) throw new Error('locked');
    return Buffer.from(turn(sealed)).toString();
  },
};

let folder: string;
let path: string;
const start = () => new AccountKey(folder, storage);
beforeEach(() => {
  Object.assign(ring, { there: true, locked: false });
  folder = mkdtempSync(join(tmpdir(), 'xavo-key-'));
  path = join(folder, 'account.key');
});
afterEach(() => {
  vi.useRealTimers();
  rmSync(folder, { recursive: true, force: true });
});

test('keeps the code sealed, and in the clear only without a protected storage', () => {
  ring.there = false;
  writeFileSync(path, JSON.stringify({ plain: ONE }));
  chmodSync(path, 0o644);
  start().write(ONE);
  expect(JSON.parse(readFileSync(path, 'utf8'))).toEqual({ plain: ONE });
  expect(statSync(path).mode & 0o777).toBe(0o600);
  expect(start().read()).toBe(ONE);

  ring.there = true;
  start().write(start().read());
  expect(readFileSync(path).includes(ONE)).toBe(false);
  expect(start().read()).toBe(ONE);
  start().write('');
  expect(start().read()).toBe('');
  expect(readdirSync(folder)).toEqual([]);
});

test.each([ONE.slice(1), ONE.toUpperCase(), 12])('a stored "%s" is no account', (plain) => {
  writeFileSync(path, JSON.stringify({ plain }));
  expect(start().read()).toBe('');
});

test.each([
  ['is still locked', true],
  ['was unlocked meanwhile', false],
])('an account made when the keyring %s leaves the hidden one in place', (_name, locked) => {
  start().write(ONE);
  ring.locked = true;
  const key = start();
  expect(key.read()).toBe('');
  ring.locked = locked;
  key.write(TWO);
  ring.locked = false;
  expect(start().read()).toBe(TWO);
  const [aside = ''] = readdirSync(folder).filter((name) => name !== 'account.key');
  expect(storage.open(readFileSync(join(folder, aside)))).toBe(ONE);
});

test('what was set aside goes once its account is back, or with its sign-out', () => {
  const aside = () => readdirSync(folder).filter((name) => name !== 'account.key');
  const signedInAgain = (code: string) => {
    start().write(ONE);
    ring.locked = true;
    start().write(code);
    expect(aside()).toHaveLength(1);
    ring.locked = false;
  };
  signedInAgain(ONE);
  start().write(ONE);
  expect(aside()).toEqual([]);
  signedInAgain(ONE);
  start().write('');
  expect(readdirSync(folder)).toEqual([]);

  signedInAgain(TWO);
  start().write('');
  expect(aside()).toHaveLength(1);
});

test('a code that could not be written is still known, and written later', () => {
  vi.useFakeTimers();
  vi.spyOn(storage, 'available').mockImplementationOnce(() => {
    throw new Error('no space left');
  });
  const key = start();
  key.write(ONE);
  expect(start().read()).toBe('');
  expect(key.read()).toBe(ONE);
  vi.advanceTimersByTime(30_000);
  expect(start().read()).toBe(ONE);
});
