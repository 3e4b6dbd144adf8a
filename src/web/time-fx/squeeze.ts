/**
 * The list pressed against its lower edge, as one piece. Only what is in sight moves: to move the box around thousands
 * of messages the page would draw them all anew.
 */
import { px } from '../ui/index.ts';

/** What a paused animation runs through while the list gives more and more. */
const WHOLE_MS = 1000;

export class Squeeze {
  /** Each line with how it looks while the list gives by `k`. */
  private readonly lines: { line: Element; pressed: (k: number) => string }[] = [];
  private readonly height: number;
  private anims: Animation[] = [];
  private k = 0;
  private springs = false;

  constructor(list: HTMLElement, inner: HTMLElement) {
    const { left, top, width } = list.getBoundingClientRect();
    this.height = list.clientHeight - px(getComputedStyle(list).paddingBottom);
    for (const line of inner.children) {
      const box = line.getBoundingClientRect();
      if (box.top > top + this.height) break;
      // All are pressed towards one point, the middle of the list's lower edge.
      const x = left + width / 2 - box.left - box.width / 2;
      const y = top + this.height - box.top - box.height / 2;
      const pressed = (k: number) =>
        `translate(${x}px, ${y}px) scale(${1 + 0.014 * k}, ${1 - 0.09 * k}) translate(${-x}px, ${-y}px)`;
      this.lines.push({ line, pressed });
    }
  }

  private animate(from: number, to: number, options: KeyframeAnimationOptions): void {
    this.cancel();
    this.anims = this.lines.map(({ line, pressed }) =>
      line.animate([{ transform: pressed(from) }, { transform: pressed(to) }], options),
    );
  }

  /** A style written in every frame would have the lines drawn anew each time; a paused animation only moves them. */
  to(k: number): void {
    this.k = k;
    if (!this.anims.length) {
      this.animate(0, 1, { duration: WHOLE_MS, fill: 'both' });
      for (const anim of this.anims) anim.pause();
    }
    for (const anim of this.anims) anim.currentTime = k * WHOLE_MS;
  }

  /** Springs back; `done` unless it was called off. */
  release(spring: KeyframeAnimationOptions, done: () => void): void {
    this.animate(this.k, 0, spring);
    this.springs = true;
    const [first] = this.anims;
    if (first) first.onfinish = done;
    else done();
  }

  /** How far the list's top has come down. */
  get gap(): number {
    const back = this.springs ? (this.anims[0]?.effect?.getComputedTiming().progress ?? 1) : 0;
    return 0.09 * this.k * (1 - back) * this.height;
  }

  cancel(): void {
    for (const anim of this.anims) anim.cancel();
    this.anims = [];
  }
}
