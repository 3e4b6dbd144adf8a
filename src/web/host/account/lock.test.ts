import { pbkdf2Sync } from 'node:crypto';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { HostEventName } from '../../../shared/contract/host.ts';
import type { LegacyLock, XavoDesktop } from '../../../shared/contract/shell.ts';
import { Phone } from '../device/phone.ts';
import { memoryStore } from '../device/testing.ts';
import { createLock } from './lock.ts';

const PASSWORD = 'sunflower';
const account = { code: 'ABCD-EFGH' };

/** The lock of a page that opens; `texts` is what the device keeps between pages. */
function open(texts: Map<string, string>, older?: LegacyLock | null) {
  const events: HostEventName[] = [];
  const shell = { legacyLock: older ?? null, post: vi.fn(), legacyPw: async (pw: string) => pw === PASSWORD };
  const lock = createLock({
    kind: { desktop: older === undefined ? null : (shell as unknown as XavoDesktop), biometry: '' },
    phone: new Phone(null),
    lasting: memoryStore(texts),
    core: () => account,
    emit: (name) => events.push(name),
    push() {},
    opened() {},
  });
  return { lock, events, shell };
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

it('keeps the password as a hash that others compute alike, and asks for it before a new one', async () => {
  const texts = new Map<string, string>();
  const { lock } = open(texts);
  expect(await lock.accountCode({})).toEqual({ needPassword: true });
  expect(lock.setLock({ on: true, minutes: 1 })).toEqual({ error: 'no_password' });
  expect(await lock.createPassword({ password: '12345' })).toEqual({ error: 'short' });
  expect(await lock.createPassword({ password: PASSWORD })).toEqual({ ok: true });
  const { hash, salt } = JSON.parse(texts.get('xavo-lock') ?? '{}');
  expect(hash).toBe(pbkdf2Sync(PASSWORD, salt, 150_000, 32, 'sha256').toString('hex'));

  expect(await lock.createPassword({ password: 'another', current: 'guess' })).toEqual({ error: 'wrong' });
  expect(await lock.accountCode({ password: PASSWORD })).toEqual({
    ...account,
    qr: 'xavo://chave/ABCDEFGH',
  });
});

it('closes with time and with each new page, and makes whoever guesses wait', async () => {
  const texts = new Map<string, string>();
  const first = open(texts).lock;
  await first.createPassword({ password: PASSWORD });
  first.setLock({ on: true, minutes: 1 });
  first.setLock({ on: true, minutes: 7 });
  first.idle(59_999);
  expect(first.locked).toBe(false);
  first.idle(60_000);
  expect(first.locked).toBe(true);

  const { lock } = open(texts);
  expect(lock.locked).toBe(true);
  expect((await lock.unlock('')).error).toBe('wrong');
  const answers: unknown[] = [];
  for (let i = 0; i < 5; i++) answers.push((await lock.unlock('guess')).error);
  expect(answers).toEqual(['wrong', 'wrong', 'wrong', 'wrong', 'wait']);
  expect(await lock.unlock(PASSWORD)).toEqual({ error: 'wait', waitUntil: Date.now() + 30_000 });
  vi.setSystemTime(Date.now() + 30_000);
  expect(await lock.unlock(PASSWORD)).toEqual({ ok: true });
  expect(lock.locked).toBe(false);
});

it('does not lock anybody out of a device whose code can’t be read', async () => {
  const texts = new Map<string, string>();
  const before = open(texts).lock;
  await before.createPassword({ password: PASSWORD });
  before.setLock({ on: true, minutes: 5 });

  const { lock, events } = open(texts);
  lock.welcome();
  expect(lock.locked).toBe(false);
  expect(events).toEqual(['lock']);
  // The new code could not be stored: the old record still guards the old one.
  lock.renew(false);
  expect(await lock.createPassword({ password: 'another' })).toEqual({ ok: true });
  expect(open(texts).lock.locked).toBe(true);
  lock.renew(true);
  expect(open(texts).lock.lockInfo().hasPassword).toBe(false);
});

it('stores no password that was still being made at the sign-out', async () => {
  const texts = new Map<string, string>();
  const { lock } = open(texts);
  const making = lock.createPassword({ password: PASSWORD });
  lock.forget();
  await making;
  expect(texts.size).toBe(0);
});

it('takes over the older password of the desktop program, and never leaves it to the next account', async () => {
  const texts = new Map<string, string>();
  const older = { on: true, minutes: 10 };
  const { lock, shell } = open(texts, older);
  expect(lock.lockInfo()).toMatchObject({ hasPassword: true, locked: true, lockMinutes: 10 });
  expect((await lock.unlock('guess')).error).toBe('wrong');
  expect(shell.post).not.toHaveBeenCalled();
  expect(await lock.unlock(PASSWORD)).toEqual({ ok: true });
  expect(shell.post).toHaveBeenCalledWith('lockMoved');
  const next = open(texts, null).lock;
  expect(await next.unlock(PASSWORD)).toEqual({ ok: true });

  const untyped = open(new Map(), older);
  untyped.lock.forget();
  expect(untyped.shell.post).toHaveBeenCalledWith('lockMoved');
});
