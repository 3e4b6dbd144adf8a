/**
 * The farewell of one conversation: what leaves in view turns to dust, one element after the other from the top,
 * or fades where that can't be; what leaves out of view is simply gone. Nothing that stays moves for it.
 */
import { px } from '../ui/index.ts';
import type { Leaving as Farewell } from '../ui/time-fx.ts';
import { collapse } from './collapse.ts';
import { Dust } from './dust.ts';
import { reduced, SOURCE, type Source } from './source.ts';
import { supported } from './webgl.ts';

/** Between one element and the next, and at most for all of them. */
const STAGGER_MS = 90;
const LAST_START_MS = 600;
const FADE_MS = 1100;
const CALM_FADE_MS = 420;
/** What shows less than this is out of view. */
const SLIVER = 2;

export class Leaving implements Farewell {
  private dust: Dust | undefined;
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  /** The elements on their way, each with what follows once it is gone. */
  private readonly going = new Map<HTMLElement, () => void>();

  constructor(
    private readonly scroller: HTMLElement,
    private readonly host: HTMLElement,
    private readonly source: Source = SOURCE,
  ) {
    document.addEventListener('visibilitychange', this.onVisible);
  }

  run(elements: readonly HTMLElement[], { hold = 0, done }: { hold?: number; done?: () => void } = {}): void {
    const here = elements.filter((el) => el.isConnected);
    // A hidden page draws no frames: nothing would ever leave.
    const seen = document.hidden ? [] : here.filter((el) => this.inView(el));
    this.remove(here.filter((el) => !seen.includes(el)));
    let left = seen.length;
    if (!left) {
      done?.();
      return;
    }
    for (const el of seen)
      this.going.set(el, () => {
        if (--left === 0) done?.();
      });
    this.after(hold, () => this.start(seen));
  }

  reset(): void {
    document.removeEventListener('visibilitychange', this.onVisible);
    for (const timer of this.timers) clearTimeout(timer);
    this.clear();
  }

  private readonly onVisible = () => {
    if (!document.hidden) return;
    for (const then of this.clear()) then();
  };

  /**
   * Ends every farewell at once, and answers what would have followed each. Without frames, or in a closed
   * conversation, the words of what is on its way would stay in the page for as long as nobody looks.
   */
  private clear(): (() => void)[] {
    const elements = [...this.going.keys()];
    const following = [...this.going.values()];
    this.going.clear();
    this.remove(elements.filter((el) => el.isConnected));
    this.endDust();
    return following;
  }

  private after(ms: number, go: () => void): void {
    if (!ms) {
      go();
      return;
    }
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      go();
    }, ms);
    this.timers.add(timer);
  }

  private gone(el: HTMLElement): void {
    const then = this.going.get(el);
    this.going.delete(el);
    then?.();
  }

  private inView(el: HTMLElement): boolean {
    const list = this.scroller.getBoundingClientRect();
    const { top, bottom, height } = el.getBoundingClientRect();
    return height > 0 && bottom > list.top + SLIVER && top < list.bottom - SLIVER;
  }

  /** Removes elements at once. Whatever stands below them stays where it is on the screen. */
  private remove(elements: readonly HTMLElement[]): void {
    const { scroller } = this;
    const { bottom } = scroller.getBoundingClientRect();
    const { scrollTop } = scroller;
    let above = 0;
    for (const el of elements) {
      const box = el.getBoundingClientRect();
      if (box.top >= bottom - SLIVER) continue;
      const { marginTop, marginBottom } = getComputedStyle(el);
      above += box.height + px(marginTop) + px(marginBottom);
    }
    for (const el of elements) el.remove();
    // All in one: a list scrolls by whole pixels, and the rest of each would add up.
    if (above) scroller.scrollTop = scrollTop - above;
  }

  private start(elements: readonly HTMLElement[]): void {
    for (const el of elements) if (!el.isConnected) this.gone(el);
    const here = elements
      .filter((el) => this.going.has(el))
      .map((el) => ({ el, top: el.getBoundingClientRect().top }))
      .sort((a, b) => a.top - b.top);
    if (here.length) this.makeDust();
    for (const [i, { el }] of here.entries())
      this.after(Math.min(STAGGER_MS * i, LAST_START_MS), () => this.leave(el));
  }

  private makeDust(): void {
    if (this.dust || reduced() || !supported() || document.hidden) return;
    this.dust = new Dust(this.scroller, this.host, this.source);
    this.dust.onIdle = () => this.endDust();
    if (!this.dust.ok) this.endDust();
  }

  private endDust(): void {
    const { dust } = this;
    this.dust = undefined;
    dust?.destroy();
  }

  private leave(el: HTMLElement): void {
    if (!el.isConnected) {
      this.gone(el);
      return;
    }
    const close = async () => {
      await collapse(el, this.scroller, 380, (delta) => this.dust?.shifted(delta), this.source.now);
      this.gone(el);
    };
    if (this.dust?.add(el, { onGone: () => void close() })) return;
    void fade(el, reduced() ? CALM_FADE_MS : FADE_MS).then(close);
  }
}

/** For what can't turn to dust. */
async function fade(el: HTMLElement, ms: number): Promise<void> {
  const end = reduced()
    ? { opacity: 0 }
    : { opacity: 0, filter: 'blur(6px)', transform: 'translateY(-14px)' };
  try {
    await el.animate([end], { duration: ms, easing: 'cubic-bezier(.4, 0, .2, 1)', fill: 'forwards' })
      .finished;
  } catch {
    // Called off: it stays as it is until its space closes.
    return;
  }
  el.style.visibility = 'hidden';
}
