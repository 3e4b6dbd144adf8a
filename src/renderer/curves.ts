/** What drawn lines and moving things share. */

export const clamp = (value: number, least = 0, most = 1): number => Math.max(least, Math.min(most, value));

/** 0 up to `from`, 1 after `to`, and softly between them. */
export function smooth(from: number, to: number, x: number): number {
  const t = clamp((x - from) / (to - from));
  return t * t * (3 - 2 * t);
}

/** The curve runs through the middles between the points, which rounds what a quick hand left out. */
export function traceHand(
  pen: CanvasPath,
  count: number,
  at: (i: number) => readonly [x: number, y: number],
): void {
  if (count === 0) return;
  const [startX, startY] = at(0);
  pen.moveTo(startX, startY);
  // A line without a length would not show: this is a dot.
  if (count === 1) pen.lineTo(startX + 0.01, startY);
  for (let i = 1; i < count - 1; i++) {
    const [x, y] = at(i);
    const [nextX, nextY] = at(i + 1);
    pen.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
  }
  if (count > 1) pen.lineTo(...at(count - 1));
}
