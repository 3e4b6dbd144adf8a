/** Messages of words: text, emoji alone, what was deleted. */
import { styledText, TOKEN_RE } from '../../../renderer/rich-text.ts';
import { sticker } from '../../../renderer/sticker.ts';
import type { MessageView } from '../../../shared/contract/snapshots.ts';
import { html, icon, type Markup, tr } from '../../ui/index.ts';
import { quoteHTML } from '../open/preview.ts';
import { metaHTML, stamp } from './meta.ts';

export const forwarded = (message: MessageView): Markup | null =>
  message.fw && !message.deleted
    ? html`<span class="fwd">${icon('forward', 'flip-rtl')}${tr('Forwarded')}</span>`
    : null;

export function textHTML(message: MessageView, text: string): Markup {
  const big = !message.re && !message.fw && bigEmoji(text);
  if (big)
    return html`<div class="bub big-emoji n${big.count}" data-big="1">${big.stickers}${metaHTML(message)}</div>`;
  return html`<div class="bub">${forwarded(message)}${quoteHTML(message.re)}<span class="t" dir="auto" data-at="${stamp(message)}">${styledText(text, 22)}</span>${metaHTML(message)}</div>`;
}

export function deletedHTML(message: MessageView): Markup {
  return html`<div class="bub deleted"><span class="t" dir="auto" data-at="${stamp(message)}">${icon('block', 'sm')}${tr(message.mine ? 'You deleted this message' : 'Message deleted')}</span>${metaHTML(message)}</div>`;
}

/** Whatever has nothing else to show: its name, or its words as they are. */
export function plainHTML(message: MessageView, text: string): Markup {
  return html`<div class="bub"><span class="t" dir="auto" data-at="${stamp(message)}">${text}</span>${metaHTML(message)}</div>`;
}

/** One picture, or a blank between two. */
const NEXT = new RegExp(`(?:${TOKEN_RE.source})|(\\s+)`, 'uy');
const LONGEST = 64;
const SIZES = [76, 64, 56] as const;

/** A text of one to three emoji and nothing else: the fewer, the bigger. */
export function bigEmoji(text: string): { count: number; stickers: Markup } | null {
  const words = text.trim();
  if (!words || words.length > LONGEST) return null;
  const found: string[] = [];
  NEXT.lastIndex = 0;
  while (NEXT.lastIndex < words.length) {
    const match = NEXT.exec(words);
    if (!match) return null;
    if (match[1] === undefined && found.push(match[0]) > SIZES.length) return null;
  }
  const size = SIZES[found.length - 1] ?? SIZES[0];
  return {
    count: found.length,
    stickers: html`<span class="be">${found.map((tok) => sticker(tok, size))}</span>`,
  };
}
