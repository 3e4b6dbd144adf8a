import { build } from 'esbuild';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { closeBrowser, modulePage } from '../../../test/support/browser.ts';
import { primitives, ready } from './index.ts';

beforeAll(ready);
afterAll(closeBrowser);

const CODE = `
import { ready, workerSealer, primitives } from './src/shared/cloud/index.ts';
window.ready = ready();
window.run = async (script) => {
  await window.ready;
  let made = 0;
  const sealer = workerSealer(() => { made++; return new Worker(script); });
  const [nonce, key] = [new Uint8Array(24), new Uint8Array(32)];
  const file = Uint8Array.from({ length: 9_000_001 }, (_, i) => i % 251);
  const files = [new Blob([file]), file.slice(0, 5_000_000), new Blob([file.slice(0, 10)])];
  const results = await Promise.all(files.map((one) => sealer.seal(one, nonce, key)));
  const box = results[0].body;
  let same = true;
  for (const copy of [results[0].file, await sealer.open(box, nonce, key)]) {
    const bytes = new Uint8Array(await new Response(copy).arrayBuffer());
    same &&= bytes.length === file.length && bytes.every((byte, i) => byte === file[i]);
  }
  const refused = await sealer.open(box, nonce, new Uint8Array(32).fill(1));
  return {
    made, same, refused,
    blobs: results.map(({ body }) => body instanceof Blob),
    digests: results.map(({ digest }) => digest),
  };
};`;

test('large files are sealed in a worker, and by the page where there is none', async () => {
  const worker = await build({
    entryPoints: ['src/shared/cloud/seal.worker.ts'],
    bundle: true,
    write: false,
    target: 'es2022',
  });
  const page = await modulePage({ code: CODE, files: { 'seal.js': worker.outputFiles[0]?.text ?? '' } });
  const run = (script: string) =>
    page.evaluate((name) => (window as unknown as { run(name: string): Promise<object> }).run(name), script);

  const file = Uint8Array.from({ length: 9_000_001 }, (_, i) => i % 251);
  const digests: string[] = [];
  for (const size of [file.length, 5_000_000, 10]) {
    const box = primitives.secretBox(file.subarray(0, size), new Uint8Array(24), new Uint8Array(32));
    digests.push(Buffer.from(await crypto.subtle.digest('SHA-256', box)).toString('hex'));
  }
  const right = { same: true, refused: null, digests };
  expect(await run('seal.js')).toEqual({ ...right, made: 1, blobs: [true, true, false] });
  expect(await run('missing.js')).toMatchObject({ ...right, blobs: [false, false, false] });
  expect(page.errors()).toEqual([]);
});
