import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Route } from '../../../shared/contract/ids.ts';
import { createDrafts } from './drafts.ts';
import { createPreferences } from './prefs.ts';
import { memoryStore } from './testing.ts';

const DAY = 24 * 3_600_000;
const NOW = 1_800_000_000_000;
const route = 'g:lake' as Route;

const preferences = (lasting = memoryStore()) =>
  createPreferences({ kind: { desktop: null }, lasting, core: () => null, push() {}, quietSync() {} });

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  [{ muteUntil: NOW + 800 * DAY }, { muteUntil: NOW + 366 * DAY }],
  [{ muteUntil: -1 }, { muteUntil: -1 }],
  [{ muteUntil: NOW - 1 }, { muteUntil: 0 }],
  [{ textScale: 1.234 }, { textScale: 1.23 }],
  [{ textScale: 1.61 }, { textScale: 1 }],
  [
    { msgTone: 'gong', wallpaper: 'g-sky', theme: 'pink' },
    { msgTone: 'xavo', wallpaper: 'g-sky', theme: 'auto' },
  ],
])('takes of %j what it can', (patch, expected) => {
  expect(preferences().setPrefs(patch as never)).toMatchObject(expected);
});

it('has "Listening now" on a computer only', () => {
  expect(preferences().setPrefs({ musicOn: true })).not.toHaveProperty('musicOn');
});

it('reads stored preferences field by field', () => {
  const lasting = memoryStore(
    new Map([['xavo-prefs', '{"msgTone":"gone","haptics":false,"devices":{"mic":{"id":7}}}']]),
  );
  expect(preferences(lasting).prefs()).toMatchObject({ msgTone: 'xavo', haptics: false, devices: {} });
  const damaged = memoryStore(new Map([['xavo-prefs', '{"sounds":']]));
  expect(preferences(damaged).prefs().sounds).toBe(true);
});

it('what another tab has sent is no draft here any more, and what is being typed stays', () => {
  const texts = new Map<string, string>();
  let hear = () => {};
  const follow = (_: string, changed: () => void) => {
    hear = changed;
  };
  let pushed = 0;
  const sends = createDrafts(
    memoryStore(texts),
    () => true,
    () => {},
  );
  sends.setDraft({ route, text: 'see you there' });
  vi.advanceTimersByTime(300);
  const drafts = createDrafts(
    { ...memoryStore(texts), follow },
    () => true,
    () => pushed++,
  );
  drafts.setDraft({ route: 'g:hill' as Route, text: 'half a word' });
  sends.drop(route);
  sends.saveNow();
  hear();
  expect([Object.keys(drafts.all()), pushed]).toEqual([['g:hill'], 1]);
});

it('keeps drafts over a reload, not over a sign-out', () => {
  const texts = new Map<string, string>();
  let signedIn = true;
  const drafts = createDrafts(
    memoryStore(texts),
    () => signedIn,
    () => {},
  );
  drafts.setDraft({ route, text: ` ${'x'.repeat(25_000)}` });
  vi.advanceTimersByTime(300);
  const next = createDrafts(
    memoryStore(texts),
    () => signedIn,
    () => {},
  );
  expect(next.all()[route]).toEqual({ text: ` ${'x'.repeat(19_999)}`, re: null, at: NOW });
  next.setDraft({ route, text: 'half a word' });
  next.forget();
  next.setDraft({ route, text: 'half a word more' });
  // Typed in another tab a moment before.
  drafts.setDraft({ route, text: 'half a word there' });
  signedIn = false;
  vi.advanceTimersByTime(300);
  expect(texts.size).toBe(0);
});
