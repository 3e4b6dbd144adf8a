/** The page of the window for new versions and notices, with the test in the place of the program. */
import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import type { UpdateView } from '../../src/shared/contract/update.ts';
import { tableFile, tableFileName } from '../../src/shared/i18n/table-file.ts';
import { updatePage } from '../../tools/bundles.ts';
import { browser } from './browser.ts';
import { until } from './wait.ts';

interface UpdatePage {
  page: Page;
  /** What the page asked of the program, in order. */
  asked: [name: string, argument: unknown][];
  /** Shows another view and waits until its height was asked for. */
  show(view: UpdateView): Promise<void>;
}

let built: ReturnType<typeof updatePage> | undefined;
const TYPES: Record<string, string> = { html: 'text/html', css: 'text/css', js: 'text/javascript' };

export async function openUpdatePage(view: UpdateView, lang = 'en'): Promise<UpdatePage> {
  built ??= updatePage(true);
  const files = await built;
  const context = await (await browser()).newContext({
    viewport: { width: 480, height: 300 },
    reducedMotion: 'reduce',
  });
  const page = await context.newPage();
  const asked: UpdatePage['asked'] = [];
  let shown = view;
  await page.exposeFunction('program', async (name: string, argument: unknown) => {
    if (name === 'updateState') return shown;
    if (name === 'updateFit') await page.setViewportSize({ width: 480, height: Number(argument) });
    asked.push([name, argument]);
    return null;
  });
  await page.addInitScript({
    content: `{
      const listeners = [];
      globalThis.tell = (view) => { for (const listener of listeners) listener('update', view); };
      globalThis.xavo = { lang: '${lang}', call: program, on: (listener) => listeners.push(listener) };
    }`,
  });
  await page.route('**/*', (route) => {
    const name = new URL(route.request().url()).pathname.slice(1);
    const table = name === tableFileName(lang as 'de');
    const body = table
      ? tableFile(lang as 'de', JSON.parse(readFileSync(`src/shared/i18n/tables/${lang}.json`, 'utf8')))
      : files.get(name);
    if (body === undefined) return route.fulfill({ status: 404 });
    const contentType = TYPES[name.split('.').pop() ?? ''];
    return route.fulfill({ body: Buffer.from(body), contentType });
  });
  const fits = () => asked.filter(([name]) => name === 'updateFit').length;
  await page.goto('http://localhost/index.html');
  await until(fits);
  return {
    page,
    asked,
    async show(next) {
      const before = fits();
      shown = next;
      await page.evaluate(`tell(${JSON.stringify(next)})`);
      await until(() => fits() > before);
    },
  };
}
