/** Contacts, Calls and Meteors as far as they go today: who is there, and empty lists that say so. */
import type { StateSnapshot } from '../../shared/contract/host.ts';
import type { Route } from '../../shared/contract/ids.ts';
import type { ShownStatus } from '../../shared/contract/payloads.ts';
import type { ContactSnap, GroupSnap } from '../../shared/contract/snapshots.ts';
import {
  App,
  avatar,
  buildTab,
  byName,
  deed,
  emptyList,
  eventWhen,
  flat,
  html,
  icon,
  isOnline,
  item,
  type ListItem,
  type Markup,
  peopleCount,
  presenceLine,
  requests,
  rowText,
  sync,
  type Tab,
  tr,
} from '../ui/index.ts';
import { chatMenu } from './chat-menu.ts';
import { doDeed, listenToRows } from './deeds.ts';
import { requestsItem } from './requests.ts';

let people: Tab | null = null;
let calls: Tab | null = null;
let meteors: Tab | null = null;

/** Draws the tab that is shown: no badge depends on these. */
export function renderOthers(S: StateSnapshot): void {
  switch (App.tab) {
    case 'people':
      people ??= buildPeople();
      if (people) sync(people.list, peopleItems(S));
      break;
    case 'calls': {
      calls ??= buildTab('tabCalls', { title: tr('Calls') });
      const recent =
        S.privacy.life === 24
          ? tr('Voice and video calls from the last 24 hours appear here.')
          : tr('Voice and video calls from the last 48 hours appear here.');
      if (calls) sync(calls.list, [item('none', (text) => emptyList(tr('No calls'), text), recent)]);
      break;
    }
    case 'meteors':
      meteors ??= buildTab('tabMeteors', { title: tr('Meteors') });
      if (meteors) sync(meteors.list, [item('none', noMeteors)]);
      break;
    default:
  }
}

const noMeteors = (): Markup =>
  emptyList(
    tr('No meteors right now'),
    tr('When your contacts post a photo or a video, it shows up here for 24 hours.'),
  );

function buildPeople(): Tab | null {
  const tab = buildTab('tabPeople', {
    title: tr('Contacts'),
    right: html`<button type="button" class="hbtn go" data-act="invite" aria-label="${tr('Invite a friend')}">${icon('userPlus')}</button>`,
  });
  if (!tab) return null;
  tab.bar.addEventListener('click', doDeed);
  listenToRows(tab.list, { menu: chatMenu });
  return tab;
}

function peopleItems({ contacts, groups }: StateSnapshot): ListItem[] {
  const out: ListItem[] = [];
  const waiting = requests(contacts);
  if (waiting.length) out.push(requestsItem(waiting.map(({ name }) => name)));
  const section = (key: string, title: string, items: ListItem[]) => {
    if (items.length) out.push(item(key, headHTML, { title, count: items.length }), ...items);
  };
  const known = contacts.filter(({ pending }) => !pending).sort(byName);
  const here = known.filter(isOnline);
  const away = known.filter((contact) => !isOnline(contact));
  section('groups', tr('Groups and events'), [...groups].sort(byName).map(groupItem));
  section('online', tr('Online'), here.map(personItem));
  const last = away.sort((a, b) => Number(a.blocked) - Number(b.blocked));
  section('offline', tr('Offline'), last.map(personItem));
  if (!known.length && !groups.length)
    out.push(
      item('none', () =>
        emptyList(
          tr('Your list is empty, for now'),
          tr("Invite a friend: they scan your QR code and you appear on each other's lists."),
          deed('invite', 'qr', tr('Invite a friend'), true),
        ),
      ),
    );
  return out;
}

const headHTML = ({ title, count }: { title: string; count: number }): Markup =>
  html`<div class="sec-h" role="listitem">${title} <span>${count}</span></div>`;

interface Person {
  route: Route;
  name: string;
  face?: string | null;
  status?: ShownStatus | null;
  kind?: 'group' | 'event';
  line: string;
  blocked?: boolean;
  open: boolean;
}

const open = (route: Route): boolean => App.wide() && route === App.route;

function personItem(contact: ContactSnap): ListItem {
  const { route, name, face, psm, blocked } = contact;
  const status = blocked || contact.status === 'offline' ? null : contact.status;
  const line = (!blocked && !contact.typing && psm) || presenceLine(contact);
  return item<Person>(route, personHTML, { route, name, face, status, line, blocked, open: open(route) });
}

function groupItem({ route, name, kind, event, members }: GroupSnap): ListItem {
  const line = eventWhen(event) || peopleCount(members.length);
  return item<Person>(route, personHTML, { route, name, kind, line, open: open(route) });
}

function personHTML({ route, name, face, status, kind, line, blocked, open }: Person): Markup {
  return html`<div class="row person${open && ' on'}${blocked && ' blocked'}" role="listitem" tabindex="0" aria-label="${name}" data-route="${route}">${avatar({ face, name, kind, status, size: 44 })}${rowText({ name, line: flat(line, 16) })}</div>`;
}
