/** The popup menu of a desktop window; at most one is open. */
import { $$ } from '../dom.ts';
import { element, html, type Markup, raw } from '../markup.ts';

export type MenuItem =
  | '-'
  | {
      label: string;
      icon?: Markup;
      /** Shown at the end of the row, such as a key. */
      hint?: string;
      disabled?: boolean;
      checked?: boolean;
      click?: () => void;
    };

const CHECK = raw(
  '<svg viewBox="0 0 16 16" aria-hidden="true"><path d="m3 8.5 3.2 3.2L13 4.8" fill="none" stroke="currentColor" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"/></svg>',
);
/** The least room between a menu and the window's far edges. */
const EDGE = 4;

let openMenu: HTMLElement | undefined;

/** Shows a menu at a place of the window, moved inside when it would stand out; `anchor` is the title it hangs from. */
export function showMenu(items: readonly MenuItem[], x: number, y: number, anchor?: Element): HTMLElement {
  closeMenus();
  const rows = items.map((item, k) =>
    item === '-'
      ? html`<hr>`
      : html`<button type="button" role="menuitem" data-k="${k}" ${raw(item.disabled ? 'disabled' : '')}><span class="menu-ic">${item.icon ?? (item.checked && CHECK)}</span><span>${item.label}</span>${item.hint && html`<kbd>${item.hint}</kbd>`}</button>`,
  );
  const popup = element(html`<div class="menu-pop kit-menu" role="menu">${rows}</div>`);
  document.body.append(popup);
  popup.style.left = `${Math.min(x, innerWidth - popup.offsetWidth - EDGE)}px`;
  popup.style.top = `${Math.min(y, innerHeight - popup.offsetHeight - EDGE)}px`;
  popup.addEventListener('click', (event) => {
    const row = (event.target as Element).closest<HTMLElement>('[data-k]');
    const item = row && items[Number(row.dataset.k)];
    if (!item || item === '-' || item.disabled) return;
    closeMenus();
    item.click?.();
  });
  openMenu = popup;
  anchor?.classList.add('on');
  return popup;
}

export function closeMenus(): void {
  if (!openMenu) return;
  openMenu.remove();
  openMenu = undefined;
  for (const title of $$('.menubar .on')) title.classList.remove('on');
}

/** Closes the menu when something else is pressed. A title of the menu bar opens or closes its menu itself. */
export function pressedAt(target: Element): void {
  if (!target.closest('.kit-menu, .menubar')) closeMenus();
}
