import { readFileSync } from 'node:fs';
import { afterEach, beforeAll, expect, test } from 'vitest';
import type { ShellPlatform } from '../../shared/contract/shell.ts';
import { add, set, tr } from '../../shared/i18n/index.ts';
import type { MenuItem } from '../platform/platform.ts';
import { type Deeds, menuBar } from './menus.ts';
import { trayModel } from './tray.ts';

let done: string[] = [];
const deeds: Deeds = {
  show: () => done.push('show'),
  open: (action) => done.push(action),
  choose: (status) => done.push(`status ${status}`),
  checkUpdates: () => done.push('updates'),
  quit: () => done.push('quit'),
};
beforeAll(() => add('ar', JSON.parse(readFileSync('src/shared/i18n/tables/ar.json', 'utf8'))));
afterEach(() => {
  done = [];
  set('en');
});

/** A menu in a line: keys after "=", what an item does after ">", "|" for a line between. */
const written = (items: MenuItem[] = []): string =>
  items
    .map(({ type, label, role, accelerator, click }) => {
      if (type === 'separator') return '|';
      done = [];
      click?.();
      const key = accelerator?.replace('CmdOrCtrl+', '=') ?? '';
      return `${label}${key}${role ? `>${role}` : done.map((deed) => `>${deed}`)}`;
    })
    .join(' ');

const EDIT = 'Undo>undo Redo>redo | Cut>cut Copy>copy Paste>paste Select all>selectAll';
const CONTACTS = 'Invite a friend=N>invite New group>group New event>event | My access key>key';
const WINDOW = 'Conversations=1>chats Contacts=2>people You=3>me | Minimize>minimize Close window>close';
const FILE = 'Settings...=,>me Check for Updates...>updates | Quit Xavo Radovoriz=Q>quit';

test.each<[ShellPlatform, string[]]>([
  [
    'mac',
    [
      'Xavo Radovoriz',
      'About Xavo Radovoriz>about Check for Updates...>updates | Settings...=,>me | Hide Xavo Radovoriz>hide Hide others>hideOthers Show all>unhide | Quit Xavo Radovoriz=Q>quit',
      'Edit',
      EDIT,
      'Contacts',
      CONTACTS,
      'Window',
      `${WINDOW} Zoom>zoom Full screen>togglefullscreen`,
    ],
  ],
  ['windows', ['File', FILE, 'Edit', EDIT, 'Contacts', CONTACTS, 'Window', WINDOW]],
  ['linux', ['File', FILE, 'Edit', EDIT, 'Contacts', CONTACTS, 'Window', WINDOW]],
])('the menu bar on %s', (system, expected) => {
  const bar = menuBar(system, deeds);
  expect(bar.flatMap(({ label, submenu }) => [label, written(submenu)])).toEqual(expected);
  set('ar');
  const [first, edit] = menuBar(system, deeds);
  expect(first?.label).toBe(system === 'mac' ? 'Xavo Radovoriz' : tr('File'));
  expect(edit?.label).toMatch(/^\p{Script=Arabic}+$/u);
});

test.each([
  ['online', 0, 'online', 'Online', 'Online'],
  ['busy', 3, 'busy', 'Busy (3)', 'Busy'],
  ['away', 0, 'away', 'Away', 'Away'],
  ['invisible', 1, 'offline', 'Appear offline (1)', 'Appear offline'],
  ['constructor', 0, 'online', 'Online', undefined],
])('the tray of somebody who is "%s" with %i unread', (status, unread, picture, tip, marked) => {
  const tray = trayModel({ account: 'ab', status, unread }, deeds);
  expect(tray).toMatchObject({ picture, tip: `Xavo Radovoriz: ${tip}` });
  expect(tray.menu.filter(({ checked }) => checked).map(({ label }) => label)).toEqual(
    marked ? [marked] : [],
  );
  expect(written(tray.menu)).toBe(
    'Open Xavo Radovoriz>show | Online>status online Busy>status busy Be right back>status brb Away>status away On the phone>status phone Out to lunch>status lunch Appear offline>status invisible | Check for Updates...>updates Quit Xavo Radovoriz>quit',
  );
});

test('signed out, the tray is offline and offers no status', () => {
  const { picture, tip, menu } = trayModel({ account: '', status: 'busy', unread: 0 }, deeds);
  expect([picture, tip]).toEqual(['offline', 'Xavo Radovoriz: Offline']);
  const statuses = menu.filter(({ checked }) => checked !== undefined);
  expect(statuses).toHaveLength(7);
  // A radio menu without a mark would get one from the platform.
  expect(statuses.some(({ checked, enabled, type }) => checked || enabled || type === 'radio')).toBe(false);
});
