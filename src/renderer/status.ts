/** The names and colours of being there, and the small glass orb that shows them. */
import type { ShownStatus } from '../shared/contract/payloads.ts';
import { type TextKey, tr } from '../shared/i18n/index.ts';
import { shade } from './colour.ts';
import { nid } from './ids.ts';
import { html, type Markup, raw } from './markup.ts';

export interface StatusLook {
  readonly label: TextKey;
  readonly color: string;
}

const GREEN = '#3cbf2a';
const RED = '#e0262b';
const AMBER = '#f39a12';
const GREY = '#9aa3ad';

export const STATUS: Readonly<Record<ShownStatus, StatusLook>> = {
  online: { label: 'Online', color: GREEN },
  busy: { label: 'Busy', color: RED },
  brb: { label: 'Be right back', color: AMBER },
  away: { label: 'Away', color: AMBER },
  phone: { label: 'On the phone', color: RED },
  lunch: { label: 'Out to lunch', color: AMBER },
  invisible: { label: 'Appear offline', color: GREY },
  offline: { label: 'Offline', color: GREY },
};

/** The name and colour of a status; anything unknown is offline. */
export function statusLook(status: string | null | undefined): StatusLook {
  return Object.hasOwn(STATUS, status ?? '') ? STATUS[status as ShownStatus] : STATUS.offline;
}

const GLYPHS: Readonly<Record<string, string>> = {
  [AMBER]:
    '<path d="M8 4.2V8l2.6 1.6" fill="none" stroke="#fff" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>',
  [RED]: '<rect x="4.2" y="7" width="7.6" height="2" rx="1" fill="#fff"/>',
};

export function statusOrb(status: string, size = 14): Markup {
  const { label, color } = statusLook(status);
  const id = nid('so');
  return html`<svg class="orb" width="${size}" height="${size}" viewBox="0 0 16 16" role="img" aria-label="${tr(label)}"><defs><radialGradient id="${id}" cx="40%" cy="35%" r="70%"><stop offset="0" stop-color="#fff" stop-opacity=".95"/><stop offset=".25" stop-color="${color}"/><stop offset="1" stop-color="${shade(color, -0.35)}"/></radialGradient></defs><circle cx="8" cy="8" r="7" fill="url(#${id})" stroke="${shade(color, -0.45)}" stroke-width=".8"/>${raw(GLYPHS[color] ?? '')}<ellipse cx="7" cy="5" rx="3.6" ry="2" fill="#fff" opacity=".55"/></svg>`;
}
