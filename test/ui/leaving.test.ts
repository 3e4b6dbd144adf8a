import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { browser } from '../support/browser.ts';
import { finger } from '../support/finger.ts';
import { framePage } from '../support/frame-page.ts';
import { tidy } from '../support/tidy.ts';

let page: Page & { errors(): string[] };
tidy(() => page);

it('a row drawn beyond its start does not take the browser a page back', async () => {
  await browser(['--overscroll-history-navigation=1'], true);
  page = await framePage({
    width: 1200,
    touch: true,
    before: "import { startMe } from './src/web/ui-me/index.ts';",
    code: 'startMe();',
  });
  await page.evaluate(`ui.App.setTab('me');
    history.pushState(history.state, '');
    addEventListener('popstate', () => (globalThis.left = true))`);
  const row = page.getByRole('radiogroup', { name: 'Conversation background' });
  await row.scrollIntoViewIfNeeded();
  const { x = 0, y = 0 } = (await row.boundingBox()) ?? {};
  await (await finger(page)).drag([x + 40, y + 40], [x + 840, y + 50], { steps: 20 });
  await page.waitForTimeout(500);
  expect(await page.evaluate('globalThis.left')).toBeUndefined();
});
