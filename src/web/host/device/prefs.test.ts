import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createPreferences } from './prefs.ts';
import { memoryStore } from './testing.ts';

const DAY = 24 * 3_600_000;
const NOW = 1_800_000_000_000;

const preferences = (lasting = memoryStore(), push = () => {}) =>
  createPreferences({ kind: { desktop: null }, lasting, core: () => null, push, quietSync() {} });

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

it('tells the screens once that a silence is over', () => {
  const push = vi.fn();
  const own = preferences(undefined, push);
  own.setPrefs({ muteUntil: NOW + 1000 });
  own.endSilence();
  vi.advanceTimersByTime(1000);
  own.endSilence();
  own.endSilence();
  expect([own.prefs().muteUntil, push.mock.calls.length]).toEqual([0, 2]);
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
