/** What a frame of each wink costs in a real page, over a conversation of 300 messages. */

import type { Page } from 'playwright-core';
import { WINKS } from '../src/renderer/winks.ts';
import { browser, closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import type { Figure } from './figure.ts';

const MAKE = `
  import * as look from './test/look/winks-page.ts';
  import { XAVO_EMOJI } from './src/web/emoji/catalogue.ts';
  import { Emoji3D } from './src/renderer/emoji-index.ts';
  import { startConversation } from './src/web/ui-chat/index.ts';
  Emoji3D.load(XAVO_EMOJI);
  Object.assign(globalThis, { look });`;

interface Traced {
  name: string;
  /** The processor's own time, in thousandths: others work on the same machine. */
  tdur?: number;
}

async function framesOf(page: Page, id: string): Promise<number[]> {
  const program = await browser();
  await program.startTracing(page, { categories: ['devtools.timeline'] });
  await page.evaluate(`(async () => {
    const playing = async (yes) => {
      while (Boolean(document.querySelector('.wink-canvas')) !== yes)
        await new Promise((done) => setTimeout(done, 50));
    };
    ui.App.chat.playWink('${id}', { text: 'Happy birthday' });
    await playing(true);
    await playing(false);
  })()`);
  const { traceEvents } = JSON.parse((await program.stopTracing()).toString()) as { traceEvents: Traced[] };
  return traceEvents
    .filter(({ name }) => name === 'FireAnimationFrame')
    .map(({ tdur = 0 }) => tdur / 1000)
    .sort((a, b) => a - b);
}

export async function run(): Promise<Figure[]> {
  try {
    const page = await framePage({
      before: MAKE,
      door: 'look.door(299)',
      code: 'startConversation();',
      ratio: 2,
    });
    await page.route('**/emoji/**', (route) =>
      route.fulfill({ path: `src/web${new URL(route.request().url()).pathname}` }),
    );
    await page.emulateMedia({ reducedMotion: 'no-preference' });
    await page.evaluate('ui.App.openChat(door.route)');
    await page.waitForFunction("document.querySelectorAll('#msgs .m').length === 299");
    await page.waitForTimeout(1000);
    const figures: Figure[] = [];
    for (const { id } of WINKS) {
      const spent = await framesOf(page, id);
      const part = (share: number) => spent[Math.floor(spent.length * share)] ?? Infinity;
      figures.push(
        { what: `script for a frame of "${id}"`, measured: part(0.5), limit: 4, unit: 'ms' },
        { what: 'the same, in 95 of 100 frames', measured: part(0.95), limit: 8, unit: 'ms' },
      );
    }
    return figures;
  } finally {
    await closeBrowser();
  }
}
