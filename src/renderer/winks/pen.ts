/** What all scenes draw with. */
import type { Bubble } from './world.ts';

export type Pen = CanvasRenderingContext2D;
export type Picture = HTMLImageElement;

export const ROUND = 2 * Math.PI;

/** The colours of confetti. */
export const colors = [
  '#ff4f7b',
  '#ffd21f',
  '#3fc0f0',
  '#4fd17a',
  '#c04bd8',
  '#ff9a1f',
  '#ffffff',
  '#1a6ff0',
] as const;

/** Letters that stand in a scene, in the system's roundest face. */
export const face = (size: number): string => `900 ${size}px ui-rounded, system-ui, sans-serif`;

export const loaded = (pic: Picture): boolean => pic.complete && pic.naturalWidth > 0;

/** A picture in a square around its middle. One that isn't there is left out. */
export function img(pen: Pen, pic: Picture, cx: number, cy: number, s: number, rot = 0, alpha = 1): void {
  if (s <= 0.5 || alpha <= 0 || !loaded(pic)) return;
  pen.save();
  pen.globalAlpha *= alpha;
  pen.translate(cx, cy);
  pen.rotate(rot);
  pen.drawImage(pic, -s / 2, -s / 2, s, s);
  pen.restore();
}

export function disc(pen: Pen, x: number, y: number, r: number): void {
  pen.beginPath();
  pen.arc(x, y, Math.max(0, r), 0, ROUND);
  pen.fill();
}

export function polyline(pen: Pen, points: Iterable<readonly [x: number, y: number]>): void {
  pen.beginPath();
  for (const [x, y] of points) pen.lineTo(x, y);
}

/** Four long points. */
export function star(pen: Pen, cx: number, cy: number, r: number, color: string, alpha: number): void {
  if (r <= 0 || alpha <= 0) return;
  pen.save();
  pen.globalAlpha *= alpha;
  pen.fillStyle = color;
  pen.beginPath();
  for (let k = 0; k < 8; k++) {
    const far = k % 2 ? 0.28 * r : r;
    pen.lineTo(cx + Math.cos((k * Math.PI) / 4) * far, cy + Math.sin((k * Math.PI) / 4) * far);
  }
  pen.fill();
  pen.restore();
}

/** Begins the path of a bubble's outline, for the caller to fill, stroke or clip with. */
export function shape(pen: Pen, { x, y, w, h, r }: Bubble, grow = 0): void {
  const [width, height] = [w + 2 * grow, h + 2 * grow];
  pen.beginPath();
  pen.roundRect(x - grow, y - grow, width, height, Math.max(0, Math.min(r + grow, width / 2, height / 2)));
}

type Stop = readonly [at: number, colour: string];

function withStops(gradient: CanvasGradient, stops: readonly Stop[]): CanvasGradient {
  for (const [at, colour] of stops) gradient.addColorStop(at, colour);
  return gradient;
}

export const linear = (
  pen: Pen,
  [x0, y0, x1, y1]: readonly [number, number, number, number],
  ...stops: Stop[]
): CanvasGradient => withStops(pen.createLinearGradient(x0, y0, x1, y1), stops);

/** Around one middle, from the radius r0 to r1. */
export const radial = (
  pen: Pen,
  x: number,
  y: number,
  r0: number,
  r1: number,
  ...stops: Stop[]
): CanvasGradient => withStops(pen.createRadialGradient(x, y, r0, x, y, r1), stops);

/** Round things are lit from the upper left. */
export const lit = (
  pen: Pen,
  r: number,
  [x, y]: readonly [x: number, y: number],
  ...stops: Stop[]
): CanvasGradient => withStops(pen.createRadialGradient(x, y, 0.1 * r, 0, 0, r), stops);
