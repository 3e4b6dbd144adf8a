import { afterEach, expect, it, vi } from 'vitest';
import { findKind } from '../device/kinds.ts';
import { createHello } from './hello.ts';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('says hello once armed, as opened until the cloud has heard it, and passes a notice on', async () => {
  vi.useFakeTimers();
  const sent: Record<string, unknown>[] = [];
  const answers = [{ ok: false }, { ok: true, json: async () => ({ notice: { title: 'News' } }) }];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    sent.push(JSON.parse(body));
    return answers.shift() ?? { ok: true, json: async () => ({}) };
  });
  const notices: unknown[] = [];
  const agent = 'Firefox/121.0 Linux';
  const arm = createHello({
    kind: findKind({ location: { origin: 'https://xavo.test' }, navigator: { userAgent: agent } }),
    installId: () => 'ab'.repeat(16),
    lang: 'pt',
    account: () => 'ann',
    agent,
    notice: (notice) => notices.push(notice),
  });
  arm();
  arm();
  await vi.advanceTimersByTimeAsync(8_000);
  const first = { id: 'ab'.repeat(16), platform: 'web', app: '2.5.0', lang: 'pt', account: 'ann' };
  expect(sent).toEqual([{ ...first, os: 'Web, Firefox, Linux', model: '', name: '', opened: true }]);
  await vi.advanceTimersByTimeAsync(60 * 60_000);
  expect(sent.map(({ opened }) => opened)).toEqual([true, true, false]);
  expect(notices).toEqual([{ title: 'News' }]);
});
