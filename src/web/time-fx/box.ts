/** An element's box as the screen shows it: its corners, border and shadow, drawn on a canvas. */
import { px } from '../ui/index.ts';
import { isSeen, split } from './colour.ts';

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
