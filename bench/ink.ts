/** Lines on a shared screen in a large, sharp window: while they stand, and while they fly away as dust. */
import { browser, closeBrowser, modulePage } from '../test/support/browser.ts';
import { type Figure, median } from './figure.ts';

/**
 * With the scale factor of 2 used below, the canvas covers 2,880 by 1,800 device pixels.
 */
const SIZE = { width: 1440, height: 900 };

/** The time that 95 of 100 frames keep to. */
const most = (frames: number[]): number =>
  frames.sort((a, b) => a - b)[Math.floor(0.95 * frames.length)] ?? Infinity;

/**
 * The page keeps the real clock and the real requestAnimationFrame for itself, so watch() goes on
 * while the layer's time is held, and its own frames don't land in spent. A point depends only on
 * the line and its place in it, so piece(20, 0, 4) and piece(20, 4, 8) join into one line. Each
 * point is two numbers, x and then y.
 */
const CODE = `
  import { Layer } from './src/web/ink/layer.ts';
  const ask = requestAnimationFrame;
  const real = performance.now.bind(performance);
  /** Held, the layer's time lets lines stand for as long as they are looked at. */
  globalThis.held = 0;
  performance.now = () => held || real();
  /** What each frame of the layer takes. */
  globalThis.spent = [];
  globalThis.requestAnimationFrame = (draw) => ask((now) => {
    const start = real();
    draw(now);
    spent.push(real() - start);
  });
  const surface = document.querySelector('canvas');
  globalThis.layer = new Layer(surface);
  const random = (i, k) => Math.sin(i * 12.9898 + k * 78.233);
  /** A piece of 500 points, or some of them, of a line that wanders over the whole picture. */
  globalThis.piece = (i, from = 0, to = 500) => ({
    t: 'ink', s: 'line' + i, c: ['#ff375f', '#ffd60a', '#30d158'][i % 3], w: 0.0035,
    p: Array.from({ length: 2 * (to - from) }, (_, n) => {
      const at = from + (n >> 1);
      return n % 2
        ? 0.5 + 0.45 * Math.sin(at / (30 + 9 * random(i, 1)) + i)
        : 0.5 + 0.45 * Math.sin(at / (41 + 9 * random(i, 2)) + 2 * i);
    }),
  });
  globalThis.end = (i) => ({ t: 'ink', s: 'line' + i, end: 1 });
  /** The times between frames for so long. */
  globalThis.watch = (ms, each = () => {}) => new Promise((done) => {
    const gaps = [];
    let last = 0;
    const start = real();
    const frame = (now) => {
      if (last) gaps.push(now - last);
      last = now;
      each();
      if (real() - start < ms) ask(frame);
      else done(gaps);
    };
    ask(frame);
  });`;

export async function run(): Promise<Figure[]> {
  try {
    const context = await (await browser()).newContext({ viewport: SIZE, deviceScaleFactor: 2 });
    const page = await modulePage({
      context,
      code: CODE,
      body: '<style>body { margin: 0; background: #26324a } canvas { position: fixed; inset: 0; width: 100%; height: 100% }</style><canvas></canvas>',
    });
    const standing: number[] = await page.evaluate(`(async () => {
      held = performance.now();
      for (let i = 0; i < 20; i++) {
        layer.take(piece(i));
        layer.take(end(i));
      }
      await watch(300);
      let at = 0;
      const gaps = await watch(2000, () => layer.take(piece(20, at, (at += 4))));
      held = 0;
      return gaps;
    })()`);
    // The clock runs again here, so the finished line ages. The first 2,050 ms are waited out, and
    // spent is emptied in place because the wrapper keeps pushing into that array.
    const flying = (await page.evaluate(`(async () => {
      layer.clear();
      layer.take({ ...piece(30), w: 0.008 });
      layer.take(end(30));
      await new Promise((done) => setTimeout(done, 2050));
      spent.length = 0;
      const gaps = await watch(2000);
      return { gaps, spent };
    })()`)) as { gaps: number[]; spent: number[] };
    // At 60 frames a second a frame comes every 16.7 ms and a missed one makes it 33, so a limit
    // of 22 allows for jitter but not for misses in more than about one frame of twenty.
    return [
      {
        what: '95 % of the frames while 20 lines stand and one is drawn',
        measured: most(standing),
        limit: 22,
        unit: 'ms',
      },
      {
        what: '95 % of the frames while 9,000 grains fly',
        measured: most(flying.gaps),
        limit: 22,
        unit: 'ms',
      },
      { what: 'script for one of them', measured: median(flying.spent), limit: 4, unit: 'ms' },
    ];
  } finally {
    await closeBrowser();
  }
}
