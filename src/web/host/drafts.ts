/** What was typed and not sent, for each conversation. */
import type { Draft } from '../../shared/contract/host.ts';
import type { Route } from '../../shared/contract/ids.ts';
import { num, readRoute } from '../../shared/core/clean.ts';
import type { Drafts, TextStore } from './parts.ts';
import { storedRecord } from './text-store.ts';

const KEY = 'xavo-drafts';
const MAX = 20_000;
const SAVE_MS = 300;

function stored(lasting: TextStore): Map<Route, Draft> {
  const drafts = new Map<Route, Draft>();
  for (const [key, value] of Object.entries(storedRecord(lasting, KEY))) {
    const route = readRoute(key);
    const { text, re, at } = (value ?? {}) as Record<string, unknown>;
    if (route && typeof text === 'string' && text.trim())
      drafts.set(route, { text: text.slice(0, MAX), re: typeof re === 'string' ? re : null, at: num(at) });
  }
  return drafts;
}

export function createDrafts(lasting: TextStore): Drafts {
  const drafts = stored(lasting);
  let due: ReturnType<typeof setTimeout> | undefined;
  let ended = false;

  const all = () => Object.fromEntries(drafts);
  function saveNow(): void {
    if (due === undefined) return;
    clearTimeout(due);
    due = undefined;
    lasting.set(KEY, JSON.stringify(all()));
  }
  function saveSoon(): void {
    if (ended) return;
    clearTimeout(due);
    due = setTimeout(saveNow, SAVE_MS);
  }

  return {
    all,
    saveNow,
    setDraft({ route, text, re }) {
      if (text.trim()) drafts.set(route, { text: text.slice(0, MAX), re: re ?? null, at: Date.now() });
      else drafts.delete(route);
      saveSoon();
      return true;
    },
    drop(route) {
      if (drafts.delete(route)) saveSoon();
    },
    forget() {
      ended = true;
      clearTimeout(due);
      due = undefined;
      drafts.clear();
      lasting.remove(KEY);
    },
  };
}
