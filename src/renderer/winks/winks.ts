/** Winks: greetings that play over the open conversation, among its messages. */
import { canvasOf } from '../canvas.ts';
import { winkOf } from '../winks.ts';
import { luckOf } from './numbers.ts';
import type { Pen } from './pen.ts';
import { winkPic } from './pictures.ts';
import type { Kit } from './scene.ts';
import { WINK_SCENES } from './scenes/index.ts';
import { type LiveWorld, winkWorld } from './world.ts';

interface Options {
  /** The words of a wink that carries some. */
  text?: string;
  /** The list of the open conversation. */
  stage?: Element | null;
  /** The line from which the wink is played again. */
  anchor?: Element | null;
  /** Asked in every frame: the wink ends with what it was played for. */
  alive?(): boolean;
}

const SMALLEST = 40;
const SHARPEST = 2;
const WAIT_MS = 500;
const STEP_MS = 16.67;
/** After a pause of the page nothing jumps. */
const MOST_STEPS = 3;

const tooSmall = ({ W, H }: LiveWorld): boolean => W < SMALLEST || H < SMALLEST;

/** Plays a wink. It takes the place of the one that plays. */
export function playWink(id: string, host: Element = document.body, options: Options = {}): void {
  const { text = '', stage = null, anchor = null, alive = () => true } = options;
  const world = winkWorld(stage, anchor);
  world.read(performance.now());
  if (tooSmall(world)) return;

  for (const other of document.querySelectorAll('.wink-canvas')) other.remove();
  const ratio = Math.min(SHARPEST, devicePixelRatio || 1);
  const { canvas, pen } = canvasOf(0, 0);
  canvas.className = 'wink-canvas';
  canvas.ariaHidden = 'true';
  cover(canvas, world, ratio);

  const kit: Kit = {
    luck: luckOf(Math.random),
    pic: winkPic,
    measure: (words, font) => widthOf(pen, words, font),
  };
  const scene = WINK_SCENES[winkOf(id).id](world, kit, text);
  host.append(canvas);
  let start = 0;
  let last = 0;

  function frame(now: number): void {
    if (!canvas.isConnected) return;
    start ||= now;
    const f = Math.min(MOST_STEPS, (now - (last || now)) / STEP_MS);
    last = now;
    const t = now - start;
    world.read(now);
    if ((stage && !stage.isConnected) || tooSmall(world) || !alive()) {
      canvas.remove();
      return;
    }
    cover(canvas, world, ratio);
    if ('reset' in pen) pen.reset();
    // The same in an older Safari.
    else canvas.width += 0;
    pen.scale(ratio, ratio);
    try {
      scene.draw(pen, t, f, scene.dur);
    } catch (error) {
      console.error(error);
      canvas.remove();
      return;
    }
    if (t < scene.dur) requestAnimationFrame(frame);
    else canvas.remove();
  }

  const pictures = Promise.allSettled(scene.pics.map((picture) => picture.decode()));
  const patience = new Promise((done) => setTimeout(done, WAIT_MS));
  void Promise.race([pictures, patience]).then(() => requestAnimationFrame(frame));
}

/** Lays the canvas over the stage. A new size clears it, so it gets one only when it has to. */
function cover(canvas: HTMLCanvasElement, { stage, left, top, W, H }: LiveWorld, ratio: number): void {
  const { style } = canvas;
  // Written as the browser gives it back.
  const [x, y] = [left, top].map((v) => `${Number(v.toFixed(2))}px`);
  if (stage && (style.left !== x || style.top !== y))
    Object.assign(style, { left: x, top: y, right: 'auto', bottom: 'auto' });
  const [width, height] = [Math.round(W), Math.round(H)];
  if (style.width === `${width}px` && style.height === `${height}px`) return;
  canvas.width = Math.round(width * ratio);
  canvas.height = Math.round(height * ratio);
  Object.assign(style, { width: `${width}px`, height: `${height}px` });
}

function widthOf(pen: Pen, words: string, font: string): number {
  pen.font = font;
  return pen.measureText(words).width;
}
