/**
 * What lies above the oldest message once others have expired: a pane of deep glass, a little taller than the
 * screen, that says that the past does not come back. It is drawn only while it is seen, and as well as the device
 * can without falling behind.
 */
import { clamp } from '../../renderer/curves.ts';
import { el, html, px } from '../ui/index.ts';
import type { PastZone as Zone } from '../ui/time-fx.ts';
import { PastDrawing } from './past-drawing.ts';
import { textTexture } from './sentence.ts';
import { type Shape, shapesFor } from './shapes.ts';
import { reduced, SOURCE, type Source } from './source.ts';
import { type Theme, theme } from './theme.ts';
import { wallTile } from './wallpaper.ts';
import { context, release, supported } from './webgl.ts';

/** Everything in it is soft: more pixels would not be seen. */
const FINEST = 1.5;
/** Drawn above and below what is seen, for a quick scroll. */
const AROUND = 260;
/** The zone counts as seen from this far away. */
const NEAR = 120;
const SCROLLING_MS = 180;
/** The least between two frames while nobody scrolls. */
const IDLE_MS = 30;
/** A frame that comes later than this after the last is late; so many of them cost quality. */
const LATE_MS = { scrolling: 26, idle: 50 };
const PATIENCE = 24;

interface PastOptions {
  readonly scroller: HTMLElement;
  /** The outlines follow from it. */
  readonly seed: string;
  readonly phrase: string;
}

export class PastZone implements Zone {
  readonly el: HTMLElement;

  private readonly scroller: HTMLElement;
  private readonly canvas: HTMLCanvasElement;
  /** None for the plain look. */
  private gl: WebGLRenderingContext | null = null;
  private drawing: PastDrawing | undefined;
  private th: Theme | undefined;
  private wallName: string | null = null;

  private W = 0;
  private H = 0;
  private textY = 0;
  private shapes: Shape[] = [];
  private ready = false;
  private inView = false;
  private lost = false;

  /** Canvas pixels for one of the page. */
  private scale = Math.min(FINEST, devicePixelRatio || 1);
  private high = true;
  private slow = 0;

  private raf = 0;
  private lastFrame = 0;
  private scrolling = -Infinity;
  private time = 0;
  /** The glass wakes slowly. */
  private speed = 0.35;
  /** How far the top of the screen lies in the past, and how clearly the sentence shows. */
  private depth = 0;
  private textA = 0;
  private visible = { top: 0, bottom: 0 };
  private wallOff: readonly [number, number] = [0, 0];

  private readonly observer: IntersectionObserver | undefined;

  constructor(
    private readonly options: PastOptions,
    private readonly source: Source = SOURCE,
  ) {
    this.scroller = options.scroller;
    this.el = el(
      html`<div class="past-zone"><canvas aria-hidden="true"></canvas><p class="sr-only">${options.phrase}</p></div>`,
    );
    this.canvas = this.el.querySelector('canvas') as HTMLCanvasElement;
    if (supported()) this.gl = context(this.canvas);
    if (!this.gl) this.el.classList.add('pz-css');
    this.canvas.addEventListener('webglcontextlost', this.onLost);
    this.canvas.addEventListener('webglcontextrestored', this.onRestored);
    this.scroller.addEventListener('scroll', this.onScroll, { passive: true });
    document.addEventListener('visibilitychange', this.kick);
    if ('IntersectionObserver' in globalThis) {
      this.observer = new IntersectionObserver(
        (entries) => {
          this.inView = entries.at(-1)?.isIntersecting ?? false;
          if (!this.inView) return;
          this.measure();
          this.kick();
        },
        { root: this.scroller, rootMargin: `${NEAR}px 0px` },
      );
      this.observer.observe(this.el);
    } else this.inView = true;
  }

  private readonly onScroll = () => {
    this.scrolling = this.source.now();
    this.measure();
    this.kick();
  };

  private readonly onLost = (event: Event) => {
    event.preventDefault();
    this.lost = true;
  };

  private readonly onRestored = () => {
    this.lost = false;
    this.drawing = undefined;
    this.wallName = null;
    this.fill();
    this.kick();
  };

  /** Sizes the zone to the list and builds what depends on that. */
  layout(): void {
    const { scroller, el } = this;
    const list = getComputedStyle(scroller);
    const inner = getComputedStyle(el.parentElement ?? scroller);
    const left = px(list.paddingLeft) + px(inner.paddingLeft);
    const right = px(list.paddingRight) + px(inner.paddingRight);
    el.style.margin = `${-px(list.paddingTop)}px ${-right}px 0 ${-left}px`;
    const W = Math.max(200, scroller.clientWidth);
    const H = Math.round(clamp(1.18 * scroller.clientHeight, 560, 1150));
    if (this.ready && W === this.W && H === this.H) return;
    this.W = W;
    this.H = H;
    this.textY = Math.round(0.25 * H);
    el.style.height = `${H}px`;
    const shapes = shapesFor(this.options.seed, W, H, this.textY, Math.max(left, right) + 14);
    // Own messages stand where lines end.
    this.shapes =
      list.direction === 'rtl' ? shapes.map((shape) => ({ ...shape, x: W - shape.x - shape.w })) : shapes;
    this.fill();
    this.ready = true;
    this.measure();
    this.kick();
  }

  private fill(): void {
    const { gl, W, H, scale, textY } = this;
    if (gl)
      try {
        this.drawing ??= new PastDrawing(gl, this.high);
        this.canvas.style.width = `${W}px`;
        this.canvas.style.height = `${H}px`;
        this.canvas.width = Math.max(1, Math.round(W * scale));
        this.canvas.height = Math.max(1, Math.round(H * scale));
        this.drawing.lay(this.shapes, textTexture(this.options.phrase, W, scale), W, textY);
        void this.loadWall();
        return;
      } catch (error) {
        console.warn('Xavo past:', error);
        this.dropContext();
        this.el.classList.add('pz-css');
      }
    this.fillPlain();
  }

  /** The look without the graphics chip: blurred elements. */
  private fillPlain(): void {
    for (const old of this.el.querySelectorAll('.pz-shape, .pz-text')) old.remove();
    for (const { x, y, w, h, mine } of this.shapes) {
      const d = 1 - (y + h / 2) / this.H;
      this.el.append(
        el(
          html`<i class="pz-shape${mine ? ' me' : ''}" style="left:${x}px;top:${y}px;width:${w}px;height:${h}px;filter:blur(${(1 + 22 * d).toFixed(1)}px);opacity:${(0.9 - 0.65 * d).toFixed(2)}"></i>`,
        ),
      );
    }
    this.el.append(
      el(
        html`<span class="pz-text" style="top:${this.textY}px" aria-hidden="true">${this.options.phrase}</span>`,
      ),
    );
  }

  private async loadWall(): Promise<void> {
    this.th ??= theme(this.scroller);
    const { wall } = this.th;
    const { drawing } = this;
    if (wall === this.wallName) return;
    this.wallName = wall;
    const tile = wall ? await wallTile(wall) : null;
    // Meanwhile the zone may have lost its context or taken another wallpaper.
    if (this.drawing !== drawing || this.wallName !== wall || this.lost) return;
    drawing?.hang(tile);
    this.redraw();
  }

  /** Reads where the zone lies on the screen. */
  measure(): void {
    if (!this.ready || !this.el.isConnected) return;
    const { H, scroller } = this;
    const zone = this.el.getBoundingClientRect();
    const list = scroller.getBoundingClientRect();
    const host = (scroller.closest('.chat') ?? scroller.parentElement)?.getBoundingClientRect();
    this.depth = clamp((zone.bottom - list.top) / H, 0, 1);
    this.wallOff = [zone.left - (host?.left ?? 0), zone.top - (host?.top ?? 0)];
    // The sentence is clearest where people read.
    const away = Math.abs(zone.top + this.textY - list.top - 0.42 * list.height);
    this.textA = (1 - clamp(away / (0.55 * list.height), 0, 1)) ** 0.8;
    this.visible = { top: clamp(list.top - zone.top, 0, H), bottom: clamp(list.bottom - zone.top, 0, H) };
    if (this.gl) return;
    const text = this.el.querySelector<HTMLElement>('.pz-text');
    if (text) text.style.opacity = this.textA.toFixed(3);
  }

  private readonly kick = () => {
    if (this.raf || !this.gl || !this.ready || !this.inView || this.lost || document.hidden) return;
    this.raf = requestAnimationFrame(this.frame);
  };

  private readonly frame = () => {
    this.raf = 0;
    if (!this.gl || !this.inView || this.lost || document.hidden || !this.el.isConnected) return;
    const now = this.source.now();
    const since = this.lastFrame ? now - this.lastFrame : 16;
    const scrolling = now - this.scrolling < SCROLLING_MS;
    const moving = !reduced();
    if (moving && !scrolling && this.lastFrame && since < IDLE_MS) {
      this.kick();
      return;
    }
    // It may move without a scroll, when a gap closes below it.
    this.measure();
    if (moving && this.lastFrame) this.pace(since > (scrolling ? LATE_MS.scrolling : LATE_MS.idle));
    this.lastFrame = now;
    const dt = Math.min(0.1, since / 1000);
    this.speed += (1 - this.speed) * Math.min(1, 3 * dt);
    if (moving) this.time += dt * this.speed;
    this.draw();
    if (moving || scrolling) this.kick();
  };

  private pace(late: boolean): void {
    this.slow = Math.max(0, this.slow + (late ? 1 : -1));
    if (this.slow <= PATIENCE) return;
    this.slow = 0;
    this.degrade();
  }

  /** One step down: fewer pixels, and in the end fewer colours. */
  private degrade(): void {
    if (this.scale > 1.01) this.scale = Math.max(1, 0.75 * this.scale);
    else if (this.high) {
      this.high = false;
      this.drawing?.end();
      this.drawing = undefined;
      this.wallName = null;
    } else return;
    this.fill();
  }

  private draw(): void {
    const { W, H, visible, wallOff, time, depth, textA } = this;
    const top = Math.max(0, visible.top - AROUND);
    const bottom = Math.min(H, (visible.bottom || H) + AROUND);
    if (bottom <= top) return;
    this.th ??= theme(this.scroller);
    this.drawing?.draw({ W, H, top, bottom, wallOff, time, depth, textA, th: this.th });
  }

  /** After a change that no frame would show where nothing moves. */
  private redraw(): void {
    this.kick();
    if (reduced() && !this.lost) this.draw();
  }

  /** The colours or the wallpaper changed. */
  retheme(): void {
    this.th = undefined;
    void this.loadWall();
    this.redraw();
  }

  private dropContext(): void {
    const { gl } = this;
    this.gl = null;
    // It is lost on purpose now.
    this.canvas.removeEventListener('webglcontextlost', this.onLost);
    this.canvas.removeEventListener('webglcontextrestored', this.onRestored);
    this.drawing?.end();
    this.drawing = undefined;
    if (gl) release(gl);
  }

  destroy(): void {
    cancelAnimationFrame(this.raf);
    this.scroller.removeEventListener('scroll', this.onScroll);
    document.removeEventListener('visibilitychange', this.kick);
    this.observer?.disconnect();
    this.dropContext();
    this.el.remove();
  }
}
