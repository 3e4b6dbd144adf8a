/** Prepares one photo beside the page, which ends the worker with the answer: its memory is free again at once. */
import { type Finish, prepare } from './shrink.ts';

declare const self: DedicatedWorkerGlobalScope;

self.addEventListener('message', async ({ data }: MessageEvent<{ file: Blob; finish: Finish }>) => {
  const photo = await prepare(data.file, data.finish, async (file) => {
    const image = await createImageBitmap(file);
    return { image, width: image.width, height: image.height };
  }).catch(() => null);
  self.postMessage(photo);
});
