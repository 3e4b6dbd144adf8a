import { html } from '../../renderer/markup.ts';
import { el } from './dom.ts';
import { icon } from './icons.ts';
import { part } from './sheet.ts';
import { tr } from './wording.ts';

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
