/** For the tests of the host's parts. */
import type { TextStore } from './text-store.ts';

/** What a device keeps in `texts` from one page to the next. */
export const memoryStore = (texts = new Map<string, string>()): TextStore => ({
  get: (key) => texts.get(key) ?? null,
  set: (key, text) => !!texts.set(key, text),
  remove: (key) => texts.delete(key),
  follow() {},
  close() {},
  clear: () => texts.clear(),
});
