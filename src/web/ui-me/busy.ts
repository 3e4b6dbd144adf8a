/** Buttons that wait for an answer. */
import { html, setHtml } from '../ui/index.ts';

const contents = new WeakMap<HTMLButtonElement, Node[]>();

/** Disables a button and shows in it what is going on. */
export function busyBtn(button: HTMLButtonElement, text: string): void {
  if (!contents.has(button)) contents.set(button, [...button.childNodes]);
  button.disabled = true;
  setHtml(button, html`<span class="spinner" aria-hidden="true"></span>${text}`);
}

/** Gives the button its content back. */
export function freeBtn(button: HTMLButtonElement): void {
  const before = contents.get(button);
  if (before) button.replaceChildren(...before);
  contents.delete(button);
  button.disabled = false;
}
