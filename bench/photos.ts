/** Photos on their way out, in a real page: whether it stays alive while they are prepared, and drawing on one. */
import { build } from 'esbuild';
import { closeBrowser, modulePage } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

/**
 * The 20,000 rectangles cover 20,000 × 2,400 = 48 million pixels, four times the picture. Their
 * places come from remainders, not from chance, so the photos are the same in every run: rectangle
 * 1 lies at 7,919 % 4,000 = 3,919 across and 104,729 % 3,000 = 2,729 down. The ten photos are
 * ready before gap starts, so only their preparation is watched, one after another. A result
 * without bytes throws, as a failed preparation would otherwise pass for a quick one.
 */
const PREPARE = `
import { gap } from './bench/gap.ts';
import { photoPrep } from './src/renderer/photo.ts';

/** 12 megapixels with as much in them as a photo has. */
async function photo() {
  const canvas = new OffscreenCanvas(4000, 3000);
  const pen = canvas.getContext('2d');
  for (let i = 0; i < 20_000; i++) {
    pen.fillStyle = 'hsl(' + i * 7 + ' 60% ' + (i % 70) + '%)';
    pen.fillRect((i * 7919) % 4000, (i * 104729) % 3000, 60, 40);
  }
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.95 });
}
globalThis.run = async () => {
  const photos = await Promise.all(Array.from({ length: 10 }, photo));
  const [longest] = await gap(async () => {
    for (const one of photos) if (!(await photoPrep(one)).bytes) throw new Error('not prepared');
  });
  return longest;
};`;

async function preparing(): Promise<number> {
  // Bundled in memory only; the text is handed to the page below as photo.worker.js.
  const worker = await build({ entryPoints: ['src/renderer/photo.worker.ts'], bundle: true, write: false });
  const page = await modulePage({
    code: PREPARE,
    files: { 'photo.worker.js': worker.outputFiles[0]?.text ?? '' },
  });
  const longest: number[] = [];
  // One round after the other in the same page, each making its ten photos anew.
  for (let i = 0; i < 3; i++) longest.push(await page.evaluate<number>('run()'));
  return median(longest);
}

/** Script for one more point, with the drawing's other points in twenty strokes. */
async function drawing(): Promise<number> {
  // The photo is a black area of 900 by 1,200, made in the page itself. The editor opens through a
  // global function, because the scripts below can't reach the module's import.
  const page = await framePage({
    ratio: 3,
    before: `
      import { editPhoto } from './src/web/ui-chat/editor/editor.ts';
      const canvas = new OffscreenCanvas(900, 1200);
      canvas.getContext('2d').fillRect(0, 0, 900, 1200);
      const file = new File([await canvas.convertToBlob()], 'a.png');
      globalThis.edit = () => void editPhoto(file);`,
  });
  await page.evaluate('edit()');
  await page.locator('.ed-pic').waitFor();
  // A stroke is one press, 498 moves and a release, 500 points, so twenty of them make 10,000. One
  // more press stays open, and the 41 timed moves extend that stroke, one in each frame. The sine
  // and cosine keep the points between 5 % and 95 % of the canvas, so none falls outside. Only
  // what runs within the dispatch is timed.
  const times = await page.evaluate<number[]>(`(async () => {
    const canvas = document.querySelector('.ed-pic canvas');
    const { x, y, width, height } = canvas.getBoundingClientRect();
    let points = 0;
    const point = (type) => {
      points++;
      const clientX = x + width / 2 + width * 0.45 * Math.sin(points * 0.021);
      const clientY = y + height / 2 + height * 0.45 * Math.cos(points * 0.033);
      canvas.dispatchEvent(new PointerEvent(type, { pointerId: 1, clientX, clientY, bubbles: true }));
    };
    // A press by script can't be captured.
    Element.prototype.setPointerCapture = () => {};
    while (points < 10_000) {
      point('pointerdown');
      for (let i = 0; i < 498; i++) point('pointermove');
      point('pointerup');
    }
    point('pointerdown');
    const times = [];
    for (let i = 0; i < 41; i++) {
      await new Promise(requestAnimationFrame);
      const start = performance.now();
      point('pointermove');
      times.push(performance.now() - start);
    }
    return times;
  })()`);
  return median(times);
}

/**
 * The figures are measured in the order they are listed, the drawing only after the photos are
 * done, so the two don't compete for the processor.
 */
export async function run(): Promise<Figure[]> {
  try {
    return [
      {
        what: 'longest pause of the page while ten photos of 12 megapixels are prepared',
        measured: await preparing(),
        limit: 50,
        unit: 'ms',
      },
      { what: 'one more point on a drawing of 10,000', measured: await drawing(), limit: 4, unit: 'ms' },
    ];
  } finally {
    await closeBrowser();
  }
}
