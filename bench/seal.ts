/** Whether a page stays alive while it seals and uploads the largest file it may send. */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'esbuild';
import { startCloud } from '../local-cloud/index.ts';
import { browser, closeBrowser } from '../test/support/browser.ts';
import type { Figure } from './figure.ts';

/**
 * The same as 95 × 1,024 × 1,024 bytes.
 */
const SIZE = 99_614_720;

/**
 * Only the upload runs inside gap; making the file and fetching it back are outside. The download
 * checks the length and the last byte, which must be 7, so an upload that lost its end throws and
 * can't pass as a short pause.
 */
const CODE = `
import { Client, newSeed, ready, workerSealer } from './src/shared/cloud/index.ts';
import { gap } from './bench/gap.ts';

window.run = async () => {
  await ready();
  const seal = workerSealer(() => new Worker('seal.js'));
  const client = new Client({ url: location.origin, seed: newSeed(), WebSocket, XMLHttpRequest, seal });
  const file = new Blob([new Uint8Array(${SIZE}).fill(7)]);
  const [longest, media] = await gap(() => client.upload(file, { progress() {} }));
  const back = await client.download({ ...media, size: file.size });
  const [end] = new Uint8Array(await back.slice(-1).arrayBuffer());
  if (back.size !== file.size || end !== 7) throw new Error('the file came back changed');
  return longest;
};`;

export async function run(): Promise<Figure[]> {
  const pages = await mkdtemp(join(tmpdir(), 'xavo-bench-'));
  const options = { bundle: true, target: 'es2022' };
  // The imports in CODE are resolved from the working directory, so the bench has to be started in
  // the project's root.
  await build({
    ...options,
    stdin: { contents: CODE, resolveDir: process.cwd() },
    format: 'esm',
    outfile: join(pages, 'page.js'),
  });
  // The name must match the one CODE gives to new Worker.
  await build({
    ...options,
    entryPoints: ['src/shared/cloud/seal.worker.ts'],
    outfile: join(pages, 'seal.js'),
  });
  await writeFile(
    join(pages, 'index.html'),
    '<!doctype html><title>Sealing</title><script type="module" src="page.js"></script>',
  );
  // The page comes from the same origin that its client talks to, which is why CODE can take
  // location.origin as the address.
  const cloud = await startCloud({ pages });
  try {
    const page = await (await browser()).newPage();
    await page.goto(`${cloud.url}/web/`);
    // The page's load event waits for its module script, so run is there once goto is done.
    const measured = await page.evaluate(() => (window as unknown as { run(): Promise<number> }).run());
    return [{ what: 'longest pause of the page in an upload of 95 MB', measured, limit: 50, unit: 'ms' }];
  } finally {
    // Browser first, then the cloud it talks to, and last the folder that the cloud serves.
    await closeBrowser();
    await cloud.close();
    await rm(pages, { recursive: true });
  }
}
