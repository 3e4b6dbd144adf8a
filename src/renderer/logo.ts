/** The logo, two glass orbs, and the word beside it. */
import { nid } from './ids.ts';
import { html, type Markup, raw } from './markup.ts';

/** The two orbs on their grid of 64 units, each for itself, and the gradients that both need once. */
export function logoParts(): { defs: Markup; big: Markup; small: Markup } {
  const [big, small, gloss] = [nid('lg'), nid('lg'), nid('lg')];
  return {
    defs: raw(
      `<defs><radialGradient id="${big}" cx="38%" cy="30%" r="75%"><stop offset="0" stop-color="#bff3ff"/><stop offset=".35" stop-color="#3fc0f0"/><stop offset=".8" stop-color="#0a6fc4"/><stop offset="1" stop-color="#064a92"/></radialGradient>` +
        `<radialGradient id="${small}" cx="35%" cy="30%" r="75%"><stop offset="0" stop-color="#fff2b8"/><stop offset=".4" stop-color="#ffb23a"/><stop offset=".85" stop-color="#ef6a0c"/><stop offset="1" stop-color="#b94a05"/></radialGradient>` +
        `<linearGradient id="${gloss}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".95"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient></defs>`,
    ),
    big: raw(
      `<circle cx="28" cy="36" r="20" fill="url(#${big})"/><ellipse cx="25" cy="26" rx="12" ry="7" fill="url(#${gloss})"/>` +
        `<path d="M19 41Q28 48 37 41" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".9"/>`,
    ),
    small: raw(
      `<circle cx="49" cy="17" r="10" fill="url(#${small})"/><ellipse cx="47" cy="12.5" rx="5.6" ry="3.4" fill="url(#${gloss})"/>`,
    ),
  };
}

export function logoShapes(): Markup {
  const { defs, big, small } = logoParts();
  return html`${defs}${big}${small}`;
}

export function logoSVG(size = 40): Markup {
  return html`<svg width="${size}" height="${size}" viewBox="0 0 64 64" aria-hidden="true">${logoShapes()}</svg>`;
}

export function wordmark(size = 22): Markup {
  return html`<span class="wordmark" style="font-size:${size}px"><b>xavo</b><span>radovoriz</span></span>`;
}
