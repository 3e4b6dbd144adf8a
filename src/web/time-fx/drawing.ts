/** An icon of the page as the screen shows it, drawn on a canvas. */
import { px } from '../ui/index.ts';
import type { Box } from './box.ts';

const SHAPES = 'path, circle, rect, ellipse, line, polyline, polygon';

const numberOf = (shape: Element, name: string) => px(shape.getAttribute(name) ?? '');

/** The shape's outline; null where it has none that can be drawn. */
function outline(shape: Element): Path2D | null {
  const at = (name: string) => numberOf(shape, name);
  const path = new Path2D();
  switch (shape.localName) {
    case 'path':
      return new Path2D(shape.getAttribute('d') ?? '');
    case 'circle':
      path.arc(at('cx'), at('cy'), at('r'), 0, 2 * Math.PI);
      return path;
    case 'ellipse':
      path.ellipse(at('cx'), at('cy'), at('rx'), at('ry'), 0, 0, 2 * Math.PI);
      return path;
    case 'rect':
      path.rect(at('x'), at('y'), at('width'), at('height'));
      return path;
    case 'line':
      path.moveTo(at('x1'), at('y1'));
      path.lineTo(at('x2'), at('y2'));
      return path;
    default: {
      const places = (shape.getAttribute('points') ?? '').split(/[\s,]+/).filter(Boolean);
      for (let i = 0; i + 1 < places.length; i += 2)
        path.lineTo(px(places[i] ?? ''), px(places[i + 1] ?? ''));
      if (shape.localName === 'polygon') path.closePath();
      return path;
    }
  }
}

/** `colour` is the colour of the words around it. */
export function drawSVG(context: CanvasRenderingContext2D, svg: SVGElement, box: Box, colour: string): void {
  const [x = 0, y = 0, w = 0, h = 0] = (svg.getAttribute('viewBox') ?? '0 0 24 24')
    .split(/[\s,]+/)
    .map(Number);
  context.save();
  context.translate(box.left, box.top);
  // Arrows with a reading direction are mirrored where words run from the right.
  if (getComputedStyle(svg).transform.startsWith('matrix(-1')) {
    context.translate(box.width, 0);
    context.scale(-1, 1);
  }
  context.scale(box.width / (w || 24), box.height / (h || 24));
  context.translate(-x, -y);
  const ink = (paint: string) => (paint.toLowerCase() === 'currentcolor' ? colour : paint);
  for (const shape of svg.querySelectorAll(SHAPES)) {
    const style = getComputedStyle(shape);
    if (style.display === 'none' || style.visibility === 'hidden') continue;
    let path: Path2D | null = null;
    try {
      path = outline(shape);
    } catch {
      // A shape that can't be built is no reason to leave out the others.
    }
    if (!path) continue;
    context.save();
    context.globalAlpha *= Number(style.opacity);
    if (style.fill !== 'none' && !/line$/.test(shape.localName)) {
      context.fillStyle = ink(style.fill);
      context.fill(path, style.fillRule === 'evenodd' ? 'evenodd' : 'nonzero');
    }
    const wide = Number.parseFloat(style.strokeWidth);
    if (style.stroke !== 'none' && wide !== 0) {
      context.strokeStyle = ink(style.stroke);
      context.lineWidth = wide || 1;
      context.lineCap = (style.strokeLinecap || 'butt') as CanvasLineCap;
      context.lineJoin = (style.strokeLinejoin || 'miter') as CanvasLineJoin;
      if (style.strokeDasharray !== 'none') {
        context.setLineDash(style.strokeDasharray.split(/[\s,]+/).map(px));
        context.lineDashOffset = px(style.strokeDashoffset);
      }
      context.stroke(path);
    }
    context.restore();
  }
  context.restore();
}
