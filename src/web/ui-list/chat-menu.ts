/** What can be done to a conversation from the lists. Each deed is one call; the next snapshot shows what it did. */
import type { Route } from '../../shared/contract/ids.ts';
import type { ContactSnap, GroupSnap } from '../../shared/contract/snapshots.ts';
import { App, actions, api, confirmAsk, haptic, type Items, type Point, toast, tr } from '../ui/index.ts';

type ChatAction =
  'pin' | 'mute' | 'arch' | 'read' | 'info' | 'ginfo' | 'clear' | 'block' | 'unblock' | 'leave';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
const FOREVER = 100 * 365 * DAY_MS;

const isUnread = ({ unread, markedUnread }: ContactSnap | GroupSnap) => unread > 0 || markedUnread;

/** The menu of a conversation, at a point on a computer. */
export async function chatMenu(route: Route, at?: Point): Promise<void> {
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

function leaveText({ kind, host }: GroupSnap): string {
  if (kind === 'event') return host ? tr('End the event') : tr('Leave event');
  return host ? tr('End the group') : tr('Leave group');
}

/** Does one thing to a conversation as it stands now, after asking where something would be lost. */
async function doChatAction(route: Route, action: ChatAction): Promise<void> {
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
      await api('setChat', { route, arch: !snap.arch });
      toast(snap.arch ? tr('Conversation unarchived') : tr('Conversation archived'), { icon: 'archive' });
      break;
    case 'read':
      await api(isUnread(snap) ? 'markRead' : 'markUnread', route);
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
    case 'clear': {
      const text = tr(
        'The messages disappear from this device and your other devices. {name} keeps their copy.',
        { name },
      );
      if (!(await confirmAsk(tr('Delete conversation?'), text, tr('Delete'), { red: true }))) return;
      await api('clearChat', route);
      if (contact && !contact.pin) await api('setChat', { route, arch: false });
      break;
    }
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

async function mute(route: Route, muted: boolean): Promise<void> {
  if (muted) {
    await api('setChat', { route, mute: 0 });
    toast(tr('Sound on'), { icon: 'bell' });
    return;
  }
  const span = await actions<number>({
    title: tr('Mute notifications'),
    text: tr("You'll still get the messages, with no sound or notification."),
    items: [
      { label: tr('For 8 hours'), value: 8 * HOUR_MS },
      { label: tr('For 1 week'), value: 7 * DAY_MS },
      { label: tr('Always'), value: FOREVER },
    ],
  });
  if (span === null) return;
  await api('setChat', { route, mute: Date.now() + span });
  toast(tr('Conversation muted'), { icon: 'mute' });
}

async function leave({ route, gid, name, host }: GroupSnap): Promise<void> {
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
        tr('Sign out'),
        { red: true },
      );
  if (!yes) return;
  if (App.route === route) App.closeChat();
  await api('groupLeave', gid);
}
