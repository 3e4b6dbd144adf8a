/** A new version comes to the cloud while pages of the one before are open, or only half there. */
import { cpSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type LocalCloud, startCloud } from '../../local-cloud/index.ts';
import { buildPage } from '../../tools/bundles.ts';
import { buildProgram } from '../support/built.ts';
import { type Messenger, startMessenger } from '../support/messenger.ts';
import { until } from '../support/wait.ts';
import { Person } from './support.ts';

/** Somebody with an account opens the page, which may load again by itself. */
async function comesBack({ page, cloud }: Person): Promise<void> {
  await page.goto('about:blank');
  await page.goto(`${cloud}/web/`, { waitUntil: 'commit' });
}

let messenger: Messenger;
let cloud: LocalCloud;
const folder = mkdtempSync(join(tmpdir(), 'xavo-versions-'));
const [pages, next] = [join(folder, 'pages'), join(folder, 'next')];

beforeAll(async () => {
  messenger = await startMessenger();
  const { folder: built } = await buildProgram();
  cpSync(join(built, 'web'), pages, { recursive: true, filter: (path) => !path.includes('emoji/') });
  // The same program, put together otherwise: no file of it fits those of the first.
  await buildPage({ out: next, dev: false });
  cloud = await startCloud({ pages });
});
afterAll(async () => {
  await cloud.close();
  await messenger.close();
  rmSync(folder, { recursive: true });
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
    if (/\/(?:shared|libsodium)/.test(pathname) && requests.push(pathname) === 1) {
      renameSync(pages, join(folder, 'before'));
      renameSync(join(next, 'web'), pages);
    }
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
