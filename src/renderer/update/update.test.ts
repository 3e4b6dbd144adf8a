import { afterAll, expect, test } from 'vitest';
import { closeBrowser } from '../../../test/support/browser.ts';
import { openUpdatePage } from '../../../test/support/update-page.ts';
import type { UpdateView } from '../../shared/contract/update.ts';

afterAll(closeBrowser);

const check = { mode: 'update', mine: '2.5.0', release: null } as const;
const notes = { en: 'One more thing that is new\n'.repeat(80) };
const release = { version: '2.10.0', date: '2027-03-03', notes, url: '' };
const notice = { id: '', kind: 'x" onclick="', title: '<b>Hi</b>', body: 'Hello', button: 'Go', url: '' };
const VIEWS: [view: UpdateView, onEscape: string, onEnter: string | null][] = [
  [{ ...check, state: 'found', release }, 'later', 'download'],
  [{ ...check, state: 'checking' }, 'close', null],
  [{ ...check, state: 'current' }, 'close', 'close'],
  [{ ...check, state: 'failed' }, 'close', 'retry'],
  [{ mode: 'notice', notice: { ...notice, url: 'https://example.org' } }, 'close', 'noticeGo'],
  [{ mode: 'notice', notice }, 'close', 'close'],
];

test.each(['en', 'de', 'ar', 'ta'])('in "%s" every view fits its window and needs no mouse', async (lang) => {
  const { page, asked, show } = await openUpdatePage(VIEWS[0]?.[0] as UpdateView, lang);
  for (const [view, onEscape, onEnter] of VIEWS) {
    if (view !== VIEWS[0]?.[0]) await show(view);
    const cut = await page.evaluate(() =>
      [...document.querySelectorAll('.titlebar *, main *:not(.notes *)')].flatMap((one) => {
        const { left, right, bottom } = one.getBoundingClientRect();
        const inside = left >= 0 && right <= innerWidth && bottom <= innerHeight;
        return inside ? [] : [one.outerHTML.slice(0, 80)];
      }),
    );
    expect(cut).toEqual([]);
    asked.length = 0;
    if (onEnter) await page.keyboard.press('Enter');
    await page.keyboard.press('Escape');
    await expect
      .poll(() => asked)
      .toEqual([...(onEnter ? [onEnter] : []), onEscape].map((act) => ['updateAct', act]));
  }
  expect(await page.locator('main b, [onclick]').count()).toBe(0);
  await page.context().close();
});
