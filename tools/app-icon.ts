/**
 * Draws the program's icons: the two orbs of the launch animation on their night sky. Their edges may be cut to a
 * circle. Run it after changing the orbs: `npx tsx tools/app-icon.ts`.
 */
import { readFileSync } from 'node:fs';
import { browser, closeBrowser } from '../test/support/browser.ts';

const picture = (name: string): string =>
  `data:image/png;base64,${readFileSync(`src/web/pictures/${name}.png`).toString('base64')}`;

const page = await (await browser()).newPage();
for (const side of [192, 512]) {
  await page.setViewportSize({ width: side, height: side });
  await page.setContent(`<style>
    body { margin: 0; height: 100vh; overflow: hidden;
      background: radial-gradient(circle at 42% 34%, #2a4bb0, #14245f 48%, #0a1230 88%) }
    img { position: absolute; width: 84vw; left: 6vw; top: 8.6vh }
  </style><img src="${picture('splash-orb')}"><img src="${picture('splash-moon')}">`);
  await page.waitForFunction('[...document.images].every((image) => image.complete)');
  await page.screenshot({ path: `src/web/static/icon-${side}.png` });
}
await closeBrowser();
