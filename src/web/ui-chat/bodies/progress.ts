/** What photos, videos and voice messages show while they are on their way, and once they are gone. */
import { clamp } from '../../../renderer/curves.ts';
import type { TextKey } from '../../../shared/i18n/index.ts';
import { html, type Markup, toast, tr } from '../../ui/index.ts';

export const EXPIRED: TextKey = 'Expired: media stays in the cloud for 48h.';

/** A tap on it found nothing to show or play. */
export const cantOpen = (gone: boolean): void =>
  gone ? toast(tr(EXPIRED)) : toast(tr("Couldn't open right now."), { kind: 'error' });

const AROUND = 2 * Math.PI * 26;

/** How much of a file has moved; turning while nobody knows. */
export function progressRing(progress = 0, spinning = false): Markup {
  const open = spinning ? 0.72 : 1 - clamp(progress, 0.03);
  return html`<svg class="ring-progress${spinning ? ' spin' : ''}" viewBox="0 0 58 58" aria-hidden="true"><circle cx="29" cy="29" r="26"/><circle cx="29" cy="29" r="26" stroke-dasharray="${AROUND.toFixed(2)}" stroke-dashoffset="${(AROUND * open).toFixed(2)}"/></svg>`;
}
