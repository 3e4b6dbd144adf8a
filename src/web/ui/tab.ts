/** The frame of a tab: its bar, the big title that a scrolled list folds into it, and the list. */
import { html, type Markup } from '../../renderer/markup.ts';
import { App } from './app.ts';
import { el, qs, smoothly } from './dom.ts';

/** Scrolled further than this, the title stands in the bar. */
const FOLD_PX = 30;

interface TabOptions {
  title: string;
  left?: Markup;
  right?: Markup;
  /** Stands between the title and the list. */
  tools?: HTMLElement;
}

export interface Tab {
  bar: HTMLElement;
  list: HTMLElement;
}

/** As wide as the button at the other end, so that the title stands in the middle. */
const SPACE = html`<span class="hbtn" aria-hidden="true"></span>`;

/** Builds a tab into its screen; null when the page has none. */
export function buildTab(id: string, { title, left, right, tools }: TabOptions): Tab | null {
  const screen = qs(`#${id}`);
  if (!screen) return null;
  const bar = el(
    html`<header class="bar">${left ?? SPACE}<span class="small-t" aria-hidden="true">${title}</span>${right ?? SPACE}</header>`,
  );
  const list = el(html`<div class="scroll" role="list"></div>`);
  screen.replaceChildren(bar, el(html`<h1 class="big-t">${title}</h1>`), ...(tools ? [tools] : []), list);
  list.addEventListener('scroll', () => bar.classList.toggle('scrolled', list.scrollTop > FOLD_PX), {
    passive: true,
  });
  App.on('tab-again', () => {
    if (!screen.hidden) list.scrollTo({ top: 0, behavior: smoothly() });
  });
  return { bar, list };
}
