/** Seals and opens large files beside the page. */
import { ready } from './primitives.ts';
import { type Done, type Job, plainSealer } from './seal.ts';

declare const self: DedicatedWorkerGlobalScope;

async function work({ job, what, file, nonce, key }: Job): Promise<Done> {
  await ready();
  // A Blob crosses to the page without its bytes, and is made here: the page would wait for the browser meanwhile.
  if (what === 'open') {
    const opened = await plainSealer.open(file, nonce, key);
    return { job, opened: opened && new Blob([opened]) };
  }
  const sealed = await plainSealer.seal(file, nonce, key);
  return {
    job,
    sealed: { body: new Blob([sealed.body]), digest: sealed.digest, file: new Blob([sealed.file]) },
  };
}

self.addEventListener('message', async ({ data }: MessageEvent<Job>) =>
  self.postMessage(await work(data).catch((): Done => ({ job: data.job }))),
);
