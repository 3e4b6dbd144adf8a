/** Emoji in a real page: how soon the picker stands, and what a key pressed in the field costs the suggestions. */
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

const MAKE = `
  import { contact } from './test/support/stand-in.ts';
  import { message, talk } from './test/support/talk.ts';
  import { XAVO_EMOJI } from './src/web/emoji/catalogue.ts';
  import { Emoji3D } from './src/renderer/emoji-index.ts';
  import { startConversation } from './src/web/ui-chat/index.ts';
  import { find, index } from './src/web/ui-chat/emoji/keywords.ts';
  Emoji3D.load(XAVO_EMOJI);
  const messages = Array.from({ length: 300 }, (_, i) => message({ mine: i % 3 === 0, text: i + ' See you at nine 👍' }));
  Object.assign(globalThis, { Emoji3D, find, index });`;

const open = () =>
  framePage({ before: MAKE, door: "talk(contact('Ines Duarte'), messages)", code: 'startConversation();' });

/** From the tap to the first frame with the sheet in it, in a page that never had one. */
async function opening(): Promise<number> {
  const page = await open();
  await page.evaluate('ui.App.openChat(door.route)');
  await page.locator('.m').last().waitFor();
  await page.waitForTimeout(500);
  const took = await page.evaluate<number>(`(async () => {
    const start = performance.now();
    document.querySelector('#cEmo').click();
    await new Promise(requestAnimationFrame);
    await new Promise((done) => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = done;
      port2.postMessage(0);
    });
    return performance.now() - start;
  })()`);
  await page.context().close();
  return took;
}

/** Words typed letter by letter into a long message, in a table as large as they get. */
async function searching(): Promise<number> {
  const page = await open();
  const took = await page.evaluate<number[]>(`(() => {
    const syllables = ['ra', 'in', 'sun', 'lo', 've', 'ca', 'tor', 'mi', 'ne', 'sha'];
    const word = (i) => [...String(i)].map((digit) => syllables[digit]).join('');
    const emoji = Emoji3D.groups.flatMap(([, , all]) => Emoji3D.split(all));
    const keywords = index(Array.from({ length: 6300 }, (_, i) =>
      word(i * 7) + (i % 4 ? '' : ' ' + word(i)) + '\\t' + emoji.slice(i % 1800, i % 1800 + 1 + i % 8).join('')).join('\\n'));
    const text = 'What shall we do tomorrow? '.repeat(40);
    return Array.from({ length: 21 }, (_, run) => {
      const start = performance.now();
      for (let i = 0; i < 100; i++) {
        const typed = word(run * 300 + i * 7);
        for (let end = 1; end <= 5; end++) find(keywords, text + typed.slice(0, end), '');
      }
      return (performance.now() - start) / 500;
    });
  })()`);
  await page.context().close();
  return median(took);
}

export async function run(): Promise<Figure[]> {
  try {
    const first: number[] = [];
    for (let i = 0; i < 5; i++) first.push(await opening());
    return [
      {
        what: 'the first frame of the emoji picker after the tap',
        // Others on the machine only ever add to it.
        measured: Math.min(...first),
        limit: 100,
        unit: 'ms',
      },
      { what: 'a search for suggestions', measured: await searching(), limit: 0.2, unit: 'ms' },
    ];
  } finally {
    await closeBrowser();
  }
}
