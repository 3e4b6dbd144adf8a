import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { contact, me, snapshot } from '../../../test/support/stand-in.ts';
import type { DesktopState, StateSnapshot } from '../../shared/contract/host.ts';
import { App } from '../ui/index.ts';
import { deviceList } from './devices.ts';
import { settingsFor } from './settings.ts';
import { muteText } from './small-sheets.ts';

const desktop = (more: Partial<DesktopState>): DesktopState => ({
  platform: 'windows',
  version: '2.5.0',
  music: true,
  canMusic: false,
  openAtLogin: false,
  update: null,
  ...more,
});
const granted = { permission: 'granted', registered: true, supported: true };

/** A group as one line: its title, then each row with what it shows. */
function lines(S: StateSnapshot): string[] {
  const shown = (row: ReturnType<typeof settingsFor>[number]['rows'][number]): string => {
    if (row.form === 'look') return row.key;
    const label = typeof row.label === 'string' ? row.label : row.label(S);
    if (row.form === 'switch') return `${label} ${row.on(S) ? '+' : '-'}`;
    const value = row.value?.(S);
    return value ? `${label} = ${value}` : label;
  };
  return settingsFor(S).map(({ title, rows }) => `${title ?? ''}: ${rows.map(shown).join(', ')}`);
}

const ACCOUNT = 'Account: My access key, Use on another device, Password and lock';
const PRIVACY =
  'Privacy: Read receipts +, Show when I was last online +, Messages last = 48 hours, Blocked contacts';
const TONES =
  'Message sound = Xavo, Group sound = Xavo, Ringtone = Classic, Mute notifications = Off, Show preview +, Conversation sounds +';
const LOOK = 'Appearance: theme, wallpaper, bubbles, size, Automatic themes -';
const MEDIA = 'Audio and video: Microphone, camera and speaker';
const LANGUAGE = 'Language: Language = Automatic (English)';
const HELP = 'Help: How Xavo works, Support, Terms of Use, Privacy Policy';
const INVITE = ': My invite QR';

afterEach(() => {
  App.touch = false;
});

it.each<[string, boolean, Partial<StateSnapshot>, string[]]>([
  [
    'a browser that can still be asked',
    false,
    { push: { ...granted, permission: 'default' }, me: me({ lang: 'auto' }) },
    [
      INVITE,
      ACCOUNT,
      PRIVACY,
      `Notifications: Enable notifications, ${TONES}`,
      LOOK,
      MEDIA,
      LANGUAGE,
      HELP,
      'Data: Delete cloud data, Sign out of this browser, Delete my account',
    ],
  ],
  [
    'the phone app',
    true,
    { native: true, push: { ...granted, permission: 'provisional' }, me: me({ lang: 'auto' }) },
    [
      INVITE,
      ACCOUNT,
      PRIVACY,
      `Notifications: Notifications = Enabled, ${TONES}, Vibration +`,
      LOOK,
      LANGUAGE,
      HELP,
      'Data: Delete cloud data, Delete my account',
    ],
  ],
  [
    'a Mac with a new version',
    false,
    { desktop: desktop({ canMusic: true, update: '2.6.0' }), push: granted, me: me({ lang: 'auto' }) },
    [
      INVITE,
      ACCOUNT,
      PRIVACY,
      `Notifications: Notifications = Enabled, ${TONES}`,
      LOOK,
      MEDIA,
      "Computer: Show what I'm listening to +, Open Xavo when the computer starts -, New version: 2.6.0",
      LANGUAGE,
      HELP,
      'Data: Delete cloud data, Sign out of this computer, Delete my account',
    ],
  ],
  [
    'Windows, with everything changed',
    false,
    {
      desktop: desktop({ openAtLogin: true }),
      push: granted,
      contacts: [
        contact('a', { blocked: true }),
        contact('b', { blocked: true, pending: true }),
        contact('c', { pending: true }),
      ],
      privacy: { readReceipts: false, lastSeen: false, life: 24 },
      me: me({
        lockOn: true,
        lang: 'fr',
        msgTone: 'drop',
        groupTone: 'none',
        ringTone: 'none',
        muteUntil: -1,
        preview: false,
        sounds: false,
        autoThemes: true,
      }),
    },
    [
      INVITE,
      `${ACCOUNT} = On`,
      'Privacy: Read receipts -, Show when I was last online -, Messages last = 24 hours, Blocked contacts = 2, Message requests = 1',
      'Notifications: Notifications = Enabled, Message sound = Drop, Group sound = None, Ringtone = Silent, Mute notifications = Always, Show preview -, Conversation sounds -',
      LOOK.replace('-', '+'),
      MEDIA,
      'Computer: Open Xavo when the computer starts +, Check for updates = Version 2.5.0',
      'Language: Language = Français',
      HELP,
      'Data: Delete cloud data, Sign out of this computer, Delete my account',
    ],
  ],
])('%s', (_, touch, more, expected) => {
  App.touch = touch;
  expect(lines(snapshot(more))).toEqual(expected);
});

it.each([
  [false, 'denied', true, 'Notifications = Disabled'],
  [false, 'default', false, 'Notifications'],
  [true, 'default', false, 'Enable notifications'],
])('offers notices where they can be had: phone app %s, %s, %s', (native, permission, supported, row) => {
  const S = snapshot({ native, push: { permission, supported, registered: false } });
  expect(lines(S)[3]).toBe(`Notifications: ${row}, ${TONES}`);
});

describe('the end of a silence', () => {
  beforeEach(() => {
    vi.useFakeTimers({ now: new Date(2026, 2, 4, 21, 0) });
  });
  afterEach(() => {
    vi.useRealTimers();
  });
  it.each([
    [new Date(2026, 2, 4, 22, 30).getTime(), /^Until 10:30\sPM$/],
    [new Date(2026, 2, 5, 9, 5).getTime(), /^Until Thu, Mar 5 0?9:05\sAM$/],
    [0, /^Off$/],
  ])('%i', (until, words) => {
    expect(muteText(until)).toMatch(words);
  });
});

it.each([
  [{ id: 'gone', label: 'Desk' }, 'b'],
  [{ id: 'a', label: 'Desk' }, 'a'],
  [{ id: 'gone', label: '' }, ''],
  [undefined, ''],
])('finds a saved device by its id, else by its name: %j', (saved, chosen) => {
  const device = (deviceId: string, label: string, kind: MediaDeviceKind = 'audioinput') => ({
    deviceId,
    label,
    kind,
  });
  const devices = [
    device('default', 'Default - Desk'),
    device('communications', 'Desk'),
    device('cam', 'Desk', 'videoinput'),
    device('a', ''),
    device('b', 'Desk'),
    device('c', ''),
  ];
  expect(deviceList(devices, 'mic', saved)).toEqual({
    devices: [
      { id: 'a', label: 'Microphone 1' },
      { id: 'b', label: 'Desk' },
      { id: 'c', label: 'Microphone 3' },
    ],
    chosen,
  });
});
