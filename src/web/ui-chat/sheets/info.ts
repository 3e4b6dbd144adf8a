/** What the sheets about a person and about a group have in common. Each shows how it was when it opened. */
import type { Mid } from '../../../shared/contract/ids.ts';
import type { ContactSnap, GroupSnap } from '../../../shared/contract/snapshots.ts';
import {
  actCell,
  afterSheet,
  api,
  askSilence,
  hearCells,
  hit,
  html,
  type IconName,
  icon,
  type Markup,
  type Sheet,
  sheet,
  showValue,
  tr,
} from '../../ui/index.ts';
import { galleryHTML } from '../media/gallery.ts';
import { openViewer } from '../media/open.ts';
import { themeName } from '../open/themes.ts';
import { themeSheet } from './theme.ts';

/** One of the large buttons under the picture. */
export const deedHTML = (act: string, name: IconName, label: string, off = false): Markup =>
  html`<button type="button" data-act="${act}"${off && html` disabled`}>${icon(name)}<span>${label}</span></button>`;

export const silenceHTML = ({ mute }: ContactSnap | GroupSnap): Markup =>
  mute ? deedHTML('silence', 'bell', tr('Unmute')) : deedHTML('silence', 'mute', tr('Silence'));

export const themeCell = (): Markup => actCell('theme', { icon: 'palette', label: tr('Theme') });

interface Info {
  /** The picture, the name and what else they say of themselves. */
  profile: Markup;
  /** Stands above the photos and videos, and below them. */
  above: Markup;
  below: Markup;
  /** What the buttons and rows do, by their `data-act`. */
  deeds: Readonly<Record<string, (button: HTMLElement) => unknown>>;
  /** One of its choices was made. */
  pick?: (value: string) => unknown;
}

export function infoSheet(
  chat: ContactSnap | GroupSnap,
  { profile, above, below, deeds, pick }: Info,
): Sheet {
  const { route, name, mute, theme } = chat;
  const photos = galleryHTML(route);
  const made = sheet({
    left: html`<button type="button" data-close>${tr('Close')}</button>`,
    full: true,
    cls: 'info',
    body: html`<div class="profile">${profile}</div>${above}${photos && html`<section class="group">${photos}</section>`}${below}`,
  });
  const { node, body, close } = made;
  node.setAttribute('aria-label', name);
  const row = body.querySelector('[data-act="theme"]');
  if (row) showValue(row, themeName(theme));

  const own: Info['deeds'] = {
    async silence() {
      const until = mute ? 0 : await askSilence({ title: tr('Silence') });
      if (until !== null) void api('setChat', { route, mute: until });
      close();
    },
    theme() {
      close();
      afterSheet(() => themeSheet(route));
    },
    ...deeds,
  };
  hearCells(body, {
    press: (act, button) => own[act]?.(button),
    pick: (_, value) => pick?.(value),
    final: true,
  });
  body.addEventListener('click', (event) => {
    const id = hit(event, '[data-gm]')?.dataset.gm as Mid | undefined;
    if (!id) return;
    close();
    void openViewer(id);
  });
  return made;
}
