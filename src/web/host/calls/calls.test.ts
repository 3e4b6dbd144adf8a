import { expect, it, vi } from 'vitest';
import { type Door, dispatch } from './calls.ts';

const handlers = {
  prefs: () => 'prefs',
  createAccount: () => 'made',
  state: () => 'state',
  watch: () => 'chat',
  say: (text: string) => text,
  logCall: () => true,
  accountCode: () => {
    throw new Error('no code');
  },
};

function door({ core = true, locked = false }) {
  const account = { found: Promise.resolve(), core: core ? { loaded: Promise.resolve() } : null };
  return { account, lock: { locked } } as unknown as Door;
}

it.each([
  [{ core: false }, { prefs: 'prefs', createAccount: 'made', state: null, say: null }],
  // Without an account there is nothing to lock, and someone who comes in must be able to.
  [{ core: false, locked: true }, { createAccount: 'made' }],
  [{ locked: true }, { prefs: 'prefs', state: 'state', watch: 'chat', logCall: true }],
  [{ locked: true }, { say: { error: 'locked' }, accountCode: { error: 'locked' } }],
  [{}, { say: 'hi', toString: null, nothing: null }],
])('lets through at %o what may be asked then', async (state, answers) => {
  const call = dispatch(handlers, door(state));
  for (const [name, answer] of Object.entries(answers)) expect(await call(name, ['hi'])).toEqual(answer);
});

it("answers with what went wrong, and logs a call's name without its argument", async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(await dispatch(handlers, door({}))('accountCode', [{ password: 'swordfish' }])).toEqual({
    error: 'no code',
  });
  expect(log.mock.calls.flat().map(String).join()).toContain('accountCode');
  expect(log.mock.calls.flat().map(String).join()).not.toContain('swordfish');
  log.mockRestore();
});

it('waits for the saved account before it answers', async () => {
  const late: { found: Promise<void>; core: unknown } = { found: Promise.resolve(), core: null };
  late.found = new Promise((resolve) =>
    setTimeout(() => {
      late.core = { loaded: Promise.resolve() };
      resolve();
    }, 5),
  );
  const call = dispatch(handlers, { account: late, lock: { locked: false } } as unknown as Door);
  expect(await call('state', [])).toBe('state');
});
