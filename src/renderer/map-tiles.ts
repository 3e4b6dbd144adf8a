/**
 * Map pictures in the tile scheme of OpenStreetMap: squares of 256 px, in the Web Mercator projection. Places come
 * from other people: whatever the numbers are, a picture holds few tiles.
 */
import { MAP_TILES } from '../shared/policy.ts';

declare global {
  /** Where map pictures come from, when not from the usual service. The page's policy must allow it. */
  var XAVO_TILES: string | undefined;
}

const TILE = 256;
/** Where the square map of the world ends. */
const MAX_LAT = 85.0511;

export interface Tile {
  src: string;
  left: number;
  top: number;
}

export const isPlace = (lat: unknown, lon: unknown): boolean =>
  typeof lat === 'number' && typeof lon === 'number' && Number.isFinite(lat) && Number.isFinite(lon);

/** A point in pixels of the whole world at that zoom. */
export function project(lat: number, lon: number, zoom: number): { x: number; y: number } {
  const world = TILE * 2 ** zoom;
  const east = Math.abs(lon) <= 180 ? lon : ((((lon + 180) % 360) + 360) % 360) - 180;
  const angle = (Math.max(-MAX_LAT, Math.min(MAX_LAT, lat)) * Math.PI) / 180;
  return {
    x: ((east + 180) / 360) * world,
    y: ((1 - Math.log(Math.tan(angle) + 1 / Math.cos(angle)) / Math.PI) / 2) * world,
  };
}

/** The tiles of a picture with the point in its middle, placed from its top left corner. */
export function tilesAround(lat: number, lon: number, width: number, height: number, zoom: number): Tile[] {
  if (!isPlace(lat, lon)) return [];
  const base = (globalThis.XAVO_TILES || MAP_TILES).replace(/\/+$/, '');
  const middle = project(lat, lon, zoom);
  const x = middle.x - width / 2;
  const y = middle.y - height / 2;
  const n = 2 ** zoom;
  const first = { x: Math.floor(x / TILE), y: Math.floor(y / TILE) };
  const across = Math.floor((x + width) / TILE) - first.x + 1;
  const down = Math.floor((y + height) / TILE) - first.y + 1;
  const tiles: Tile[] = [];
  for (let i = 0; i < across; i++)
    for (let j = 0; j < down; j++) {
      const column = first.x + i;
      const row = first.y + j;
      // The world goes on to the east and west, not beyond the poles.
      if (row < 0 || row >= n) continue;
      tiles.push({
        src: `${base}/${zoom}/${((column % n) + n) % n}/${row}.png`,
        left: Math.round(column * TILE - x),
        top: Math.round(row * TILE - y),
      });
    }
  return tiles;
}
