/**
 * The bars of glass that float over a list on a phone. In the engines that can bend what lies behind an element
 * the glass is a lens, computed for each size of a bar; elsewhere the styles frost it, or the phone app lays the
 * system's own glass beneath. In a wide window and on a computer the bars are flat.
 */
import { qsa } from './dom.ts';

type Mode = 'ios' | 'svg' | 'css';

/** The width of the bevel, how far its very rim bends, and how much the flat middle magnifies. */
const BEVEL = 16;
const BEND = 14;
const LENS = 0.08;
/** Red bends most, blue least. */
const SPREAD = [1, 0.88, 0.76] as const;
const K = 0.9;
const LEAST = 8;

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

function lens(bar: HTMLElement): void {
  const w = Math.round(bar.offsetWidth);
  const h = Math.round(bar.offsetHeight);
  const size = `${w}x${h}`;
  if (w < LEAST || h < LEAST || bar.dataset.lgSize === size) return;
  bar.dataset.lgSize = size;
  const id = `xavo-lg-${size}`;
  if (!document.getElementById(id)) makeFilter(id, w, h);
  bar.style.setProperty('--lg-lens', `url(#${id})`);
}

interface PhoneBridge {
  post(name: string, body: unknown): void;
}

function phone(): PhoneBridge | undefined {
  const bridge: unknown = Reflect.get(globalThis, 'XavoNative');
  return typeof bridge === 'object' && bridge && typeof Reflect.get(bridge, 'post') === 'function'
    ? (bridge as PhoneBridge)
    : undefined;
}

function chooseMode(): Mode {
  if (phone()) return Reflect.get(globalThis, 'XAVO_GLASS') ? 'ios' : 'css';
  const agent = navigator.userAgent;
  return /Chrom(?:e|ium)\/\d/.test(agent) && !/iPhone|iPad|iPod/.test(agent) ? 'svg' : 'css';
}

const BARS = '.lg:not(.icon)';
const REPORT_MS = 2500;

/** Chooses the glass for the life of the page and keeps every bar supplied, also those that come later. */
export function startGlass(): void {
  const root = document.documentElement;
  const wide = matchMedia('(min-width: 768px)');
  const solid = matchMedia('(prefers-reduced-transparency: reduce)').matches;
  const mode = chooseMode();
  root.classList.add(`glass-${solid ? 'css' : mode}`);

  const bars = new Set<HTMLElement>();
  const sizes = 'ResizeObserver' in globalThis ? new ResizeObserver(() => changed()) : undefined;
  let waiting = false;
  let sent = '';

  const flat = () => {
    const on = root.classList.contains('desktop') || wide.matches;
    root.classList.toggle('lg-flat', on);
    return on;
  };

  const report = (force = false) => {
    if (document.hidden) return;
    const rects = flat()
      ? []
      : [...bars]
          .map((bar) => ({ box: bar.getBoundingClientRect(), style: getComputedStyle(bar) }))
          .filter(
            ({ box, style }) => box.width >= LEAST && box.height >= LEAST && style.visibility !== 'hidden',
          )
          .map(({ box }) => {
            const [x, y, w, h] = [box.x, box.y, box.width, box.height].map((v) => Math.round(v * 10) / 10);
            return { x, y, w, h };
          });
    const text = JSON.stringify(rects);
    if (!force && text === sent) return;
    sent = text;
    try {
      phone()?.post('glass', { rects });
    } catch {
      // the next report tries again
    }
  };

  const update = () => {
    waiting = false;
    const plain = flat();
    if (mode === 'ios') report();
    else if (mode === 'svg' && !plain) for (const bar of bars) lens(bar);
  };
  const changed = () => {
    if (waiting) return;
    waiting = true;
    requestAnimationFrame(update);
  };
  const scan = () => {
    const now = new Set(qsa(BARS));
    for (const bar of bars)
      if (!now.has(bar)) {
        bars.delete(bar);
        sizes?.unobserve(bar);
      }
    for (const bar of now)
      if (!bars.has(bar)) {
        bars.add(bar);
        sizes?.observe(bar);
      }
    changed();
  };
  const holdsBar = (node: Node) =>
    node instanceof Element && (node.matches(BARS) || node.querySelector(BARS) !== null);

  flat();
  scan();
  new MutationObserver((records) => {
    if (records.some((r) => [...r.addedNodes, ...r.removedNodes].some(holdsBar))) scan();
    else if (records.some((r) => r.type === 'attributes')) changed();
  }).observe(document.body, {
    childList: true,
    subtree: true,
    attributes: true,
    attributeFilter: ['hidden'],
  });
  wide.addEventListener('change', changed);
  if (mode === 'ios') reportAlways(report, solid);
}

/** The phone's glass lies under the page: it must follow every movement of the bars. */
function reportAlways(report: (force: boolean) => void, solid: boolean): void {
  const soon = (ms: number) => () => setTimeout(report, ms, true);
  addEventListener('transitionend', soon(60), true);
  addEventListener('animationend', soon(60), true);
  addEventListener('resize', soon(250));
  setInterval(report, REPORT_MS, true);
  addEventListener('xavo-native', (event) => {
    const detail: unknown = event instanceof CustomEvent ? event.detail : undefined;
    if (typeof detail !== 'object' || !detail) return;
    const type = Reflect.get(detail, 'type');
    if (type === 'active') soon(300)();
    if (type === 'glass')
      document.documentElement.classList.toggle('glass-on', Reflect.get(detail, 'ok') === true && !solid);
  });
}
