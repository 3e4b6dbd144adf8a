/** What a device keeps of an account, and that nothing of it stays when the account is deleted. */
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { Route } from '../../src/shared/contract/ids.ts';
import { type Messenger, startMessenger } from '../support/messenger.ts';
import { until } from '../support/wait.ts';
import { befriend, Person } from './support.ts';

let messenger: Messenger;

beforeAll(async () => {
  messenger = await startMessenger();
});
afterAll(() => messenger.close());

it('deletes an account from the cloud first, and then everything of it here and on its other devices', async () => {
  const ann = await Person.join(messenger, 'Ann Lindqvist');
  const bob = await Person.join(messenger, 'Bob');
  await befriend(ann, bob);
  const route = await bob.route();
  await ann.call('say', { route, text: 'a word to Bob' });
  await ann.call('setDraft', { route, text: 'half a word' });
  await ann.call('createPassword', { password: 'sunflower' });
  const { code = '' } = await ann.call('accountCode', { password: 'sunflower' });
  const tablet = await Person.open(messenger);
  await tablet.call('restoreAccount', code);
  for (const [device, words] of [
    [ann, 'half a word'],
    [tablet, 'Lindqvist'],
  ] as const)
    await until(
      () => device.stored(),
      (text) => text.includes('a word to Bob') && text.includes(words),
    );

  const up = messenger.cloud.fail({ path: '/v1/account', how: 503 });
  expect(await ann.call('deleteAccount', { code })).toEqual({ ok: false });
  expect(await ann.texts(route)).toEqual(['a word to Bob']);
  up();

  const { uid } = (await ann.call('state'))?.me ?? {};
  const again = [ann, tablet].map(({ page }) => page.waitForEvent('load'));
  expect(await ann.call('deleteAccount', { code })).toEqual({ ok: true });
  await Promise.all(again);
  for (const device of [ann, tablet]) {
    await device.ready();
    await device.hears('welcome');
    expect(await device.call('boot')).toMatchObject({ hasAccount: false, saved: false });
    const text = await device.stored();
    for (const trace of [uid, 'Lindqvist', 'word', 'xavo-lock', 'cache-']) expect(text).not.toContain(trace);
  }
});

/** A device that refuses what is stored while it is full. */
function fillable(): void {
  const put = IDBObjectStore.prototype.put;
  IDBObjectStore.prototype.put = function (...all) {
    const request = put.apply(this, all);
    if (sessionStorage.getItem('full')) this.transaction.abort();
    return request;
  };
}
const setFull = ({ page }: Person, full: string) =>
  page.evaluate((text) => sessionStorage.setItem('full', text), full);

it('says so when the device is full, and has the messages once there is space again', async () => {
  const ann = await Person.join(messenger, 'Ann');
  const bob = await Person.join(messenger, 'Bob', { before: fillable });
  await befriend(ann, bob);
  await setFull(bob, 'yes');
  await ann.call('say', { route: await bob.route(), text: 'too much' });
  expect(await bob.hears('toast')).toMatchObject({ kind: 'error' });
  await setFull(bob, '');
  await bob.reload();
  const route = await ann.route();
  await until(
    () => bob.texts(route),
    (texts) => texts.includes('too much'),
  );
});

it('keeps an account that was made on a full device once there is space', async () => {
  const cy = await Person.open(messenger, { before: fillable });
  await setFull(cy, 'yes');
  expect(await cy.call('createAccount', { name: 'Cy' })).toEqual({ ok: true });
  await cy.call('createPassword', { password: 'sunflower' });
  expect((await cy.call('boot')).saved).toBe(false);
  await setFull(cy, '');
  await until(
    () => cy.call('boot'),
    (boot) => boot.saved,
  );
  const route = await cy.route();
  await cy.reload();
  expect(await cy.route()).toBe(route);
  expect((await cy.call('lockInfo')).hasPassword).toBe(true);
});

it.each(['signOut', 'deleteAccount'] as const)(
  'keeps the account whose database could not be opened, with its lock, whatever another one does meanwhile: %s',
  async (end) => {
    const ann = await Person.join(messenger, 'Ann', {
      before: "if (sessionStorage.getItem('shut')) IDBFactory.prototype.open = () => null;",
    });
    const route = await ann.route();
    await ann.call('createPassword', { password: 'sunflower' });
    await ann.call('setLock', { on: true });
    await ann.page.evaluate(() => sessionStorage.setItem('shut', 'yes'));
    await ann.reload();
    await ann.hears('welcome');
    expect(await ann.call('createAccount', { name: 'Bob' })).toEqual({ ok: true });
    await ann.call('createPassword', { password: 'cornflower' });
    const { code = '' } = await ann.call('accountCode', { password: 'cornflower' });
    await ann.page.evaluate(() => sessionStorage.removeItem('shut'));
    const again = ann.page.waitForEvent('load');
    if (end === 'signOut') void ann.call('signOut').catch(() => {});
    else expect(await ann.call('deleteAccount', { code })).toEqual({ ok: true });
    await again;
    await ann.ready();
    expect((await ann.call('lockInfo')).locked).toBe(true);
    expect(await ann.call('unlock', 'sunflower')).toEqual({ ok: true });
    expect(await ann.route()).toBe(route);
  },
);

it('stores everything again when the browser throws its database away while the page is open', async () => {
  const ann = await Person.join(messenger, 'Ann');
  const bob = await Person.join(messenger, 'Bob');
  await befriend(ann, bob);
  const [route, other] = [await ann.route(), await bob.route()];
  await ann.call('say', { route: other, text: 'a word to Bob' });
  await until(
    () => bob.stored(),
    (text) => text.includes('a word to Bob'),
  );
  const session = await bob.page.context().newCDPSession(bob.page);
  await session.send('Storage.clearDataForOrigin', { origin: bob.cloud, storageTypes: 'indexeddb' });
  await until(
    () => bob.stored(),
    (text) => text.includes('a word to Bob'),
  );
  // The cloud could bring some of it back.
  const back = messenger.cloud.fail({ path: '/v1/', how: 503 });
  await bob.reload();
  await until(
    () => bob.texts(route),
    (texts) => texts.join() === 'a word to Bob',
  );
  back();
});

it('tells the list what was typed in a conversation as soon as that is left', async () => {
  const ann = await Person.join(messenger, 'Ann');
  await until(
    () => ann.call('state'),
    (state) => state?.network.cloud,
  );
  // What a new account still has to tell has been told by then.
  await ann.page.waitForTimeout(1000);
  const route = 'g:lake' as Route;
  await ann.call('watch', { route });
  await ann.call('setDraft', { route, text: 'half a word' });
  await ann.call('watch', {});
  await until(
    () => ann.heard('state'),
    (states) => states.at(-1)?.drafts[route],
  );
});
