/** One emoji to choose. */
import { tokenImg } from '../../../renderer/rich-text.ts';
import { html, type Markup } from '../../ui/index.ts';

/** An emoji as a picture, or as a letter where it has none. */
export const emojiPicture = (emoji: string, size: number): Markup | string =>
  tokenImg(emoji, size, html`loading="lazy"`) ?? emoji;

export const emojiButton = (emoji: string, size: number): Markup =>
  html`<button type="button" value="${emoji}" aria-label="${emoji}">${emojiPicture(emoji, size)}</button>`;
