/** The Chats tab with 200 conversations in which one new message arrives. */
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

/**
 * Only the contact at news differs from one snapshot to the next. With news 150 and count 1, its
 * message gets the id m1501 and the time 1,000,001, later than all others, which lie between 801
 * and 1,000. The rest keep their ids and times, so nothing about their rows has changed.
 */
const MAKE = `
  import { startLists } from './src/web/ui-list/index.ts';
  import { message } from './test/support/talk.ts';
  // A picture is the longest thing a row shows, and every snapshot carries them all.
  const face = (i) => 'data:image/jpeg;base64,' + String.fromCharCode(65 + i % 26).repeat(40_000);
  const faces = Array.from({ length: 200 }, (_, i) => face(i));
  const state = (news, count = 0) => stand.snapshot({ groups: [], contacts: faces.map((face, i) => stand.contact('Friend ' + i, {
    face, preview: message({ id: 'm' + i + (i === news && count), at: i === news ? 1e6 + count : 1000 - i, text: 'See you at **nine** :) ' + i }) })) });
  Object.assign(globalThis, { state });`;

export async function run(): Promise<Figure[]> {
  try {
    const page = await framePage({
      before: MAKE,
      door: 'stand.standIn({ state: state(-1) })',
      code: 'startLists();',
    });
    await page.waitForSelector('#tabChats [data-route]');
    // The snapshot is made before the clock starts, since building 200 pictures of 40,000 letters
    // would drown the drawing. Rows are compared as elements, not by content, so one that was
    // rebuilt with the same text counts as new. built and kept hold the worst of the 15 rounds.
    const [built, kept, times] = (await page.evaluate(`(async () => {
      const rows = () => [...document.querySelectorAll('#tabChats [data-route]')];
      const frame = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)));
      const times = [];
      let built = 0;
      let kept = 199;
      for (let i = 0; i < 15; i++) {
        const before = new Set(rows());
        const next = state(150, i + 1);
        await frame();
        // The drawing stands between these two in the frame's line.
        let start = 0;
        let end = 0;
        requestAnimationFrame(() => { start = performance.now(); });
        door.send('state', next);
        requestAnimationFrame(() => { end = performance.now(); });
        await frame();
        const same = rows().filter((row) => before.has(row)).length;
        kept = Math.min(kept, same);
        built = Math.max(built, rows().length - same);
        times.push(end - start);
      }
      return [built, kept, times];
    })()`)) as [number, number, number[]];
    await page.context().close();
    // The row with the new message may be rebuilt, which leaves 199 that must stay. If 198
    // elements survive a round, one row is reported as lost.
    return [
      {
        what: 'rows built for a message in one of 200 conversations',
        measured: built,
        limit: 1,
        unit: 'rows',
      },
      { what: 'other rows that lost their element', measured: 199 - kept, limit: 0, unit: 'rows' },
      { what: 'drawing the lists for it', measured: median(times), limit: 8, unit: 'ms' },
    ];
  } finally {
    await closeBrowser();
  }
}
