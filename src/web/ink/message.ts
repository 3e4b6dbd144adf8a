/** How lines travel: piece by piece, their points as shares of the shared picture. */
import { clamp } from '../../renderer/curves.ts';
import { fields, list, num } from '../../shared/values.ts';
import { goodColor } from './colours.ts';

export interface InkPiece {
  t: 'ink';
  /** The line's id. */
  s: string;
  c: string;
  /** The line's width, as a share of the picture's. */
  w: number;
  /** The points that came since the last piece: x, y, x, y … */
  p: number[];
}
interface InkEnd {
  t: 'ink';
  s: string;
  end: 1;
}
/** What is sent. */
export type InkMessage = InkPiece | InkEnd;

export const MAX_POINTS = 6000;
const ID_MAX = 40;
const WIDTH = { usual: 0.004, least: 0.001, most: 0.02 };
/** So far beyond the picture's edge a received line may go. */
const OVER = 0.05;

/** A piece as it is taken: any may be the last, and one that only ends the line has no points. */
interface HeardInk extends Omit<InkPiece, 't'> {
  end: boolean;
}

/** What somebody sent, with nothing in it that could do harm; null when it is no ink. */
export function readInk(value: unknown): HeardInk | null {
  const said = fields(value);
  if (said?.t !== 'ink' || typeof said.s !== 'string' || said.s.length > ID_MAX) return null;
  const w = clamp(num(said.w) || WIDTH.usual, WIDTH.least, WIDTH.most);
  return { s: said.s, c: goodColor(said.c), w, p: points(list(said.p)), end: Boolean(said.end) };
}

function points(numbers: readonly unknown[]): number[] {
  const clean: number[] = [];
  for (let i = 0; i + 1 < numbers.length && clean.length < 2 * MAX_POINTS; i += 2) {
    const [x, y] = [numbers[i], numbers[i + 1]];
    if (typeof x === 'number' && typeof y === 'number' && Number.isFinite(x) && Number.isFinite(y))
      clean.push(clamp(x, -OVER, 1 + OVER), clamp(y, -OVER, 1 + OVER));
  }
  return clean;
}
