/** For what is painted at every state and seldom changes. */
import { type Markup, setHtml } from '../../ui/index.ts';

const shown = new WeakMap<Element, string>();

/** Fills an element, unless it shows that already; answers whether it was filled. */
export function show(node: Element, markup: Markup): boolean {
  const now = String(markup);
  if ((shown.get(node) ?? '') === now) return false;
  shown.set(node, now);
  setHtml(node, markup);
  return true;
}
