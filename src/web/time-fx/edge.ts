/**
 * The pull at the top: a conversation with nothing more above gives a little when it is pulled further, and springs
 * back. Where the past lies there, darkness opens above it.
 */
import { px } from '../ui/index.ts';
import type { Edge as TopEdge } from '../ui/time-fx.ts';
import { reduced } from './source.ts';

/** A finger that moved less than this has no direction yet. */
const UNDECIDED = 3;
const FARTHEST = 520;
/** Without another turn of the wheel the list lets go. */
const WHEEL_REST_MS = 140;
const SPRING_MS = 620;
const GLOW_MS = 560;

/** How far the list gives, from 0 to just under 1, for a pull of `p` pixels. */
export const giving = (p: number): number => 1 - Math.exp(-Math.max(0, p) / 230);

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
  /** What springs back. */
  private anims: Animation[] = [];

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
    const [touch] = touches;
    this.from = touch && touches.length === 1 ? { x: touch.clientX, y: touch.clientY } : undefined;
    this.base = undefined;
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
    this.stopSpring();
    const list = sc.getBoundingClientRect();
    const bottom = list.top + sc.clientHeight - px(getComputedStyle(sc).paddingBottom);
    target.style.transformOrigin = `50% ${Math.round(bottom - target.getBoundingClientRect().top)}px`;
    target.style.willChange = 'transform';
    for (const node of [this.glow, this.void]) node.style.top = `${sc.offsetTop}px`;
    this.past = target.querySelector(':scope > .past-zone');
    this.void.classList.toggle('on', this.past !== null);
  }

  private apply(p: number): void {
    const k = giving(p);
    this.k = k;
    if (!reduced())
      this.target.style.transform = `scale(${(1 + 0.014 * k).toFixed(4)}, ${(1 - 0.09 * k).toFixed(4)})`;
    if (this.past) {
      // Told to the past alone: all messages would take it over, and be styled anew in every frame.
      this.past.style.setProperty('--edge-k', k.toFixed(3));
      this.fillVoid();
    }
    this.glow.style.opacity = Math.min(1, 1.8 * k).toFixed(3);
    this.glow.style.transform = `scale(${1 + 0.12 * k}, ${0.22 + 0.78 * k})`;
  }

  /** As high as what has opened above the past. */
  private fillVoid(): void {
    const gap = (this.past?.getBoundingClientRect().top ?? 0) - this.sc.getBoundingClientRect().top;
    this.void.style.height = `${Math.max(0, Math.ceil(gap) + 2)}px`;
  }

  private rest(): void {
    this.void.style.height = '0';
    this.target.style.transformOrigin = '';
    this.target.style.willChange = '';
  }

  private release(): void {
    const { target, glow, past } = this;
    cancelAnimationFrame(this.raf);
    clearTimeout(this.timer);
    this.raf = this.goal = this.cur = 0;
    if (!this.k) {
      this.rest();
      return;
    }
    const { transform } = target.style;
    const light = { opacity: glow.style.opacity, transform: glow.style.transform };
    const edge = past?.style.getPropertyValue('--edge-k') ?? '';
    this.k = 0;
    target.style.transform = '';
    glow.style.opacity = '0';
    past?.style.removeProperty('--edge-k');
    glow.animate([light, { opacity: 0, transform: 'scale(1, 0.22)' }], {
      duration: GLOW_MS,
      easing: 'cubic-bezier(.3, .7, .3, 1)',
    });
    if (!transform || reduced()) {
      this.rest();
      return;
    }
    const spring = { duration: SPRING_MS, easing: 'cubic-bezier(.2, 1.45, .35, 1)' };
    const back = target.animate([{ transform }, { transform: 'none' }], spring);
    this.anims = [back];
    if (past) this.anims.push(past.animate([{ '--edge-k': edge }, { '--edge-k': 0 }] as Keyframe[], spring));
    const follow = () => {
      if (!past || !this.anims.includes(back)) return;
      this.fillVoid();
      requestAnimationFrame(follow);
    };
    follow();
    back.onfinish = () => {
      this.anims = [];
      this.rest();
    };
  }

  private stopSpring(): void {
    for (const anim of this.anims) anim.cancel();
    this.anims = [];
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
    this.stopSpring();
    this.k = 0;
    this.target.style.transform = '';
    this.past?.style.removeProperty('--edge-k');
    this.rest();
    this.glow.remove();
    this.void.remove();
  }
}
