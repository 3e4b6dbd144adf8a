/** What messages leave behind, in a real page that draws with WebGL though there is no graphics chip. */
import type { Page } from 'playwright-core';
import { browser, closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

/** A conversation of `count` messages with so many letters each, whose past has begun. */
async function open(count: number, letters: number): Promise<Page> {
  const page = await framePage({
    before: `
      import { contact } from './test/support/stand-in.ts';
      import { message, talk } from './test/support/talk.ts';
      import { startConversation } from './src/web/ui-chat/index.ts';
      import { startTimeFx } from './src/web/time-fx/time-fx.ts';
      import { Dust } from './src/web/time-fx/dust.ts';
      globalThis.Dust = Dust;
      const text = 'I will bring the big tent, the stove and the good coffee. Is Tom coming too? '.repeat(60);
      const list = Array.from({ length: ${count} }, (_, i) =>
        message({ text: text.slice(0, ${letters}), mine: i % 3 === 0 }));`,
    door: "talk(contact('Ines Duarte'), list)",
    code: 'startTimeFx(); startConversation();',
  });
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.evaluate('ui.App.openChat(door.route); 0');
  await page.waitForFunction(`ui.qsa('#msgs .m').length === ${count}`);
  await page.evaluate('door.tell({ past: true }); 0');
  await page.waitForSelector('.past-zone');
  return page;
}

/** Milliseconds of script until one bubble flies, and for a frame while as many grains fly as may. */
async function dust(letters: number): Promise<{ start: number; frame: number }> {
  const page = await open(15, letters);
  const found = (await page.evaluate(`(async () => {
    const list = ui.qs('#msgs');
    const next = () => new Promise((go) => setTimeout(go));
    const starts = [];
    for (const row of ui.qsa('#msgs .m')) {
      row.scrollIntoView({ block: 'center' });
      await next();
      const dust = new Dust(list, ui.qs('#chat'));
      // The chip is ready long before: a conversation's dust begins with its first element alone.
      await next();
      const start = performance.now();
      dust.add(row, { onGone() {} });
      starts.push(performance.now() - start);
      dust.destroy();
    }
    const frames = [];
    const ask = window.requestAnimationFrame;
    window.requestAnimationFrame = (draw) => ask((now) => {
      const start = performance.now();
      draw(now);
      frames.push(performance.now() - start);
    });
    const dust = new Dust(list, ui.qs('#chat'));
    for (let i = 0; i < 5; i++) dust.add(ui.qs('#msgs .m:last-child'), { onGone() {} });
    while (frames.length < 30) await next();
    dust.destroy();
    return { starts, frames };
  })()`)) as { starts: number[]; frames: number[] };
  await page.context().close();
  return { start: median(found.starts), frame: median(found.frames) };
}

/** How often the zone is drawn in a second: seen, scrolled out of view, and in a hidden page. */
async function pace(): Promise<number[]> {
  const page = await open(40, 60);
  const found = (await page.evaluate(`(async () => {
    let draws = 0;
    const { drawArrays } = WebGLRenderingContext.prototype;
    WebGLRenderingContext.prototype.drawArrays = function (...all) {
      draws++;
      drawArrays.apply(this, all);
    };
    const count = async (seconds) => {
      await new Promise((go) => setTimeout(go, 500));
      draws = 0;
      await new Promise((go) => setTimeout(go, seconds * 1000));
      return draws / seconds;
    };
    const list = ui.qs('#msgs');
    list.scrollTop = 0;
    const seen = await count(3);
    list.scrollTop = list.scrollHeight;
    const away = await count(1);
    list.scrollTop = 0;
    Object.defineProperty(document, 'hidden', { value: true });
    document.dispatchEvent(new Event('visibilitychange'));
    return [seen, away, await count(1)];
  })()`)) as number[];
  await page.context().close();
  return found;
}

interface Event {
  name: string;
  args: { beginData?: { dirtyObjects: number; totalObjects: number } };
}

/** The dark strip above the list, which appears when a pull begins, and the boxes that it stands in up to the page. */
const STRIP = 15;

/** The most objects that one frame of a pull lays out, in a conversation of thousands. */
async function pull(): Promise<number> {
  const page = await open(300, 60);
  await page.evaluate("ui.qs('#msgs').scrollTop = 0; 0");
  await page.mouse.move(100, 300);
  await page.waitForTimeout(500);
  const cdp = await page.context().newCDPSession(page);
  const layouts: number[] = [];
  cdp.on('Tracing.dataCollected', ({ value }) => {
    for (const { name, args } of value as unknown as Event[])
      if (name === 'Layout' && args.beginData) layouts.push(args.beginData.dirtyObjects);
  });
  await cdp.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['devtools.timeline'] },
  });
  for (let i = 0; i < 12; i++) {
    await page.mouse.wheel(0, -40);
    await page.waitForTimeout(30);
  }
  const done = new Promise((go) => cdp.once('Tracing.tracingComplete', go));
  await cdp.send('Tracing.end');
  await done;
  await page.context().close();
  return Math.max(...layouts);
}

export async function run(): Promise<Figure[]> {
  try {
    await browser(['--enable-unsafe-swiftshader']);
    const short = await dust(300);
    const long = await dust(4000);
    const [seen = 0, away = 0, hidden = 0] = await pace();
    return [
      {
        what: 'script until a bubble of 300 letters turns to dust',
        measured: short.start,
        limit: 30,
        unit: 'ms',
      },
      { what: 'one of 4,000', measured: long.start, limit: 130, unit: 'ms' },
      { what: 'a frame of as much dust as may fly', measured: long.frame, limit: 1, unit: 'ms' },
      { what: 'frames of the resting past', measured: seen, limit: 35, unit: 'a second' },
      { what: 'frames of it while nobody sees it', measured: away + hidden, limit: 0, unit: 'a second' },
      { what: 'what a frame of a pull lays out', measured: await pull(), limit: STRIP, unit: 'objects' },
    ];
  } finally {
    await closeBrowser();
  }
}
