/** What can be done with a person of the contacts. */
import type { Route } from '../../shared/contract/ids.ts';
import type { ContactSnap } from '../../shared/contract/snapshots.ts';
import {
  type Anchor,
  App,
  actions,
  confirmAsk,
  isOnline,
  leaveForGood,
  presenceLine,
  tr,
} from '../ui/index.ts';
import { chatMenu, doChatAction } from './chat-menu.ts';

type PersonAction = 'chat' | 'voice' | 'video' | 'info' | 'block' | 'unblock' | 'remove';

/** The menu of a row, at a point on a computer. */
export async function personMenu(route: Route, at?: Anchor): Promise<void> {
  const contact = App.contact(route);
  if (!contact) return chatMenu(route, at);
  const { name, blocked } = contact;
  const calls = App.call && isOnline(contact);
  const choice = await actions<PersonAction>({
    title: name,
    text: presenceLine(contact),
    at,
    items: [
      { value: 'chat', label: tr('Message'), icon: 'chats' },
      calls && { value: 'voice', label: tr('Voice call'), icon: 'phone' },
      calls && { value: 'video', label: tr('Video call'), icon: 'video' },
      App.contactInfo && { value: 'info', label: tr('View profile'), icon: 'info' },
      blocked
        ? { value: 'unblock', label: tr('Unlock'), icon: 'block' }
        : { value: 'block', label: tr('Block'), icon: 'block', red: true },
      { value: 'remove', label: tr('Remove from contacts'), icon: 'trash', red: true },
    ],
  });
  switch (choice) {
    case 'chat':
      App.openChat(route);
      break;
    case 'voice':
    case 'video':
      App.openChat(route);
      App.call?.start(route, choice === 'voice');
      break;
    case 'info':
    case 'block':
    case 'unblock':
      await doChatAction(route, choice);
      break;
    case 'remove':
      await remove(contact);
      break;
    default:
  }
}

async function remove(contact: ContactSnap): Promise<void> {
  const yes = await confirmAsk(
    tr('Remove {name}?', { name: contact.name }),
    tr('To chat again, they will need your invite again.'),
    tr('Remove'),
    { red: true },
  );
  if (yes) await leaveForGood(contact);
}
