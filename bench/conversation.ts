/** The conversation in a real page, over a host without an account: long ones, and opening one. */
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { startMessenger } from '../test/support/messenger.ts';
import { pair, write } from '../test/support/pair.ts';
import { type Figure, median } from './figure.ts';

const MAKE = `
  import { contact } from './test/support/stand-in.ts';
  import { message, talk } from './test/support/talk.ts';
  import { startConversation } from './src/web/ui-chat/index.ts';
  const words = [
    'ok',
    'See you at **nine** :)',
    'I will bring the big tent, the stove and the good coffee. Is Tom coming too? 👍',
  ];
  const make = (count) => Array.from({ length: count }, (_, i) =>
    message({ at: Date.now() - (count - i) * 30_000, mine: i % 3 === 0, sent: true, text: i + ' ' + words[i % 3] }));
  globalThis.message = message;`;
const open = (count: number) =>
  framePage({
    before: MAKE,
    door: `talk(contact('Ines Duarte'), make(${count}))`,
    code: 'startConversation();',
  });

/** Milliseconds from the tap until the frame that shows the newest messages is drawn. */
async function opening(): Promise<number> {
  const page = await open(300);
  const times: number[] = [];
  for (let i = 0; i < 7; i++)
    times.push(
      await page.evaluate(`(async () => {
        // A message of the page's own comes right after the frame is drawn, before any timer.
        const frame = () => new Promise((done) => requestAnimationFrame(() => {
          const { port1, port2 } = new MessageChannel();
          port1.onmessage = done;
          port2.postMessage(0);
        }));
        ui.App.closeChat();
        await new Promise((done) => setTimeout(done, 500));
        const start = performance.now();
        ui.App.openChat(door.route);
        while (!document.querySelector('#msgs .m')) await Promise.resolve();
        await frame();
        return performance.now() - start;
      })()`),
    );
  await page.context().close();
  return median(times);
}

/**
 * One message arrives in a conversation of 5,000: how long the screen's own code runs, and how many elements it
 * builds. The list is taken out of the layout for it, which would otherwise run, and count, in between.
 */
async function arriving(): Promise<{ time: number; built: number }> {
  const page = await open(4900);
  const found = (await page.evaluate(`(async () => {
    ui.App.openChat(door.route);
    await door.call('watch', { route: door.route, limit: 5000 });
    door.tell();
    const lines = () => [...document.querySelectorAll('#msgs .m')];
    // So many are drawn bit by bit.
    while (lines().length < door.messages.length) await new Promise((done) => setTimeout(done, 50));
    document.querySelector('#chat').style.display = 'none';
    const times = [];
    let built = 0;
    for (let i = 0; i < 31; i++) {
      const old = new Set(lines());
      door.messages.push(message({ text: 'one more', name: 'x' + i }));
      const start = performance.now();
      door.tell();
      times.push(performance.now() - start);
      built = Math.max(built, lines().filter((line) => !old.has(line)).length);
      await new Promise((done) => setTimeout(done, 10));
    }
    return { times, built };
  })()`)) as { times: number[]; built: number };
  await page.context().close();
  return { time: median(found.times), built: found.built };
}

/** How often the page is laid out for a message that arrives, once the one before it came to rest. */
async function layouts(): Promise<number> {
  const page = await open(300);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  const count = async () =>
    (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'LayoutCount')
      ?.value ?? 0;
  await page.evaluate('ui.App.openChat(door.route)');
  const counts: number[] = [];
  for (let i = 0; i < 7; i++) {
    await page.waitForTimeout(1500);
    const before = await count();
    await page.evaluate("door.messages.push(message({ text: 'one more' })); door.tell();");
    counts.push((await count()) - before);
  }
  await page.context().close();
  return median(counts);
}

/** Milliseconds from "Send" in one page until the bubble stands in another one, through a cloud on this machine. */
async function sending(): Promise<number> {
  const messenger = await startMessenger();
  try {
    const [ana, ben] = await pair(messenger);
    const times: number[] = [];
    for (let i = 0; i < 21; i++) {
      const there = ana.page.evaluate(
        (text) =>
          new Promise<number>((resolve) => {
            const observer = new MutationObserver(() => {
              if (!document.querySelector('#msgs .m:last-child')?.textContent?.includes(text)) return;
              observer.disconnect();
              resolve(Date.now());
            });
            const list = document.querySelector('#msgsIn');
            if (list) observer.observe(list, { childList: true });
          }),
        `number ${i}.`,
      );
      await ben.page.evaluate(() => {
        document
          .querySelector('#cSend')
          ?.addEventListener('click', () => Object.assign(globalThis, { pressed: Date.now() }), {
            capture: true,
            once: true,
          });
      });
      await write(ben.page, `number ${i}.`);
      times.push(
        (await there) - (await ben.page.evaluate(() => Reflect.get(globalThis, 'pressed') as number)),
      );
      await ana.page.waitForTimeout(150);
    }
    return median(times);
  } finally {
    await messenger.close();
  }
}

/** What the core and the host wait for on purpose, to gather what belongs together. */
const GATHERING_MS = 110;

export async function run(): Promise<Figure[]> {
  try {
    const { time, built } = await arriving();
    const figures = [
      { what: 'opening a conversation of 300 messages', measured: await opening(), limit: 100, unit: 'ms' },
      { what: 'script for one message arriving among 5,000', measured: time, limit: 8, unit: 'ms' },
      { what: 'elements built for it', measured: built, limit: 1, unit: 'lines' },
      { what: 'layouts for one message arriving', measured: await layouts(), limit: 1, unit: 'layouts' },
    ];
    await closeBrowser();
    figures.push({
      what: 'from "Send" to the bubble in another page',
      measured: await sending(),
      limit: 60 + GATHERING_MS,
      unit: 'ms',
    });
    return figures;
  } finally {
    await closeBrowser();
  }
}
