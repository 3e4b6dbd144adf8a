/** Sheets that begin with a person: a new conversation, and the choice of people for other screens. */
import type { Route } from '../../shared/contract/ids.ts';
import type { ShownStatus } from '../../shared/contract/payloads.ts';
import { fold } from '../../shared/i18n/fold.ts';
import {
  App,
  avatar,
  byName,
  el,
  flat,
  haptic,
  hit,
  html,
  type IconName,
  icon,
  item,
  type ListItem,
  type Markup,
  type PickContacts,
  part,
  people,
  peopleCount,
  presenceLine,
  rowText,
  searched,
  searchField,
  sheet,
  sync,
  tr,
} from '../ui/index.ts';

/** One sheet leaves before the next one comes. */
const NEXT_MS = 260;
const FOCUS_MS = 300;

/** Someone, or a group, that can be chosen. */
interface Pick {
  route: Route;
  name: string;
  line: string;
  face?: string | null;
  status?: ShownStatus | null;
  kind?: 'group' | 'event';
  /** Not there when a tap is the whole choice. */
  chosen?: boolean;
}

const persons = (exclude?: readonly Route[]): Pick[] =>
  people(exclude).map((contact) => {
    const { route, name, face, status } = contact;
    return { route, name, face, status: status === 'offline' ? null : status, line: presenceLine(contact) };
  });

const groups = (exclude: readonly Route[] = []): Pick[] =>
  (App.S?.groups ?? [])
    .filter(({ ended, route }) => !ended && !exclude.includes(route))
    .map(({ route, name, kind, members }) => ({ route, name, kind, line: peopleCount(members.length) }));

function pickRowHTML({ route, name, line, face, status, kind, chosen }: Pick): Markup {
  return html`<button type="button" class="row person" data-pick="${route}"${
    chosen !== undefined && html` role="checkbox" aria-checked="${String(chosen)}"`
  }>${avatar({ face, name, status, kind, size: 44 })}${rowText({ name, line: flat(line, 16) })}${
    chosen !== undefined && html`<span class="tick${chosen && ' on'}">${icon('check', 'sm')}</span>`
  }</button>`;
}

const note = (text: string): ListItem => item(`none ${text}`, () => html`<p class="note">${text}</p>`);

const matching = (pool: readonly Pick[], text: string): Pick[] => {
  const found = searched(text);
  return pool.filter(({ name }) => found(name));
};

/** Calls `choose` with the route of each row that is tapped. */
function onPick(list: HTMLElement, choose: (route: Route) => void): void {
  list.addEventListener('click', (event) => {
    const row = hit(event, '[data-pick]');
    if (row) choose(row.dataset.pick as Route);
  });
}

const cancel = (): Markup => html`<button type="button" data-close>${tr('Cancel')}</button>`;

interface Way {
  icon: IconName;
  label: string;
  more?: string;
  go?: () => void;
}

/** Whom to write to, or a way to someone new. */
export function newChatSheet(): void {
  const ways: Way[] = [
    { icon: 'users', label: tr('New group'), go: App.newGroupSheet && (() => App.newGroupSheet?.('group')) },
    {
      icon: 'calendar',
      label: tr('New event'),
      go: App.newGroupSheet && (() => App.newGroupSheet?.('event')),
    },
    {
      icon: 'qr',
      label: tr('Invite a friend'),
      more: tr('Show your QR or send an invite'),
      go: App.inviteSheet,
    },
    { icon: 'scan', label: tr('Scan QR code'), go: App.scanFriend },
  ];
  const open = ways.filter(({ go }) => go);
  const list = el(html`<div class="picks"></div>`);
  const pool = persons();
  const { body, close } = sheet({ title: tr('New conversation'), left: cancel(), full: true });

  const draw = (text: string) => {
    const shown = matching(pool, text);
    const searching = text.trim() !== '';
    const items: ListItem[] = searching
      ? []
      : open.map((way) => item(`way ${way.label}`, () => wayHTML(way)));
    let letter = '';
    for (const pick of shown) {
      const first = [...fold(pick.name)][0]?.toUpperCase() ?? '#';
      if (!searching && first !== letter)
        items.push(item(`letter ${first}`, () => html`<h3 class="sec-h">${first}</h3>`));
      letter = first;
      items.push(item(pick.route, pickRowHTML, pick));
    }
    if (!shown.length) items.push(note(searching ? tr('No one found.') : tr('Your list is still empty.')));
    sync(list, items);
  };
  const field = searchField(tr('Search contacts'), tr('Search contacts'), draw);
  body.append(field, list);
  draw('');

  onPick(list, (route) => {
    close();
    App.openChat(route);
  });
  list.addEventListener('click', (event) => {
    const label = hit(event, '[data-way]')?.dataset.way;
    const way = open.find((way) => way.label === label);
    if (!way?.go) return;
    close();
    setTimeout(way.go, NEXT_MS);
  });
  if (!App.touch) setTimeout(() => part(field, 'input').focus(), FOCUS_MS);
}

const wayHTML = ({ icon: name, label, more }: Way): Markup =>
  html`<button type="button" class="row person" data-way="${label}"><span class="tile">${icon(name)}</span>${rowText({ name: label, line: more ? html`${more}` : undefined })}</button>`;

/** The chosen routes in the order of choosing, or null when the sheet was closed without a choice. */
export function pickContacts(options: PickContacts): Promise<Route[] | null> {
  const { title, exclude, multi = true, confirm = tr('OK'), text } = options;
  const pool = [...persons(exclude), ...(options.groups ? groups(exclude) : [])].sort(byName);
  const chosen = new Set<Route>();
  const list = el(html`<div class="picks"></div>`);
  return new Promise((resolve) => {
    const {
      body,
      close,
      sheet: card,
    } = sheet({
      title: title || tr('Choose contacts'),
      left: cancel(),
      right: multi ? html`<button type="button" class="strong" data-ok>${confirm}</button>` : null,
      body: html`${text && html`<p class="note">${text}</p>`}`,
      full: true,
      onClose: () => resolve(null),
    });
    const ok = multi ? (part(card, '[data-ok]') as HTMLButtonElement) : null;
    let query = '';
    const draw = () => {
      const shown = matching(pool, query);
      const rows = shown.map((pick) =>
        item(pick.route, pickRowHTML, multi ? { ...pick, chosen: chosen.has(pick.route) } : pick),
      );
      sync(list, rows.length ? rows : [note(tr('No one found.'))]);
      if (!ok) return;
      ok.disabled = chosen.size === 0;
      ok.textContent = chosen.size ? `${confirm} (${chosen.size})` : confirm;
    };
    const answer = (routes: Route[]) => {
      resolve(routes);
      close();
    };
    body.append(
      searchField(tr('Search'), tr('Search'), (typed) => {
        query = typed;
        draw();
      }),
      list,
    );
    draw();
    onPick(list, (route) => {
      if (!multi) {
        answer([route]);
        return;
      }
      if (!chosen.delete(route)) chosen.add(route);
      haptic('selection');
      draw();
    });
    ok?.addEventListener('click', () => answer([...chosen]));
  });
}
