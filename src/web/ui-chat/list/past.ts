/**
 * What shows that messages last 48 hours: those that expire turn to dust, the past lies above the oldest one.
 * The effects are optional; without them expired messages are simply gone.
 */
import { App, api, el, px, qs, tr } from '../../ui/index.ts';
import type { Edge, Leaving, PastZone } from '../../ui/time-fx.ts';
import { C, chatEl, msgsEl } from '../open/conversation.ts';
import { glide } from './scroll.ts';

/** How long the outlines of what expired meanwhile stand before they go. */
const OUTLINES_MS = 1800;

let leaving: Leaving | undefined;
let zone: PastZone | undefined;
let edge: Edge | undefined;
/** The colours that the zone was last painted in. */
let look = '';

/** A page shows before the effects are there: asked whenever a conversation needs them. */
function startTime(): void {
  if (leaving || !C.route) return;
  const list = msgsEl();
  const box = qs('#msgsIn');
  const host = chatEl();
  const fx = App.timeFx;
  if (!fx || !list || !box || !host) return;
  leaving = new fx.Leaving(list, host);
  edge = new fx.Edge(list, box, () => C.state !== null && !C.state.more);
}

export function endTime(): void {
  leaving?.reset();
  zone?.destroy();
  edge?.destroy();
  leaving = undefined;
  zone = undefined;
  edge = undefined;
}

export function canFarewell(): boolean {
  startTime();
  return leaving !== undefined;
}

/** From an element down to what follows it. */
const gap = (element: HTMLElement) =>
  (element.nextElementSibling?.getBoundingClientRect().top ?? 0) - element.getBoundingClientRect().bottom;

/**
 * What follows may begin a run of its own now and want to stand further off. The result, called once it is drawn
 * anew, lets those that leave crumble where they stood.
 */
export function holdPlace(elements: readonly HTMLElement[]): () => void {
  const before = elements.map(gap);
  return () => {
    for (const [i, element] of elements.entries()) {
      const grown = gap(element) - (before[i] ?? 0);
      if (!grown) continue;
      element.style.marginBottom = `${px(getComputedStyle(element).marginBottom) - grown}px`;
    }
  };
}

/** Lets elements marked `leaving` go; they keep their place until they are gone. */
export function farewell(elements: readonly HTMLElement[]): void {
  if (elements.length) leaving?.run(elements, { done: syncZone });
}

/** Nothing may stand above the past. */
export function keepZoneOnTop(box: HTMLElement): void {
  if (zone && box.firstElementChild !== zone.el) box.prepend(zone.el);
}

/** The outlines of what expired while the conversation was closed: shown once, above everything. */
export function showOutlines(box: HTMLElement): HTMLElement[] {
  const { route, state } = C;
  const fx = App.timeFx;
  if (!fx || !route || !state?.ghosts.length) return [];
  const outlines = state.ghosts.map((ghost) => el(fx.ghostHTML(ghost)));
  if (zone) zone.el.after(...outlines);
  else box.prepend(...outlines);
  void api('ghostsSeen', route);
  return outlines;
}

export function settleFirst(outlines: readonly HTMLElement[]): void {
  syncZone();
  zone?.measure();
  if (!outlines.length) return;
  if (leaving) leaving.run(outlines, { hold: OUTLINES_MS, done: syncZone });
  else for (const outline of outlines) outline.remove();
}

/** Whether the messages alone fill the list's height. */
function fillsScreen(list: HTMLElement, box: HTMLElement): boolean {
  const inset = getComputedStyle(list);
  let room = list.clientHeight - px(inset.paddingTop) - px(inset.paddingBottom);
  for (const child of [...box.children].reverse()) {
    if (child === zone?.el || child.matches('.leaving, [data-ghost]')) continue;
    const style = getComputedStyle(child);
    room -= child.getBoundingClientRect().height + px(style.marginTop) + px(style.marginBottom);
    if (room <= 1) return true;
  }
  return false;
}

/** The past lies above the oldest message when that one is loaded and the list is full. */
export function syncZone(): void {
  startTime();
  const list = msgsEl();
  const box = qs('#msgsIn');
  const fx = App.timeFx;
  const { route, state } = C;
  if (!fx || !list || !box || !route || !state) return;
  const wanted = state.past && !state.more && fillsScreen(list, box);
  if (wanted && !zone) {
    const { scrollHeight, scrollTop } = list;
    zone = new fx.PastZone({ scroller: list, seed: route, phrase: tr('The past does not come back.') });
    box.prepend(zone.el);
    zone.layout();
    list.scrollTop = scrollTop + list.scrollHeight - scrollHeight;
    zone.measure();
  } else if (!wanted && zone) {
    const anchor = [...box.children].reverse().find((child) => !child.classList.contains('leaving'));
    const before = anchor?.getBoundingClientRect().top ?? 0;
    const { scrollTop } = list;
    const { height } = zone.el.getBoundingClientRect();
    zone.destroy();
    zone = undefined;
    list.scrollTop = scrollTop - height;
    glide(before - (anchor?.getBoundingClientRect().top ?? 0), 480, 'cubic-bezier(.25, .8, .3, 1)');
  }
}

/** The window changed its size. */
export function layoutZone(): void {
  zone?.layout();
  syncZone();
}

/** The page got another look, or the conversation another theme. */
export function rethemeZone(): void {
  const { wall, bub } = document.documentElement.dataset;
  const now = [App.dark, wall, bub, chatEl()?.dataset.ctheme].join('|');
  if (now === look) return;
  look = now;
  zone?.retheme();
}
