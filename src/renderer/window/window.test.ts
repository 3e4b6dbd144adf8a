import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import { closeBrowser, modulePage } from '../../../test/support/browser.ts';

/** A contact list's window over a host that notes every call and answers from `answers`. */
const PAGE = `
  import { startKit } from './src/renderer/kit.ts';
  import { setHtml } from './src/renderer/markup.ts';
  import { blockDialog, reportDialog } from './src/renderer/window/contact-dialogs.ts';
  import { showMenu } from './src/renderer/window/menu.ts';
  import { chrome } from './src/renderer/window/title-bar.ts';
  history.replaceState(null, '', '/list.html');
  window.calls = [];
  window.answers = {};
  window.xavo = {
    call: async (name, arg) => (calls.push(arg === undefined ? [name] : [name, arg]), answers[name]),
    on: (listener) => { window.say = listener; },
  };
  setHtml(document.querySelector('#bar'), chrome('List <1>'));
  await startKit();
  Object.assign(window, { blockDialog, reportDialog, showMenu });`;

let page: Awaited<ReturnType<typeof modulePage>>;
beforeEach(async () => {
  page = await modulePage({
    code: PAGE,
    head: '<style>.modal{position:fixed;inset:30px 0 0;background:#ccc}.menu-pop{position:fixed;width:200px}</style>',
    body: '<div id="bar"></div><a href="/away" data-link="https://x.test/?a=1&amp;b=2">link</a><p>words</p>',
  });
  await page.waitForFunction('window.showMenu');
});
afterAll(closeBrowser);
const calls = async () =>
  (await page.evaluate<[string, unknown?][]>('calls.splice(0)')).filter(([name]) => name !== 'lockInfo');

describe('a desktop window', () => {
  test('marked elements call the host, once', async () => {
    await page.click('a');
    expect(await calls()).toEqual([['openLink', 'https://x.test/?a=1&b=2']]);
    expect(new URL(page.url()).pathname).toBe('/list.html');
    await page.click('[data-win=close]');
    await page.dblclick('.titlebar b');
    await page.dblclick('[data-win=min]');
    expect(await calls()).toEqual([
      ['win', 'close'],
      ['win', 'max'],
      ['win', 'min'],
      ['win', 'min'],
    ]);
    // A screen that handles its links itself.
    await page.evaluate(
      `document.querySelector('a').addEventListener('click', (e) => { e.preventDefault(); e.stopPropagation(); })`,
    );
    await page.click('a');
    expect(await calls()).toEqual([]);
  });

  test('a menu stays inside the window and closes when something else is pressed', async () => {
    const open = () =>
      page.evaluate(
        `showMenu([{ label: 'Go', click: () => calls.push(['go']) }, '-', { label: 'No', disabled: true, click: () => calls.push(['no']) }], 9999, 9999) && 1`,
      );
    await open();
    const box = await page.locator('.menu-pop').boundingBox();
    expect([box && box.x + box.width, box && box.y + box.height]).toEqual([386, 840]);
    await page.click('text=No', { force: true });
    expect(await page.locator('.menu-pop').count()).toBe(1);
    await page.click('text=Go');
    expect(await calls()).toEqual([['go']]);
    for (const leave of [() => page.click('p'), () => page.keyboard.press('Escape')]) {
      await open();
      await leave();
      expect(await page.locator('.menu-pop').count()).toBe(0);
    }
  });

  test('a report that fails keeps its words; a contact already blocked is not blocked again', async () => {
    await page.evaluate(`reportDialog({ name: 'Ann <i>', route: 'c:1', blocked: true })`);
    await page.selectOption('select', 'fake');
    await page.fill('textarea', 'Not her');
    await page.click('text=Report >> nth=-1');
    const report = { route: 'c:1', reason: 'fake', note: 'Not her', withMessages: true, alsoBlock: false };
    expect(await calls()).toEqual([['report', report]]);
    expect(await page.textContent('.err')).toContain("couldn't be sent");
    await page.evaluate('answers.report = { ok: true }');
    await page.click('text=Report >> nth=-1');
    await page.click('text=OK');
    expect(await page.locator('.modal').count()).toBe(0);
  });

  test('blocking shows the name as written and closes at once', async () => {
    await page.evaluate(`blockDialog({ name: '<img src=x>', route: 'c:1', blocked: false })`);
    expect(await page.textContent('.dialog p b')).toBe('<img src=x>');
    await page.click('.dialog', { position: { x: 5, y: 5 } });
    await page.click('.btn.red');
    expect(await page.locator('.modal').count()).toBe(0);
    expect(await calls()).toEqual([['block', { route: 'c:1', on: true }]]);
  });

  test('the lock closes what is open and leaves only when the host says so', async () => {
    await page.evaluate(`blockDialog({ name: 'Ann', route: 'c:1' }); say('lock', { locked: true })`);
    expect(await page.locator('.modal').count()).toBe(0);
    for (const [answer, words] of [
      ['undefined', 'Wrong password.'],
      ["{ error: 'wait' }", 'Too many tries. Wait 30 seconds.'],
    ]) {
      await page.evaluate(`answers.unlock = ${answer}`);
      await page.fill('.lock input', 'guess');
      await page.click('text=Unlock');
      await page.waitForFunction((text) => document.querySelector('.lock .err')?.textContent === text, words);
      expect(await page.inputValue('.lock input')).toBe('');
    }
    await page.evaluate(`say('lock', { locked: false })`);
    expect(await page.locator('.lock').count()).toBe(0);
  });
});
