import type { Page } from 'playwright-core';
import { afterAll, afterEach, expect, test } from 'vitest';
import { atRest, closeBrowser, closePages } from '../../../test/support/browser.ts';
import { framePage } from '../../../test/support/frame-page.ts';

afterAll(closeBrowser);
afterEach(closePages);

/** A sample talk whose time goes on only by `look.pass`. */
async function open(count = 10, { pictures = true, motion = true } = {}) {
  const page = await framePage({
    before: `
      import * as look from './test/look/winks-page.ts';
      import { XAVO_EMOJI } from './src/web/emoji/catalogue.ts';
      import { Emoji3D } from './src/renderer/emoji-index.ts';
      import { startConversation } from './src/web/ui-chat/index.ts';
      Emoji3D.load(XAVO_EMOJI);
      Object.assign(globalThis, { look });`,
    door: `look.door(${count})`,
    code: 'startConversation();',
  });
  await page.route('**/emoji/**', (route) =>
    pictures
      ? route.fulfill({ path: `src/web${new URL(route.request().url()).pathname}` })
      : route.fulfill({ status: 404 }),
  );
  if (motion) await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.evaluate('ui.App.openChat(door.route)');
  await page.locator(count ? '#msgs .sys.wink' : '#msgs').waitFor();
  await atRest(page);
  await page.evaluate('look.hold()');
  return page;
}

async function play(page: Page, id: string, options = '{ text: "" }'): Promise<void> {
  await page.evaluate(`ui.App.chat.playWink('${id}', ${options})`);
  await page.waitForFunction('look.waits()', null, { polling: 20 });
}
const pass = (page: Page, ms: number, rate = 60) => page.evaluate(`look.pass(${ms}, ${rate})`);
const canvases = (page: Page) => page.locator('.wink-canvas').count();

/** The middle of what is painted in a strong red, from the upper left corner of the list. */
const red = (page: Page) =>
  page.evaluate<{ x: number; y: number }>(`(() => {
    const canvas = document.querySelector('.wink-canvas');
    const { data, width } = canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height);
    let [n, x, y] = [0, 0, 0];
    for (let i = 0; i < data.length; i += 4)
      if (data[i] > 180 && data[i + 1] < 90 && data[i + 3] > 190) {
        n++;
        x += (i / 4) % width;
        y += Math.floor(i / 4 / width);
      }
    return { x: x / n, y: y / n };
  })()`);

test('a kiss stays on its bubble while the list scrolls and the message is built anew', async () => {
  const page = await open(1);
  await play(page, 'kiss');
  // By then the face has nearly gone, and the marks have not.
  await pass(page, 3480);
  /** A frame, and where the bubble stood in it. */
  const frame = () =>
    page.evaluate<number>("look.pass(17); document.querySelector('.m .bub').getBoundingClientRect().y");
  const from = await frame();
  const before = await red(page);
  await page.evaluate(`{
    globalThis.old = document.querySelector('.bub');
    door.messages[0].reactions = { a: '👍' };
    door.tell();
    document.querySelector('#msgsIn').style.paddingBottom = '100px';
  }`);
  const moved = (await frame()) - from;
  expect(await page.evaluate('old.isConnected')).toBe(false);
  expect(moved).toBeLessThan(-90);
  expect((await red(page)).y - before.y).toBeCloseTo(moved, -1);
});

test('laughter turns the bubbles, leaves their transform alone and puts them back', async () => {
  const page = await open();
  const boxes = () =>
    page.evaluate<string[]>(`[...document.querySelectorAll('.m .bub')].map((bubble) => {
      const { x, y, width } = bubble.getBoundingClientRect();
      const { transform, rotate } = getComputedStyle(bubble);
      return [x, y, width, transform, rotate].join();
    })`);
  const before = await boxes();
  await play(page, 'laugh');
  await pass(page, 600);
  const shaken = await boxes();
  expect(shaken.filter((box, i) => box !== before[i]).length).toBeGreaterThan(3);
  expect(shaken.filter((box) => /,none,-?\d/.test(box)).length).toBeGreaterThan(3);
  await pass(page, 3400, 30);
  expect(await canvases(page)).toBe(0);
  // A bubble that was hit last is still on its way.
  await pass(page, 300);
  expect(await boxes()).toEqual(before);
});

test('a wink ends on time, with the next one, and with its conversation', async () => {
  const page = await open(0, { pictures: false, motion: false });
  const started = Date.now();
  await play(page, 'sun');
  expect(Date.now() - started).toBeLessThan(5000);
  await pass(page, 5300, 30);
  expect(await canvases(page)).toBe(1);
  await pass(page, 200, 30);
  expect(await canvases(page)).toBe(0);

  await play(page, 'rain');
  await pass(page, 1000);
  await page.evaluate(`door.send('wink', { route: door.route, wink: 'gone', text: '', from: 'Ines' })`);
  await page.waitForTimeout(100);
  expect(await canvases(page)).toBe(1);
  await page.evaluate("door.send('wink', { route: 'c:other', wink: 'sun', text: '', from: 'Otto' })");
  await page.waitForTimeout(700);
  await pass(page, 4150);
  expect(await canvases(page)).toBe(1);
  await page.evaluate('ui.App.closeChat()');
  await pass(page, 17);
  expect(await canvases(page)).toBe(0);
  await page.evaluate("ui.App.chat.playWink('sun', { text: '' })");
  await page.waitForTimeout(100);
  expect(await canvases(page)).toBe(0);
  expect(page.errors()).toEqual([]);
});
