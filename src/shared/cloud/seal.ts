/** Sealing of files: here at once, or in a worker, so that a page with a large one stays alive. */
import type { Contents } from '../contract/cloud.ts';
import { type Bytes, bytesIn, sizeOf } from './bytes.ts';
import { primitives, sha256hex } from './primitives.ts';

export interface SealedFile {
  body: Bytes | Blob;
  /** SHA-256 of the sealed bytes, which the request's signature covers. */
  digest: string;
}

export interface Sealer {
  /** `file` is what was sealed. A chosen file may be moved or changed as soon as it was read. */
  seal(file: Contents, nonce: Bytes, key: Bytes): Promise<SealedFile & { file: Contents }>;
  /** Null when the box does not open. */
  open(box: Contents, nonce: Bytes, key: Bytes): Promise<Contents | null>;
}

export const plainSealer = {
  async seal(file, nonce, key) {
    const bytes = await bytesIn(file);
    const body = primitives.secretBox(bytes, nonce, key);
    return { body, digest: await sha256hex(body), file: bytes };
  },
  async open(box, nonce, key) {
    return primitives.openSecretBox(await bytesIn(box), nonce, key);
  },
} satisfies Sealer;

/** A file for the worker, which answers with `Done`. */
export interface Job {
  job: number;
  what: 'seal' | 'open';
  file: Contents;
  nonce: Bytes;
  key: Bytes;
}
/** Without a result it failed. */
export interface Done {
  job: number;
  sealed?: Awaited<ReturnType<Sealer['seal']>>;
  opened?: Contents | null;
}

/** What is used of the page's Worker. */
interface SealWorker {
  postMessage(message: Job): void;
  addEventListener(type: 'message' | 'error', listener: (event: unknown) => void): void;
  terminate(): void;
}

/** Below this the page does it itself, in a few milliseconds. */
const SMALL = 1 << 20;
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
    for (const [job, answer] of waiting) answer({ job });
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

  async function run(what: Job['what'], file: Contents, nonce: Bytes, key: Bytes): Promise<Done> {
    const job = ++jobs;
    clearTimeout(rest);
    try {
      return await new Promise<Done>((answer) => {
        waiting.set(job, answer);
        running().postMessage({ job, what, file, nonce, key });
      });
    } catch {
      return { job };
    } finally {
      waiting.delete(job);
      if (waiting.size === 0) rest = setTimeout(stop, IDLE_MS);
    }
  }

  return {
    async seal(file, nonce, key) {
      const done = sizeOf(file) < SMALL ? undefined : await run('seal', file, nonce, key);
      return done?.sealed ?? plainSealer.seal(file, nonce, key);
    },
    async open(box, nonce, key) {
      const done = sizeOf(box) < SMALL ? undefined : await run('open', box, nonce, key);
      return done?.opened === undefined ? plainSealer.open(box, nonce, key) : done.opened;
    },
  };
}
