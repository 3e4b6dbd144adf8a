/** A new version comes to the cloud while pages of the one before are open, or only half there. */
import { cpSync, mkdtempSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type LocalCloud, startCloud } from '../../local-cloud/index.ts';
import { buildPage } from '../../tools/bundles.ts';
import { buildProgram } from '../support/built.ts';
import { type Messenger, startMessenger } from '../support/messenger.ts';
import { until } from '../support/wait.ts';
import { befriend, Person } from './support.ts';

/** Somebody with an account opens the page, which may load again by itself. */
async function comesBack({ page, cloud }: Person): Promise<void> {
  await page.goto('about:blank');
  await page.goto(`${cloud}/web/`, { waitUntil: 'commit' });
}

let messenger: Messenger;
let cloud: LocalCloud;
const folder = mkdtempSync(join(tmpdir(), 'xavo-versions-'));
const [pages, next] = [join(folder, 'pages'), join(folder, 'web')];
/** The other version takes the place of the one that the cloud has. */
function change(): void {
  const away = join(folder, 'away');
  renameSync(pages, away);
  renameSync(next, pages);
  renameSync(away, next);
}

beforeAll(async () => {
  messenger = await startMessenger();
  const { folder: built } = await buildProgram();
  cpSync(join(built, 'web'), pages, { recursive: true, filter: (path) => !path.includes('emoji/') });
  // The same program, put together otherwise: no file of it fits those of the first.
  await buildPage({ out: folder, dev: false });
  // Its worker speaks otherwise.
  for (const name of readdirSync(next))
    if (name.startsWith('seal.worker')) writeFileSync(join(next, name), 'onmessage = () => {};');
  cloud = await startCloud({ pages });
});
afterAll(async () => {
  await cloud.close();
  await messenger.close();
  rmSync(folder, { recursive: true });
});

it('still sends a large file from a page that was open before', async () => {
  const ann = await Person.join({ ...messenger, cloud }, 'Ann');
  const bob = await Person.join({ ...messenger, cloud }, 'Bob');
  await befriend(ann, bob);
  change();
  const [from, route] = [await ann.route(), await bob.route()];
  await ann.page.evaluate((route) => {
    const data = new Blob([new Uint8Array(2 << 20)]);
    void xavo.call('sendMedia', { route, data, mime: 'application/pdf', name: 'plan.pdf', kind: 'file' });
  }, route);
  await until(
    () => bob.call('chatState', from),
    (chat) => chat?.messages.some(({ kind }) => kind === 'media'),
  );
});

it('opens, with its account, also when a new version comes while it loads', async () => {
  const ann = await Person.join({ ...messenger, cloud }, 'Ann');
  await until(
    () => ann.call('boot'),
    (boot) => boot.saved,
  );
  const requests: string[] = [];
  await ann.page.route('**/web/*.js', async (route) => {
    const { pathname } = new URL(route.request().url());
    if (/\/(?:chunk|libsodium)/.test(pathname) && requests.push(pathname) === 1) change();
    await route.continue();
  });
  await comesBack(ann);
  await ann.page.locator('#splash').waitFor({ state: 'detached' });
  expect((await ann.call('state'))?.me.name).toBe('Ann');
  expect(ann.errors).toEqual([]);
});

it('loads again when the cryptography could not be had, in place of a list that looks empty', async () => {
  const ann = await Person.join({ ...messenger, cloud }, 'Ann');
  await until(
    () => ann.call('boot'),
    (boot) => boot.saved,
  );
  let loads = 0;
  await ann.page.route('**/web/', async (route) => {
    loads++;
    await route.continue();
  });
  await ann.page.route('**/web/libsodium*.js', (route) => (loads > 1 ? route.continue() : route.abort()));
  await comesBack(ann);
  await until(
    () => ann.call('state').catch(() => null),
    (state) => state?.me.name === 'Ann',
  );
});

it('asks again for what a new version changes, and for nothing that never changes', async () => {
  const ann = await Person.join({ ...messenger, cloud }, 'Ann');
  const asked = () =>
    ann.page.evaluate(() =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name, transferSize }) => name.includes('/web/') && transferSize > 0)
        .map(({ name }) => name.replace(/.*\/web\//, '')),
    );
  const lasting = (name: string) => /-[A-Z0-9]{8}\./.test(name);
  const first = await asked();
  expect(first.filter(lasting)).not.toEqual([]);
  await comesBack(ann);
  await ann.page.locator('#splash').waitFor({ state: 'detached' });
  const again = (await asked()).filter((name) => first.includes(name));
  expect(again).toEqual(expect.arrayContaining(['app.js', 'app.css', 'launch.js']));
  expect(again.filter(lasting)).toEqual([]);
});
