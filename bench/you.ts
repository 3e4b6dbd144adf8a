/** The You tab: what a snapshot costs that changes nothing in it, and the text's size dragged beside a conversation. */
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

const MAKE = `
  import { contact } from './test/support/stand-in.ts';
  import { message, talk } from './test/support/talk.ts';
  import { startConversation } from './src/web/ui-chat/index.ts';
  import { startMeTab } from './src/web/ui-me/me-tab.ts';
  const words = ['ok', 'See you at **nine** :)', 'I will bring the big tent, the stove and the good coffee. Is Tom coming too? 👍'];
  const face = 'data:image/jpeg;base64,' + 'A'.repeat(44_000);
  const ines = contact('Ines Duarte');
  const state = () => stand.snapshot({
    contacts: [ines, ...Array.from({ length: 300 }, (_, i) => stand.contact('Friend ' + i, { last: Math.random() }))],
    me: stand.me({ face }) });
  const messages = Array.from({ length: 300 }, (_, i) =>
    message({ at: Date.now() - (300 - i) * 30_000, mine: i % 3 === 0, sent: true, text: i + ' ' + words[i % 3] }));
  Object.assign(globalThis, { state });`;

export async function run(): Promise<Figure[]> {
  try {
    const page = await framePage({
      width: 1280,
      height: 800,
      before: MAKE,
      door: 'talk(ines, messages, { state: state() })',
      code: 'startConversation(); startMeTab();',
    });
    const [quiet, touched] = (await page.evaluate(`(async () => {
      globalThis.frame = () => new Promise((done) => requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = done;
        port2.postMessage(0);
      }));
      ui.App.setTab('me');
      ui.App.openChat(door.route);
      while (!document.querySelector('#msgs .m')) await frame();
      await new Promise((done) => setTimeout(done, 500));

      let touched = 0;
      const tab = new MutationObserver((list) => { touched += list.length; });
      tab.observe(document.querySelector('#tabMe'), { subtree: true, childList: true, attributes: true, characterData: true });
      const quiet = [];
      for (let i = 0; i < 201; i++) {
        const next = state();
        const start = performance.now();
        for (let n = 0; n < 10; n++) ui.App.fire('render', next);
        quiet.push((performance.now() - start) / 10);
      }
      await frame();
      tab.disconnect();

      globalThis.changes = 0;
      new MutationObserver((list) => { changes += list.length; })
        .observe(document.documentElement, { attributes: true, attributeFilter: ['style'] });
      globalThis.slider = document.querySelector('#tabMe input[type=range]');
      slider.scrollIntoView({ block: 'center' });
      await frame();
      return [quiet, touched];
    })()`)) as [number[], number];

    // What the page's own thread works for a frame, the least of several: others on the machine only ever add to it.
    const cdp = await page.context().newCDPSession(page);
    await cdp.send('Performance.enable', { timeDomain: 'threadTicks' });
    const worked = async () =>
      1000 *
      ((await cdp.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ThreadTime')?.value ??
        0);
    const frames: number[][] = Array.from({ length: 11 }, () => []);
    let changes = 0;
    for (let drag = 0; drag < 7; drag++)
      for (let step = 0; step <= 10; step++) {
        const before = await worked();
        const made = await page.evaluate(`(async () => {
          changes = 0;
          for (const value of [1, 0.85 + ${step} * 0.05]) {
            slider.value = value;
            slider.dispatchEvent(new Event('input', { bubbles: true }));
          }
          await frame();
          return changes;
        })()`);
        frames[step]?.push((await worked()) - before);
        changes = Math.max(changes, made as number);
      }
    await page.context().close();
    return [
      {
        what: 'a snapshot that changes nothing in the You tab',
        measured: median(quiet),
        limit: 0.2,
        unit: 'ms',
      },
      { what: 'elements touched by it', measured: touched, limit: 0, unit: 'elements' },
      {
        what: "changes of the page in a frame, the text's size being dragged",
        measured: changes,
        limit: 1,
        unit: 'changes',
      },
      {
        what: 'longest frame of it beside 300 messages',
        measured: Math.max(...frames.map((same) => Math.min(...same))),
        limit: 50,
        unit: 'ms',
      },
    ];
  } finally {
    await closeBrowser();
  }
}
