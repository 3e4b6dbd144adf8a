/** Sealing of files: here at once, or in a worker, so that a page with a large one stays alive. */
import { type Bytes, owned } from './bytes.ts';
import { primitives, sha256hex } from './primitives.ts';

export interface SealedFile {
  body: Bytes | Blob;
  /** SHA-256 of the sealed bytes, which the request's signature covers. */
  digest: string;
}

export interface Sealer {
  seal(bytes: Uint8Array, nonce: Bytes, key: Bytes): Promise<SealedFile>;
  /** Null when the box does not open. */
  open(box: Uint8Array, nonce: Bytes, key: Bytes): Promise<Bytes | null>;
}

export const plainSealer: Sealer = {
  async seal(bytes, nonce, key) {
    const body = primitives.secretBox(bytes, nonce, key);
    return { body, digest: await sha256hex(body) };
  },
  async open(box, nonce, key) {
    return primitives.openSecretBox(box, nonce, key);
  },
};

/** A part of a file on its way to the worker, which answers each with `Done`. */
export interface Part {
  job: number;
  what: 'seal' | 'open';
  nonce: Bytes;
  key: Bytes;
  size: number;
  at: number;
  bytes: Bytes;
}
/** Without a result: the next part, please. */
export interface Done {
  job: number;
  sealed?: SealedFile;
  opened?: Bytes | null;
  failed?: true;
}

/** What is used of the page's Worker. */
interface SealWorker {
  postMessage(message: Part, transfer: ArrayBuffer[]): void;
  addEventListener(type: 'message' | 'error', listener: (event: unknown) => void): void;
  terminate(): void;
}

/** Below this the page does it itself, in a few milliseconds. */
const SMALL = 1 << 20;
/** Copying a part costs the page about a millisecond. */
const PART = 4 << 20;
/** The worker keeps several times the size of the largest file it saw, until it ends. */
const IDLE_MS = 60_000;

/**
 * Seals and opens large files in a worker that `start` makes (of `seal.worker.ts`). Where it can't run, the page
 * does the work itself.
 */
export function workerSealer(start: () => SealWorker): Sealer {
  const waiting = new Map<number, (done: Done) => void>();
  let worker: SealWorker | undefined;
  let jobs = 0;
  let rest: ReturnType<typeof setTimeout> | undefined;

  const stop = () => {
    worker?.terminate();
    worker = undefined;
    for (const [job, answer] of waiting) answer({ job, failed: true });
  };
  const running = (): SealWorker => {
    if (worker) return worker;
    const started = start();
    started.addEventListener('message', (event) => {
      const done = (event as { data: Done }).data;
      waiting.get(done.job)?.(done);
    });
    started.addEventListener('error', () => {
      if (worker === started) stop();
    });
    worker = started;
    return started;
  };

  async function run(what: Part['what'], file: Uint8Array, nonce: Bytes, key: Bytes): Promise<Done> {
    const job = ++jobs;
    clearTimeout(rest);
    try {
      // One part at a time: the answer paces the copying, and unlike a timer it isn't slowed in a hidden tab.
      for (let at = 0; ; at += PART) {
        const bytes = owned(file.slice(at, at + PART));
        const done = await new Promise<Done>((answer) => {
          waiting.set(job, answer);
          running().postMessage({ job, what, nonce, key, size: file.length, at, bytes }, [bytes.buffer]);
        });
        if (done.failed || done.sealed || done.opened !== undefined) return done;
      }
    } catch {
      return { job, failed: true };
    } finally {
      waiting.delete(job);
      if (waiting.size === 0) rest = setTimeout(stop, IDLE_MS);
    }
  }

  return {
    async seal(bytes, nonce, key) {
      const done = bytes.length < SMALL ? undefined : await run('seal', bytes, nonce, key);
      return done?.sealed ?? plainSealer.seal(bytes, nonce, key);
    },
    async open(box, nonce, key) {
      const done = box.length < SMALL ? undefined : await run('open', box, nonce, key);
      return done?.opened === undefined ? plainSealer.open(box, nonce, key) : done.opened;
    },
  };
}
