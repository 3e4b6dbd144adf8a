/**
 * Pictures of the frame's pieces, for holding beside the design: `npx tsx test/look/pieces.ts [folder]`. Nothing
 * here is shipped.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { closeBrowser } from '../support/browser.ts';
import { type FramePage, framePage } from '../support/frame-page.ts';

const folder = process.argv[2] ?? 'dist/look';
mkdirSync(folder, { recursive: true });

const NAMES = ['frame', 'actions', 'status', 'sheet', 'dialog', 'field', 'menu', 'notes'];

const SIZES: Record<string, FramePage> = {
  phone: { width: 390, height: 844, ratio: 2 },
  wide: { width: 1440, height: 900, touch: false },
};

for (const [size, options] of Object.entries(SIZES))
  for (const dark of [false, true])
    for (const lang of ['en', 'ar']) {
      if (lang === 'ar' && dark) continue;
      for (const name of NAMES) {
        const page = await framePage({
          ...options,
          dark,
          lang,
          before: "import * as pieces from './test/look/page.ts'; Object.assign(globalThis, { pieces });",
        });
        await page.evaluate(`pieces.fill(); pieces.PIECES.${name}()`);
        await page.waitForTimeout(900);
        const file = `${name}-${size}-${lang === 'ar' ? 'ar-' : ''}${dark ? 'dark' : 'light'}.png`;
        await page.screenshot({ path: join(folder, file) });
        for (const error of page.errors()) console.log(file, error);
        await page.context().close();
      }
    }
await closeBrowser();
