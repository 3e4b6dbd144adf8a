import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Music } from './music.ts';
import type { Preferences } from './preferences.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function player(mac = true) {
  const kept: { musicOn?: boolean } = {};
  /** What plays, and how long the answer takes. */
  const songs: [string, number?][] = [];
  const told: string[] = [];
  const music = new Music({
    mac,
    prefs: {
      get: () => kept.musicOn,
      set: (more: object) => Object.assign(kept, more),
    } as unknown as Preferences,
    run: () => {
      const [song, ms = 0] = songs.shift() ?? [''];
      return new Promise((resolve) => setTimeout(resolve, ms, song));
    },
    tell: (text) => told.push(text),
  });
  return { music, songs, told, kept };
}

test('tells each song once, silence too, and nothing more when turned off', async () => {
  const { music, songs, told, kept } = player();
  const song = `${'La '.repeat(50)}· Ada`;
  songs.push([''], [song], [song], [''], ['Blue · Grace']);
  music.turn(true);
  await vi.advanceTimersByTimeAsync(61_000);
  expect(told).toEqual([song.slice(0, 120), '', 'Blue · Grace']);
  songs.push(['Late · Alan', 3000]);
  await vi.advanceTimersByTimeAsync(15_000);
  music.turn(false);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(told.slice(3)).toEqual(['']);
  expect(kept.musicOn).toBe(false);
});

test('asks no computer but a Mac', async () => {
  const { music, songs, told } = player(false);
  songs.push(['Blue · Grace']);
  music.turn(true);
  await vi.advanceTimersByTimeAsync(15_000);
  expect([told, songs.length]).toEqual([[], 1]);
});
