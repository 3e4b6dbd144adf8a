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
