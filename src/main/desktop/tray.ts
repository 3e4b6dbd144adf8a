/** The orb in the tray: the person's status, what is unread, and a way to everything from anywhere. */
import { type TextKey, tr } from '../../shared/i18n/index.ts';
import type { MenuItem, Menus, Tray } from '../platform/platform.ts';
import { type Deeds, LINE } from './menus.ts';
import type { Person } from './person.ts';

type Picture = 'online' | 'busy' | 'away' | 'offline';
interface StatusLook {
  label: TextKey;
  picture: Picture;
}

/** Those that a person can choose, in the menu's order. */
const STATUSES: ReadonlyMap<string, StatusLook> = new Map<string, StatusLook>([
  ['online', { label: 'Online', picture: 'online' }],
  ['busy', { label: 'Busy', picture: 'busy' }],
  ['brb', { label: 'Be right back', picture: 'away' }],
  ['away', { label: 'Away', picture: 'away' }],
  ['phone', { label: 'On the phone', picture: 'busy' }],
  ['lunch', { label: 'Out to lunch', picture: 'away' }],
  ['invisible', { label: 'Appear offline', picture: 'offline' }],
]);
const ONLINE: StatusLook = { label: 'Online', picture: 'online' };
const OFFLINE: StatusLook = { label: 'Offline', picture: 'offline' };

interface TrayModel {
  picture: Picture;
  tip: string;
  menu: MenuItem[];
}

export function trayModel(
  { account, status, unread }: Pick<Person, 'account' | 'status' | 'unread'>,
  deeds: Deeds,
): TrayModel {
  const shown = account ? status : 'offline';
  const { label, picture } = shown === 'offline' ? OFFLINE : (STATUSES.get(shown) ?? ONLINE);
  // Where none of a menu's radio items is marked, the platform marks the first one by itself.
  const type = STATUSES.has(shown) ? 'radio' : 'normal';
  return {
    picture,
    tip: `Xavo Radovoriz: ${tr(label)}${unread ? ` (${unread})` : ''}`,
    menu: [
      { label: tr('Open Xavo Radovoriz'), click: deeds.show },
      LINE,
      ...[...STATUSES].map(
        ([key, look]): MenuItem => ({
          type,
          label: tr(look.label),
          checked: key === shown,
          enabled: account !== '',
          click: () => deeds.choose(key),
        }),
      ),
      LINE,
      { label: tr('Check for Updates...'), click: deeds.checkUpdates },
      { label: tr('Quit Xavo Radovoriz'), click: deeds.quit },
    ],
  };
}

interface TrayOptions {
  menus: Menus;
  person: Person;
  deeds: Deeds;
  pictureFile(picture: Picture): string;
  /** On a Mac a click opens the menu. */
  clickShows: boolean;
}

/** Puts the orb in its place and answers what draws it again. Some desktops have no place for it. */
export function openTray({ menus, person, deeds, pictureFile, clickShows }: TrayOptions): () => void {
  let tray: Tray;
  try {
    tray = menus.openTray(pictureFile('offline'));
  } catch {
    return () => {};
  }
  if (clickShows) tray.on('click', deeds.show);
  const draw = (): void => {
    const { picture, tip, menu } = trayModel(person, deeds);
    tray.show(pictureFile(picture), tip, menu);
  };
  person.on('change', draw);
  return draw;
}
