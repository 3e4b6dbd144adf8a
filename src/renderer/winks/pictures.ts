import { svgSrc } from '../drawing.ts';
import { Emoji3D } from '../emoji-index.ts';
import { EMO_BY_CODE } from '../emoticon-codes.ts';
import { raw } from '../markup.ts';
import type { Picture } from './pen.ts';

const winkPics = new Map<string, Picture>();

/** The picture of an emoticon code or an emoji. It may not be there yet; one that failed is asked for anew. */
export function winkPic(token: string): Picture {
  const known = winkPics.get(token);
  if (known) return known;
  const picture = new Image();
  picture.addEventListener('error', () => winkPics.delete(token));
  picture.src = addressOf(token);
  winkPics.set(token, picture);
  return picture;
}

function addressOf(token: string): string {
  const emoticon = EMO_BY_CODE.get(token);
  const key = Emoji3D.key(emoticon?.u ?? token);
  if (key) return Emoji3D.pic(key);
  // Without a size of its own not every browser paints a drawing onto a canvas.
  const sized = emoticon?.svg().toString().replace('<svg', '<svg width="128" height="128"');
  return sized ? svgSrc(raw(sized)) : '';
}
