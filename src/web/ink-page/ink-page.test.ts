/** The page of the windows over a shared screen, with a stand-in for the program behind it. */
import { readFileSync } from 'node:fs';
import { afterAll, afterEach, expect, it } from 'vitest';
import { closeBrowser, closePages, modulePage } from '../../../test/support/browser.ts';

afterEach(closePages);
afterAll(closeBrowser);

const BRIDGE = `<script>
  globalThis.posts = [];
  globalThis.XavoInkHost = {
    post: (type, data) => posts.push([type, data]),
    on: (listener) => { globalThis.tell = listener; },
  };
</script>`;

async function open(query: string, bridge = BRIDGE) {
  const page = await modulePage({
    head: `<style>${readFileSync('src/web/ink-page/ink.css', 'utf8')}</style>${bridge}`,
    code: "import './src/web/ink-page/ink.ts';",
    viewport: { width: 700, height: 58 },
  });
  await page.goto(`http://localhost/${query}`);
  return {
    page,
    async posts(count: number) {
      await page.waitForFunction(`posts.length >= ${count}`);
      return page.evaluate(() => posts);
    },
    pen: () => page.evaluate("document.documentElement.style.getPropertyValue('--pen')"),
  };
}

it('as the bar, fits its words, and asks for the pen until it is told that it has it', async () => {
  const { page, posts, pen } = await open('?x=0&bar=1');
  const words = { sharing: 'Sharing <i>your</i> screen', draw: 'Draw', stop: 'Stop sharing' };
  await page.evaluate((more) => globalThis.tell({ type: 'init', drawing: false, ...more }), {
    color: '#30d158',
    words,
  });
  const pill = await page.locator('.pill').boundingBox();
  expect(await posts(1)).toEqual([['size', { w: Math.ceil(pill?.width ?? 0) + 16 }]]);
  expect(await page.locator('.pill b').textContent()).toBe(words.sharing);
  expect(await pen()).toBe('#30d158');

  const draw = page.getByRole('button', { name: 'Draw' });
  await draw.click();
  expect(await draw.getAttribute('aria-pressed')).toBe('false');
  await page.evaluate("tell({ type: 'draw', on: true }); tell({ type: 'color', color: 'red;' })");
  expect(await draw.getAttribute('aria-pressed')).toBe('true');
  await draw.click();
  await page.getByRole('button', { name: 'Stop sharing' }).click();
  expect((await posts(4)).slice(1)).toEqual([
    ['draw', { on: true }],
    ['draw', { on: false }],
    ['stop', undefined],
  ]);
  expect(await pen()).toBe('#30d158');
});

it('as the layer, takes the pen when it is told to, and lets go with Escape', async () => {
  const { page, posts } = await open('');
  await page.evaluate("tell({ type: 'init', color: '#40c8ff', words: {} })");
  await page.mouse.click(100, 20);
  await page.keyboard.press('Escape');
  expect(await posts(1)).toEqual([['draw', { on: false }]]);
  await page.evaluate("tell({ type: 'draw', on: true })");
  await page.mouse.click(350, 29);
  const [, piece, end] = await posts(3);
  expect(piece).toMatchObject(['out', { t: 'ink', c: '#40c8ff', p: [0.5, 0.5] }]);
  expect(end).toMatchObject(['out', { end: 1 }]);
});

it('stays empty anywhere else', async () => {
  const { page } = await open('?bar=1', '');
  expect(await page.evaluate('document.body.className + document.body.innerText.trim()')).toBe('');
  expect(await page.locator('canvas, .pill').count()).toBe(0);
});

declare global {
  /** What the stand-in was told, and its way to tell. */
  var posts: [type: string, data: unknown][];
  var tell: (event: object) => void;
}
