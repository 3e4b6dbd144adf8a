import type { Locator, Page } from 'playwright-core';
import decodeQR from 'qr/decode.js';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { atRest, press } from '../support/browser.ts';
import { type Messenger, startMessenger } from '../support/messenger.ts';
import { begin, invitation, pair, write } from '../support/pair.ts';

let messenger: Messenger;
beforeAll(async () => {
  messenger = await startMessenger();
});
afterAll(() => messenger.close());

const WIDE = { viewport: { width: 1280, height: 800 } };
const you = (page: Page, key: string) => page.locator(`#tabMe [data-act="${key}"]`);
const openYou = (page: Page) => page.getByRole('tab', { name: 'You' }).click();

/** The text of a code as it stands on the screen, read by a reader that is no part of the program. */
async function read(page: Page, code: Locator): Promise<string> {
  await code.waitFor();
  await atRest(page);
  const picture = (await code.screenshot()).toString('base64');
  const { width, height, pixels } = await page.evaluate(async (base64) => {
    const image = new Image();
    image.src = `data:image/png;base64,${base64}`;
    await image.decode();
    const canvas = Object.assign(document.createElement('canvas'), {
      width: image.width,
      height: image.height,
    });
    const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
    pen.drawImage(image, 0, 0);
    return {
      ...canvas,
      width: image.width,
      height: image.height,
      pixels: [...pen.getImageData(0, 0, image.width, image.height).data],
    };
  }, picture);
  return decodeQR({ width, height, data: Uint8ClampedArray.from(pixels) });
}

it('takes an account to another device, and changes nobody by a half-written name', async () => {
  const [ana, ben] = await pair(messenger, WIDE);
  const address = await invitation(ana.page);
  await openYou(ana.page);

  await you(ana.page, 'device').click();
  const link = await read(ana.page, ana.page.locator('.layer.show .vault-qr'));
  const tablet = await messenger.open(WIDE, new URL(link).hash);
  await press(tablet.page, 'Sign in');
  await tablet.page.locator('#tabChats .row-n').filter({ hasText: 'Ben' }).waitFor();
  await ana.page.getByRole('button', { name: 'OK', exact: true }).click();

  await you(ana.page, 'key').click();
  const fields = ana.page.locator('.layer.show input');
  await fields.first().waitFor();
  for (const field of await fields.all()) await field.fill('lighthouse');
  await ana.page.keyboard.press('Enter');
  expect(await read(ana.page, ana.page.locator('.layer.show .vault-qr'))).toMatch(
    /^xavo:\/\/chave\/[A-HJ-NP-Z2-9]{52}$/,
  );
  await ana.page.getByRole('button', { name: 'OK', exact: true }).click();

  // Long after she showed her invitation somebody new writes, while half a name stands in the field.
  messenger.cloud.shift(20 * 60_000);
  await you(ana.page, 'name').click();
  await ana.page.keyboard.type(' Lindq');
  const cleo = await begin(messenger, 'Cleo', WIDE);
  await cleo.page.goto(address);
  await write(cleo.page, 'Hello');
  await ana.page.locator('#tabBadgePeople:not([hidden])').waitFor();
  await ana.page.keyboard.type('vist');
  expect(await ana.page.getByPlaceholder('Your name').inputValue()).toBe('Ana Lindqvist');
  await ana.page.keyboard.press('Escape');
  await you(ana.page, 'requests').waitFor();
  expect(await you(ana.page, 'name').textContent()).toBe('Ana');

  // The look is chosen beside the conversation, and outlives the page.
  const look = () =>
    ana.page.evaluate(() => {
      const { wall, bub } = document.documentElement.dataset;
      const mine = getComputedStyle(document.documentElement).getPropertyValue('--me-1');
      return [wall, bub, mine];
    });
  const before = await look();
  await ana.page.getByRole('radio', { name: 'Mist' }).click();
  await ana.page.getByRole('radio', { name: 'Sky' }).last().click();
  const after = await look();
  expect(after).toEqual(['g-fog', 'sky', expect.not.stringMatching(before[2] ?? '')]);
  await expect.poll(() => ana.page.evaluate(async () => (await xavo.call('state'))?.me.bubbles)).toBe('sky');
  await ana.page.reload();
  await ana.page.locator('#tabChats .row-n').first().waitFor();
  expect(await look()).toEqual(after);

  const name = await ben.page.evaluate(async () =>
    (await xavo.call('state'))?.contacts.map((one) => one.name),
  );
  expect(name).toEqual(['Ana']);
  expect([ana, ben, cleo, tablet].flatMap(({ errors }) => errors)).toEqual([]);
});
