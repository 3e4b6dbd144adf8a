import { fields } from '../../shared/values.ts';
import type { Bounds } from '../platform/bounds.ts';
import type { Display } from '../platform/platform.ts';

export const MIN = { width: 380, height: 540 };
const FIRST = { width: 1120, height: 760 };

interface Placed {
  width: number;
  height: number;
  place?: { x: number; y: number };
}

const number = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** Where the window opens: as it was left, unless that place is gone with its display. */
export function placeWindow(saved: unknown, displays: readonly Display[]): Placed {
  const { x, y, width, height } = fields(saved) ?? {};
  const work = displays[0]?.work ?? FIRST;
  const size = {
    width: Math.min(Math.max(number(width) ?? FIRST.width, MIN.width), work.width),
    height: Math.min(Math.max(number(height) ?? FIRST.height, MIN.height), work.height),
  };
  const place = { x: number(x), y: number(y) };
  return displays.some(({ bounds }) => shows(bounds, place))
    ? { ...size, place: place as { x: number; y: number } }
    : size;
}

/** Enough of the window's head stands on the display to be taken hold of. */
function shows(display: Bounds, { x, y }: { x?: number; y?: number }): boolean {
  if (x === undefined || y === undefined) return false;
  return (
    x >= display.x - 40 &&
    y >= display.y - 10 &&
    x < display.x + display.width - 80 &&
    y < display.y + display.height - 80
  );
}
