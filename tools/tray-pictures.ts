/**
 * Draws the orbs of the tray, each at 18 pixels and, for fine screens, at twice that: `npx tsx tools/tray-pictures.ts`.
 * They are the page's own orbs, clear on light and dark bars alike.
 */
import { mkdirSync } from 'node:fs';
import { browser, closeBrowser, modulePage } from '../test/support/browser.ts';

mkdirSync('assets', { recursive: true });
for (const [scale, suffix] of [
  [1, ''],
  [2, '@2x'],
] as const)
  for (const status of ['online', 'busy', 'away', 'offline']) {
    const context = await (await browser()).newContext({
      viewport: { width: 18, height: 18 },
      deviceScaleFactor: scale,
    });
    const page = await modulePage({
      context,
      code: `import { statusOrb } from './src/renderer/status.ts';
        document.body.innerHTML = String(statusOrb('${status}', 18));`,
      head: '<style>body { margin: 0; background: transparent } svg { display: block; overflow: visible }</style>',
    });
    await page.screenshot({ path: `assets/tray-${status}${suffix}.png`, omitBackground: true });
    await context.close();
  }
await closeBrowser();
