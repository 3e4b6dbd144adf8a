/** Dragging the map of the location sheet, in a real page: script for one frame. */
import { closeBrowser } from '../test/support/browser.ts';
import { framePage } from '../test/support/frame-page.ts';
import { type Figure, median } from './figure.ts';

/** Rounds of a long drag in a circle, over many tiles; each step is what one frame does. */
const DRAG = `(async () => {
  // A press by script can't be captured.
  Element.prototype.setPointerCapture = () => {};
  const map = ui.qs('.lmap');
  let inView = new Set();
  const ground = ui.qs('.tiles');
  const point = (type, i) => map.dispatchEvent(new PointerEvent(type, {
    pointerId: 1, bubbles: true, clientX: 200 + 900 * Math.sin(i / 60), clientY: 200 + 900 * Math.cos(i / 60),
  }));
  const times = [];
  let twice = 0;
  point('pointerdown', 0);
  for (let i = 1; i <= 400; i++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    point('pointermove', i);
    times.push(performance.now() - start);
    const now = new Set(ground.children);
    const addresses = new Set([...inView].map((tile) => tile.src));
    for (const tile of now) if (!inView.has(tile) && addresses.has(tile.src)) twice++;
    inView = now;
  }
  return [times, twice];
})()`;

/**
 * DRAG gives back 400 times, one for each move, and a count of tiles built anew while in view. A
 * tile counts when an element that wasn't there a frame ago has the address of one that was:
 * swapping one element for another with the same src adds 1, keeping the element adds nothing. The
 * times cover what runs inside the dispatch of the event; work put off to a later frame isn't in
 * them.
 */
export async function run(): Promise<Figure[]> {
  try {
    // Longitude 179.99 lies a hundredth of a degree short of 180, where longitudes jump to -180. A
    // place further inland would take the drag away from that edge.
    const page = await framePage({
      width: 1200,
      before: "import { startConversation } from './src/web/ui-chat/index.ts';",
      door: 'stand.standIn({ locate: { ok: true, lat: 46.72, lon: 179.99, acc: 12 } })',
      code: 'startConversation();',
    });
    // Has to stand before the sheet opens, because a route answers only requests made after it.
    await page.route('**/*.png', (route) =>
      route.fulfill({ contentType: 'image/svg+xml', body: '<svg xmlns="http://www.w3.org/2000/svg"/>' }),
    );
    await page.evaluate("ui.App.share.location('c:a')");
    // DRAG looks the map up once, without waiting, so the sheet must be up by now.
    await page.locator('.row:not([disabled])').first().waitFor();
    const [times, twice] = await page.evaluate<[number[], number]>(DRAG);
    return [
      { what: 'a frame of dragging the map', measured: median(times), limit: 4, unit: 'ms' },
      { what: 'its tiles asked for again while in view', measured: twice, limit: 0, unit: 'tiles' },
    ];
  } finally {
    await closeBrowser();
  }
}
