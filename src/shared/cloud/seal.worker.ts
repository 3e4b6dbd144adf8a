/** Seals and opens large files beside the page. It gets them in parts and gives the whole back. */
import type { Bytes } from './bytes.ts';
import { ready } from './primitives.ts';
import { type Done, type Part, plainSealer } from './seal.ts';

declare const self: DedicatedWorkerGlobalScope;

const files = new Map<number, Bytes>();

async function take(part: Part): Promise<Done> {
  const { job, what, nonce, key, size, at, bytes } = part;
  const file = files.get(job) ?? new Uint8Array(size);
  files.set(job, file);
  file.set(bytes, at);
  if (at + bytes.length < size) return { job };
  files.delete(job);
  await ready();
  if (what === 'open') return { job, opened: await plainSealer.open(file, nonce, key) };
  const { body, digest } = await plainSealer.seal(file, nonce, key);
  // A Blob crosses to the page without its bytes.
  return { job, sealed: { body: new Blob([body]), digest } };
}

self.addEventListener('message', async (event: MessageEvent<Part>) => {
  const done = await take(event.data).catch((): Done => {
    files.delete(event.data.job);
    return { job: event.data.job, failed: true };
  });
  self.postMessage(done, done.opened ? [done.opened.buffer] : []);
});
