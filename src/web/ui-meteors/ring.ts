/** How old meteors are, and the ring around whoever has some: an arc for each. */
import { avatar, html, type Markup, tr } from '../ui/index.ts';

/** In words: "now", minutes, hours. */
export function ago(ms: number): string {
  const seconds = Math.max(0, (Date.now() - ms) / 1000);
  if (seconds < 60) return tr('now');
  const hours = seconds >= 3600;
  return tr(hours ? '{n} h ago' : '{n} min ago', { n: Math.floor(seconds / (hours ? 3600 : 60)) });
}

const RADIUS = 27;
const ROUND = 2 * Math.PI * RADIUS;
const GAP = 4;

/** The colours of the arcs not seen yet, once for all rings; the turn undoes that of the arcs. */
export const LIGHT = html`<svg width="0" height="0" style="position:absolute" aria-hidden="true"><linearGradient id="metLight" x2="1" y2="1" gradientTransform="rotate(90 .5 .5)"><stop stop-color="#3fd0ff"/><stop offset=".55" stop-color="#7a6bff"/><stop offset="1" stop-color="#e85bd8"/></linearGradient></svg>`;

export interface Ring {
  face: string | null;
  name: string;
  items: readonly { seen?: boolean }[];
  /** Nobody's own ring ever goes out. */
  mine?: boolean;
}

/** The arcs begin at the top and go clockwise, the oldest meteor first. */
export function ringAvatar({ face, name, items, mine }: Ring): Markup {
  const share = ROUND / Math.max(1, items.length);
  const length = Math.max(1, share - (items.length > 1 ? GAP : 0));
  const arcs = items.map(({ seen }, i) => {
    const look =
      seen && !mine
        ? html`stroke="var(--ink-3)" stroke-opacity=".75" stroke-width="2"`
        : html`stroke="url(#metLight)" stroke-width="2.6" stroke-linecap="round"`;
    return html`<circle cx="30" cy="30" r="${RADIUS}" fill="none" ${look} stroke-dasharray="${length.toFixed(2)} ${ROUND.toFixed(2)}" stroke-dashoffset="${(-i * share).toFixed(2)}" transform="rotate(-90 30 30)"/>`;
  });
  return html`<span class="mring" aria-hidden="true">${arcs.length > 0 && html`<svg viewBox="0 0 60 60">${arcs}</svg>`}${avatar({ face, name, size: 50 })}</span>`;
}
