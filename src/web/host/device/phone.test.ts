import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Phone } from './phone.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function phoneApp() {
  const posted: [string, Record<string, unknown>][] = [];
  const phone = new Phone({ post: (name, data) => posted.push([name, data]) });
  const events: unknown[] = [];
  phone.listen({ loc: (event) => events.push(event) });
  return { phone, posted, events };
}

it('gives each answer to its own question, in whatever order they come', async () => {
  const { phone, posted } = phoneApp();
  const answers = Promise.all([phone.ask('locate'), phone.ask('copy', { text: 'hi' }), phone.ask('locate')]);
  expect(posted).toEqual([
    ['locate', { ask: 'a1' }],
    ['copy', { text: 'hi', ask: 'a2' }],
    ['locate', { ask: 'a3' }],
  ]);
  phone.take({ ask: 'a3', lat: 3 });
  phone.take({ ask: 'a9', lat: 9 });
  phone.take({ ask: 'a1', type: 'loc', lat: 1 });
  phone.take({ ask: 'a2', ok: true });
  expect(await answers).toEqual([
    { ask: 'a1', type: 'loc', lat: 1 },
    { ask: 'a2', ok: true },
    { ask: 'a3', lat: 3 },
  ]);
});

it('gives up after its time, and passes over the late answer and unknown events', async () => {
  const { phone, events } = phoneApp();
  const answer = phone.ask('copy', {}, 5_000);
  vi.advanceTimersByTime(5_000);
  expect(await answer).toEqual({ ok: false, timeout: true });
  for (const event of [{ ask: 'a1', ok: true }, { type: 'constructor' }, null, 'loc']) phone.take(event);
  phone.take({ type: 'loc', lat: 1 });
  expect(events).toEqual([{ type: 'loc', lat: 1 }]);
});

it('answers at once where there is no phone app', async () => {
  expect(await new Phone(null).ask('copy')).toEqual({ ok: false, unsupported: true });
});
