/**
 * The pull at the top: a conversation with nothing more above gives a little when it is pulled further, and springs
 * back. Where the past lies there, darkness opens above it.
 */
import type { Edge as TopEdge } from '../ui/time-fx.ts';
import { reduced } from './source.ts';
import { Squeeze } from './squeeze.ts';

/** A finger that moved less than this has no direction yet. */
const UNDECIDED = 3;
const FARTHEST = 520;
/** Without another turn of the wheel the list lets go. */
const WHEEL_REST_MS = 140;
const SPRING: KeyframeAnimationOptions = { duration: 620, easing: 'cubic-bezier(.2, 1.45, .35, 1)' };
const GLOW_MS = 560;

/** How far the list gives, from 0 to just under 1, for a pull of `p` pixels. */
export const giving = (p: number): number => 1 - Math.exp(-Math.max(0, p) / 230);

/** The past is fully dark at its top once the list gives by so much. */
const FULL_DARK = 1 / 6;

/** The darkness is no element of its own, but part of the past. */
const darken = (past: Element, steps: Keyframe[], options: KeyframeAnimationOptions) =>
  past.animate(steps, { ...options, pseudoElement: '::after' });

const layer = (name: string) => {
  const node = document.createElement('div');
  node.className = name;
  node.ariaHidden = 'true';
  return node;
};

export class Edge implements TopEdge {
  private readonly glow = layer('edge-glow');
  private readonly void = layer('edge-void');
  private k = 0;
  /** The past, when it lies at the top. */
  private past: HTMLElement | null = null;

  /** Where the touch began; none once it can't become a pull any more. */
  private from: { x: number; y: number } | undefined;
  /** The finger's height when the pull began. */
  private base: number | undefined;

  /** The wheel's pull: where it goes, where it is. */
  private goal = 0;
  private cur = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private raf = 0;
  /** The list while it gives or springs back; none where nothing may move. */
  private squeeze: Squeeze | undefined;
  /** The darkness in which the top of the past sinks. */
  private dark: Animation | undefined;

  constructor(
    private readonly sc: HTMLElement,
    private readonly target: HTMLElement,
    private readonly active: () => boolean = () => true,
  ) {
    sc.after(this.void, this.glow);
    sc.addEventListener('touchstart', this.onStart, { passive: true });
    sc.addEventListener('touchmove', this.onMove, { passive: false });
    sc.addEventListener('touchend', this.onEnd, { passive: true });
    sc.addEventListener('touchcancel', this.onEnd, { passive: true });
    sc.addEventListener('wheel', this.onWheel, { passive: true });
  }

  // The finger

  private readonly onStart = ({ touches }: TouchEvent) => {
    // A second finger ends the pull of the first.
    this.onEnd();
    const [touch] = touches;
    if (touch && touches.length === 1) this.from = { x: touch.clientX, y: touch.clientY };
  };

  private readonly onMove = (event: TouchEvent) => {
    const { from } = this;
    const [touch] = event.touches;
    if (!from || !touch || event.touches.length !== 1) return;
    if (this.base === undefined) {
      const down = touch.clientY - from.y;
      if (down < UNDECIDED) return;
      // A reply being swiped, a list in the middle, or a scroll that the browser has begun already.
      const aside = Math.abs(touch.clientX - from.x) > down;
      if (aside || this.sc.scrollTop > 0.5 || !event.cancelable || !this.active()) {
        this.from = undefined;
        return;
      }
      this.base = touch.clientY;
      this.begin();
    }
    event.preventDefault();
    this.apply(touch.clientY - this.base);
  };

  private readonly onEnd = () => {
    if (this.base !== undefined) this.release();
    this.from = undefined;
    this.base = undefined;
  };

  // The wheel

  private readonly onWheel = (event: WheelEvent) => {
    // A pinch on a trackpad.
    if (event.ctrlKey) return;
    // Counted in pixels, lines or pages.
    const dy = event.deltaY * ([1, 16, this.sc.clientHeight][event.deltaMode] ?? 1);
    if (dy >= 0 || this.sc.scrollTop > 0.5 || !this.active()) {
      if (this.goal && dy > 0) this.release();
      return;
    }
    if (!this.goal && !this.cur) this.begin();
    this.goal = Math.min(FARTHEST, 0.9 * this.goal + 0.55 * -dy);
    this.raf ||= requestAnimationFrame(this.follow);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.release(), WHEEL_REST_MS);
  };

  private readonly follow = () => {
    this.cur += 0.32 * (this.goal - this.cur);
    this.apply(this.cur);
    this.raf = Math.abs(this.goal - this.cur) > 0.5 ? requestAnimationFrame(this.follow) : 0;
  };

  // The list

  private begin(): void {
    const { sc, target } = this;
    this.rest();
    for (const fading of this.glow.getAnimations()) fading.cancel();
    if (!reduced()) this.squeeze = new Squeeze(sc, target);
    for (const node of [this.glow, this.void]) node.style.top = `${sc.offsetTop}px`;
    this.past = target.querySelector(':scope > .past-zone');
    this.void.classList.toggle('on', this.past !== null);
  }

  private apply(p: number): void {
    const k = giving(p);
    this.k = k;
    this.squeeze?.to(k);
    if (this.past) {
      this.dark ??= darken(this.past, [{ opacity: 0 }, { opacity: 1 }], { duration: 1000, fill: 'both' });
      this.dark.pause();
      this.dark.currentTime = 1000 * Math.min(1, k / FULL_DARK);
      this.fillVoid();
    }
    this.glow.style.opacity = Math.min(1, 1.8 * k).toFixed(3);
    this.glow.style.transform = `scale(${1 + 0.12 * k}, ${0.22 + 0.78 * k})`;
  }

  /** The dark strip is one pixel high, drawn as high as what has opened above the past: so nothing is laid out. */
  private fillVoid(): void {
    this.void.style.transform = `scaleY(${Math.max(0, Math.ceil(this.squeeze?.gap ?? 0) + 2)})`;
  }

  /** Nothing moves any more. */
  private rest(): void {
    this.squeeze?.cancel();
    this.squeeze = undefined;
    this.dark?.cancel();
    this.dark = undefined;
    this.void.style.transform = '';
  }

  private release(): void {
    const { glow, past, squeeze, k } = this;
    cancelAnimationFrame(this.raf);
    clearTimeout(this.timer);
    this.raf = this.goal = this.cur = this.k = 0;
    if (!k) {
      this.rest();
      return;
    }
    const { opacity, transform } = glow.style;
    glow.style.opacity = '0';
    glow.animate(
      [
        { opacity, transform },
        { opacity: 0, transform: 'scale(1, 0.22)' },
      ],
      {
        duration: GLOW_MS,
        easing: 'cubic-bezier(.3, .7, .3, 1)',
      },
    );
    if (!squeeze) {
      this.rest();
      return;
    }
    squeeze.release(SPRING, () => this.rest());
    if (!past) return;
    this.dark?.cancel();
    // It clears only once the list is nearly back.
    const clears = { opacity: Math.min(1, k / FULL_DARK), offset: Math.max(0, 1 - FULL_DARK / k) };
    this.dark = darken(past, [{ opacity: clears.opacity }, clears, { opacity: 0 }], SPRING);
    const follow = () => {
      if (this.squeeze !== squeeze) return;
      this.fillVoid();
      requestAnimationFrame(follow);
    };
    follow();
  }

  destroy(): void {
    const { sc } = this;
    sc.removeEventListener('touchstart', this.onStart);
    sc.removeEventListener('touchmove', this.onMove);
    sc.removeEventListener('touchend', this.onEnd);
    sc.removeEventListener('touchcancel', this.onEnd);
    sc.removeEventListener('wheel', this.onWheel);
    cancelAnimationFrame(this.raf);
    clearTimeout(this.timer);
    this.k = 0;
    this.rest();
    this.glow.remove();
    this.void.remove();
  }
}
