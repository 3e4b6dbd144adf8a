/** What languages.ts walks, as code of the page: an account with something of everything, and ways to its screens. */

import type { Message } from '../../src/shared/contract/records.ts';
import type { Preview } from '../../src/shared/contract/snapshots.ts';
import type { TextKey } from '../../src/shared/i18n/index.ts';
import { qsa } from '../../src/web/ui/dom.ts';
import * as ui from '../../src/web/ui/index.ts';
import { GROUPS } from '../../src/web/ui-me/settings.ts';
import { bootRecord, contact, group, me, snapshot, standIn } from '../support/stand-in.ts';
import { message, talk } from '../support/talk.ts';

const HOUR = 3_600_000;
const now = Date.now();
const wave = 'A'.repeat(40);

const last = (more: Partial<Preview>): Preview => ({
  id: 'p',
  at: now - HOUR,
  kind: 'msg',
  mine: false,
  name: '',
  deleted: false,
  text: '',
  media: '',
  once: false,
  dur: 0,
  wink: '',
  live: false,
  call: null,
  sent: true,
  delivered: true,
  seen: false,
  played: false,
  pending: false,
  failed: false,
  ...more,
});
const call = { dir: 'in', video: true, dur: 0, result: 'missed' } as const;

const ines = contact('Ines', {
  lastSeen: now - HOUR,
  status: 'offline',
  last: now,
  preview: last({ kind: 'nudge' }),
});
const contacts = [
  ines,
  contact('Kofi', { status: 'busy', last: now - 1, preview: last({ kind: 'call', call }) }),
  contact('Rosa', {
    status: 'lunch',
    last: now - 2,
    unread: 2,
    preview: last({ kind: 'media', media: 'audio', dur: 24 }),
  }),
  contact('Noor', { status: 'brb', last: now - 3, preview: last({ mine: true, deleted: true }) }),
  contact('Hugo', {
    status: 'phone',
    last: now - 4,
    preview: last({ kind: 'media', media: 'image', once: true }),
  }),
  contact('Lena', {
    status: 'away',
    last: now - 5,
    blocked: true,
    preview: last({ kind: 'loc', live: true }),
  }),
  contact('Milo', { pending: true, last: now - 6 }),
];
const groups = [
  group('Lake', {
    last: now - 7,
    public: true,
    preview: last({ name: 'Kofi', kind: 'poll', text: 'Boat?' }),
  }),
  group('Dinner', {
    kind: 'event',
    public: true,
    host: true,
    link: 'xavo://grupo2/x',
    event: { when: now, place: 'Pier' },
    members: contacts.map(({ uid, name }) => ({ uid, name, rsvp: 'no', face: null, online: true })),
  }),
];

const said = (more: Partial<Message>): Message =>
  message({ at: now - HOUR, name: 'Ines', ...more } as never) as Message;
const messages: Message[] = [
  said({ kind: 'sys', text: '', key: 'You changed the theme to {theme}.', vars: { theme: 'New Year' } }),
  said({ kind: 'call', call: { ...call, result: 'answered', dur: 247 } }),
  said({ kind: 'call', call: { ...call, result: 'elsewhere', dir: 'out' }, mine: true }),
  said({ kind: 'call', call, mine: false }),
  said({ kind: 'media', media: { kind: 'image', n: 'a.jpg', once: true } as never }),
  said({ kind: 'media', media: { kind: 'audio', n: 'b', once: true, opened: true } as never, mine: true }),
  said({ kind: 'media', media: { kind: 'file', n: 'plan.pdf', size: 2e6, state: 'expired' } as never }),
  said({ kind: 'media', media: { kind: 'audio', n: 'c', dur: 24, wave, state: 'expired' } as never }),
  said({ deleted: true, text: '' }),
  said({
    kind: 'poll',
    poll: { q: 'Boat?', opts: [{ id: '1', t: 'Yes', by: '' }], multi: false, votes: { a: ['1'], b: ['1'] } },
  }),
  said({ kind: 'contact', card: { name: 'Sam', org: '', phones: [{ l: '', v: '1' }], emails: [] } }),
  said({
    kind: 'loc',
    loc: { lat: 1, lon: 1, acc: 20, live: now + HOUR, at: now - 5 * 60_000 } as never,
    mine: true,
  }),
  said({ kind: 'nudge', mine: true }),
  said({ kind: 'wink', wink: 'confetti' }),
  said({
    text: 'See you',
    mine: true,
    editedAt: now,
    fw: true,
    re: { n: '', mine: true, k: 'image', t: '', d: 0 } as never,
  }),
  said({ text: 'Soon', mine: true, failed: true }),
  said({ text: 'Hi', read: false }),
];

const meteor = {
  id: 'x',
  at: now - HOUR,
  until: now + HOUR,
  kind: 'image',
  thumb: null,
  dur: 0,
  w: 3,
  h: 4,
  caption: '',
} as const;
const seenBy = { uid: ines.uid, at: now, name: 'Ines', face: null };

const state = snapshot({
  meteors: {
    mine: [{ ...meteor, viewers: [seenBy, seenBy] }],
    others: [
      {
        uid: ines.uid,
        route: ines.route,
        name: 'Ines',
        face: null,
        items: [{ ...meteor, seen: false }],
        seen: false,
        last: now,
      },
    ],
  },
  contacts,
  groups,
  me: me({ hasPassword: true, lockOn: true, lang: 'auto' }),
  invite: { link: 'xavo://amigo/x', code: 'x', url: 'https://x.test/i/#x' },
  push: { permission: 'default', registered: false, supported: true },
  calls: contacts.slice(0, 3).map((who, i) => ({
    ...call,
    id: `c${i}` as never,
    route: who.route,
    name: who.name,
    face: null,
    blocked: false,
    at: now - i * 26 * HOUR,
    read: true,
    result: (['missed', 'answered', 'elsewhere'] as const)[i] ?? 'missed',
  })),
  can: { contacts: false, pick: false, places: true, ringback: true, rtc: true, voice: true },
});

const LOCK = { hasPassword: true, lockOn: true, lockMinutes: 5, locked: true, bioKind: 'touch', bioOn: true };
const press = (selector: string) => ui.qs(selector)?.click();

const photo = async (): Promise<File> => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 800 });
  canvas.getContext('2d')?.fillRect(0, 0, 600, 800);
  return new File([await new Promise<Blob>((done) => canvas.toBlob((blob) => done(blob as Blob)))], 'a.png', {
    type: 'image/png',
  });
};

export const DOORS = {
  account: () => talk(ines, messages, { state }),
  stranger: () =>
    standIn({
      boot: bootRecord({ hasAccount: false, saved: false, pendingUrl: 'xavo://amigo/x' }),
      state: null,
    }),
  locked: () => standIn({ lockInfo: LOCK, unlockBio: { error: 'no' } }),
};

const inChat = (then: () => unknown) => async () => {
  ui.App.openChat(ines.route);
  await ui.sleep(500);
  await then();
};

/** With everybody ticked: the button that counts them leaves the title less room. */
const picking = (title: TextKey, confirm: TextKey) => async () => {
  void ui.App.pickContacts?.({ title: ui.tr(title), confirm: ui.tr(confirm) });
  await ui.sleep(300);
  for (const row of qsa('[data-pick]')) row.click();
};

/** Each opens something over the frame; what isn't there yet is passed over. */
const ACCOUNT: Record<string, () => unknown> = {
  list: () => {},
  search: () => {
    const field = ui.qs<HTMLInputElement>('#tabChats input');
    if (!field) return;
    field.value = 'zzz';
    field.dispatchEvent(new Event('input', { bubbles: true }));
  },
  requests: () => ui.App.requestsSheet?.(),
  status: () => ui.App.statusSheet?.(),
  start: () => ui.App.newChatSheet?.(),
  group: () => ui.App.newGroupSheet?.('event'),
  forward: picking('Forward to', 'Send'),
  add: picking('Add people', 'Add'),
  invite: () => ui.App.inviteSheet?.(),
  scanner: () => ui.App.scanFriend?.(),
  people: () => ui.App.setTab('people'),
  calls: () => ui.App.setTab('calls'),
  newCall: () => {
    ui.App.setTab('calls');
    press('.new-call');
  },
  favorite: () => {
    ui.App.setTab('calls');
    press('.fav:last-child');
  },
  meteors: () => ui.App.setTab('meteors'),
  you: () => ui.App.setTab('me'),
  chat: () => ui.App.openChat(ines.route),
  message: inChat(() => {
    const touch = { bubbles: true, pointerType: 'touch', clientX: 60, clientY: 300 };
    qsa('#msgs .bub').at(-1)?.dispatchEvent(new PointerEvent('pointerdown', touch));
  }),
  attach: inChat(() => press('#cPlus')),
  emoji: inChat(() => press('#cEmo')),
  preview: inChat(async () => ui.App.chat?.previewFiles?.([await photo()], { route: ines.route })),
  card: inChat(() => ui.App.share?.contact?.(ines.route)),
  editor: async () => ui.App.editPhoto?.(await photo(), { mode: 'text' }),
  call: () => ui.App.call?.start(ines.route),
  meteor: () => ui.App.openMeteors?.({ uid: ines.uid }),
  mine: () => ui.App.openMeteors?.({ mine: true }),
  info: () => ui.App.contactInfo?.(ines.route),
  groupInfo: () => ui.App.groupInfo?.(groups[0]?.route as never),
  event: () => ui.App.groupInfo?.(groups[1]?.route as never),
  edit: async () => {
    ui.App.groupInfo?.(groups[1]?.route as never);
    await ui.sleep(300);
    press('.info [data-act=edit]');
  },
  report: () => ui.App.reportSheet?.(ines.route),
  theme: () => ui.App.themeSheet?.(ines.route),
  camera: () => ui.App.share?.camera?.(() => {}),
  poll: () => ui.App.share?.poll?.(ines.route),
  location: async () => {
    ui.App.share?.location?.(ines.route);
    await ui.sleep(300);
    const live = ui.qs<HTMLButtonElement>('.loc [data-act=live]');
    if (live) live.disabled = false;
    live?.click();
  },
};
for (const row of GROUPS.flatMap(({ rows }) => rows))
  if (row.form === 'opens' || row.form === 'acts') ACCOUNT[`you-${row.key}`] = () => row.press();

export const SCREENS: Record<keyof typeof DOORS, Record<string, () => unknown>> = {
  account: ACCOUNT,
  stranger: {
    welcome: () => {},
    terms: () => press('.welcome .main'),
    profile: () => {
      localStorage.setItem('xavo-terms', '1');
      press('.welcome .main');
    },
    restore: () => {
      press('.welcome .back');
      setTimeout(press, 200, '.welcome .bare');
    },
  },
  locked: { lock: () => {} },
};

export function home(): void {
  press('.editor .ed-top button');
  press('.call .cb.red');
  ui.qs('#tabChats .clear:not([hidden])')?.click();
  while (ui.App.hasLayers() && ui.App.closeTop());
  ui.App.closeChat();
  ui.App.setTab('chats');
}
