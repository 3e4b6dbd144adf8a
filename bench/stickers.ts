/** Big emoji in a real page: what they cost while they play, burst, or aren't there at all. */
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

/**
 * The observer class is replaced only while startStickers runs, so observers made there are timed
 * and those made elsewhere are not. frames(true) does the same for frames asked for from then on,
 * and frames(false) puts the original back. Both kinds of time land in spent, which the scripts
 * below empty before they measure.
 */
const MAKE = `
  import { contact } from './test/support/stand-in.ts';
  import { message, talk } from './test/support/talk.ts';
  import { XAVO_EMOJI } from './src/web/emoji/catalogue.ts';
  import { Emoji3D } from './src/renderer/emoji-index.ts';
  import { startConversation } from './src/web/ui-chat/index.ts';
  import { startStickers } from './src/web/emoji-fx/stickers.ts';
  Emoji3D.load(XAVO_EMOJI);
  globalThis.message = message;
  /** What the functions given to it take, in milliseconds. */
  globalThis.spent = [];
  const timed = (work) => (...args) => {
    const start = performance.now();
    work(...args);
    spent.push(performance.now() - start);
  };
  const { MutationObserver: Observer, requestAnimationFrame: frame } = globalThis;
  globalThis.MutationObserver = class extends Observer { constructor(work) { super(timed(work)); } };
  startStickers();
  globalThis.MutationObserver = Observer;
  globalThis.frames = (on) => { globalThis.requestAnimationFrame = on ? (work) => frame(timed(work)) : frame; };`;

/**
 * Opens a conversation with these texts and returns once the first message stands.
 */
async function open(texts: string[]) {
  const page = await framePage({
    before: MAKE,
    door: `talk(contact('Ines Duarte'), ${JSON.stringify(texts)}.map((text) => message({ text })))`,
    code: 'startConversation();',
    width: 1440,
    height: 900,
    ratio: 2,
  });
  // Emoji files are read from the source folder: a path of /emoji/a becomes src/web/emoji/a. The
  // route has to be there before the chat opens and asks for them.
  await page.route('**/emoji/**', (route) =>
    route.fulfill({ path: `src/web${new URL(route.request().url()).pathname}` }),
  );
  // Set explicitly, so that a wish for less motion on the machine can't keep the emoji still.
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.evaluate('ui.App.openChat(door.route)');
  await page.locator('#msgs .m').first().waitFor();
  return page;
}

/** The least of several runs: of so short a time other work on the machine would be the larger part. */
async function arriving(): Promise<number> {
  const page = await open(['hello']);
  // Seven rounds of 300 messages make 2,100, well within the 5,000 asked for. spent is emptied
  // before each round, and its sum is what the timed observers took for that round's 300 messages
  // together, not for one. The smiley stands among words, so it is looked at without becoming a
  // big emoji.
  return Math.min(
    ...(await page.evaluate<number[]>(`(async () => {
      // Otherwise as many would go as come.
      await door.call('watch', { route: door.route, limit: 5000 });
      const sums = [];
      for (let run = 0; run < 7; run++) {
        spent.length = 0;
        for (let i = 0; i < 300; i++) door.messages.push(message({ text: 'See you at **nine** :) ' + i }));
        door.tell();
        await new Promise((done) => setTimeout(done, 300));
        sums.push(spent.reduce((sum, one) => sum + one, 0));
      }
      return sums;
    })()`)),
  );
}

async function confetti(): Promise<number> {
  const page = await open(['🎉']);
  // The tap needs an emoji that is already live.
  await page.locator('.st.live').waitFor();
  // Frames are timed from just before the tap until a second and a half after it. The median is
  // over single callbacks, not over their sum.
  return median(
    await page.evaluate<number[]>(`(async () => {
      frames(true);
      spent.length = 0;
      ui.App.chat.tapSticker(document.querySelector('.st'));
      await new Promise((done) => setTimeout(done, 1500));
      frames(false);
      return spent;
    })()`),
  );
}

/** The longest frame of a second, as it is in most seconds: others work on the same machine. */
async function playing(): Promise<number> {
  const page = await open(['😀😃😄', '😁😆😅', '🤣😂']);
  // The three messages hold 3 + 3 + 2 = 8 emoji; measuring before the last one is live would show
  // too light a load.
  await page.waitForFunction("document.querySelectorAll('.st.live').length === 8");
  // Takes the distance between the times of neighbouring frames: 1,000, 1,017 and 1,067 give 17
  // and 50, so 50 is kept for that second. The middle of seven such values is the figure, so a
  // single disturbed second doesn't decide it.
  return median(
    await page.evaluate<number[]>(`(async () => {
      const longest = [];
      const frame = () => new Promise(requestAnimationFrame);
      for (let second = 0; second < 7; second++) {
        let last = await frame();
        const end = last + 1000;
        let most = 0;
        while (last < end) {
          const now = await frame();
          most = Math.max(most, now - last);
          last = now;
        }
        longest.push(most);
      }
      return longest;
    })()`),
  );
}

/**
 * Each part opens a page of its own and is awaited before the next begins. The browser is closed
 * once, after the last or after a failure.
 */
export async function run(): Promise<Figure[]> {
  try {
    return [
      {
        what: 'looking for big emoji in 300 arriving messages without any',
        measured: await arriving(),
        limit: 1,
        unit: 'ms',
      },
      { what: 'script for a frame of confetti', measured: await confetti(), limit: 2, unit: 'ms' },
      { what: 'longest frame while eight emoji move', measured: await playing(), limit: 50, unit: 'ms' },
    ];
  } finally {
    await closeBrowser();
  }
}
