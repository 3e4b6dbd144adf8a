/** A thousand people: one comes online, letters are typed into every search, and a row is slid aside. */
import type { Page } from 'playwright-core';
import { closeBrowser } from '../test/support/browser.ts';
import { finger } from '../test/support/finger.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

/**
 * People with an odd number are online from the start, those with an even one up to came:
 * state(-1) has only the odd ones online, state(4) adds 0, 2 and 4. Every third has a phrase. The
 * faces are made once and shared by the snapshots, so a new state brings the same pictures. The
 * promise of frame() settles in a task set from the frame's callback, so the frame's other
 * callbacks have run by then.
 */
const MAKE = `
  import { startLists } from './src/web/ui-list/index.ts';
  import { message } from './test/support/talk.ts';
  const first = ['Ana', 'Émile', 'Bruno', 'Zoë', 'Kofi', 'Inês', 'Łukasz', 'Ömer', 'Sam', 'Noor'];
  const faces = Array.from({ length: 1000 }, (_, i) => 'data:image/jpeg;base64,' + String.fromCharCode(65 + i % 26).repeat(40_000));
  const state = (came) => stand.snapshot({ groups: [], contacts: faces.map((face, i) => stand.contact(first[i % 10] + ' ' + i, {
    face, psm: i % 3 ? '' : 'phrase ' + i, status: i % 2 || i <= came ? 'online' : 'offline', lastSeen: 1e12 + i * 1e8, preview: message({ id: 'm' + i, at: i, text: 'hi' }) })) });
  Object.assign(globalThis, { state, frame: () => new Promise((done) => requestAnimationFrame(() => setTimeout(done))) });`;

/** How many elements one person who comes online has built, and how long the screen's code runs for it. */
async function arriving(page: Page): Promise<{ built: number; times: number[] }> {
  // The rows looked at are those of this tab. Round i sends state(i * 2), which puts exactly one
  // more person online than the round before. The snapshot is built and a frame let go by before
  // the clock is set up, so building it costs the figure nothing. Rows are compared as elements:
  // one that only moves or changes its text isn't new, one made afresh is. The largest of the 25
  // rounds is what counts.
  await page.evaluate("ui.App.setTab('people')");
  return page.evaluate(`(async () => {
    const rows = () => [...document.querySelectorAll('#tabPeople .scroll > *')];
    const times = [];
    let built = 0;
    for (let i = 0; i < 25; i++) {
      const before = new Set(rows());
      const next = state(i * 2);
      await frame();
      // The drawing stands between these two in the frame's line.
      let start = 0;
      requestAnimationFrame(() => { start = performance.now(); });
      door.send('state', next);
      requestAnimationFrame(() => { times.push(performance.now() - start); });
      await frame();
      built = Math.max(built, rows().filter((row) => !before.has(row)).length);
    }
    return { built, times };
  })()`);
}

/** Milliseconds from a letter to the laid out list, letters taken away again included. */
const typing = (page: Page, place: string): Promise<number[]> =>
  page.evaluate(`(async () => {
    const input = document.querySelector('${place} input[type=search]');
    const list = document.querySelector('${place} .row').closest('.scroll, .sheet-body');
    const times = [];
    for (const text of ['a', 'an', 'ana', 'an', 'a', '', 'e', 'em', 'e', '', 's', 'sa', 's', '']) {
      await frame();
      const start = performance.now();
      input.value = text;
      input.dispatchEvent(new Event('input'));
      list.scrollHeight;
      times.push(performance.now() - start);
    }
    return times;
  })()`);

/** What a finger costs that slides a row for 60 frames: layouts, and the most transforms of one frame. */
async function sliding(page: Page): Promise<{ layouts: number; writes: number }> {
  await page.evaluate("ui.App.setTab('chats')");
  // The index starts at 0, so this is the fourth row.
  const row = await page.locator('#tabChats [data-route] >> nth=3').boundingBox();
  // A point 30 pixels below the row's upper edge; y stays the same from here on, so the finger
  // moves purely sideways.
  const y = (row?.y ?? 0) + 30;
  const { session, touch } = await finger(page);
  await session.send('Performance.enable');
  const layouts = async () =>
    (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'LayoutCount')
      ?.value ?? 0;
  await touch('touchStart', 60, y);
  // These two moves must come before the observer below: it looks for a row in .slide.drag, and
  // observing an element that isn't found throws.
  for (const x of [70, 80]) await touch('touchMove', x, y);
  // Adds up the changes of the row's style attribute and goes back to 0 at each frame, keeping the
  // highest sum. Two writes in one frame give 2 even if they arrive as separate batches; one write
  // in each of sixty frames gives 1.
  await page.evaluate(`{
    globalThis.most = 0;
    let now = 0;
    new MutationObserver((all) => { most = Math.max(most, now += all.length); })
      .observe(document.querySelector('.slide.drag > .row'), { attributeFilter: ['style'] });
    const next = () => { now = 0; requestAnimationFrame(next); };
    next();
  }`);
  // Lets a frame pass, so that layouts still due from the start of the slide fall before the first
  // reading.
  await page.evaluate('frame()');
  const before = await layouts();
  // Sixty moves of three pixels, from x = 80 to 80 + 59 × 3 = 257.
  for (let i = 0; i < 60; i++) await touch('touchMove', 80 + i * 3, y);
  // Read before the finger lifts, so that layouts caused by letting go don't count as sliding.
  const after = await layouts();
  await touch('touchEnd');
  return { layouts: after - before, writes: (await page.evaluate('most')) as number };
}

export async function run(): Promise<Figure[]> {
  try {
    const page = await framePage({
      before: MAKE,
      door: 'stand.standIn({ state: state(-1) })',
      code: 'startLists();',
    });
    await page.waitForSelector('#tabChats [data-route]');
    // Soon after its start the page measures its tabs once more.
    await page.waitForTimeout(1000);
    // The order matters: sliding chooses the chats, arriving then chooses the contacts and leaves
    // them showing, and the first search below types there without choosing a tab itself.
    const slide = await sliding(page);
    const { built, times } = await arriving(page);
    const searches: Figure[] = [];
    // Appends its figure, so the figures come out in the order of the calls.
    const search = async (what: string, place: string) =>
      searches.push({
        what: `a letter typed into ${what}`,
        measured: median(await typing(page, place)),
        limit: 16,
        unit: 'ms',
      });
    await search('the search of 1,000 contacts', '#tabPeople');
    for (const [what, open] of [
      ['the new conversation', 'newChatSheet()'],
      ['the new group', 'newGroupSheet()'],
      ['the choice of people', "pickContacts({ title: 'x' })"],
    ] as const) {
      // evaluate waits for a promise that its script gives back. With void there is none, so a
      // call that settles only when somebody has chosen can't hold up the measurement.
      await page.evaluate(`void ui.App.${open}`);
      await search(what, '.layer');
      await page.keyboard.press('Escape');
      // The three sheets are all found by the same selector. One that was still closing would be
      // typed into in place of the next.
      await page.waitForSelector('.layer', { state: 'detached' });
    }
    await page.context().close();
    return [
      {
        what: 'rows and heads built when one of 1,000 people comes online',
        measured: built,
        limit: 3,
        unit: 'elements',
      },
      { what: 'drawing the contacts for it', measured: median(times), limit: 6, unit: 'ms' },
      ...searches,
      { what: 'layouts while a row slides', measured: slide.layouts, limit: 0, unit: 'layouts' },
      { what: 'places written in one frame of it', measured: slide.writes, limit: 1, unit: 'writes' },
    ];
  } finally {
    await closeBrowser();
  }
}
