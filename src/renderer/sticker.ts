/** A big emoji. The markup alone: what makes stickers move finds them by their class. */
import { Emoji3D } from './emoji-index.ts';
import { EMO_BY_CODE } from './emoticon-codes.ts';
import { html, type Markup } from './markup.ts';
import { tokenImg } from './rich-text.ts';

/**
 * An emoticon code or an emoji as a 3D picture of `size` px. Without one an emoticon is drawn as in a text, only
 * bigger, and an emoji as the system draws it.
 */
export function sticker(tok: string, size: number): Markup {
  const key = Emoji3D.key(EMO_BY_CODE.get(tok)?.u ?? tok);
  if (!key)
    return html`<span class="ue" style="font-size:${Math.round(size * 0.82)}px">${tokenImg(tok, size) ?? tok}</span>`;
  const still = Emoji3D.anim.has(key) ? '' : ' still';
  return html`<span class="st${still}" data-k="${key}" style="--s:${size}px"><img class="st-pic" src="${Emoji3D.pic(key)}" alt="${tok}" draggable="false" decoding="async"></span>`;
}
