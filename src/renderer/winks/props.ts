/*
 * Draws two props straight onto a canvas, a cloud and a striped ball, both sized by their
 * arguments. Neither keeps anything between calls, and each saves and restores the pen around its
 * work.
 */
import { disc, lit, type Pen, ROUND } from './pen.ts';

/**
 * Middle and radius of each circle, in quarters of the cloud's width.
 */
const PUFFS = [
  [-1.3, 0.35, 0.95],
  [-0.3, -0.25, 1.25],
  [0.9, 0, 1.05],
  [1.8, 0.45, 0.75],
] as const;

/** A cloud, filled at once so that its parts don't darken each other. */
export function puff(
  pen: Pen,
  cx: number,
  cy: number,
  w: number,
  color: string | CanvasGradient,
  alpha: number,
): void {
  const r = w / 4;
  pen.save();
  pen.globalAlpha *= alpha;
  pen.fillStyle = color;
  pen.beginPath();
  for (const [x, y, size] of PUFFS) {
    // Jumps to where the arc begins, or a line would join it to the circle before.
    pen.moveTo(cx + (x + size) * r, cy + y * r);
    pen.arc(cx + x * r, cy + y * r, size * r, 0, ROUND);
  }
  pen.roundRect(cx - 1.9 * r, cy + 0.1 * r, 4.3 * r, 1.1 * r, 0.55 * r);
  pen.fill();
  pen.restore();
}

const PANELS = ['#ff4b4b', '#ffffff', '#2f8cff', '#ffffff', '#ffd23a', '#ffffff'] as const;

/** Its panels turn; the light on it doesn't. */
export function beachBall(pen: Pen, cx: number, cy: number, r: number, a: number, alpha: number): void {
  pen.save();
  // Replaces the pen's opacity, whereas puff multiplies into it.
  pen.globalAlpha = alpha;
  pen.translate(cx, cy);
  pen.save();
  pen.rotate(a);
  for (const [i, colour] of PANELS.entries()) {
    pen.fillStyle = colour;
    pen.beginPath();
    pen.moveTo(0, 0);
    pen.arc(0, 0, r, (ROUND * i) / 6, (ROUND * (i + 1)) / 6);
    pen.fill();
  }
  pen.fillStyle = '#ffffff';
  disc(pen, 0, 0, 0.2 * r);
  // Undoes the turn but keeps the shifted origin, so the shading stays upright.
  pen.restore();
  pen.fillStyle = lit(
    pen,
    r,
    [-0.35 * r, -0.4 * r],
    [0, 'rgba(255,255,255,.6)'],
    [0.5, 'rgba(255,255,255,0)'],
    [1, 'rgba(0,0,0,.22)'],
  );
  disc(pen, 0, 0, r);
  pen.strokeStyle = 'rgba(0,0,0,.15)';
  pen.lineWidth = 1;
  // Strokes the outline that disc has just left as the current path.
  pen.stroke();
  pen.restore();
}
