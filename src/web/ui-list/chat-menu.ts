/** What can be done to a conversation from the lists. Each deed is one call; the next snapshot shows what it did. */
import type { Route } from '../../shared/contract/ids.ts';
import type { ContactSnap, GroupSnap } from '../../shared/contract/snapshots.ts';
import { plural } from '../../shared/i18n/index.ts';
import {
  type Anchor,
  App,
  actions,
  api,
  askSilence,
  confirmAsk,
  haptic,
  html,
  type IconName,
  type Items,
  icon,
  leaveForGood,
  leaveText,
  type Markup,
  toast,
  tr,
} from '../ui/index.ts';

type ChatAction =
  'pin' | 'mute' | 'arch' | 'read' | 'info' | 'ginfo' | 'clear' | 'block' | 'unblock' | 'leave';

type Chat = ContactSnap | GroupSnap;

export const isUnread = ({ unread, markedUnread }: Chat): boolean => unread > 0 || markedUnread;

/** The conversation as it stands now; null once it is gone. */
export const chatOf = (route: Route): Chat | null => App.contact(route) ?? App.group(route);

/** The menu of a conversation, at a point on a computer. */
export async function chatMenu(route: Route, at?: Anchor): Promise<void> {
  const contact = App.contact(route);
  const group = App.group(route);
  const snap = contact ?? group;
  if (!snap) return;
  const items: Items<ChatAction> = [
    { value: 'pin', label: snap.pin ? tr('Unpin') : tr('Pin'), icon: 'pinChat' },
    { value: 'mute', label: snap.mute ? tr('Unmute') : tr('Silence'), icon: snap.mute ? 'bell' : 'mute' },
    { value: 'arch', label: snap.arch ? tr('Unarchive') : tr('Archive'), icon: 'archive' },
    { value: 'read', label: isUnread(snap) ? tr('Mark as read') : tr('Mark as unread'), icon: 'check' },
    contact && App.contactInfo && { value: 'info', label: tr('View profile'), icon: 'info' },
    group && App.groupInfo && { value: 'ginfo', label: tr('Group info'), icon: 'info' },
    { value: 'clear', label: tr('Delete conversation'), icon: 'trash', red: true },
    contact &&
      (contact.blocked
        ? { value: 'unblock', label: tr('Unlock'), icon: 'block' }
        : { value: 'block', label: tr('Block'), icon: 'block', red: true }),
    group && { value: 'leave', label: leaveText(group), icon: 'logout', red: true },
  ];
  const choice = await actions<ChatAction>({ title: snap.name, items, at });
  if (choice) await doChatAction(route, choice);
}

/** The buttons beneath a row, by the side where they lie. */
export function rowButtons(route: Route): { s: Markup; e: Markup } {
  const chat = chatOf(route);
  const button = (deed: RowDeed, name: IconName, label: string) =>
    html`<button type="button" data-row="${deed}">${icon(name)}${label}</button>`;
  const read =
    chat && isUnread(chat) ? button('read', 'check', tr('Read')) : button('read', 'chats', tr('Unread'));
  return {
    s: html`${read}${button('pin', 'pinChat', chat?.pin ? tr('Unpin') : tr('Pin'))}`,
    e: html`${button('more', 'more', tr('More'))}${button('arch', 'archive', chat?.arch ? tr('Unarchive') : tr('Archive'))}`,
  };
}

type RowDeed = 'read' | 'pin' | 'arch' | 'more';

/** Runs a button from beneath a row. */
export function swipeAction(route: Route, button: HTMLElement): void {
  const deed = button.dataset.row as RowDeed;
  const { left: x, bottom: y } = button.getBoundingClientRect();
  void (deed === 'more' ? chatMenu(route, { x, y }) : doChatAction(route, deed));
}

/** Does one thing to a conversation as it stands now, after asking where something would be lost. */
export async function doChatAction(route: Route, action: ChatAction): Promise<void> {
  const contact = App.contact(route);
  const group = App.group(route);
  const snap = contact ?? group;
  if (!snap) return;
  const { name } = snap;
  switch (action) {
    case 'pin':
      await api('setChat', { route, pin: !snap.pin });
      haptic('selection');
      break;
    case 'arch':
      await archive([snap], !snap.arch);
      break;
    case 'read':
      if (isUnread(snap)) await markRead([snap]);
      else await api('markUnread', route);
      break;
    case 'mute':
      await mute(route, snap.mute > 0);
      break;
    case 'info':
      App.contactInfo?.(route);
      break;
    case 'ginfo':
      App.groupInfo?.(route);
      break;
    case 'clear':
      await clear([snap]);
      break;
    case 'block': {
      const text = tr(
        'Messages, calls and invites from {name} will stop reaching you on all your devices. They are not told.',
        { name },
      );
      if (!(await confirmAsk(tr('Block {name}?', { name }), text, tr('Block'), { red: true }))) return;
      await api('block', { route, on: true });
      haptic('warning');
      break;
    }
    case 'unblock':
      await api('block', { route, on: false });
      break;
    case 'leave':
      if (group) await leave(group);
      break;
  }
}

/** Puts conversations away, or back: one after the other. */
export async function archive(chats: readonly Chat[], arch: boolean): Promise<void> {
  for (const { route } of chats) await api('setChat', { route, arch });
  const n = chats.length;
  const words = arch
    ? plural('Conversation archived', '{n} conversations archived', n)
    : plural('Conversation unarchived', '{n} conversations unarchived', n);
  toast(words.replace('{n}', String(n)), { icon: 'archive' });
}

/** Marks conversations as read: one after the other. */
export async function markRead(chats: readonly Chat[]): Promise<void> {
  for (const { route } of chats) await api('markRead', route);
}

/** Deletes what was said in conversations; false when the person thought better of it. */
export async function clear(chats: readonly Chat[]): Promise<boolean> {
  const n = chats.length;
  const [title, text] =
    n === 1
      ? [
          tr('Delete conversation?'),
          tr('The messages disappear from this device and your other devices. {name} keeps their copy.', {
            name: chats[0]?.name ?? '',
          }),
        ]
      : [
          tr('Delete {n} conversations?', { n }),
          tr(
            'The messages disappear from this device and your other devices. The other people keep their copies.',
          ),
        ];
  if (!(await confirmAsk(title, text, tr('Delete'), { red: true }))) return false;
  for (const { route, pin } of chats) {
    await api('clearChat', route);
    // A pinned conversation and a group stay listed, and so where they are.
    if (App.contact(route) && !pin) await api('setChat', { route, arch: false });
  }
  return true;
}

async function mute(route: Route, muted: boolean): Promise<void> {
  if (muted) {
    await api('setChat', { route, mute: 0 });
    toast(tr('Sound on'), { icon: 'bell' });
    return;
  }
  const until = await askSilence({
    title: tr('Mute notifications'),
    text: tr("You'll still get the messages, with no sound or notification."),
  });
  if (until === null) return;
  await api('setChat', { route, mute: until });
  toast(tr('Conversation muted'), { icon: 'mute' });
}

/** Answers whether the person did. */
export async function leave(group: GroupSnap): Promise<boolean> {
  const { name, host } = group;
  const yes = host
    ? await confirmAsk(
        tr('End for everyone?'),
        tr('The conversation ends for all participants.'),
        tr('End'),
        { red: true },
      )
    : await confirmAsk(
        tr('Leave {name}?', { name }),
        tr("You'll stop getting messages from this group."),
        leaveText(group),
        { red: true },
      );
  if (yes) await leaveForGood(group);
  return Boolean(yes);
}
