/** An element's box as the screen shows it: corners, ground, border and shadow, drawn on a canvas. */
import { px } from '../ui/index.ts';
import { isSeen } from './colour.ts';

export interface Box {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

/** Top left, top right, bottom right, bottom left. */
export type Radii = readonly [number, number, number, number];

const CORNERS = [
  'borderTopLeftRadius',
  'borderTopRightRadius',
  'borderBottomRightRadius',
  'borderBottomLeftRadius',
] as const;

export function radii(style: CSSStyleDeclaration, width: number, height: number): Radii {
  return CORNERS.map((corner) => {
    const [first = ''] = style[corner].split(' ');
    const radius = first.endsWith('%') ? (px(first) / 100) * width : px(first);
    return Math.min(radius, width / 2, height / 2);
  }) as unknown as Radii;
}

/** The corners are curves through the corner's own point, a little fuller than arcs. */
export function roundRect(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  w: number,
  h: number,
  r: Radii,
): void {
  context.beginPath();
  trace(context, x, y, w, h, r, r);
}

/** Adds a rounded rectangle to the path, with the corners' widths in `rx` and their heights in `ry`. */
function trace(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  w: number,
  h: number,
  rx: Radii,
  ry: Radii,
): void {
  const right = x + w;
  const bottom = y + h;
  // A face or a button has no corners: as a circle of four it would look square.
  if ([...rx, ...ry].every((radius, i) => (i < 4 ? w : h) / 2 - radius < 0.6)) {
    context.moveTo(right, y + h / 2);
    context.ellipse(x + w / 2, y + h / 2, w / 2, h / 2, 0, 0, 2 * Math.PI);
    return;
  }
  context.moveTo(x + rx[0], y);
  context.lineTo(right - rx[1], y);
  context.quadraticCurveTo(right, y, right, y + ry[1]);
  context.lineTo(right, bottom - ry[2]);
  context.quadraticCurveTo(right, bottom, right - rx[2], bottom);
  context.lineTo(x + rx[3], bottom);
  context.quadraticCurveTo(x, bottom, x, bottom - ry[3]);
  context.lineTo(x, y + ry[0]);
  context.quadraticCurveTo(x, y, x + rx[0], y);
  context.closePath();
}

// Ground

/** Paints the background colour and linear gradients into the rounded box. */
export function fillBackground(
  context: CanvasRenderingContext2D,
  style: CSSStyleDeclaration,
  box: Box,
  r: Radii,
): void {
  const fills: (string | CanvasGradient)[] = [];
  if (isSeen(style.backgroundColor)) fills.push(style.backgroundColor);
  // The first picture lies on top.
  for (const picture of split(style.backgroundImage).reverse()) {
    const gradient = linearGradient(context, picture, box);
    if (gradient) fills.push(gradient);
  }
  if (!fills.length) return;
  roundRect(context, box.left, box.top, box.width, box.height, r);
  for (const fill of fills) {
    context.fillStyle = fill;
    context.fill();
  }
}

/** The parts of a list between the commas that stand in no brackets. */
function split(list: string): string[] {
  const parts = [''];
  let depth = 0;
  for (const letter of list) {
    if (letter === '(') depth++;
    else if (letter === ')') depth--;
    if (letter === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += letter;
  }
  return parts.map((part) => part.trim());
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

// Border and shadow

const inner = (radius: number, border: number) => Math.max(0, radius - border);

/** Paints solid borders. All sides that have one share a colour. */
export function strokeBorder(
  context: CanvasRenderingContext2D,
  style: CSSStyleDeclaration,
  { left, top, width, height }: Box,
  r: Radii,
): void {
  const sides = (['Top', 'Right', 'Bottom', 'Left'] as const).map((side) => ({
    wide: style[`border${side}Style`] === 'solid' ? px(style[`border${side}Width`]) : 0,
    colour: style[`border${side}Color`],
  }));
  const colour = sides.find(({ wide }) => wide > 0)?.colour;
  if (!colour || !isSeen(colour)) return;
  const [t = 0, e = 0, b = 0, s = 0] = sides.map(({ wide }) => wide);
  roundRect(context, left, top, width, height, r);
  trace(
    context,
    left + s,
    top + t,
    width - s - e,
    height - t - b,
    [inner(r[0], s), inner(r[1], e), inner(r[2], e), inner(r[3], s)],
    [inner(r[0], t), inner(r[1], t), inner(r[2], b), inner(r[3], b)],
  );
  context.fillStyle = colour;
  context.fill('evenodd');
}

/** Colour, offsets, blur and spread, as computed styles order them. */
const SHADOW = /^(.*\)) (\S+)px (\S+)px (\S+)px (\S+)px$/;
/** What casts a shadow is drawn this far away, so that only the shadow lands. */
const AWAY = 10_000;

/** Paints the shadow around the box; nothing of it lies under the box itself. */
export function castShadow(
  context: CanvasRenderingContext2D,
  style: CSSStyleDeclaration,
  { left, top, width, height }: Box,
  r: Radii,
): void {
  if (style.boxShadow === 'none') return;
  // The canvas doesn't scale its shadows with what casts them.
  const { a: scale } = context.getTransform();
  for (const shadow of split(style.boxShadow).reverse()) {
    const [, colour = '', ...lengths] = SHADOW.exec(shadow) ?? [];
    const [x = 0, y = 0, blur = 0, spread = 0] = lengths.map(Number);
    if (!isSeen(colour)) continue;
    context.save();
    roundRect(context, left, top, width, height, r);
    context.rect(left - AWAY / 2, top - AWAY / 2, AWAY, AWAY);
    context.clip('evenodd');
    context.shadowColor = colour;
    context.shadowOffsetX = (x + AWAY) * scale;
    context.shadowOffsetY = y * scale;
    context.shadowBlur = blur * scale;
    const grown = r.map((radius) => Math.max(0, radius + spread)) as unknown as Radii;
    roundRect(context, left - spread - AWAY, top - spread, width + 2 * spread, height + 2 * spread, grown);
    context.fill();
    context.restore();
  }
}
