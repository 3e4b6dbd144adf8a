/** What is drawn on the conversation's wallpaper, ready for the graphics chip. */
import { canvasOf, loadPicture } from '../../renderer/canvas.ts';

/** One tile of it, in the page's pixels: it repeats from the conversation's corner. */
export const WALL_TILE = [400, 560] as const;
/** A power of two, which smaller versions of a repeating picture need. */
const SIDE = 1024;

const tiles = new Map<string, Promise<HTMLCanvasElement | null>>();

async function draw(address: string): Promise<HTMLCanvasElement | null> {
  const picture = await loadPicture(address).catch(() => null);
  if (!picture) return null;
  const { canvas, pen } = canvasOf(SIDE, SIDE);
  pen.drawImage(picture, 0, 0, SIDE, SIDE);
  return canvas;
}

/** Each is loaded once; null when it can't be. */
export function wallTile(address: string): Promise<HTMLCanvasElement | null> {
  const known = tiles.get(address) ?? draw(address);
  tiles.set(address, known);
  return known;
}
