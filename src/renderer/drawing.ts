/** What the program's own drawings share. */
import { type Markup, raw } from './markup.ts';

const NAMESPACE = 'xmlns="http://www.w3.org/2000/svg"';

/** The ground of a built-in picture: a square of 96 units under light from above. */
export function bg(id: string, top: string, bottom: string): Markup {
  return raw(
    `<defs><linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs><rect width="96" height="96" fill="url(#${id})"/>`,
  );
}

/** A drawing as the address of a picture. Outside a page a drawing must name its namespace itself. */
export function svgSrc(drawing: Markup): string {
  const text = drawing.toString();
  const whole = text.includes(NAMESPACE) ? text : text.replace('<svg', `<svg ${NAMESPACE}`);
  return `data:image/svg+xml;charset=utf-8,${encodeURIComponent(whole)}`;
}

/** A stroke with rounded ends. */
export function line(d: string, colour: string, width: number): string {
  return `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

export function shape(d: string, fill: string, edge = '', width = 1.4): string {
  const outline = edge ? ` stroke="${edge}" stroke-width="${width}" stroke-linejoin="round"` : '';
  return `<path d="${d}" fill="${fill}"${outline}/>`;
}

export function oval(x: number, y: number, rx: number, ry: number, fill: string, more = ''): string {
  return `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${more && ` ${more}`}/>`;
}

export function disc(x: number, y: number, r: number, fill: string, more = ''): string {
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${more && ` ${more}`}/>`;
}

export function turned(transform: string, ...shapes: string[]): string {
  return `<g transform="${transform}">${shapes.join('')}</g>`;
}

export function faint(opacity: number, shapes: string): string {
  return `<g opacity="${opacity}">${shapes}</g>`;
}

/** The same shapes again, seen in a mirror that stands in the middle of a grid. */
export function both(shapes: string, width = 64): string {
  return shapes + turned(`matrix(-1 0 0 1 ${width} 0)`, shapes);
}

export const stop = (at: number, colour: string, opacity = 1): string =>
  `<stop offset="${at}" stop-color="${colour}"${opacity < 1 ? ` stop-opacity="${opacity}"` : ''}/>`;

export function rg(id: string, a: string, b: string, c: string, cx = '35%', cy = '30%'): string {
  return `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="80%">${stop(0, a)}${stop(0.5, b)}${stop(1, c)}</radialGradient>`;
}

export function lg(id: string, a: string, b: string, vertical = true): string {
  return `<linearGradient id="${id}" x1="0" y1="0" x2="${vertical ? 0 : 1}" y2="${vertical ? 1 : 0}">${stop(0, a)}${stop(1, b)}</linearGradient>`;
}

/** The corners of a star of n points around (x, y), or of a polygon when both radii are one. */
export function corners(x: number, y: number, n: number, outer: number, inner = outer): string {
  const all = inner === outer ? n : n * 2;
  const points = Array.from({ length: all }, (_, i) => {
    const r = i % 2 && inner !== outer ? inner : outer;
    const turn = (i / all) * 2 * Math.PI;
    return `${(x + r * Math.sin(turn)).toFixed(1)} ${(y - r * Math.cos(turn)).toFixed(1)}`;
  });
  return `M${points.join('L')}Z`;
}

/** A football seen on one of its dark pentagons, whose seams lead to the next ones at the edge. */
export function football(x: number, y: number, r: number, fill: string): string {
  const dark = '#23272e';
  const fifths = Array.from({ length: 5 }, (_, i) =>
    turned(
      `rotate(${i * 72})`,
      line('M0-.38V-.72', dark, 0.07),
      shape('M0-.68L.3-.8 .26-.94Q0-1.02-.26-.94L-.3-.8Z', dark),
    ),
  );
  return (
    disc(x, y, r, fill, `stroke="${dark}" stroke-width="${(r * 0.055).toFixed(2)}"`) +
    turned(`translate(${x} ${y}) scale(${r})`, ...fifths, shape(corners(0, 0, 5, 0.51), dark, dark, 0.05))
  );
}
