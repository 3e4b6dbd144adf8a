/** The frame of a tab: its bar, the big title that a scrolled list folds into it, and the list. */
import { App, el, html, icon, type Markup, part, qs, tr } from '../ui/index.ts';

/** Scrolled further than this, the title stands in the bar. */
const FOLD_PX = 30;

export interface TabOptions {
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
    if (!screen.hidden) list.scrollTo({ top: 0, behavior: 'smooth' });
  });
  return { bar, list };
}

/** A search field; `typed` is told its text at every change. */
export function searchField(placeholder: string, label: string, typed: (text: string) => void): HTMLElement {
  const node = el(
    html`<label class="field">${icon('search', 'sm')}<input type="search" autocomplete="off" enterkeyhint="search" placeholder="${placeholder}" aria-label="${label}"><button type="button" class="clear hit" aria-label="${tr('Clear')}" hidden>${icon('x', 'sm')}</button></label>`,
  );
  const input = part(node, 'input') as HTMLInputElement;
  const clear = part(node, 'button');
  const change = () => {
    clear.hidden = !input.value;
    typed(input.value);
  };
  input.addEventListener('input', change);
  clear.addEventListener('click', () => {
    input.value = '';
    change();
    input.focus();
  });
  return node;
}
