/** A photo on its way out: prepared in a worker, so that the page with a dozen of them stays alive. */
import { loadPicture } from './canvas.ts';
import { type Decoded, type Finish, type Photo, prepare } from './shrink.ts';

export type { Photo } from './shrink.ts';

const STANDARD: Finish = { edge: 2048, quality: 0.85 };
const FINE: Finish = { edge: 3840, quality: 0.9 };

/** Null when there is no such worker here, or it can't read the picture. */
function inWorker(file: Blob, finish: Finish): Promise<Photo | null> {
  return new Promise((resolve) => {
    const worker = new Worker('photo.worker.js');
    const end = (photo: Photo | null) => {
      worker.terminate();
      resolve(photo);
    };
    worker.addEventListener('message', ({ data }: MessageEvent<Photo | null>) => end(data));
    worker.addEventListener('error', () => end(null));
    worker.postMessage({ file, finish });
  });
}

/** Elements also read drawings, which workers don't. */
async function inPage(file: Blob): Promise<Decoded> {
  const url = URL.createObjectURL(file);
  try {
    const image = await loadPicture(url);
    return { image, width: image.naturalWidth, height: image.naturalHeight };
  } finally {
    URL.revokeObjectURL(url);
  }
}

/** Answers for every file: what nobody here can read goes as it is. `hd` keeps a finer picture. */
export async function photoPrep(file: Blob, { hd = false } = {}): Promise<Photo> {
  const finish = hd ? FINE : STANDARD;
  try {
    return (await inWorker(file, finish)) ?? (await prepare(file, finish, inPage));
  } catch {
    return { thumb: null, w: 0, h: 0 };
  }
}
