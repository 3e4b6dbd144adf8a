/** A video and photos on their way from one person's meteors to another's screen, and back: who looked, and what they said. */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Messenger, startMessenger } from '../support/messenger.ts';
import { type Person, pair } from '../support/pair.ts';
import { VIDEO } from '../support/video.ts';

let messenger: Messenger;
let ana: Person;
let ben: Person;
const folder = mkdtempSync(join(tmpdir(), 'xavo-meteors-'));
beforeAll(async () => {
  messenger = await startMessenger();
  [ana, ben] = await pair(messenger);
  for (const { page } of [ana, ben]) {
    await page.goBack();
    await page.getByRole('tab', { name: 'Conversations' }).waitFor();
  }
});
afterAll(async () => {
  await messenger.close();
  rmSync(folder, { recursive: true });
});

const open = (page: Page, tab: string) => page.getByRole('tab', { name: tab }).click();

async function post(page: Page, name: string, content: Uint8Array, caption: string): Promise<void> {
  const path = join(folder, name);
  writeFileSync(path, content);
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Post a meteor' }).or(page.getByText('Tap to post')).first().click();
  await (await chooser).setFiles(path);
  await page.getByPlaceholder('Add a caption').fill(caption);
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await page.getByText('Meteor posted.').waitFor();
}

it('shows a video to a friend, and tells its author who looked', async () => {
  await open(ana.page, 'Meteors');
  await post(ana.page, 'night.webm', VIDEO, ' The stove is on ');
  const dot = ben.page.locator('#tabBadgeMeteors');
  await dot.waitFor({ state: 'visible' });
  await open(ben.page, 'Meteors');
  expect(await dot.isVisible()).toBe(false);
  await ben.page.getByRole('button', { name: 'Ana' }).click();
  const viewer = ben.page.getByRole('dialog', { name: 'Meteors' });
  expect(await viewer.locator('.mv-cap').innerText()).toBe('The stove is on');
  // It ends by itself, and with it the viewer.
  await viewer.waitFor({ state: 'detached' });
  await ben.page.getByText('Seen', { exact: true }).waitFor();

  await ana.page.getByRole('button', { name: 'My meteor' }).click();
  await ana.page.getByRole('button', { name: 'Seen by 1 person' }).click();
  await ana.page.getByRole('dialog', { name: 'Seen by' }).getByText('Ben').waitFor();
  // One key for both.
  await ana.page.keyboard.press('Escape');
  await expect.poll(() => ana.page.getByRole('dialog').count()).toBe(0);
});

it('brings a spoilt photo anew, and keeps the words that could not be sent', async () => {
  const viewer = ben.page.getByRole('dialog', { name: 'Meteors' });
  const width = () =>
    viewer.locator('.mv-stage img:not(.thumb)').evaluate((img) => (img as HTMLImageElement).naturalWidth);
  await post(ana.page, 'photo.png', await ana.page.screenshot(), 'Look');
  await ben.page.getByText('Seen', { exact: true }).waitFor({ state: 'detached' });
  await ben.page.getByRole('button', { name: 'Ana' }).click();
  await expect.poll(width).toBe(390);
  await ben.page.goBack();

  await ben.page.evaluate(async () => {
    const database = await new Promise<IDBDatabase>((resolve) => {
      const asked = indexedDB.open('xavo');
      asked.onsuccess = () => resolve(asked.result);
    });
    const store = database.transaction('media', 'readwrite').objectStore('media');
    await new Promise<void>((resolve) => {
      store.openCursor().onsuccess = ({ target }) => {
        const cursor = (target as IDBRequest<IDBCursorWithValue | null>).result;
        if (!cursor) return resolve();
        cursor.update(new Blob(['spoilt'], { type: 'image/jpeg' }));
        cursor.continue();
      };
    });
    database.close();
  });
  await ben.page.reload();
  await open(ben.page, 'Meteors');
  await ben.page.getByRole('button', { name: 'Ana' }).click();
  // The video, seen and now spoilt as well, comes first.
  await viewer.locator('video:not(.due)').waitFor();
  await ben.page.keyboard.press('ArrowRight');
  await expect.poll(width).toBe(390);
  expect(await viewer.locator('.mv-fail').count()).toBe(0);

  const field = viewer.getByPlaceholder('Reply to Ana...');
  await field.fill('Where is this?');
  await ana.page.getByRole('button', { name: 'My meteor' }).click();
  await ana.page.keyboard.press('ArrowRight');
  await ana.page.getByRole('button', { name: 'More' }).click();
  await ana.page.getByText('Delete this meteor').click();
  await expect
    .poll(() => ben.page.evaluate('xavo.call("state").then((S) => S.meteors.others[0].items.length)'))
    .toBe(1);
  await field.press('Enter');
  await ben.page.getByText('Could not send.').waitFor();
  expect(await field.inputValue()).toBe('Where is this?');
  expect([...ana.errors, ...ben.errors]).toEqual([]);
});
