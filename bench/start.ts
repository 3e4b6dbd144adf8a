/** The built page at a warm start: an account with 40 conversations, every file already kept by the browser. */
import { subscribe } from 'node:diagnostics_channel';
import { mkdtempSync, rmSync } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startCloud } from '../local-cloud/index.ts';
import { browser, closeBrowser } from '../test/support/browser.ts';
import { buildPage, firstScriptSize } from '../tools/bundles.ts';
import { type Figure, median } from './figure.ts';

/** Runs before the page's scripts: notes when the first row has been drawn, by the launch animation's clock. */
const WATCH = `
  const look = () => {
    if (!document.querySelector('#tabChats [data-route]')) requestAnimationFrame(look);
    else setTimeout(() => { globalThis.drawn = performance.now() - XavoSplash.start; });
  };
  requestAnimationFrame(look);`;

export async function run(): Promise<Figure[]> {
  // One list for the listener and the rounds. It is emptied in place, because the listener keeps
  // pushing to this very array.
  const asked: string[] = [];
  // The channel reports requests to HTTP servers of this process, and so those to the cloud
  // started below. Only paths under /web/ are files of the page.
  subscribe('http.server.request.start', (message) => {
    const { url = '' } = (message as { request: IncomingMessage }).request;
    if (url.startsWith('/web/')) asked.push(url);
  });
  const out = mkdtempSync(join(tmpdir(), 'xavo-start-'));
  await buildPage({ out });
  const pages = join(out, 'web');
  const cloud = await startCloud({ pages });
  try {
    // The reloads share one context, so the browser's cache and the account last from one to the
    // next; a new context for each would make them cold starts.
    const context = await (await browser()).newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    await page.goto(`${cloud.url}/web/`);
    await page.waitForFunction(() => 'xavo' in globalThis);
    // The forty groups give the list the rows that WATCH looks for. They are made one by one, as
    // each call is awaited.
    await page.evaluate(`(async () => {
      await xavo.call('createAccount', { name: 'Ann' });
      for (let i = 0; i < 40; i++) await xavo.call('groupCreate', { name: 'Group ' + i, routes: [] });
    })()`);
    await page.waitForTimeout(2000);
    // Takes effect from the next load on, so the first, cold visit isn't timed.
    await page.addInitScript({ content: WATCH });
    const times: number[] = [];
    for (let i = 0; i < 9; i++) {
      asked.length = 0;
      // A reload also throws away the old drawn, so the wait on the next line can't be met by the
      // round before.
      await page.reload();
      await page.waitForFunction(() => 'drawn' in globalThis);
      times.push(await page.evaluate('drawn'));
      // Gives requests that come after the first drawing time to arrive before the list is
      // emptied. After the last round nothing empties it, so the number of files below is that of
      // the ninth start alone.
      await page.waitForTimeout(500);
    }
    return [
      { what: "the page's first script", measured: firstScriptSize(pages) / 1000, limit: 250, unit: 'KB' },
      {
        what: 'the first screen at a warm start',
        measured: median(times),
        limit: 820,
        unit: 'ms',
      },
      // The page itself and, once it stands, the web app's worker.
      { what: 'files that a warm start asks the cloud for', measured: asked.length, limit: 2, unit: 'files' },
    ];
  } finally {
    await closeBrowser();
    await cloud.close();
    rmSync(out, { recursive: true, force: true });
  }
}
