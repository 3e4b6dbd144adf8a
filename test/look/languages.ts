/**
 * Walks the screens in every language on a narrow phone, says which words don't fit and takes pictures:
 * `npx tsx test/look/languages.ts [folder] [codes, as de,ar] [screens, as list,you]`. Nothing here is shipped.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { LANGS } from '../../src/shared/i18n/languages.ts';
import { closeBrowser } from '../support/browser.ts';
import { framePage } from '../support/frame-page.ts';

const [folder = 'dist/look', codes = '', screens = ''] = process.argv.slice(2);
mkdirSync(folder, { recursive: true });
const queue = codes ? codes.split(',') : [...LANGS];

const wanted = screens ? screens.split(',') : null;

async function walk(code: string, door: string): Promise<void> {
  const page = await framePage({
    width: 360,
    height: 740,
    lang: code,
    before: `
      import * as words from './test/look/words.ts';
      import { misfits } from './test/look/misfits.ts';
      import { startScreens } from './src/web/screens.ts';
      ${code === 'en' ? '' : `import table from './src/shared/i18n/tables/${code}.json'; add('${code}', table);`}
      Object.assign(globalThis, { words, misfits });`,
    door: `words.DOORS.${door}()`,
    code: 'startScreens();',
  });
  const names = (await page.evaluate(`Object.keys(words.SCREENS.${door})`)) as string[];
  for (const name of names.filter((one) => !wanted || wanted.includes(one))) {
    // What scrolls is seen whole.
    const height = /^(list|chat|you|people|info|groupInfo|event|location)$/.test(name) ? 2200 : 740;
    await page.setViewportSize({ width: 360, height });
    await page.evaluate(`void words.SCREENS.${door}['${name}']()`);
    await page.waitForTimeout(/^(message|attach|emoji|preview|card|editor|call)$/.test(name) ? 1400 : 500);
    const misfits = (await page.evaluate('misfits()')) as string[];
    for (const misfit of misfits) console.log(`${code} ${name}: ${misfit}`);
    await page.screenshot({ path: join(folder, `${name}-${code}.png`) });
    if (door === 'locked') continue;
    await page.evaluate('words.home()');
    await page.waitForTimeout(150);
  }
  for (const error of page.errors()) console.log(code, error);
  await page.context().close();
}

await Promise.all(
  [0, 1, 2].map(async () => {
    for (let code = queue.shift(); code; code = queue.shift())
      for (const door of ['stranger', 'locked', 'account']) await walk(code, door);
  }),
);
await closeBrowser();
