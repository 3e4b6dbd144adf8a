/** Voice messages in a real page, over a host without an account: playing one, and beginning to record. */
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

const open = () =>
  framePage({
    before: `
      import { contact } from './test/support/stand-in.ts';
      import { message, talk } from './test/support/talk.ts';
      import { clip } from './test/support/clips.ts';
      import { startConversation } from './src/web/ui-chat/index.ts';
      const src = clip(60);
      const voice = (i) => message({ id: 'v' + i, kind: 'media', at: Date.now() - (300 - i) * 30_000, mine: i % 3 === 0,
        media: { kind: 'audio', id: 'f' + i, state: 'ok', dur: 60, wave: '0123456789abcdefghijklmnopqrstuv', local: src } });
      const list = Array.from({ length: 300 }, (_, i) => i % 2 ? voice(i) : message({ at: Date.now() - (300 - i) * 30_000 }));`,
    door: "talk(contact('Ines Duarte'), list)",
    code: 'startConversation();',
  });

/** Milliseconds of script in each frame while a clip plays among 150 others, and how many cards change. */
async function playing(): Promise<{ script: number; cards: number }> {
  const page = await open();
  const found = (await page.evaluate(`(async () => {
    ui.App.openChat(door.route);
    const wait = (ms) => new Promise((done) => setTimeout(done, ms));
    while (document.querySelectorAll('#msgs .voice').length < 150) await wait(20);
    const times = [];
    const next = requestAnimationFrame;
    globalThis.requestAnimationFrame = (draw) => next((at) => {
      const start = performance.now();
      draw(at);
      times.push(performance.now() - start);
    });
    document.querySelector('[data-play=v299]').click();
    while (!document.querySelector('.voice.playing')) await wait(20);
    await wait(500);
    times.length = 0;
    const cards = new Set();
    new MutationObserver((records) => {
      for (const { target } of records) {
        const card = (target.closest ? target : target.parentElement).closest('.m');
        if (card) cards.add(card);
      }
    }).observe(document.querySelector('#msgs'), { subtree: true, childList: true, attributes: true, characterData: true });
    await wait(3000);
    return { times, cards: cards.size };
  })()`)) as { times: number[]; cards: number };
  await page.context().close();
  return { script: median(found.times), cards: found.cards };
}

/** Milliseconds from the press until the recorder runs, with the microphone still open from the time before. */
async function recording(): Promise<number> {
  const page = await open();
  const times = (await page.evaluate(`(async () => {
    ui.App.openChat(door.route);
    const wait = (ms) => new Promise((done) => setTimeout(done, ms));
    const { start } = MediaRecorder.prototype;
    let begun;
    MediaRecorder.prototype.start = function (...args) {
      this.addEventListener('start', () => begun(performance.now()));
      start.apply(this, args);
    };
    while (!document.querySelector('#cMic')) await wait(20);
    const times = [];
    for (let i = 0; i < 12; i++) {
      const pressed = performance.now();
      const runs = new Promise((done) => { begun = done; });
      // Away from the click on "Discard": it is not the second half of a double one.
      document.querySelector('#cMic').dispatchEvent(new PointerEvent('pointerdown', { pointerType: 'mouse', clientX: 300 }));
      times.push((await runs) - pressed);
      await wait(300);
      document.querySelector('[data-rec=discard]').click();
      await wait(200);
    }
    return times.slice(1);
  })()`)) as number[];
  await page.context().close();
  return median(times);
}

export async function run(): Promise<Figure[]> {
  try {
    const { script, cards } = await playing();
    return [
      { what: 'script in a frame of a playing clip', measured: script, limit: 0.5, unit: 'ms' },
      { what: 'cards that change meanwhile', measured: cards, limit: 1, unit: 'cards' },
      {
        what: 'from a press until the warm microphone records',
        measured: await recording(),
        limit: 100,
        unit: 'ms',
      },
    ];
  } finally {
    await closeBrowser();
  }
}
