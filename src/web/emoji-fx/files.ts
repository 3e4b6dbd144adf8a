/** The animations: each is fetched once for the device and handed out as the address of its bytes. */
import { openStores } from '../../renderer/stores.ts';

const STORE = 'f';
/** So many addresses stay ready besides those in use. */
const READY = 64;
/** What is shorter is no animation. */
const SHORTEST = 64;

export class Files {
  /** The address of the bytes by that of the file, the least recently used first. */
  readonly #urls = new Map<string, string>();
  readonly #coming = new Map<string, Promise<string | null>>();
  readonly #failed = new Set<string>();
  readonly #holds = new Map<string, number>();
  #opening: Promise<IDBDatabase | null> | undefined;

  /** Null when it can't be had. It isn't tried again before the page is loaded anew. */
  async get(address: string): Promise<string | null> {
    const url = this.#urls.get(address);
    if (url) {
      this.#urls.delete(address);
      this.#urls.set(address, url);
      return url;
    }
    if (this.#failed.has(address)) return null;
    const coming = this.#coming.get(address) ?? this.#load(address);
    this.#coming.set(address, coming);
    return coming;
  }

  /** An address stays good while anyone holds it. */
  hold(url: string, change: 1 | -1): void {
    this.#holds.set(url, Math.max(0, (this.#holds.get(url) ?? 0) + change));
  }

  async #load(address: string): Promise<string | null> {
    try {
      const url = URL.createObjectURL((await this.#stored(address)) ?? (await this.#fetch(address)));
      this.#urls.set(address, url);
      this.#trim();
      return url;
    } catch {
      this.#failed.add(address);
      return null;
    } finally {
      this.#coming.delete(address);
    }
  }

  async #fetch(address: string): Promise<Blob> {
    const answer = await fetch(address, { mode: 'cors', credentials: 'omit' });
    const bytes = await answer.blob();
    // A network that wants a login first answers everything with its own page.
    if (!answer.ok || bytes.size < SHORTEST || bytes.type.startsWith('text/'))
      throw new Error('no animation');
    void this.#store(address, bytes);
    return bytes;
  }

  #trim(): void {
    for (const [address, url] of this.#urls) {
      if (this.#urls.size <= READY) return;
      if (this.#holds.get(url)) continue;
      this.#urls.delete(address);
      this.#holds.delete(url);
      URL.revokeObjectURL(url);
    }
  }

  #database(): Promise<IDBDatabase | null> {
    this.#opening ??= Promise.resolve()
      .then(() => openStores(indexedDB, 'xavo-emoji', 1, [STORE]))
      .catch(() => null);
    return this.#opening;
  }

  async #stored(address: string): Promise<Blob | undefined> {
    const database = await this.#database();
    return new Promise((resolve) => {
      try {
        const request = database?.transaction(STORE).objectStore(STORE).get(address);
        if (!request) return resolve(undefined);
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => resolve(undefined);
      } catch {
        // The connection is gone: the network has it too.
        resolve(undefined);
      }
    });
  }

  async #store(address: string, bytes: Blob): Promise<void> {
    try {
      (await this.#database())?.transaction(STORE, 'readwrite').objectStore(STORE).put(bytes, address);
    } catch {
      // A full or private store: it is fetched again next time.
    }
  }
}
