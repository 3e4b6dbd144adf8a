/** The page's object database: the core's records and the bytes of media. */
import { openStores } from '../../../renderer/stores.ts';

/** The page's object database. It is the core's `store` hook as it stands. */
export interface Database {
  get(key: string): Promise<unknown>;
  /** True only when the value has really been written. */
  set(key: string, value: unknown): Promise<boolean>;
  /** The values whose keys begin so, by their keys. */
  getAll(prefix: string): Promise<Record<string, unknown>>;
  /** All of these or none, in the order of the calls; undefined removes what was there. */
  setAll(values: Readonly<Record<string, unknown>>): Promise<boolean>;
  /** The value under a key; the given one becomes it when there is none. Undefined when neither can be had. */
  settle(key: string, value: unknown): Promise<unknown>;
  keys(): Promise<string[]>;
  remove(keys: readonly string[]): Promise<boolean>;
  media: {
    get(id: string): Promise<Blob | undefined>;
    set(id: string, bytes: Blob): Promise<boolean>;
    delete(id: string): Promise<boolean>;
    ids(): Promise<string[]>;
  };
  /** Nothing is read or written any more; then the whole database goes. */
  delete(): Promise<void>;
}

const NAME = 'xavo';
const VERSION = 2;
const STORES = ['kv', 'media'] as const;
const AGAIN_MS = [0, 100, 1_000, 5_000] as const;
type StoreName = (typeof STORES)[number];

/** `emptied`: the browser threw away what was stored while the page was open, as it does with a damaged database. */
export function openDatabase(
  factory: () => IDBFactory = () => indexedDB,
  emptied: () => void = () => {},
): Database {
  let ended = false;
  let made = false;
  let opening = connect();

  async function connect(): Promise<IDBDatabase | null> {
    const database = await Promise.resolve()
      .then(() =>
        openStores(factory(), NAME, VERSION, STORES, () => {
          made = true;
        }),
      )
      .catch(() => null);
    if (!database) return null;
    // Another tab deletes the account, or a newer program changes the form: both wait for this connection.
    database.onversionchange = () => {
      ended = true;
      database.close();
    };
    // Systems drop the connection of a page that lay in the background for long: the next request opens another.
    database.onclose = () => {
      if (!ended) opening = connectAgain();
    };
    return database;
  }

  async function connectAgain(): Promise<IDBDatabase | null> {
    made = false;
    // A browser that is still throwing things away refuses at first.
    for (const ms of AGAIN_MS) {
      await new Promise((rested) => setTimeout(rested, ms));
      const database = ended ? null : await connect();
      if (!database) continue;
      if (made) emptied();
      return database;
    }
    return null;
  }

  /** One request in a transaction of its own: its result once all is written, undefined when it failed. */
  async function run<T>(
    name: StoreName,
    mode: IDBTransactionMode,
    ask: (store: IDBObjectStore, done: (result: T) => void) => void,
    durability: IDBTransactionDurability = 'default',
  ): Promise<T | undefined> {
    const database = await opening;
    if (!database || ended) return undefined;
    return new Promise((resolve) => {
      let result: T | undefined;
      let transaction: IDBTransaction | undefined;
      try {
        transaction = database.transaction(name, mode, { durability });
        transaction.oncomplete = () => resolve(result);
        transaction.onabort = () => resolve(undefined);
        ask(transaction.objectStore(name), (value) => {
          result = value;
        });
      } catch {
        // What was asked before it failed must not stay behind alone.
        transaction?.abort();
        resolve(undefined);
      }
    });
  }

  const read = <T>(name: StoreName, ask: (store: IDBObjectStore) => IDBRequest): Promise<T | undefined> =>
    run<T>(name, 'readonly', (store, done) => {
      const request = ask(store);
      request.onsuccess = () => done(request.result);
    });

  const write = async (name: StoreName, ask: (store: IDBObjectStore) => unknown): Promise<boolean> =>
    (await run<true>(name, 'readwrite', (store, done) => {
      ask(store);
      // Not left to the next turn: a page that is about to go has none.
      store.transaction.commit();
      done(true);
    })) === true;

  const keysOf = async (name: StoreName): Promise<string[]> =>
    (await read<string[]>(name, (store) => store.getAllKeys())) ?? [];

  return {
    get: (key) => read('kv', (store) => store.get(key)),
    set: (key, value) => write('kv', (store) => store.put(value, key)),
    async getAll(prefix) {
      const found = await run<[IDBValidKey[], unknown[]]>('kv', 'readonly', (store, done) => {
        const range = IDBKeyRange.bound(prefix, `${prefix}\uffff`);
        const keys = store.getAllKeys(range);
        const values = store.getAll(range);
        values.onsuccess = () => done([keys.result, values.result]);
      });
      const [keys, values] = found ?? [[], []];
      return Object.fromEntries(keys.map((key, n) => [key, values[n]]));
    },
    setAll: (values) =>
      write('kv', (store) => {
        for (const [key, value] of Object.entries(values)) {
          if (value === undefined) store.delete(key);
          else store.put(value, key);
        }
      }),
    settle: (key, value) =>
      run<unknown>(
        'kv',
        'readwrite',
        (store, done) => {
          const known = store.get(key);
          known.onsuccess = () => {
            if (known.result === undefined) store.put(value, key);
            done(known.result ?? value);
          };
        },
        // What is settled once must outlive a power cut: without the device key the account can't be opened.
        'strict',
      ),
    keys: () => keysOf('kv'),
    remove: (keys) =>
      write('kv', (store) => {
        for (const key of keys) store.delete(key);
      }),
    media: {
      get: (id) => read<Blob>('media', (store) => store.get(id)),
      set: (id, bytes) => write('media', (store) => store.put(bytes, id)),
      delete: (id) => write('media', (store) => store.delete(id)),
      ids: () => keysOf('media'),
    },
    async delete() {
      ended = true;
      (await opening)?.close();
      await new Promise<void>((resolve) => {
        const done = () => resolve();
        const request = factory().deleteDatabase(NAME);
        // A tab that doesn't let go holds the deletion up, which then follows by itself.
        Object.assign(request, { onsuccess: done, onerror: done, onblocked: done });
      }).catch(() => {});
    },
  };
}
