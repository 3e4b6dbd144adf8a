/** How soon two people hear each other, and what it costs to tell the phone app where the pictures are. */
import type { Page } from 'playwright-core';
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { startMessenger } from '../test/support/messenger.ts';
import { pair } from '../test/support/pair.ts';
import { type Figure, median } from './figure.ts';

/**
 * An odd count, so that median has a true middle: of nine sorted values it takes index 9 >> 1 = 4,
 * and four slow runs can't move the figure beyond the fifth.
 */
const RUNS = 9;

/** The least that it can take: microphone, answer and connection of two peers in one page, with nothing between. */
const bare = (page: Page): Promise<number> =>
  page.evaluate(`(async () => {
    const [caller, called] = [new RTCPeerConnection(), new RTCPeerConnection()];
    const add = async (pc) => {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: { echoCancellation: true, noiseSuppression: true } });
      for (const track of stream.getTracks()) pc.addTrack(track, stream);
      return stream;
    };
    const connected = (pc) => new Promise((done) => {
      pc.onconnectionstatechange = () => pc.connectionState === 'connected' && done();
    });
    const streams = [await add(caller)];
    await caller.setLocalDescription();
    await new Promise((done) => { caller.onicecandidate = ({ candidate }) => candidate || done(); });
    const both = Promise.all([caller, called].map(connected));
    called.onicecandidate = ({ candidate }) => candidate && caller.addIceCandidate(candidate).catch(() => {});
    const start = performance.now();
    streams.push(await add(called));
    await called.setRemoteDescription(caller.localDescription);
    await called.setLocalDescription();
    await caller.setRemoteDescription(called.localDescription);
    await both;
    const took = performance.now() - start;
    for (const pc of [caller, called]) pc.close();
    for (const stream of streams) for (const track of stream.getTracks()) track.stop();
    return took;
  })()`);

/** When the clock of the call begins to run in this page. */
const clock = (page: Page): Promise<number> =>
  page.evaluate(`new Promise((done) => {
    const look = () => /^\\d+:/.test(document.querySelector('#kState')?.textContent ?? '') && (watch.disconnect(), done(Date.now()));
    const watch = new MutationObserver(look);
    watch.observe(document.body, { childList: true, subtree: true, characterData: true });
  })`);

/**
 * Each round takes the bare connection first and a real call right after it, so both medians come
 * from the same stretch of machine time. The limit moves with the machine: a bare median of 150 ms
 * allows 350 ms for the real call.
 */
async function answering(): Promise<Figure> {
  const messenger = await startMessenger();
  try {
    const [ana, ben] = await pair(messenger, { permissions: ['camera', 'microphone'] });
    const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
    const [least, real]: [number[], number[]] = [[], []];
    for (let i = 0; i < RUNS; i++) {
      // It runs in the page that will answer, and it is over before the call starts: its peers are
      // closed and its tracks stopped by then.
      least.push(await bare(ben.page));
      await press(ana.page, 'Voice call');
      await ben.page.waitForSelector('[data-k="accept"]');
      // The watchers are asked for before the press, because they look only when the page changes
      // and would miss a clock that already stands. They aren't awaited here: they resolve once
      // the clock runs, so waiting now would hang.
      const clocks = Promise.all([ana, ben].map(({ page }) => clock(page)));
      // The time is read inside the page just before the click, which keeps the way from the test
      // to the browser out of the figure. It is Date.now() because performance.now() counts from a
      // different origin in each page.
      const pressed: number = await ben.page.evaluate(`(() => {
        const now = Date.now();
        document.querySelector('[data-k="accept"]').click();
        return now;
      })()`);
      // The later of the two clocks counts. Pressed at 1,000, with clocks at 1,300 and 1,340, the
      // round gives 340.
      real.push(Math.max(...(await clocks)) - pressed);
      await press(ana.page, 'Hang up');
      // Both pages must have dropped the call before the next round, or its waiting for the answer
      // button could find the old call.
      for (const { page } of [ana, ben]) await page.waitForSelector('.call', { state: 'detached' });
    }
    return {
      what: 'from "Answer" to both clocks',
      measured: median(real),
      limit: median(least) + 200,
      unit: 'ms',
    };
  } finally {
    await messenger.close();
  }
}

/** Script for each frame of a call whose pictures the phone app draws, and what it is told while nothing moves. */
async function placing(): Promise<Figure[]> {
  const page = await framePage({
    before: `
      import { startCalls } from './src/web/ui-call/index.ts';
      globalThis.XAVO_TEST = true;
      globalThis.told = 0;
      globalThis.XavoNative = { post: (_, { op }) => { told += op === 'layout'; } };
      globalThis.frames = [];
      const ask = requestAnimationFrame;
      globalThis.requestAnimationFrame = (draw) => ask((now) => {
        const start = performance.now();
        draw(now);
        frames.push(performance.now() - start);
      });`,
    door: 'stand.standIn({ nrtc: { ok: true, video: true } }, { native: true })',
    code: 'startCalls();',
  });
  await page.evaluate('App.call.start(App.S.contacts[0].route)');
  await page.waitForTimeout(1000);
  // Counting starts anew after the second of settling, so that what the call needs to open is left
  // out. The array is emptied in place, since the wrapper goes on pushing into the same one.
  const { frames, told } = (await page.evaluate(`(async () => {
    frames.length = told = 0;
    await new Promise((done) => setTimeout(done, 3000));
    return { frames, told };
  })()`)) as { frames: number[]; told: number };
  // Without a single frame the median is Infinity, so a page that draws nothing misses the limit
  // instead of meeting it.
  return [
    { what: 'looking where the pictures are', measured: median(frames), limit: 0.3, unit: 'ms a frame' },
    { what: 'told while nothing moves', measured: told, limit: 0, unit: 'messages' },
  ];
}

export async function run(): Promise<Figure[]> {
  try {
    const figures = await placing();
    // placing() leaves its page open with the call in it. Closing the browser here ends that work
    // before the answering is timed.
    await closeBrowser();
    return [await answering(), ...figures];
  } finally {
    await closeBrowser();
  }
}
