import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Route } from '../../../shared/contract/ids.ts';
import { createDrafts } from './drafts.ts';
import { memoryStore } from './testing.ts';

const NOW = 1_800_000_000_000;
const route = 'g:lake' as Route;

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => {
  vi.useRealTimers();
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
