/** The outlines in the past: invented from the conversation's route, the same every time, of nothing that was said. */

export interface Shape {
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
  /** The corners' radius. */
  readonly r: number;
  /** On the right in the own bubbles' colour, else on the left in the others'. */
  readonly mine: 0 | 1;
  readonly a: number;
}

export const SHAPES = 22;

/** Nothing comes nearer than this to the sentence's line. */
const CLEAR = 70;

/** Numbers from 0 to 1 that follow from the text alone. */
function chance(seed: string): () => number {
  let state = 0x811c9dc5;
  for (let i = 0; i < seed.length; i++) state = Math.imul(state ^ seed.charCodeAt(i), 0x01000193);
  return () => {
    state = Math.imul(state ^ (state >>> 13), 0x5bd1e995);
    state ^= state >>> 15;
    return ((state >>> 0) % 10_000) / 10_000;
  };
}

/** From the bottom up. The order in which chance is asked decides every layout: nothing may be asked in between. */
export function shapesFor(seed: string, W: number, H: number, textY: number, inset: number): Shape[] {
  const next = chance(seed || 'xavo');
  const widest = Math.min(0.8 * (W - 2 * inset), 380);
  const shapes: Shape[] = [];
  let y = H - 26;
  let right = next() < 0.5;
  let run = 0;
  while (y > 30 && shapes.length < SHAPES) {
    if (run <= 0) {
      right = !right;
      run = 1 + Math.floor(next() * 3);
      y -= 14;
    }
    const media = next() < 0.07;
    const w = media ? Math.min(widest, 170 + next() * 60) : Math.max(64, widest * (0.28 + next() * 0.62));
    const h = media ? 120 + next() * 50 : 36 + 21 * Math.floor(next() * 3);
    y -= h;
    if (y < textY + CLEAR && y + h > textY - CLEAR) {
      y = textY - CLEAR - 6;
      continue;
    }
    shapes.push({
      ...{ x: right ? W - inset - w : inset, y, w, h },
      ...{ r: media ? 22 : 24, mine: right ? 1 : 0, a: 0.6 + next() * 0.35 },
    });
    y -= 4;
    run--;
  }
  return shapes;
}
