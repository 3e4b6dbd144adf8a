/**
 * A bubble hugs its words. A text that breaks into lines leaves its box as wide as it may be; no style can draw
 * the box in again, so the widths of the lines are read, all of them first, and then written.
 */
import { px, qsa } from '../../ui/index.ts';

/** The bubble's padding on both sides, and a pixel for what rounding takes. */
const AROUND = 25;
/** Room between the last word and the time, for the blanks that keep it free: in some letters they are wide. */
const GAP = 10;
/** The quote's padding and bar, and the margin that it reaches over the bubble's padding. */
const QUOTE = 22;
const QUOTE_OUT = 8;

function widthOf(text: HTMLElement): number | undefined {
  const bubble = text.parentElement;
  const meta = bubble?.querySelector<HTMLElement>(':scope > .meta');
  if (!bubble || !meta) return;
  const { direction, lineHeight } = getComputedStyle(text);
  if (text.offsetHeight < 1.5 * px(lineHeight)) return;
  const words = document.createRange();
  words.selectNodeContents(text);
  const lines = [...words.getClientRects()];
  if (!lines.length) return;

  // A new bubble is drawn smaller while it pops in; what counts is its size at rest.
  const scale = bubble.getBoundingClientRect().width / bubble.offsetWidth || 1;
  const left = Math.min(...lines.map((line) => line.left));
  const right = Math.max(...lines.map((line) => line.right));
  // The last words may be told in several pieces, and an emoji only by the element around it.
  const low = Math.max(...lines.map((line) => line.bottom)) - (px(lineHeight) * scale) / 2;
  const last = lines.filter((line) => line.bottom > low);
  const end =
    direction === 'rtl'
      ? right - Math.min(...last.map((line) => line.left))
      : Math.max(...last.map((line) => line.right)) - left;
  const time = meta.offsetWidth + px(getComputedStyle(meta).fontSize) + GAP;
  const width = Math.max((right - left) / scale, end / scale + time, quoteWidth(bubble, scale) - QUOTE_OUT);
  return Math.ceil(width) + AROUND;
}

function quoteWidth(bubble: HTMLElement, scale: number): number {
  const quote = bubble.querySelector(':scope > .quote');
  if (!quote) return 0;
  const range = document.createRange();
  let widest = 0;
  for (const line of quote.children) {
    range.selectNodeContents(line);
    for (const rect of range.getClientRects()) widest = Math.max(widest, rect.width / scale);
  }
  return widest + QUOTE;
}

/** A text with more pictures rests while it is out of sight: whatever changes the page's styles goes through them all. */
const MANY = 30;

export function hug(lines: readonly HTMLElement[]): void {
  const found: [HTMLElement, number][] = [];
  const rests: [HTMLElement, string][] = [];
  for (const line of lines) {
    const text = line.querySelector<HTMLElement>('.t');
    const bubble = text?.parentElement;
    if (!text || !bubble?.matches('.bub:not(.loccard)')) continue;
    const width = widthOf(text);
    if (width && width < bubble.offsetWidth) found.push([bubble, width]);
    if (text.getElementsByTagName('img').length <= MANY) continue;
    const size = getComputedStyle(text);
    rests.push([text, `${size.width} ${size.height}`]);
  }
  for (const [bubble, width] of found) bubble.style.width = `${width}px`;
  for (const [{ style }, size] of rests) {
    style.contentVisibility = 'auto';
    style.containIntrinsicSize = size;
  }
}

/** The list's width or the size of its letters changed: every bubble is measured anew. */
export function hugAgain(list: HTMLElement): void {
  for (const bubble of qsa('.bub:not(.loccard):has(> .t)', list)) bubble.style.width = '';
  for (const text of qsa('.t[style]', list)) text.removeAttribute('style');
  hug(qsa('.m', list));
}
