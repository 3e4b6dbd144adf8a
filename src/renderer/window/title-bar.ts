import { type TextKey, tr } from '../../shared/i18n/index.ts';
import { logoSVG } from '../logo.ts';
import { html, type Markup, raw } from '../markup.ts';
import type { WindowAction } from './door.ts';

const BUTTONS: readonly (readonly [WindowAction, TextKey, Markup])[] = [
  ['min', 'Minimize', raw('<rect x="1" y="7" width="8" height="2" rx=".5"/>')],
  [
    'max',
    'Maximize',
    raw('<rect x="1.5" y="1.5" width="7" height="7" rx="1" fill="none" stroke="currentColor"/>'),
  ],
  [
    'close',
    'Close',
    raw('<path d="m1.5 1.5 7 7m0-7-7 7" fill="none" stroke="currentColor" stroke-width="1.6"/>'),
  ],
];

/** The title bar of a frameless window: its handle, and buttons that the page's glue listens to. */
export function chrome(title: string, { min = true, max = true } = {}): Markup {
  const shown = { min, max, close: true };
  const buttons = BUTTONS.filter(([action]) => shown[action]).map(([action, label, drawing]) => {
    const name = tr(label);
    return html`<button type="button" data-win="${action}" title="${name}" aria-label="${name}"><svg width="10" height="10" viewBox="0 0 10 10" fill="currentColor" aria-hidden="true">${drawing}</svg></button>`;
  });
  return html`<header class="titlebar">${logoSVG(18)}<b>${title}</b>${buttons}</header>`;
}
