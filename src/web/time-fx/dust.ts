/**
 * Dust: a picture of an element falls into grains that drift away. One layer over the conversation's list, there
 * only while something flies.
 */
import { px } from '../ui/index.ts';
import { rasterize } from './copy.ts';
import { DustDrawing, type Load } from './dust-drawing.ts';
import { FLOATS, grainsOf, LAST_RELEASE, spacing } from './grains.ts';
import { SOURCE, type Source } from './source.ts';
import { theme } from './theme.ts';
import { context, release } from './webgl.ts';

/** In seconds after an element's first frame: when the space that it leaves may close, and when all is over. */
const GONE_AT = 1.65;
const LIFE_MAX = 3.6;
const END = LAST_RELEASE + LIFE_MAX + 0.05;
/** Fewer grains are a picture of nothing. */
const FEWEST = 12;

interface Calls {
  /** The space may close. */
  onGone(): void;
  /** The last grain is gone. */
  onDone?(): void;
}

interface Item extends Load {
  readonly el: HTMLElement;
  readonly calls: Calls;
  /** When its first frame was drawn. */
  t0: number | null;
  /** Where the messages were scrolled to when it was copied. */
  base: number;
  gone: boolean;
}

export class Dust {
  /** Without a working context nothing turns to dust. */
  ok = false;
  /** A frame ended with nothing in the air. */
  onIdle: (() => void) | undefined;

  private readonly items = new Set<Item>();
  private readonly canvas = document.createElement('canvas');
  private readonly dpr = Math.min(2, devicePixelRatio || 1);
  private readonly gl: WebGLRenderingContext | null;
  private drawing: DustDrawing | undefined;
  private view = { left: 0, top: 0, bottom: 0 };
  private raf = 0;

  constructor(
    private readonly scroller: HTMLElement,
    private readonly host: HTMLElement,
    private readonly source: Source = SOURCE,
  ) {
    this.canvas.className = 'dust-layer';
    this.canvas.ariaHidden = 'true';
    host.append(this.canvas);
    this.place();
    this.gl = context(this.canvas);
    if (!this.gl) return;
    this.canvas.addEventListener('webglcontextlost', this.onLost);
    try {
      this.drawing = new DustDrawing(this.gl, this.dpr);
      this.ok = true;
    } catch (error) {
      console.warn('Xavo dust:', error);
    }
  }

  /** What flies ends with the next frame. */
  private readonly onLost = (event: Event) => {
    event.preventDefault();
    this.ok = false;
  };

  /** Lays the layer over the list, as large as that is now. */
  private place(): void {
    const { canvas, dpr } = this;
    const { left, top } = this.scroller.getBoundingClientRect();
    const { clientWidth, clientHeight } = this.scroller;
    const host = this.host.getBoundingClientRect();
    this.view = { left, top, bottom: top + clientHeight };
    canvas.style.left = `${left - host.left}px`;
    canvas.style.top = `${top - host.top}px`;
    canvas.style.width = `${clientWidth}px`;
    canvas.style.height = `${clientHeight}px`;
    const width = Math.max(1, Math.round(clientWidth * dpr));
    const height = Math.max(1, Math.round(clientHeight * dpr));
    // Written again, even the same size empties the canvas.
    if (canvas.width !== width) canvas.width = width;
    if (canvas.height !== height) canvas.height = height;
  }

  /** How far the messages are scrolled. The past above them may come or go while something flies. */
  private scrolled(): number {
    const past = this.scroller.querySelector<HTMLElement>('.past-zone');
    // It begins in the list's own inset.
    return this.scroller.scrollTop - (past ? past.offsetHeight + px(past.style.marginTop) : 0);
  }

  /** Turns the element to dust; false, with nothing done, where it can't. */
  add(el: HTMLElement, calls: Calls): boolean {
    if (!this.ok || !this.drawing) return false;
    this.place();
    const { left, top } = this.view;
    const copy = rasterize(el, this.dpr, this.view);
    let busy = 0;
    for (const { count } of this.items) busy += count;
    const step = spacing(copy.w * copy.h, busy);
    const grains = grainsOf(copy, step, left, top, this.source.random);
    if (grains.length < FEWEST * FLOATS) return false;
    const rect = [copy.x - left, copy.y - top, copy.w, copy.h] as const;
    this.items.add({
      ...this.drawing.load(copy, grains, step, rect, theme(this.scroller)),
      ...{ el, calls, t0: null, base: this.scrolled(), gone: false },
    });
    this.raf ||= requestAnimationFrame(this.tick);
    return true;
  }

  /** The program scrolled the list so that what lies below stays where it is: so do the grains. */
  shifted(delta: number): void {
    for (const item of this.items) item.base += delta;
  }

  private readonly tick = () => {
    this.raf = 0;
    if (!this.ok || !this.drawing) {
      this.endAll();
      return;
    }
    const now = this.source.now();
    const scrolled = this.scrolled();
    this.drawing.clear();
    for (const item of this.items) {
      const first = item.t0 === null;
      item.t0 ??= now;
      const seconds = (now - item.t0) / 1000;
      this.drawing.draw(item, seconds, scrolled - item.base);
      // Not before its picture stands in its place, or it would blink.
      if (first) item.el.style.visibility = 'hidden';
      if (seconds >= GONE_AT) this.letGo(item);
      if (seconds > END) this.drop(item);
    }
    if (this.items.size) this.raf ||= requestAnimationFrame(this.tick);
    else this.onIdle?.();
  };

  private letGo(item: Item): void {
    if (item.gone) return;
    item.gone = true;
    guarded(item.calls.onGone);
  }

  private drop(item: Item): void {
    this.items.delete(item);
    this.drawing?.unload(item);
    this.letGo(item);
    guarded(item.calls.onDone);
  }

  private endAll(): void {
    for (const item of this.items) this.drop(item);
  }

  destroy(): void {
    cancelAnimationFrame(this.raf);
    this.canvas.removeEventListener('webglcontextlost', this.onLost);
    this.endAll();
    this.ok = false;
    this.drawing?.end();
    if (this.gl) release(this.gl);
    this.canvas.remove();
  }
}

/** What others do when something is gone ends no frame. */
function guarded(call: (() => void) | undefined): void {
  try {
    call?.();
  } catch (error) {
    console.error(error);
  }
}
