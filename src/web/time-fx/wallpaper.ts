/** What is drawn on the conversation's wallpaper, ready for the graphics chip. */

/** One tile of it, in the page's pixels: it repeats from the conversation's corner. */
export const WALL_TILE = [400, 560] as const;
/** A power of two, which smaller versions of a repeating picture need. */
const SIDE = 1024;

const tiles = new Map<string, Promise<HTMLCanvasElement | null>>();

async function draw(address: string): Promise<HTMLCanvasElement | null> {
  const picture = new Image();
  picture.src = address;
  try {
    await picture.decode();
  } catch {
    return null;
  }
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = SIDE;
  canvas.getContext('2d')?.drawImage(picture, 0, 0, SIDE, SIDE);
  return canvas;
}

/** Each is loaded once; null when it can't be. */
export function wallTile(address: string): Promise<HTMLCanvasElement | null> {
  const known = tiles.get(address) ?? draw(address);
  tiles.set(address, known);
  return known;
}
