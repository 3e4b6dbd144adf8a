/** Pictures of people: the built-in ones, a person's own photo, and the frame around either. */
import type { ShownStatus } from '../shared/contract/payloads.ts';
import { AVATARS } from './avatars.ts';
import { loadPicture, squareOf } from './canvas.ts';
import { svgSrc } from './drawing.ts';
import { nid } from './ids.ts';
import { html, type Markup } from './markup.ts';

export { AVATAR_NAMES, AVATARS, type AvatarId } from './avatars.ts';

/** A built-in picture as a drawing of its own; an unknown id gives the house's. */
export function avatarSVG(id: string): Markup {
  const draw = AVATARS.get(id) ?? AVATARS.get('xavo');
  return html`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="96" height="96">${draw?.(nid('av'))}</svg>`;
}

/** A built-in picture as others get it: a square JPEG as a data address. */
export function avatarJPEG(id: string, size = 192): Promise<string> {
  return photoJPEG(svgSrc(avatarSVG(id)), size);
}

/** The middle square of any picture as a JPEG; fails when the picture can't be loaded. */
export async function photoJPEG(src: string, size = 192): Promise<string> {
  return squareOf(await loadPicture(src), size).toDataURL('image/jpeg', 0.9);
}

/** A picture in a frame coloured by its person's status; without a face, the house's own picture. */
export function pictureFrame(
  face: string,
  status: ShownStatus | '' = 'offline',
  size = 96,
  extra = '',
): Markup {
  const inside = face ? html`<img src="${face}" alt="">` : avatarSVG('xavo');
  return html`<span class="frame st-${status || 'offline'} ${extra}" style="--s:${size}px"><span class="frame-in">${inside}<span class="frame-gloss"></span></span></span>`;
}
