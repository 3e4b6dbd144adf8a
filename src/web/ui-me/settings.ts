/** Every setting of the You tab: what it says, what it shows, what it does, and where it is found. */
import type { StateSnapshot } from '../../shared/contract/host.ts';
import type { TextKey } from '../../shared/i18n/index.ts';
import { App, api, type IconName, mayNotify, tr } from '../ui/index.ts';
import { blockedSheet } from './blocked.ts';
import { deleteAccountFlow } from './delete-account.ts';
import { devicesSheet } from './devices.ts';
import { languageName, languageSheet } from './language.ts';
import { deleteCloudData, signOut } from './leave.ts';
import { lockSheet } from './lock-sheet.ts';
import { LOOK_ROWS, type LookRow } from './look-rows.ts';
import { enablePush } from './push.ts';
import { howSheet, lifeSheet, muteSheet, muteText } from './small-sheets.ts';
import { openLegal } from './terms.ts';
import { toneName, toneSheet } from './tones.ts';

type Words = TextKey | ((S: StateSnapshot) => string);

interface Row {
  key: string;
  icon: IconName;
  label: Words;
  /** The second line. */
  more?: TextKey;
  look?: 'red' | 'go' | 'off';
  /** Everywhere without it. */
  there?: (S: StateSnapshot) => unknown;
}
/** Written at the row's end. */
type Shown = { value?: (S: StateSnapshot) => string | number | false };

export type Setting =
  | (Row & Shown & { form: 'opens' | 'acts'; press: () => unknown })
  | (Row & Shown & { form: 'tells' })
  | (Row & { form: 'switch'; on: (S: StateSnapshot) => boolean; flip: (on: boolean) => unknown })
  | ({ form: 'look'; key: string; there?: undefined } & LookRow);

export interface Group {
  key: string;
  title?: TextKey;
  footer?: TextKey;
  rows: readonly Setting[];
}

/** How notices stand: allowed, refused, not to be had here, or still to be asked for. */
function notices({ push, native }: StateSnapshot): 'on' | 'off' | 'none' | 'ask' {
  if (mayNotify(push.permission)) return 'on';
  if (push.permission === 'denied') return 'off';
  return push.supported || native ? 'ask' : 'none';
}

export const blocked = ({ contacts }: StateSnapshot): number =>
  contacts.filter((contact) => contact.blocked).length;
export const requests = ({ contacts }: StateSnapshot): number =>
  contacts.filter((contact) => contact.pending && !contact.blocked).length;

const desktop = (S: StateSnapshot) => S.desktop;

export const GROUPS: readonly Group[] = [
  {
    key: 'invite',
    rows: [
      {
        form: 'opens',
        key: 'invite',
        icon: 'qr',
        label: 'My invite QR',
        more: 'Show or send it so someone can chat with you',
        press: () => App.inviteSheet?.(),
      },
    ],
  },
  {
    key: 'account',
    title: 'Account',
    rows: [
      {
        form: 'opens',
        key: 'key',
        icon: 'key',
        label: 'My access key',
        more: 'Your account on any device',
        press: () => App.showAccessKey?.(),
      },
      {
        form: 'opens',
        key: 'device',
        icon: 'devices',
        label: 'Use on another device',
        press: () => App.otherDeviceSheet?.(),
      },
      {
        form: 'opens',
        key: 'lock',
        icon: 'lock',
        label: 'Password and lock',
        value: ({ me }) => me.lockOn && tr('On'),
        press: lockSheet,
      },
    ],
  },
  {
    key: 'privacy',
    title: 'Privacy',
    rows: [
      {
        form: 'switch',
        key: 'receipts',
        icon: 'tick2',
        label: 'Read receipts',
        more: "If you turn this off, you also won't let others know you've played their voice messages.",
        on: ({ privacy }) => privacy.readReceipts,
        flip: (readReceipts) => api('setPrivacy', { readReceipts }),
      },
      {
        form: 'switch',
        key: 'seen',
        icon: 'clock',
        label: 'Show when I was last online',
        on: ({ privacy }) => privacy.lastSeen,
        flip: (lastSeen) => api('setPrivacy', { lastSeen }),
      },
      {
        form: 'opens',
        key: 'life',
        icon: 'timer',
        label: 'Messages last',
        value: ({ privacy }) => tr(privacy.life === 24 ? '24 hours' : '48 hours'),
        press: lifeSheet,
      },
      {
        form: 'opens',
        key: 'blocked',
        icon: 'block',
        label: 'Blocked contacts',
        value: (S) => blocked(S) || false,
        press: blockedSheet,
      },
      {
        form: 'opens',
        key: 'requests',
        icon: 'userPlus',
        label: 'Message requests',
        there: requests,
        value: requests,
        press: () => App.setTab('chats'),
      },
    ],
  },
  {
    key: 'notices',
    title: 'Notifications',
    rows: [
      {
        form: 'tells',
        key: 'push-on',
        icon: 'bell',
        label: 'Notifications',
        there: (S) => notices(S) === 'on',
        value: () => tr('Enabled'),
      },
      {
        form: 'opens',
        key: 'push-off',
        icon: 'bell',
        label: 'Notifications',
        more: 'Tap to see how to turn them on.',
        there: (S) => notices(S) === 'off',
        value: () => tr('Disabled'),
        press: enablePush,
      },
      {
        form: 'tells',
        key: 'push-none',
        icon: 'bell',
        label: 'Notifications',
        more: "This browser can't notify you while Xavo is closed.",
        look: 'off',
        there: (S) => notices(S) === 'none',
      },
      {
        form: 'opens',
        key: 'push-ask',
        icon: 'bell',
        label: 'Enable notifications',
        more: 'Get notified of messages and calls while Xavo is closed.',
        look: 'go',
        there: (S) => notices(S) === 'ask',
        press: enablePush,
      },
      {
        form: 'opens',
        key: 'tone-msg',
        icon: 'sound',
        label: 'Message sound',
        value: ({ me }) => toneName('msgTone', me),
        press: () => toneSheet('msgTone'),
      },
      {
        form: 'opens',
        key: 'tone-group',
        icon: 'users',
        label: 'Group sound',
        value: ({ me }) => toneName('groupTone', me),
        press: () => toneSheet('groupTone'),
      },
      {
        form: 'opens',
        key: 'tone-ring',
        icon: 'phone',
        label: 'Ringtone',
        value: ({ me }) => toneName('ringTone', me),
        press: () => toneSheet('ringTone'),
      },
      {
        form: 'opens',
        key: 'mute',
        icon: 'mute',
        label: 'Mute notifications',
        value: ({ me }) => muteText(me.muteUntil),
        press: muteSheet,
      },
      {
        form: 'switch',
        key: 'preview',
        icon: 'eye',
        label: 'Show preview',
        more: 'Who wrote and what they said, in the notification.',
        on: ({ me }) => me.preview,
        flip: (preview) => api('setPrefs', { preview }),
      },
      {
        form: 'switch',
        key: 'sounds',
        icon: 'sound',
        label: 'Conversation sounds',
        more: 'When sending and receiving with the conversation open.',
        on: ({ me }) => me.sounds,
        flip: (sounds) => api('setPrefs', { sounds }),
      },
      {
        form: 'switch',
        key: 'haptics',
        icon: 'vibrate',
        label: 'Vibration',
        there: () => App.touch,
        on: ({ me }) => me.haptics,
        flip: (haptics) => api('setPrefs', { haptics }),
      },
    ],
  },
  {
    key: 'look',
    title: 'Appearance',
    footer: 'Xavo also follows the text size chosen in the system.',
    rows: [
      { form: 'look', key: 'theme', ...LOOK_ROWS.theme },
      { form: 'look', key: 'wallpaper', ...LOOK_ROWS.wallpaper },
      { form: 'look', key: 'bubbles', ...LOOK_ROWS.bubbles },
      { form: 'look', key: 'size', ...LOOK_ROWS.size },
      {
        form: 'switch',
        key: 'themes',
        icon: 'palette',
        label: 'Automatic themes',
        more: "On the day of Christmas, New Year, Halloween, Valentine's Day, Easter and Carnival, every conversation wears its theme.",
        on: ({ me }) => me.autoThemes,
        flip: (autoThemes) => api('setPrefs', { autoThemes }),
      },
    ],
  },
  {
    key: 'devices',
    title: 'Audio and video',
    rows: [
      {
        form: 'opens',
        key: 'devices',
        icon: 'headset',
        label: 'Microphone, camera and speaker',
        there: (S) => !S.native,
        press: devicesSheet,
      },
    ],
  },
  {
    key: 'computer',
    title: 'Computer',
    rows: [
      {
        form: 'switch',
        key: 'music',
        icon: 'play',
        label: "Show what I'm listening to",
        more: 'The song from Apple Music or Spotify shows under your name.',
        there: (S) => S.desktop?.canMusic,
        on: (S) => S.desktop?.music === true,
        flip: (musicOn) => api('setPrefs', { musicOn }),
      },
      {
        form: 'switch',
        key: 'login',
        icon: 'devices',
        label: 'Open Xavo when the computer starts',
        there: desktop,
        on: (S) => S.desktop?.openAtLogin === true,
        flip: (openAtLogin) => api('setPrefs', { openAtLogin }),
      },
      {
        form: 'opens',
        key: 'update',
        icon: 'refresh',
        label: (S) => tr('New version: {v}', { v: S.desktop?.update ?? '' }),
        look: 'go',
        there: (S) => S.desktop?.update,
        press: () => api('checkUpdates'),
      },
      {
        form: 'opens',
        key: 'updates',
        icon: 'refresh',
        label: 'Check for updates',
        there: (S) => S.desktop && !S.desktop.update,
        value: (S) => tr('Version {v}', { v: S.desktop?.version ?? '' }),
        press: () => api('checkUpdates'),
      },
    ],
  },
  {
    key: 'language',
    title: 'Language',
    rows: [
      {
        form: 'opens',
        key: 'lang',
        icon: 'globe',
        label: 'Language',
        value: ({ me }) => languageName(me.lang),
        press: languageSheet,
      },
    ],
  },
  {
    key: 'help',
    title: 'Help',
    rows: [
      { form: 'opens', key: 'how', icon: 'help', label: 'How Xavo works', press: howSheet },
      { form: 'opens', key: 'support', icon: 'info', label: 'Support', press: () => openLegal('support') },
      { form: 'opens', key: 'terms', icon: 'doc', label: 'Terms of Use', press: () => openLegal('terms') },
      {
        form: 'opens',
        key: 'policy',
        icon: 'shield',
        label: 'Privacy Policy',
        press: () => openLegal('privacy'),
      },
    ],
  },
  {
    key: 'data',
    title: 'Data',
    rows: [
      {
        form: 'acts',
        key: 'wipe',
        icon: 'trash',
        label: 'Delete cloud data',
        more: 'History, contacts and groups saved in the cloud. What is on this device stays here.',
        press: deleteCloudData,
      },
      {
        form: 'acts',
        key: 'out',
        icon: 'logout',
        label: (S) => tr(S.desktop ? 'Sign out of this computer' : 'Sign out of this browser'),
        there: (S) => !S.native,
        press: signOut,
      },
      {
        form: 'acts',
        key: 'delete',
        icon: 'trash',
        label: 'Delete my account',
        look: 'red',
        press: deleteAccountFlow,
      },
    ],
  },
];

/** The groups as this device has them, without rows and groups that are elsewhere. */
export function settingsFor(S: StateSnapshot): Group[] {
  return GROUPS.map((group) => ({
    ...group,
    rows: group.rows.filter(({ there }) => !there || there(S)),
  })).filter(({ rows }) => rows.length);
}
