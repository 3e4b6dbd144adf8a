/** The Contacts tab: groups and events, who is there, who is not, and the ways to someone new. */

import type { StateSnapshot } from '../../shared/contract/host.ts';
import type { ContactSnap } from '../../shared/contract/snapshots.ts';
import {
  App,
  actions,
  buildTab,
  byName,
  deed,
  el,
  emptyList,
  haptic,
  html,
  icon,
  isOnline,
  item,
  type ListItem,
  type Markup,
  part,
  requests,
  rowText,
  searched,
  searchField,
  steady,
  sync,
  type Tab,
  tr,
} from '../ui/index.ts';
import { groupPersonRow, groupPersonRowHTML, personRow, personRowHTML } from './contacts-row.ts';
import { listenToRows, WAYS, type Way, wayPicture } from './deeds.ts';
import { personMenu } from './person-menu.ts';

/** Lives as long as the page. */
const peopleView = { q: '', tab: null as (Tab & { pressed(): boolean }) | null };

const isSearching = (): boolean => peopleView.q.trim() !== '';

function buildPeople(): typeof peopleView.tab {
  const tools = el(html`<div class="tools"></div>`);
  tools.append(
    searchField(tr('Search contacts'), tr('Search contacts'), (text) => {
      peopleView.q = text;
      renderPeople();
    }),
  );
  const tab = buildTab('tabPeople', {
    title: tr('Contacts'),
    right: html`<button type="button" class="hbtn go" data-add aria-haspopup="menu" aria-label="${tr('Add')}">${icon('plus')}</button>`,
    tools,
  });
  if (!tab) return null;
  const add = part(tab.bar, '[data-add]');
  add.addEventListener('click', () => void openAdd(add));
  listenToRows(tab.list, { menu: personMenu });
  return { ...tab, pressed: steady(tab.list, renderPeople) };
}

async function openAdd(button: HTMLElement): Promise<void> {
  haptic('light');
  button.classList.add('pressed');
  const way = await actions<Way>({
    at: button,
    pop: true,
    items: (['invite', 'scan', 'group', 'event'] as const).map((value) => ({
      value,
      label: tr(WAYS[value].label),
      icon: WAYS[value].icon,
    })),
  });
  button.classList.remove('pressed');
  if (way) WAYS[way].go();
}

/** Draws the tab while it is shown: no badge depends on it. */
export function renderPeople(): void {
  if (!App.S || App.tab !== 'people') return;
  peopleView.tab ??= buildPeople();
  const { tab } = peopleView;
  if (tab && !tab.pressed()) sync(tab.list, peopleItems(App.S), isSearching());
}

function peopleItems({ contacts, groups }: StateSnapshot): ListItem[] {
  const out: ListItem[] = [];
  const searching = isSearching();
  const waiting = requests(contacts).length;
  if (waiting && !searching) out.push(item('requests', requestsHTML, waiting));

  const found = searched(peopleView.q);
  const talks = groups.filter(({ name }) => found(name)).sort(byName);
  const people = contacts.filter(({ pending, name, psm }) => !pending && found(name, psm)).sort(byName);
  if (!talks.length && !people.length) out.push(searching ? item('nobody', nobody) : item('none', none));

  const section = (key: Head['key'], items: ListItem[]) => {
    if (items.length) out.push(item(key, headHTML, { key, count: items.length }), ...items);
  };
  const persons = (some: readonly ContactSnap[]) =>
    some.map((contact) => item(contact.route, personRowHTML, personRow(contact)));
  section(
    'groups',
    talks.map((group) => item(group.route, groupPersonRowHTML, groupPersonRow(group))),
  );
  section('online', persons(people.filter(isOnline)));
  // Blocked people come last.
  const away = people.filter((contact) => !isOnline(contact));
  section('offline', persons(away.sort((a, b) => Number(a.blocked) - Number(b.blocked))));
  return out;
}

const requestsHTML = (count: number): Markup =>
  html`<div role="listitem"><button type="button" class="row person" data-act="requests">${wayPicture('group', 'userPlus')}${rowText({ name: tr('Message requests') })}<span class="badge blue">${count}</span></button></div>`;

interface Head {
  key: 'groups' | 'online' | 'offline';
  count: number;
}

const headHTML = ({ key, count }: Head): Markup =>
  html`<div class="sec-h" role="listitem">${
    key === 'groups'
      ? tr('Groups and events')
      : html`<span class="orb-dot st-${key}" aria-hidden="true"></span>${key === 'online' ? tr('Online') : tr('Offline')}`
  } <span>${count}</span></div>`;

const nobody = (): Markup => html`<p class="note" role="listitem">${tr('No one found.')}</p>`;

const none = (): Markup =>
  emptyList(
    tr('Your list is empty, for now'),
    tr("Invite a friend: they scan your QR code and you appear on each other's lists."),
    deed('invite', 'qr', tr('Invite a friend'), true),
  );
