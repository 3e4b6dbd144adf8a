/** The lens of a glass bar: a filter that bends what lies behind it, for each size of a bar. */

/** A smaller bar has no glass. */
export const LEAST = 8;

/** The width of the bevel, how far its very rim bends, and how much the flat middle magnifies. */
const BEVEL = 16;
const BEND = 14;
const LENS = 0.08;
/** Red bends most, blue least. */
const SPREAD = [1, 0.88, 0.76] as const;
const K = 0.9;

interface LensMap {
  pixels: Uint8ClampedArray<ArrayBuffer>;
  /** The displacement that the map's full range stands for. */
  scale: number;
}

/** Where each pixel of a bar shows what lies behind it: red the way across, green the way down, 128 for none. */
export function lensMap(w: number, h: number): LensMap {
  const r = Math.min(w, h) / 2;
  const band = Math.min(0.75 * r, BEVEL);
  const cy = h / 2;
  const most = BEND + LENS * r;
  const top = 1 / Math.sqrt(1 - K);
  const shade = (d: number) => Math.round(128 + 127 * Math.max(-1, Math.min(1, d / most)));
  const pixels = new Uint8ClampedArray(w * h * 4);
  for (let y = 0, i = 0; y < h; y++) {
    for (let x = 0; x < w; x++, i += 4) {
      const px = x + 0.5;
      const py = y + 0.5;
      // From the nearest point of the bar's middle line outwards.
      const ox = px - Math.max(r, Math.min(px, w - r));
      const oy = py - cy;
      const dist = Math.hypot(ox, oy) || 0.000001;
      const depth = r - dist;
      let dx = 0;
      let dy = -oy * LENS;
      if (depth < band) {
        const u = 1 - Math.max(0, depth) / band;
        const m = (BEND * u) / Math.sqrt(1 - K * u * u) / top;
        dx -= (ox / dist) * m;
        dy -= (oy / dist) * m;
      }
      pixels[i] = shade(dx);
      pixels[i + 1] = shade(dy);
      pixels[i + 2] = 128;
      pixels[i + 3] = 255;
    }
  }
  return { pixels, scale: 2 * most };
}

const SVG = 'http://www.w3.org/2000/svg';

function add(parent: Element, name: string, attributes: Record<string, string | number>): Element {
  const node = document.createElementNS(SVG, name);
  for (const [key, value] of Object.entries(attributes)) node.setAttribute(key, String(value));
  parent.append(node);
  return node;
}

/** One hidden drawing holds the filters of all sizes. */
let shelf: Element | undefined;

function makeFilter(id: string, w: number, h: number): void {
  const { pixels, scale } = lensMap(w, h);
  const canvas = document.createElement('canvas');
  canvas.width = w;
  canvas.height = h;
  canvas.getContext('2d')?.putImageData(new ImageData(pixels, w, h), 0, 0);

  shelf ??= add(document.body, 'svg', {
    width: 0,
    height: 0,
    'aria-hidden': 'true',
    style: 'position:absolute;pointer-events:none',
  });
  const whole = { x: 0, y: 0, width: w, height: h };
  const filter = add(shelf, 'filter', {
    id,
    ...whole,
    filterUnits: 'userSpaceOnUse',
    primitiveUnits: 'userSpaceOnUse',
    'color-interpolation-filters': 'sRGB',
  });
  add(filter, 'feImage', {
    href: canvas.toDataURL(),
    ...whole,
    preserveAspectRatio: 'none',
    result: 'map',
  });
  SPREAD.forEach((share, colour) => {
    add(filter, 'feDisplacementMap', {
      in: 'SourceGraphic',
      in2: 'map',
      scale: (scale * share).toFixed(2),
      xChannelSelector: 'R',
      yChannelSelector: 'G',
    });
    const keep = [0, 1, 2].map((row) =>
      [0, 1, 2, 3, 4].map((column) => Number(row === colour && column === colour)).join(' '),
    );
    add(filter, 'feColorMatrix', { values: `${keep.join(' ')} 0 0 0 1 0`, result: `c${colour}` });
  });
  const sum = { operator: 'arithmetic', k1: 0, k2: 1, k3: 1, k4: 0 };
  add(filter, 'feComposite', { in: 'c0', in2: 'c1', ...sum, result: 'rg' });
  add(filter, 'feComposite', { in: 'rg', in2: 'c2', ...sum });
}

/** Gives a bar the lens of its size. */
export function lens(bar: HTMLElement): void {
  const w = Math.round(bar.offsetWidth);
  const h = Math.round(bar.offsetHeight);
  const size = `${w}x${h}`;
  if (w < LEAST || h < LEAST || bar.dataset.lgSize === size) return;
  bar.dataset.lgSize = size;
  const id = `xavo-lg-${size}`;
  if (!document.getElementById(id)) makeFilter(id, w, h);
  bar.style.setProperty('--lg-lens', `url(#${id})`);
}
