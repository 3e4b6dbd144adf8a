/**
 * Strips of each wink over a sample talk: `npx tsx test/look/winks.ts [folder] [winks, as kiss,rain] [moments in
 * ms, as 500,1200] [sizes, as phone,wide]`. One moment alone gives a picture in full size. Nothing here is shipped.
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { WINKS } from '../../src/renderer/winks.ts';
import { browser, closeBrowser } from '../support/browser.ts';
import { type FramePage, framePage } from '../support/frame-page.ts';

const [folder = 'dist/look', some = '', at = '', sizes = ''] = process.argv.slice(2);
mkdirSync(folder, { recursive: true });
const moments = at ? at.split(',').map(Number) : [350, 1000, 1450, 2200, 3200, 3900];

const SIZES: Record<string, FramePage> = {
  phone: { width: 390, height: 760, ratio: 2 },
  wide: { width: 1200, height: 760, touch: false },
};

async function strip(wink: string, options: FramePage): Promise<string[]> {
  const page = await framePage({
    ...options,
    before: `
      import * as look from './test/look/winks-page.ts';
      import { startConversation } from './src/web/ui-chat/index.ts';
      import { Emoji3D } from './src/renderer/emoji-index.ts';
      import { XAVO_EMOJI } from './src/web/emoji/catalogue.ts';
      Emoji3D.load(XAVO_EMOJI);
      Object.assign(globalThis, { look });`,
    door: `look.door(undefined, '${wink}')`,
    code: 'startConversation();',
  });
  await page.route('http://localhost/emoji/**', (route) =>
    route.fulfill({ body: readFileSync(join('src/web', new URL(route.request().url()).pathname)) }),
  );
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.evaluate('ui.App.openChat(door.route); 0');
  await page.waitForSelector('#msgs .sys.wink');
  await page.waitForTimeout(900);
  await page.evaluate(`look.hold(); ui.App.chat.playWink('${wink}', { text: 'Happy birthday 🎂' })`);
  await page.waitForFunction('look.waits()', null, { polling: 50 });
  const shots: string[] = [];
  let last = -1000 / 60;
  for (const moment of moments) {
    await page.evaluate(`look.pass(${moment - last})`);
    last = moment;
    shots.push((await page.screenshot()).toString('base64'));
  }
  for (const error of page.errors()) console.log(wink, error);
  await page.context().close();
  return shots;
}

for (const { id } of WINKS.filter((wink) => !some || some.split(',').includes(wink.id)))
  for (const [size, options] of Object.entries(SIZES)) {
    if (sizes && !sizes.split(',').includes(size)) continue;
    const rows = await Promise.all([false, true].map((dark) => strip(id, { ...options, dark })));
    const width = moments.length > 1 ? (size === 'phone' ? 320 : 640) : (options.width ?? 390);
    const sheet = await (
      await (await browser()).newContext({ viewport: { width: 2000, height: 900 } })
    ).newPage();
    const columns = size === 'phone' ? moments.length : Math.min(3, moments.length);
    await sheet.setContent(
      `<!doctype html><main style="display:grid;width:max-content;grid-template-columns:repeat(${columns},${width}px);gap:6px;background:#888">${rows
        .flat()
        .map((shot) => `<img src="data:image/png;base64,${shot}" style="width:${width}px">`)
        .join('')}</main>`,
    );
    await sheet.locator('main').screenshot({ path: join(folder, `wink-${id}-${size}.png`) });
    await sheet.context().close();
  }
await closeBrowser();
