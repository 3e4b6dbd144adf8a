/**
 * Where things are while a wink plays: the stage, which is the list of the open conversation, and the bubbles on it.
 * They are measured in every frame, so that a wink stays with its messages while these scroll.
 */

import { reducedMotion } from '../dom.ts';
import { type Move, poke } from './moves.ts';
import type { Point } from './numbers.ts';

/** A message's id, which outlives its element; or the element of a bubble that belongs to none. */
export type Key = string | Element;

export interface Bubble {
  readonly key: Key;
  readonly el: HTMLElement;
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
  /** The radius of its corners. */
  readonly r: number;
}

export interface World {
  /** Without one the wink covers the window, and there are no bubbles. */
  readonly stage: Element | null;
  readonly dark: boolean;
  readonly W: number;
  readonly H: number;
  /** The bubbles in sight, from the top down. */
  readonly list: readonly Bubble[];
  /** What rests on a bubble finds it again by its key, or learns that it is out of sight. */
  of(key: Key | null): Bubble | null;
  /** Where the wink begins: its line in the conversation, else the middle of the lower edge. */
  origin(): Point;
  poke(bubble: Bubble, move: Move): void;
}

export interface LiveWorld extends World {
  readonly left: number;
  readonly top: number;
  /** Measures everything anew. Call it before anything is moved or drawn in a frame. */
  read(now: number): void;
}

const GATHER_MS = 400;
const NARROWEST = 8;
/** So far beyond the stage's edges bubbles still count. */
const BEYOND = 30;
const SEARCH_MS = 100;
/** The line of a wink that was just sent comes a moment after the wink has begun. */
const YOUNG_MS = 1000;

const radii = new WeakMap<Element, number>();

function radiusOf(el: Element): number {
  let r = radii.get(el);
  if (r === undefined) {
    r = Math.min(24, Number.parseFloat(getComputedStyle(el).borderTopLeftRadius) || 16);
    radii.set(el, r);
  }
  return r;
}

/** Bubbles stand one under the other. Of thousands only those in sight need to be measured in every frame. */
function firstBelow(elements: readonly Element[], edge: number): number {
  let [from, to] = [0, elements.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if ((elements[middle] as Element).getBoundingClientRect().bottom < edge) from = middle + 1;
    else to = middle;
  }
  return from;
}

function isDark(stage: Element | null): boolean {
  const { classList } = document.documentElement;
  if (classList.contains('is-dark')) return true;
  return !stage && !classList.contains('is-light') && matchMedia('(prefers-color-scheme: dark)').matches;
}

export function winkWorld(stage: Element | null, anchor: Element | null): LiveWorld {
  const born = performance.now();
  const still = reducedMotion().matches;
  const bubbles = new Map<Key, Bubble>();
  let elements: readonly HTMLElement[] = [];
  let gathered = -Infinity;
  let from = anchor;
  let searched = -Infinity;

  /** Of a message with two bubbles the second has a key of its own. */
  function keyOf(el: HTMLElement): Key {
    const id = el.closest<HTMLElement>('.m[data-id]')?.dataset.id;
    if (id === undefined) return el;
    return bubbles.has(id) ? `${id}#${bubbles.size}` : id;
  }

  function findLine(): void {
    const now = performance.now();
    if (!stage || anchor || now - searched < SEARCH_MS) return;
    if (now - born >= YOUNG_MS && from?.isConnected) return;
    searched = now;
    from = [...stage.querySelectorAll('.sys.wink')].at(-1) ?? null;
  }

  const world = {
    stage,
    dark: isDark(stage),
    left: 0,
    top: 0,
    W: 0,
    H: 0,
    list: [] as Bubble[],

    read(now: number): void {
      const box = stage?.getBoundingClientRect() ?? new DOMRect(0, 0, innerWidth, innerHeight);
      Object.assign(world, { left: box.left, top: box.top, W: box.width, H: box.height });
      world.list = [];
      bubbles.clear();
      if (!stage) return;
      // A message that was built anew would lose what rests on it for a moment.
      if (now - gathered > GATHER_MS || elements.some(({ isConnected }) => !isConnected)) {
        elements = [...stage.querySelectorAll<HTMLElement>('.m :is(.bub, .media-b)')];
        gathered = now;
      }
      for (let i = firstBelow(elements, box.top - BEYOND); i < elements.length; i++) {
        const el = elements[i] as HTMLElement;
        const { left, top, width: w, height: h } = el.getBoundingClientRect();
        if (top > box.bottom + BEYOND) break;
        if (w < NARROWEST) continue;
        const key = keyOf(el);
        const bubble = { key, el, x: left - box.left, y: top - box.top, w, h, r: radiusOf(el) };
        world.list.push(bubble);
        bubbles.set(key, bubble);
      }
    },

    of: (key: Key | null) => (key && bubbles.get(key)) || null,

    origin(): Point {
      findLine();
      const { left, top, W, H } = world;
      const box = from?.isConnected && from.getBoundingClientRect();
      if (box && box.width > 0 && box.bottom > top && box.top < top + H)
        return { x: box.left + box.width / 2 - left, y: box.top + box.height / 2 - top };
      return { x: W / 2, y: H - 34 };
    },

    poke({ el }: Bubble, move: Move): void {
      if (!still) poke(el, move);
    },
  };
  return world;
}

/**
 * The first bubble on whose upper edge something lands that falls at px from y0 to y1. What comes closer than `pad`
 * to the bubble's sides misses it.
 */
export function hit(
  list: readonly Bubble[],
  px: number,
  y0: number,
  y1: number,
  pad = 6,
): Bubble | undefined {
  return list.find(({ x, y, w }) => y0 <= y + 1 && y1 >= y && px >= x + pad && px <= x + w - pad);
}
