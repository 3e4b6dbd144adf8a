import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { browser } from '../support/browser.ts';
import { type Messenger, startMessenger } from '../support/messenger.ts';
import { type Person, pair, write } from '../support/pair.ts';

const LIFE = 48 * 3_600_000;

let messenger: Messenger;
let ana: Person;
let ben: Person;
beforeAll(async () => {
  await browser(['--enable-unsafe-swiftshader']);
  messenger = await startMessenger();
  [ana, ben] = await pair(messenger, { reducedMotion: 'no-preference' });
});
afterAll(async () => {
  expect([...ana.errors, ...ben.errors]).toEqual([]);
  await messenger.close();
});

const talk = (page: Page, name: string) => page.locator('#tabChats .row-n').filter({ hasText: name }).click();

it('lets messages go after 48 hours: before my eyes, or as outlines without a word when I come back', async () => {
  const secret = 'under the blue stone';
  for (let i = 0; i < 3; i++) await write(ana.page, `${i} ${secret}`);
  await write(ben.page, `mine ${secret}`);
  await ana.page.locator('#msgs').getByText(`mine ${secret}`).waitFor();

  // The page looks for what has ended once a minute: its clock runs ahead to the next time. Exchanged beneath an open
  // page, it stands at 1970 for a moment: what the cloud says just then makes everything seem to have ended.
  await ana.page.goto('about:blank');
  await ana.page.clock.install();
  await ana.page.goto(`${messenger.cloud.url}/web/`);
  await talk(ana.page, 'Ben');
  await ana.page.locator('#msgs').getByText(`mine ${secret}`).waitFor();
  await ben.page.goto('about:blank');
  messenger.cloud.shift(LIFE);
  await write(ana.page, 'A new day');
  await ana.page.locator('#msgs .tk[title=Sent]').last().waitFor();
  await ana.page.clock.fastForward(60_000);
  await ana.page.locator('.dust-layer').waitFor();
  await expect.poll(() => ana.page.locator('#msgs .m').count()).toBe(1);
  expect(await ana.page.content()).not.toContain(secret);

  const outlines = ben.page.locator('#msgs [data-ghost]');
  await ben.page.goto(`${messenger.cloud.url}/web/`);
  await talk(ben.page, 'Ana');
  await outlines.first().waitFor();
  expect(await outlines.count()).toBe(5);
  expect(await ben.page.locator('#msgs .ghost.me').count()).toBe(2);
  expect(await ben.page.content()).not.toContain(secret);
  await outlines.first().waitFor({ state: 'detached' });
  await ben.page.locator('#cBack').click();
  await talk(ben.page, 'Ana');
  await ben.page.locator('#msgs').getByText('A new day').waitFor();
  expect(await outlines.count()).toBe(0);
});
