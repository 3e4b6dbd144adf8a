/** An element's background as the screen shows it, drawn on a canvas. */
import { px } from '../ui/index.ts';
import { type Box, type Radii, roundRect } from './box.ts';
import { isSeen, split } from './colour.ts';

/** Paints the colour, linear gradients and round shadows of the background into the rounded box. */
export function fillBackground(
  context: CanvasRenderingContext2D,
  style: CSSStyleDeclaration,
  box: Box,
  r: Radii,
): void {
  const path = () => roundRect(context, box.left, box.top, box.width, box.height, r);
  if (isSeen(style.backgroundColor)) {
    path();
    context.fillStyle = style.backgroundColor;
    context.fill();
  }
  const sizes = split(style.backgroundSize);
  const places = split(style.backgroundPosition);
  // The first picture lies on top.
  for (const [i, picture] of [...split(style.backgroundImage).entries()].reverse()) {
    const gradient = linearGradient(context, picture, box);
    if (gradient) {
      path();
      context.fillStyle = gradient;
      context.fill();
    } else fillRound(context, picture, partOf(box, sizes[i % sizes.length], places[i % places.length]));
  }
}

/** Where a picture lies whose size and place are told in shares of the box. */
function partOf(box: Box, size = '', place = ''): Box {
  const shares = (text: string) =>
    text.split(' ').map((share) => (share.endsWith('%') ? px(share) / 100 : 1));
  const [w = 1, h = w] = shares(size);
  const [x = 0, y = 0] = shares(place);
  const width = w * box.width;
  const height = h * box.height;
  return {
    ...{ width, height },
    left: box.left + x * (box.width - width),
    top: box.top + y * (box.height - height),
  };
}

/** A gradient from the middle to the nearest sides: the shadow under a big emoji. */
function fillRound(context: CanvasRenderingContext2D, text: string, { left, top, width, height }: Box): void {
  const inside = /^radial-gradient\(closest-side, (.*)\)$/.exec(text)?.[1];
  if (inside === undefined) return;
  const gradient = context.createRadialGradient(0, 0, 0, 0, 0, 1);
  for (const [colour, at] of stopsOf(split(inside), width / 2))
    gradient.addColorStop(Math.min(1, at), colour);
  context.save();
  context.translate(left + width / 2, top + height / 2);
  context.scale(width / 2, height / 2);
  context.fillStyle = gradient;
  context.fillRect(-1, -1, 2, 2);
  context.restore();
}

const SIDES: Readonly<Record<string, readonly [x: number, y: number]>> = {
  top: [0, -1],
  right: [1, 0],
  bottom: [0, 1],
  left: [-1, 0],
};

/** Where a gradient runs to, as a vector of length 1; null when the text is no direction but already a colour. */
function heading(text: string, { width, height }: Box): readonly [x: number, y: number] | null {
  if (text.endsWith('deg')) {
    const angle = (Number.parseFloat(text) * Math.PI) / 180;
    return [Math.sin(angle), -Math.cos(angle)];
  }
  if (!text.startsWith('to ')) return null;
  const sides = text.slice(3).split(' ');
  const x = sides.reduce((sum, side) => sum + (SIDES[side]?.[0] ?? 0), 0);
  const y = sides.reduce((sum, side) => sum + (SIDES[side]?.[1] ?? 0), 0);
  if (!x || !y) return [x, y];
  // Towards a corner the middle colour runs through the two others.
  const length = Math.hypot(width, height);
  return [(x * height) / length, (y * width) / length];
}

function linearGradient(context: CanvasRenderingContext2D, text: string, box: Box): CanvasGradient | null {
  const inside = /^linear-gradient\((.*)\)$/.exec(text)?.[1];
  if (inside === undefined) return null;
  const parts = split(inside);
  const to = heading(parts[0] ?? '', box);
  if (to) parts.shift();
  const [x, y] = to ?? [0, 1];
  const length = Math.abs(box.width * x) + Math.abs(box.height * y);
  const stops = stopsOf(parts, length);
  if (!stops.length || !length) return null;

  // Stops may lie outside the box, but not outside the canvas gradient: its line is as long as they need.
  const from = Math.min(0, ...stops.map(([, at]) => at));
  const until = Math.max(1, ...stops.map(([, at]) => at));
  const middle = [box.left + box.width / 2, box.top + box.height / 2] as const;
  const along = (at: number) =>
    [middle[0] + x * length * (at - 0.5), middle[1] + y * length * (at - 0.5)] as const;
  const gradient = context.createLinearGradient(...along(from), ...along(until));
  for (const [colour, at] of stops) gradient.addColorStop((at - from) / (until - from), colour);
  return gradient;
}

/** Colours and their places along the gradient, 0 to 1. Those without a place are spread between their neighbours. */
function stopsOf(parts: readonly string[], length: number): [colour: string, at: number][] {
  const stops: [colour: string, at: number | undefined][] = [];
  for (const part of parts) {
    const [, colour = '', places = ''] = /^(\S+\(.*\)|\S+)\s*(.*)$/.exec(part) ?? [];
    const at = places
      .split(' ')
      .filter(Boolean)
      .map((place) => (place.endsWith('%') ? px(place) / 100 : px(place) / length));
    if (at.length) for (const place of at) stops.push([colour, place]);
    else stops.push([colour, undefined]);
  }
  const first = stops[0];
  const last = stops.at(-1);
  if (first) first[1] ??= 0;
  if (last) last[1] ??= 1;
  let known = 0;
  let least = 0;
  for (const [i, stop] of stops.entries()) {
    if (stop[1] === undefined) continue;
    // A place before that of an earlier colour counts as the same.
    stop[1] = i ? Math.max(stop[1], least) : stop[1];
    const step = (stop[1] - least) / (i - known);
    for (let gap = known + 1; gap < i; gap++)
      (stops[gap] as [string, number])[1] = least + step * (gap - known);
    known = i;
    least = stop[1];
  }
  return stops as [string, number][];
}
