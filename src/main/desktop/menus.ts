/** The menus of the program, for each system and in the language of the moment. */
import type { MenuAction } from '../../shared/contract/host.ts';
import type { ShellPlatform } from '../../shared/contract/shell.ts';
import { type TextKey, tr } from '../../shared/i18n/index.ts';
import type { MenuItem, MenuRole } from '../platform/platform.ts';

/** What menus and tray can do. */
export interface Deeds {
  show(): void;
  /** Shows the messenger and what the action names in it. */
  open(action: MenuAction): void;
  choose(status: string): void;
  checkUpdates(): void;
  quit(): void;
}

export const LINE: MenuItem = { type: 'separator' };
const own = (role: MenuRole, label: TextKey): MenuItem => ({ role, label: tr(label) });
const invite = ({ open }: Deeds): MenuItem => ({ label: tr('Invite a friend'), click: () => open('invite') });

export function menuBar(system: ShellPlatform, deeds: Deeds): MenuItem[] {
  const mac = system === 'mac';
  const { open, checkUpdates, quit } = deeds;
  const item = (label: TextKey, action: MenuAction, key?: string): MenuItem => ({
    label: tr(label),
    ...(key && { accelerator: `CmdOrCtrl+${key}` }),
    click: () => open(action),
  });
  const updates: MenuItem = { label: tr('Check for Updates...'), click: checkUpdates };
  const settings = item('Settings...', 'me', ',');
  const end: MenuItem = { label: tr('Quit Xavo Radovoriz'), accelerator: 'CmdOrCtrl+Q', click: quit };

  const first: MenuItem = mac
    ? {
        label: 'Xavo Radovoriz',
        submenu: [
          item('About Xavo Radovoriz', 'about'),
          updates,
          LINE,
          settings,
          LINE,
          own('hide', 'Hide Xavo Radovoriz'),
          own('hideOthers', 'Hide others'),
          own('unhide', 'Show all'),
          LINE,
          end,
        ],
      }
    : { label: tr('File'), submenu: [settings, updates, LINE, end] };
  return [
    first,
    {
      label: tr('Edit'),
      submenu: [
        own('undo', 'Undo'),
        own('redo', 'Redo'),
        LINE,
        own('cut', 'Cut'),
        own('copy', 'Copy'),
        own('paste', 'Paste'),
        own('selectAll', 'Select all'),
      ],
    },
    {
      label: tr('Contacts'),
      submenu: [
        { ...invite(deeds), accelerator: 'CmdOrCtrl+N' },
        item('New group', 'group'),
        item('New event', 'event'),
        LINE,
        item('My access key', 'key'),
      ],
    },
    {
      label: tr('Window'),
      submenu: [
        item('Conversations', 'chats', '1'),
        item('Contacts', 'people', '2'),
        item('You', 'me', '3'),
        LINE,
        own('minimize', 'Minimize'),
        own('close', 'Close window'),
        ...(mac ? [own('zoom', 'Zoom'), own('togglefullscreen', 'Full screen')] : []),
      ],
    },
  ];
}

export const dockMenu = (deeds: Deeds): MenuItem[] => [invite(deeds)];
