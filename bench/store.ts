/** Storing one new message in a page's real database: what the pictures of 300 contacts add to it. */
import type { Page } from 'playwright-core';
import { closeBrowser, modulePage } from '../test/support/browser.ts';
import { type Figure, median } from './figure.ts';

const CONTACTS = 300;
const ROUNDS = 40;

/** An account that reaches nobody. `spend` says something and answers how long the page stood until it was stored. */
const PAGE = `
  import { openDatabase } from './src/web/host/device/database.ts';
  import { silentClient } from './src/shared/core/base/silent.ts';
  import { boxOf, person } from './src/shared/core/base/testing.ts';
  import { Core } from './src/shared/core/core.ts';

  const database = openDatabase();
  const idOf = (n) => n.toString(16).padStart(64, '0');
  const face = (n) => 'data:image/jpeg;base64,' + n.toString(36).padStart(4, 'A').repeat(11_250);

  globalThis.account = async (me, pictures) => {
    let stored = () => {};
    const core = new Core({
      client: silentClient({ id: person(me), box: boxOf(me) }),
      resting: true,
      hooks: {
        store: {
          get: database.get,
          getAll: database.getAll,
          async setAll(values) {
            const kept = await database.setAll(values);
            stored();
            return kept;
          },
        },
        emit() {},
        saveMedia: () => null,
        haveMedia: () => null,
      },
    });
    await core.start();
    core.fill(({ contacts }) => {
      for (let n = 0; n < ${CONTACTS}; n++) {
        const about = { addedAt: 1, pending: false, blocked: false, online: false, last: 0 };
        contacts.set(idOf(n), { id: idOf(n), box: boxOf(1), name: 'Person ' + n, ...about, face: pictures ? face(n) : null });
      }
    });
    const spend = async () => {
      const done = new Promise((resolve) => { stored = resolve; });
      const from = performance.now();
      core.say('c:' + idOf(7), 'One more');
      core.save();
      await done;
      return performance.now() - from;
    };
    // The pictures themselves are written once.
    await spend();
    return spend;
  };`;

async function measure(page: Page): Promise<{ plain: number[]; pictured: number[] }> {
  return page.evaluate(`(async () => {
    const [one, other] = [await account(1, false), await account(2, true)];
    const plain = [];
    const pictured = [];
    // By turns, so that both meet the same moments of the machine.
    for (let round = 0; round < ${ROUNDS}; round++) {
      plain.push(await one());
      pictured.push(await other());
    }
    return { plain, pictured };
  })()`);
}

export async function run(): Promise<Figure[]> {
  try {
    const page = await modulePage({ code: PAGE });
    await page.waitForFunction('globalThis.account');
    const { plain, pictured } = await measure(page);
    return [
      {
        what: `store one new message beside ${CONTACTS} contacts with pictures of 45 KB, against without`,
        measured: median(pictured) / median(plain),
        limit: 1.2,
        unit: 'times',
      },
    ];
  } finally {
    await closeBrowser();
  }
}
