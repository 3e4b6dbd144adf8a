import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Release, UpdateView } from '../../shared/contract/update.ts';
import { CLOCK } from './clock.ts';
import type { Preferences } from './preferences.ts';
import { Updates } from './updates.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const HOUR = 3_600_000;
const release = (version: string): Release => ({ version, date: '', notes: {}, url: '' });
const notice = (title: string) => ({ title, button: 'Look', url: 'https://example.org' });

/** The program with a cloud that answers after a while; `notices` come with its next answer. */
function program(newest: Release | null, ms = 100) {
  const kept: Record<string, unknown> = {};
  const now = {
    newest,
    ms,
    notices: [] as unknown[],
    /** What stands in the window. */
    view: null as UpdateView | null,
    seen: [] as string[],
    pings: 0,
    told: undefined as string | null | undefined,
    opened: [] as string[],
  };
  const shows = (view: UpdateView) => {
    now.view = view;
    now.seen.push(view.mode === 'notice' ? view.notice.title : view.state);
  };
  const hello = async () => {
    now.pings++;
    for (const one of now.notices.splice(0)) updates.notice(one);
  };
  const updates: Updates = new Updates({
    version: '2.5.0',
    clock: CLOCK,
    prefs: {
      get: (name: string) => kept[name],
      set: (more: object) => Object.assign(kept, more),
    } as unknown as Preferences,
    releases: {
      async newest() {
        await hello();
        await new Promise((resolve) => setTimeout(resolve, now.ms));
        return now.newest;
      },
      address: ({ version }) => `https://cloud.example/${version}`,
    },
    window: {
      show: shows,
      send: shows,
      fit() {},
      close() {
        if (!now.view) return;
        now.view = null;
        updates.closed();
      },
    },
    hello,
    tell: (version) => {
      now.told = version;
    },
    openOut: (address) => now.opened.push(address),
  });
  const act = (what: string) => updates.answer('updateAct', what);
  return { now, updates, act, kept };
}

test('a ping every half hour, a check at the start and every six hours', async () => {
  const { now, updates } = program(release('2.6'));
  updates.start();
  await vi.advanceTimersByTimeAsync(19_000);
  expect(now).toMatchObject({ pings: 0, told: undefined });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(now).toMatchObject({ pings: 1, told: '2.6', seen: ['found'] });
  await vi.advanceTimersByTimeAsync(6 * HOUR);
  expect(now).toMatchObject({ pings: 13, seen: ['found', 'found'] });
});

test('a notice that came with a new version is read after it', async () => {
  const { now, updates, act } = program(release('2.10.0'));
  now.notices = [notice('One'), { body: 'no title' }, notice('Two')];
  await Promise.all([updates.check(), vi.advanceTimersByTimeAsync(200)]);
  expect(now.view).toMatchObject({ mode: 'update', state: 'found', release: { version: '2.10.0' } });
  act('later');
  await vi.advanceTimersByTimeAsync(599);
  expect(now.view).toBeNull();
  await vi.advanceTimersByTimeAsync(1);
  expect(now.view).toMatchObject({ notice: { title: 'One', kind: 'info', body: '' } });
  act('noticeGo');
  expect(now.opened).toEqual(['https://example.org']);
  await vi.advanceTimersByTimeAsync(600);
  expect(now.view).toMatchObject({ notice: { title: 'Two' } });
});

test('a version is put off for a day or skipped, not so the next one, nor a check by hand', async () => {
  const { now, updates, act, kept } = program(release('2.6'));
  const check = async (hours: number) => {
    await vi.advanceTimersByTimeAsync(hours * HOUR);
    now.seen = [];
    await Promise.all([updates.check(), vi.advanceTimersByTimeAsync(200)]);
    return now.seen;
  };
  expect(await check(0)).toEqual(['found']);
  act('later');
  expect(await check(23)).toEqual([]);
  expect(await check(1)).toEqual(['found']);
  act('later');
  now.newest = release('2.7');
  expect(await check(1)).toEqual(['found']);
  act('skip');
  expect(kept).toMatchObject({ updateSkipped: '2.7' });
  expect(await check(48)).toEqual([]);
  await Promise.all([updates.checkByHand(), vi.advanceTimersByTimeAsync(900)]);
  expect(now.seen).toEqual(['checking', 'found']);
  act('download');
  expect(now).toMatchObject({ opened: ['https://cloud.example/2.7'], view: null });
});

test('a check by hand is seen for a moment, and tells what came of it', async () => {
  const { now, updates, act } = program(null);
  void updates.checkByHand();
  await vi.advanceTimersByTimeAsync(790);
  expect(now.view).toMatchObject({ state: 'checking' });
  await vi.advanceTimersByTimeAsync(10);
  expect(now.view).toMatchObject({ state: 'failed' });
  now.newest = release('2.5');
  act('retry');
  await vi.advanceTimersByTimeAsync(800);
  expect(now).toMatchObject({ seen: ['checking', 'failed', 'checking', 'current'], told: null });
  // Cancelled, it shows nothing more.
  act('retry');
  act('close');
  await vi.advanceTimersByTimeAsync(5_000);
  expect(now.view).toBeNull();
});
