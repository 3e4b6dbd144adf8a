import { html, type Markup } from '../../renderer/markup.ts';
import { App } from './app.ts';
import { type Content, el, hit, qs } from './dom.ts';
import { type Layer, popLayer, pushLayer } from './layers.ts';
import { dragShut } from './sheet-drag.ts';
import { tr } from './wording.ts';

export interface SheetOptions {
  title?: Content;
  /** Its accessible name, where the title doesn't say it. */
  label?: string;
  body?: Markup;
  /** The two ends of the head, often buttons; one with `data-close` closes the sheet. */
  left?: Markup | null;
  right?: Markup | null;
  /** As tall as the window allows. */
  full?: boolean;
  /** Further classes of the sheet. */
  cls?: string;
  onClose?: () => void;
  /** Whether it holds work that would be lost besides words typed into it, such as a photo (`leaveLayers`). */
  unsent?: () => boolean;
  /** Not to be dragged shut. */
  noDrag?: boolean;
}

export interface Sheet {
  /** The layer with its scrim. */
  node: HTMLElement;
  sheet: HTMLElement;
  body: HTMLElement;
  close(): void;
  entry: Layer;
}

/** A sheet from below, or a card in the middle of a wider window. */
export function sheet(options: SheetOptions): Sheet {
  const { title, left, right, full, cls } = options;
  const node = el(
    html`<div role="dialog" aria-modal="true"><div class="scrim" data-close></div><div class="sheet${full ? ' full' : ''}${cls ? ` ${cls}` : ''}"><div class="grab"></div>${
      (title || left || right) &&
      html`<div class="sheet-head"><div class="sh-l">${left}</div>${title ? html`<h2>${title}</h2>` : html`<span></span>`}<div class="sh-r">${right}</div></div>`
    }<div class="sheet-body">${options.body}</div></div></div>`,
  );
  const card = part(node, '.sheet');
  node.setAttribute('aria-label', options.label || qs('h2', node)?.textContent?.trim() || 'Xavo');
  const entry = pushLayer(node, options.onClose, options.unsent);
  const close = () => popLayer(entry);
  node.addEventListener('click', (event) => {
    if (hit(event, '[data-close]')) close();
  });
  if (App.touch && !options.noDrag) dragShut(card, close);
  return { node, sheet: card, body: part(node, '.sheet-body'), close, entry };
}

/** One sheet leaves before the next one comes. */
const NEXT_MS = 260;

/** Goes on once a closed sheet has left, unless the person has gone elsewhere meanwhile. */
export function afterSheet(next: () => void, ms = NEXT_MS): void {
  const { route } = App;
  setTimeout(() => App.route === route && next(), ms);
}

/** For the start of a sheet's head: leaves without doing anything. */
export const cancel = (): Markup => html`<button type="button" data-close>${tr('Cancel')}</button>`;

/** A field takes the focus once its sheet stands, unless somebody has begun to write in another one. */
export function focusSoon(field: HTMLElement): void {
  setTimeout(() => {
    const writing = document.activeElement?.closest('input, textarea');
    if (!writing || writing.closest('.layer') !== field.closest('.layer')) field.focus();
  }, 300);
}

/** A part that the markup just made is sure to have. */
export function part(node: ParentNode, selector: string): HTMLElement {
  const found = qs(selector, node);
  if (!found) throw new Error(`no ${selector}`);
  return found;
}
