import { $$ } from '../dom.ts';
import { element, html, type Markup } from '../markup.ts';

interface Modal {
  /** The layer that dims the window. */
  wrap: HTMLElement;
  close: () => void;
}

interface ModalOptions {
  /** Every click inside that does not close the dialog. */
  onClick?: (event: MouseEvent, close: () => void, wrap: HTMLElement) => void;
  width?: number;
}

/** A dialog over the window. A click beside it or on anything marked `data-close` closes it. */
export function modal(content: Markup, { onClick, width = 380 }: ModalOptions = {}): Modal {
  const wrap = element(
    html`<div class="modal"><div class="dialog" role="dialog" aria-modal="true" style="max-width:${width}px">${content}</div></div>`,
  );
  const close = () => wrap.remove();
  wrap.addEventListener('click', (event) => {
    if (event.target === wrap || (event.target as Element).closest('[data-close]')) close();
    else onClick?.(event, close, wrap);
  });
  document.body.append(wrap);
  return { wrap, close };
}

export function closeDialogs(): void {
  for (const wrap of $$('.modal')) wrap.remove();
}
