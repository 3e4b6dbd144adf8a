/** The page's small stores of texts. A private window or full store refuses; what is in memory then serves. */
import { type Fields, fields } from '../../../shared/values.ts';

/** One of the page's two small stores. Nothing here throws: a store that can't be used holds nothing. */
export interface TextStore {
  get(key: string): string | null;
  /** Whether the text was written. */
  set(key: string, text: string): boolean;
  remove(key: string): void;
  /** Tells when another tab changed that text. */
  follow(key: string, changed: () => void): void;
  /** Nothing is written or removed any more before the page loads again. */
  close(): void;
  /** Removes everything, also once it is closed. */
  clear(): void;
}

export function textStore(open: () => Storage): TextStore {
  let ended = false;
  function attempt<T>(use: (store: Storage) => T, otherwise: T): T {
    try {
      return use(open());
    } catch {
      return otherwise;
    }
  }
  return {
    get: (key) => attempt((store) => store.getItem(key), null),
    set(key, text) {
      if (ended) return false;
      return attempt((store) => {
        store.setItem(key, text);
        return true;
      }, false);
    },
    remove: (key) => attempt((store) => ended || store.removeItem(key), undefined),
    follow(key, changed) {
      // An event without a key tells that the whole store was emptied.
      window.addEventListener('storage', (event) => {
        if (event.key === key || event.key === null) changed();
      });
    },
    close() {
      ended = true;
    },
    clear: () => attempt((store) => store.clear(), undefined),
  };
}

/** What is stored as JSON text; null when there is nothing or it can't be read. */
export function storedJson(store: TextStore, key: string): unknown {
  try {
    return JSON.parse(store.get(key) ?? 'null');
  } catch {
    return null;
  }
}

export const storedRecord = (store: TextStore, key: string): Fields => fields(storedJson(store, key)) ?? {};
