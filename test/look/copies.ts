/**
 * Every kind of message beside the copy of it that turns to dust: `npx tsx test/look/copies.ts [folder]`. Left the
 * page, in the middle the copies, on the right where they differ. Look again whenever the look of messages changes.
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { browser, closeBrowser } from '../support/browser.ts';
import { framePage } from '../support/frame-page.ts';

const folder = process.argv[2] ?? 'dist/look';
mkdirSync(folder, { recursive: true });

async function show(
  name: string,
  lang: 'en' | 'ar',
  group: boolean,
  dark: boolean,
  part: number,
): Promise<void> {
  const page = await framePage({
    ...{ dark, lang, height: 2400, ratio: 2 },
    before: `
      import * as copies from './test/look/copies-page.ts';
      import { startConversation } from './src/web/ui-chat/index.ts';
      import { Emoji3D } from './src/renderer/emoji-index.ts';
      import { XAVO_EMOJI } from './src/web/emoji/catalogue.ts';
      Emoji3D.load(XAVO_EMOJI);
      Object.assign(globalThis, { copies });`,
    door: `copies.door('${lang}', ${group}, ${part})`,
    code: 'startConversation();',
  });
  await page.route('http://localhost/emoji/**', (route) => {
    const path = new URL(route.request().url()).pathname;
    return route.fulfill({ body: readFileSync(join('src/web', path)), contentType: 'image/webp' });
  });
  await page.evaluate('ui.App.openChat(door.route); 0');
  await page.waitForSelector('#msgs .m');
  await page.addStyleTag({ content: '*, ::before, ::after { animation: none !important }' });
  await page.waitForTimeout(1500);
  const list = page.locator('.msgs-box');
  const real = (await list.screenshot()).toString('base64');
  await page.evaluate('copies.copyAll()');
  const copy = (await list.screenshot()).toString('base64');
  for (const error of page.errors()) console.log(name, error);
  await page.context().close();

  const sheet = await (await (await browser()).newContext({ deviceScaleFactor: 2 })).newPage();
  const picture = (data: string) => `<img src="data:image/png;base64,${data}" style="width:390px">`;
  await sheet.setContent(
    `<!doctype html><main style="display:flex;align-items:start;width:1190px;gap:10px;background:#888">${picture(real)}${picture(copy)}<div style="position:relative;isolation:isolate;filter:brightness(3)">${picture(real)}<div style="position:absolute;inset:0;mix-blend-mode:difference">${picture(copy)}</div></div>`,
  );
  await sheet.locator('main').screenshot({ path: join(folder, `copies-${name}-${part + 1}.png`) });
  await sheet.context().close();
}

for (const part of [0, 1, 2]) {
  await show('light', 'en', false, false, part);
  await show('dark', 'en', true, true, part);
  await show('ar', 'ar', true, false, part);
}
await closeBrowser();
