/** The page host in a real page: what a state push costs, and how soon a warm cache is on the screen. */
import type { Page } from 'playwright-core';
import { closeBrowser, modulePage } from '../test/support/browser.ts';
import { type Figure, median } from './figure.ts';

/** An account whose cloud can't be reached; its cache is planted at the first load and read at every other. */
const page = (contacts: number, messages: (n: number) => number): string => `
  import { hex, account, ready } from './src/shared/cloud/index.ts';
  import { boxOf } from './src/shared/core/base/testing.ts';
  import { openDatabase } from './src/web/host/device/database.ts';
  import { startHost } from './src/web/host/index.ts';

  globalThis.XAVO_CLOUD = 'http://127.0.0.1:9';
  const seed = new Uint8Array(32).fill(5);
  const idOf = (n) => n.toString(16).padStart(64, '0');
  globalThis.route = 'c:' + idOf(0);

  async function plant() {
    await ready();
    const { id } = account(seed);
    const store = openDatabase();
    const people = Array.from({ length: ${contacts} }, (_, n) => ({
      id: idOf(n), box: boxOf(1), name: 'Person ' + n, addedAt: 1, pending: false, blocked: false,
    }));
    const at = Date.now() - 3_600_000;
    const count = ${messages};
    for (const [n, person] of people.entries())
      await store.set('conv-' + id + '-c:' + person.id, Array.from({ length: count(n) }, (_, i) => ({
        id: n + '-' + i, at: at + i, born: at, mine: i % 2 === 0, read: i > 0, name: person.name,
        kind: 'msg', text: 'What was said', style: null,
      })));
    const contacts = Object.fromEntries(people.map((person) => [person.id, person]));
    await store.set('cache-' + id, { me: { name: 'Me' }, contacts, cursor: 1, read: true });
    localStorage.setItem('xavo-seed', hex(seed));
  }

  if (localStorage.getItem('xavo-seed')) {
    const started = performance.now();
    const door = startHost();
    door.on(() => {});
    const state = await door.call('state');
    globalThis.first = { ms: performance.now() - started, shown: state.contacts.filter((one) => one.preview).length };
  } else {
    await plant();
    startHost();
    globalThis.first = {};
  }`;
/**
 * The seed in localStorage outlives the reload, so the page takes the branch that starts the host
 * from its cache. Its globals don't, so waiting for first can't pick up the value of the load
 * before.
 */
async function reload(open: Page): Promise<{ ms: number; shown: number }> {
  await open.reload();
  await open.waitForFunction('globalThis.first');
  return open.evaluate('first');
}

async function warmStart(): Promise<Figure> {
  const open = await modulePage({ code: page(100, () => 100) });
  // The first load plants the cache and sets first to an empty object, which is enough to end this
  // wait. The seed is written last, so a reload before that would find none and plant again.
  await open.waitForFunction('globalThis.first');
  const times: number[] = [];
  for (let round = 0; round < 7; round++) {
    const { ms, shown } = await reload(open);
    // A start that skipped the cache would be quick and worthless. Each of the 100 contacts must
    // come with a preview of its last message for the time to count.
    if (shown !== 100) throw new Error(`${shown} conversations of 100 are there`);
    times.push(ms);
  }
  const what = "from the host's start to a state with 100 cached conversations, without a network";
  return { what, measured: median(times), limit: 100, unit: 'ms' };
}

/** Pushes are the only timers of 50 ms. */
async function statePush(): Promise<Figure> {
  // The function goes into the page as its source text, so it can use nothing from around it. Here
  // it makes 5,000 messages for the first contact and 20 for each of the other 299, which is
  // 10,980 in all.
  const open = await modulePage({ code: page(300, (n) => (n === 0 ? 5000 : 20)) });
  await open.waitForFunction('globalThis.first');
  // An init script takes effect from the next load on and runs before the page's own code. The
  // host therefore gets the wrapped setTimeout, which times the callback itself and not the wait
  // before it.
  await open.addInitScript(`
    globalThis.pushes = [];
    const later = setTimeout;
    globalThis.setTimeout = (run, ms, ...more) => later(() => {
      const from = performance.now();
      run(...more);
      if (ms === 50) pushes.push(performance.now() - from);
    }, ms);`);
  // The planted page still has the plain timer. This load brings the wrapper in and starts from
  // the cache; its own times aren't used.
  await reload(open);
  // The pushes of the start are thrown away once the conversation is watched in full. After each
  // message the loop waits 120 ms, longer than the 50 ms timer, so that a push can run before the
  // next message, and it goes on until 40 are timed.
  const times = await open.evaluate<number[]>(`(async () => {
    await xavo.call('watch', { route, limit: 5000 });
    pushes.length = 0;
    while (pushes.length < 40) {
      await xavo.call('say', { route, text: 'One more' });
      await new Promise((done) => setTimeout(done, 120));
    }
    return pushes;
  })()`);
  const what = 'a state push with 300 contacts and an open conversation of 5,000 messages';
  return { what, measured: median(times), limit: 8, unit: 'ms' };
}

/**
 * The two run one after the other, so neither is timed while the other works.
 */
export async function run(): Promise<Figure[]> {
  try {
    return [await warmStart(), await statePush()];
  } finally {
    await closeBrowser();
  }
}
