/** Posting the largest video, opening a meteor, pulling it away, and the two tabs when nothing has changed. */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { closeBrowser } from '../test/support/browser.ts';
import { finger } from '../test/support/finger.ts';
import { framePage } from '../test/support/frame-page.ts';
import { startMessenger } from '../test/support/messenger.ts';
import { begin } from '../test/support/pair.ts';
import { VIDEO } from '../test/support/video.ts';
import { type Figure, median } from './figure.ts';
import { gap } from './gap.ts';

/**
 * 95 × 1,048,576 = 99,614,720 bytes, the length to which the film is filled up.
 */
const MOST = 95 * 1024 * 1024;

/**
 * Chooses the file and stops once the button of the sheet can be pressed. Pressing it is left to
 * the caller, since for the film the press belongs inside the measured stretch.
 */
async function post(page: Page, path: string): Promise<void> {
  // Listening starts before the click, or the event could pass unheard. It isn't awaited here,
  // because the chooser opens only through the click on the next line.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Post a meteor' }).click();
  await (await chooser).setFiles(path);
  await page.locator('.met-post .btn:not(:disabled)').waitFor();
}

/** The longest pause from "Post" to the last note, and from a tap to a photo that lies on the device. */
async function real(): Promise<{ pause: number; opens: number }> {
  const folder = await mkdtemp(join(tmpdir(), 'xavo-bench-'));
  // Started outside the try, so the finally below may count on a messenger that runs.
  const messenger = await startMessenger();
  try {
    const { page } = await begin(messenger, 'Ana');
    await page.getByRole('tab', { name: 'Meteors' }).click();
    const film = join(folder, 'film.webm');
    // Given a length, concat fills what is left after the last buffer with zeros. The file
    // therefore begins as a playable video and has exactly MOST bytes, however short VIDEO is.
    await writeFile(film, Buffer.concat([VIDEO], MOST));
    const pauses: number[] = [];
    for (let i = 0; i < 3; i++) {
      await post(page, film);
      // The source text of gap is pasted into the script, so gap can use nothing from outside its
      // own body. The work it watches ends at the first toast without the class posting, whatever
      // that toast says; the first item of its result is the longest pause.
      pauses.push(
        await page.evaluate<number>(`(${gap})(async () => {
          document.querySelector('.met-post .btn').click();
          while (!document.querySelector('.toast:not(.posting)')) await new Promise((done) => setTimeout(done, 20));
        }).then(([longest]) => longest)`),
      );
      // A note of failure ends the wait above as well, so the text has to tell whether the film
      // really went out. Without this a quick failure would count as a short pause.
      if (!(await page.getByText('Meteor posted.').count())) throw new Error('not posted');
      await page.locator('[data-mine]').waitFor();
      // Takes the meteor away again, so the next round starts with none and its wait for
      // [data-mine] can't be met by this one.
      await page.evaluate("xavo.call('state').then((S) => xavo.call('deleteMeteor', S.meteors.mine[0].id))");
      await page.locator('[data-mine]').waitFor({ state: 'detached' });
      // A toast left over from this round would end the next round's wait at once, and its pause
      // would cover next to nothing.
      while (await page.locator('.toast').count()) await page.waitForTimeout(50);
    }
    const photo = join(folder, 'photo.png');
    // At device scale the picture has the screen's real pixels, not one for each CSS pixel.
    await writeFile(photo, await page.screenshot({ scale: 'device' }));
    await post(page, photo);
    await page.locator('.met-post .btn').click();
    await page.locator('[data-mine]').waitFor();
    // The reload drops what the page's scripts held in memory, so the photo is opened by a page
    // that didn't post it itself.
    await page.reload();
    await page.getByRole('tab', { name: 'Meteors' }).click();
    // The time ends when the stage holds an image that is neither thumb nor due, looked for once a
    // frame, so it is exact to about one frame. The half second after closing matters: an image of
    // the old view still in the page would satisfy the next wait immediately.
    const opens = await page.evaluate<number[]>(`(async () => {
      const wait = (ms) => new Promise((done) => setTimeout(done, ms));
      const times = [];
      while (!document.querySelector('[data-mine]')) await wait(20);
      for (let i = 0; i < 9; i++) {
        const start = performance.now();
        document.querySelector('[data-mine]').click();
        while (!document.querySelector('.mv-stage > img:not(.thumb, .due)')) await new Promise(requestAnimationFrame);
        times.push(performance.now() - start);
        document.querySelector('.met-view [data-do=close]').click();
        await wait(500);
      }
      return times;
    })()`);
    // The middle of three posts and of nine openings: pauses of 20, 90 and 30 ms give 30, so one
    // disturbed round doesn't decide.
    return { pause: median(pauses), opens: median(opens) };
  } finally {
    // The browser stays open here, as the two measurements after this one still need it; run
    // closes it.
    await messenger.close();
    await rm(folder, { recursive: true });
  }
}

/**
 * Both tabs full. The friends and the time are made once, outside state(), so two calls give
 * snapshots with equal content in new objects, which is what "unchanged" means here. Call 120
 * belongs to friend 120 % 100 = 20, and friends 0 to 50 have unseen meteors. Faces repeat after
 * 26, as friend 26 gets the letter A again. The last line makes the names global, because scripts
 * run through page.evaluate can't see a module's own.
 */
const MAKE = `
  import { renderCalls } from './src/web/ui-list/calls.ts';
  import { startMeteors } from './src/web/ui-meteors/index.ts';
  import { renderMeteors } from './src/web/ui-meteors/tab.ts';
  const face = (i) => 'data:image/jpeg;base64,' + String.fromCharCode(65 + i % 26).repeat(40_000);
  const friends = Array.from({ length: 100 }, (_, i) => stand.contact('Friend ' + i, { face: face(i), fav: i < 4 ? i + 1 : 0 }));
  const at = Date.now();
  const state = () => stand.snapshot({
    contacts: friends,
    calls: Array.from({ length: 150 }, (_, i) => ({ ...friends[i % 100], id: 'call-' + i, at: at - i, read: true, dir: 'in', result: 'answered', dur: i })),
    meteors: { mine: [], others: friends.map((friend, i) => ({ ...friend, seen: i > 50, last: at,
      items: [1, 2, 3].map((n) => ({ id: i + '-' + n, at, kind: 'image', thumb: face(i), caption: '', seen: i > 50 })) })) },
  });
  Object.assign(globalThis, { renderCalls, renderMeteors, state });`;
const made = (width: number) =>
  framePage({ width, before: MAKE, door: 'stand.standIn({ state: state() })', code: 'startMeteors();' });

/**
 * Draws once to fill the tabs, then 31 times from a fresh but equal snapshot. The snapshot is made
 * before the clock starts, so only the drawing is timed. The observer starts after the first
 * drawing and counts records, so two changes to one element count as two. Its records arrive after
 * the running script has yielded, which the wait for a frame sees to, in the last round too.
 */
async function unchanged(): Promise<{ time: number; touched: number }> {
  const page = await made(1200);
  const found = (await page.evaluate(`(async () => {
    const times = [];
    let touched = 0;
    const draw = () => { renderCalls(); renderMeteors(); };
    draw();
    const watch = new MutationObserver((records) => { touched += records.length; });
    for (const tab of document.querySelectorAll('#tabCalls, #tabMeteors'))
      watch.observe(tab, { subtree: true, childList: true, attributes: true, characterData: true });
    for (let i = 0; i < 31; i++) {
      ui.App.S = state();
      const start = performance.now();
      draw();
      times.push(performance.now() - start);
      await new Promise(requestAnimationFrame);
    }
    return { times, touched };
  })()`)) as { times: number[]; touched: number };
  await page.context().close();
  return { time: median(found.times), touched: found.touched };
}

/** Script for each frame of a pull, and the layouts of all of it. */
async function pulling(): Promise<{ script: number; layouts: number }> {
  const page = await made(390);
  const { session, touch } = await finger(page);
  // Has to come before the first count. A metric that is missing reads as 0 below, and two zeros
  // would look like a pull without layouts.
  await session.send('Performance.enable');
  // The browser's count goes up for as long as the page lives, so only the difference of two
  // readings says anything: 412 before and 415 after are 3 layouts.
  const count = async () =>
    (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'LayoutCount')
      ?.value ?? 0;
  await page.click('[data-tab=meteors]');
  await page.locator('[data-uid]').first().tap();
  await page.waitForSelector('.met-view.show');
  // Time for the view to finish opening, so that its own frames and layouts stay out of the
  // figures.
  await page.waitForTimeout(600);
  // From here on, callbacks asked for through the global name are timed. The original is kept in
  // next, because the replacement would otherwise call itself without end.
  await page.evaluate(`{
    globalThis.times = [];
    const next = requestAnimationFrame;
    globalThis.requestAnimationFrame = (draw) => next((at) => {
      const start = performance.now();
      draw(at);
      times.push(performance.now() - start);
    });
  }`);
  await touch('touchStart', 200, 200);
  // One larger move gets the pull going before the first reading, so what its beginning lays out
  // isn't counted.
  await touch('touchMove', 200, 220);
  await page.waitForTimeout(100);
  const before = await count();
  // 99 moves of one pixel, from 221 to 319, with a pause after each so that frames can be drawn in
  // between. The finger isn't lifted, and so no release is measured.
  for (let y = 221; y < 320; y++) {
    await touch('touchMove', 200, y);
    await page.waitForTimeout(8);
  }
  const layouts = (await count()) - before;
  const script = median((await page.evaluate('times')) as number[]);
  await page.context().close();
  return { script, layouts };
}

/**
 * The three parts run one after another, since work in one would lengthen the times of the next.
 * The browser they share is closed at the end, also when one of them throws.
 */
export async function run(): Promise<Figure[]> {
  try {
    const { pause, opens } = await real();
    const { time, touched } = await unchanged();
    const { script, layouts } = await pulling();
    return [
      { what: 'longest pause while a meteor of 95 MB is posted', measured: pause, limit: 50, unit: 'ms' },
      { what: 'from a tap to a photo that lies on the device', measured: opens, limit: 100, unit: 'ms' },
      { what: 'script in a frame of a pull', measured: script, limit: 1, unit: 'ms' },
      { what: 'layouts in a whole pull', measured: layouts, limit: 0, unit: 'layouts' },
      { what: '150 calls and 100 authors unchanged', measured: time, limit: 0.5, unit: 'ms' },
      { what: 'elements touched for it', measured: touched, limit: 0, unit: 'elements' },
    ];
  } finally {
    await closeBrowser();
  }
}
