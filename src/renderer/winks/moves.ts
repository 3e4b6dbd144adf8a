/**
 * How winks move bubbles. They use `translate`, `scale` and `rotate` of their own, which add to whatever motion the
 * conversation gives a bubble by its `transform`, and leave nothing behind.
 */

const px = (v: number): string => `${v.toFixed(1)}px`;

/** By name, each with how far it goes. */
export const WINK_MOVES = {
  /** Down and back; a negative k hops up first. */
  bump: (k = 1) => ({ translate: ['0 0', `0 ${px(3.5 * k)}`, `0 ${px(-1.2 * k)}`, '0 0'] }),
  squish: () => ({ scale: ['1', '1.035 0.93', '0.985 1.03', '1'] }),
  beat: () => ({ scale: ['1', '1.045', '1', '1.065', '1'], offset: [0, 0.18, 0.4, 0.62, 1] }),
  laugh: () => ({
    rotate: ['0deg', '-2.4deg', '2.2deg', '-2deg', '1.6deg', '-1deg', '0deg'],
    translate: ['0 0', '0 -3px', '0 1px', '0 -3px', '0 1px', '0 -2px', '0 0'],
  }),
  push: (dx = 0, dy = 0) => ({ translate: ['0 0', `${px(dx)} ${px(dy)}`, '0 0'], offset: [0, 0.28, 1] }),
  jolt: () => ({ translate: ['0 0', '-3px 0', '3px 1px', '-2px 0', '1px 0', '0 0'] }),
} satisfies Record<string, (...args: number[]) => PropertyIndexedKeyframes>;

export interface Move {
  readonly kind: keyof typeof WINK_MOVES;
  readonly ms?: number;
  readonly delay?: number;
  readonly args?: readonly number[];
}

/** Until when each part of an element is on its way. A new wink doesn't tear what an earlier one began. */
const winkBusy = new WeakMap<Element, Map<string, number>>();

/** Begins a move, or lets it be where one of its parts still moves. */
export function poke(el: HTMLElement, { kind, ms = 420, delay = 0, args = [] }: Move): void {
  if (!el.isConnected) return;
  const make: (...args: number[]) => PropertyIndexedKeyframes = WINK_MOVES[kind];
  const keyframes = make(...args);
  const parts = Object.keys(keyframes).filter((name) => name !== 'offset');
  const begin = performance.now() + delay;
  const busy = winkBusy.get(el) ?? new Map<string, number>();
  if (parts.some((part) => (busy.get(part) ?? 0) > begin)) return;
  winkBusy.set(el, busy);
  for (const part of parts) busy.set(part, begin + ms);
  el.animate(keyframes, { duration: ms, delay, easing: 'cubic-bezier(.3, .75, .35, 1)' });
}
