import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { AccountId, BoxKey } from '../../src/shared/contract/ids.ts';
import type { ContactPayload } from '../../src/shared/contract/payloads.ts';
import { stopAll, testAccount } from '../core/support.ts';
import { type Messenger, startMessenger } from '../support/messenger.ts';
import { invitation, type Person, pair, write } from '../support/pair.ts';
import { until } from '../support/wait.ts';

let messenger: Messenger;
let ana: Person;
let ben: Person;
beforeAll(async () => {
  messenger = await startMessenger();
  [ana, ben] = await pair(messenger, { permissions: ['clipboard-read', 'clipboard-write'] });
});
afterAll(async () => {
  // The map's pictures come from the network, which need not be there.
  const errors = [...ana.errors, ...ben.errors].filter((text) => !text.startsWith('Failed to load resource'));
  expect(errors).toEqual([]);
  await stopAll();
  await messenger.close();
});

/** The texts of the conversation with `name`, as this page's account has them. */
const texts = (page: Page, name: string) =>
  page.evaluate(async (name) => {
    const route = (await xavo.call('state'))?.contacts.find((contact) => contact.name === name)?.route;
    const chat = route && (await xavo.call('chatState', route));
    return (chat?.messages ?? []).flatMap((message) => ('text' in message ? [message.text ?? ''] : []));
  }, name);
const last = async (page: Page, name: string) => (await texts(page, name)).at(-1);
const field = (page: Page) => page.locator('#cInput');

it('sends what was written, pasted and undone as plain text with its codes', async () => {
  await field(ben.page).click();
  await ben.page.keyboard.type(':) **a** (L) ');
  await ben.page.evaluate(() =>
    navigator.clipboard.write([
      new ClipboardItem({
        'text/html': new Blob(['<b style="color:red">from <i>a page</i></b>'], {
          type: 'text/html',
        }),
        'text/plain': new Blob(['from a page'], { type: 'text/plain' }),
      }),
    ]),
  );
  await ben.page.keyboard.press('Control+V');
  await ben.page.keyboard.press('Control+B');
  await ben.page.keyboard.type(' bold');
  await ben.page.keyboard.type('!');
  await ben.page.keyboard.press('Control+Z');
  await expect.poll(() => field(ben.page).locator('img').count()).toBe(2);
  const shown = await ben.page.evaluate(() => document.querySelector('#cInput')?.textContent);
  await ben.page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect.poll(() => last(ana.page, 'Ben')).toMatch(/^:\) \*\*a\*\* \(L\) from a page/);
  expect(await last(ana.page, 'Ben')).toBe(`:) **a** (L) ${shown?.trim().replace('**a**', '').trim()}`);
});

it('cuts 10,000 letters into three pieces, the first of which answers', async () => {
  await ana.page.locator('#msgs .bub').first().click({ button: 'right' });
  await ana.page.locator('.mm-acts').getByRole('button', { name: 'Reply' }).click();
  await write(ana.page, 'long '.repeat(2000));
  await expect.poll(() => ben.page.locator('#msgs .m:not(.me)').count()).toBe(3);
  expect(await ben.page.locator('#msgs .m:not(.me) .quote').allInnerTexts()).toEqual(['You\nHello Ana']);
});

it('marks read what was seen, and nothing else', async () => {
  const hide = (hidden: boolean) =>
    ben.page.evaluate((hidden) => {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      Object.defineProperty(document, 'visibilityState', {
        value: hidden ? 'hidden' : 'visible',
        configurable: true,
      });
      document.dispatchEvent(new Event('visibilitychange'));
    }, hidden);
  await hide(true);
  await write(ana.page, 'Are you there?');
  const tick = ana.page.locator('#msgs .m').last().locator('.tk');
  await expect.poll(() => tick.getAttribute('title')).toBe('Delivered');
  await ana.page.waitForTimeout(700);
  expect(await tick.getAttribute('title')).toBe('Delivered');
  await hide(false);
  await expect.poll(() => tick.getAttribute('title')).toBe('Read');
});

it('plays a wink on both screens at once, and again from its line', async () => {
  const both = [ana.page, ben.page].map((page) => page.locator('.wink-canvas'));
  for (const name of ['Attach', 'Winks', 'Hearts'])
    await ben.page.getByRole('button', { name, exact: true }).click();
  await Promise.all(both.map((canvas) => canvas.waitFor()));
  await Promise.all(both.map((canvas) => canvas.waitFor({ state: 'detached' })));
  await ana.page.getByText('Play again').click();
  await both[0]?.waitFor();
});

it('keeps the drafts of two conversations through a reload, and forgets what was sent', async () => {
  const eva = await testAccount(messenger.cloud, 'Eva');
  eva.core.inviteShown();
  const { page } = ana;
  await page.evaluate((link) => xavo.call('addContact', link), eva.core.invite().link);
  await until(() => eva.core.snapshot().contacts.length);
  const route = eva.core.snapshot().contacts[0]?.route;
  if (route) eva.core.say(route, 'Hello from Eva', null);
  const row = (name: string) => page.locator('#tabChats .row-n').filter({ hasText: name });
  const draft = async (name: string, text: string) => {
    await row(name).click();
    await page.locator('#msgs .m:not(.me) .bub').first().click({ button: 'right' });
    await page.locator('.mm-acts').getByRole('button', { name: 'Reply' }).click();
    await field(page).click();
    await page.keyboard.type(text);
    await page.locator('#cBack').click();
  };
  await page.locator('#cBack').click();
  await draft('Ben', 'for Ben :)');
  await draft('Eva', 'for Eva');
  await page.waitForFunction(() =>
    ['for Ben', 'for Eva'].every((text) => localStorage.getItem('xavo-drafts')?.includes(text)),
  );
  await page.reload();

  await row('Eva').click();
  await expect.poll(() => field(page).innerText()).toBe('for Eva');
  expect(await page.locator('#cCtx').innerText()).toContain('Hello from Eva');
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await until(() => eva.texts(route ?? eva.route).includes('for Eva'));
  await page.locator('#cBack').click();
  await row('Ben').click();
  await expect.poll(() => field(page).innerText()).toMatch(/^for Ben/);
  await page.locator('#cBack').click();
  await row('Eva').click();
  await page.locator('#msgs').getByText('for Eva').waitFor();
  expect(await field(page).innerText()).toBe('');
});

it('runs nothing of what a hostile peer sends, and goes on painting', async () => {
  const evil = '"><img src=x onerror="globalThis.hit=1">\'';
  const { page } = ben;
  const eve = await testAccount(messenger.cloud, evil);
  const address = await invitation(page);
  eve.core.addFromText(address);
  const { i, b } = JSON.parse(Buffer.from(new URL(address).hash.slice(1), 'base64url').toString()) as Record<
    'i' | 'b',
    string
  >;
  const card = { id: Buffer.from(i, 'base64url').toString('hex') as AccountId, box: b as BoxKey };

  const wire = eve.raw();
  const at = Date.now();
  const send = (payload: object) => wire.send(card, { at, ...payload } as ContactPayload);
  await send({ t: 'msg', mid: evil, text: evil, style: null });
  await send({
    t: 'msg',
    mid: '__proto__',
    text: '**[x](javascript:hit=1)** https://x.test/"onclick="hit=1',
    style: null,
  });
  await send({
    t: 'loc',
    mid: 'pole',
    lat: -90,
    lon: 1e15,
    acc: 1,
    live: false,
    until: 0,
    sid: '',
    stopped: false,
  });
  await send({
    t: 'contact',
    mid: 'card',
    card: { name: evil, org: evil, phones: [{ l: evil, v: evil }], emails: [] },
  });
  await send({ t: 'react', ref: evil, e: '<b>', fid: 'f' });
  await send({ t: 'msg', mid: 'end', text: 'the end', style: null });

  await page.locator('#cBack').click();
  await page.locator('#tabChats .row-n').filter({ hasText: 'onerror' }).click();
  await page.locator('#msgs').getByText('the end').waitFor();
  expect(await page.locator('#msgs .bub').first().innerText()).toContain(evil);
  expect(await page.locator('#msgs .loccard, #msgs .contactcard').count()).toBe(2);
  expect(await page.evaluate(() => 'hit' in globalThis)).toBe(false);
  await write(page, 'still here');
  await page.locator('#msgs .me').getByText('still here').waitFor();
});
