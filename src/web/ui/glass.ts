/**
 * The bars of glass that float over a list on a phone. In the engines that can bend what lies behind an element
 * the glass is a lens, computed for each size of a bar; elsewhere the styles frost it, or the phone app lays the
 * system's own glass beneath. In a wide window and on a computer the bars are flat.
 */
import { perFrame, qsa } from './dom.ts';
import { LEAST, lens } from './glass-lens.ts';
import { phone } from './phone.ts';

type Mode = 'ios' | 'svg' | 'css';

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

  const changed = perFrame(() => {
    const plain = flat();
    if (mode === 'ios') report();
    else if (mode === 'svg' && !plain) for (const bar of bars) lens(bar);
  });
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
