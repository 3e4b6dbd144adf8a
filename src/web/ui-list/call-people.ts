/** Whom to call: the favorites, the sheets that list everybody, and what can be done with a call of the log. */
import type { Route } from '../../shared/contract/ids.ts';
import type { CallRow, ContactSnap } from '../../shared/contract/snapshots.ts';
import {
  type Anchor,
  App,
  actions,
  api,
  avatar,
  cancel,
  haptic,
  hit,
  html,
  type Items,
  icon,
  isOnline,
  type Markup,
  onlineFirst,
  people,
  presenceLine,
  rowText,
  sheet,
  statusText,
  toast,
  tr,
} from '../ui/index.ts';

export const FAV_MAX = 4;

/** In the order in which they were chosen. */
const marked = (): ContactSnap[] =>
  (App.S?.contacts ?? []).filter(({ fav }) => fav).sort((a, b) => a.fav - b.fav);
const hidden = ({ blocked, pending }: ContactSnap): boolean => blocked || pending;

export const favorites = (): ContactSnap[] =>
  marked()
    .filter((contact) => !hidden(contact))
    .slice(0, FAV_MAX);

/** Asks what to do with someone, and does what can be done with everybody; the rest is the caller's. */
async function reach<V extends string>(
  route: Route,
  at: Anchor,
  more: Items<V>,
): Promise<V | 'voice' | 'video' | 'chat' | null> {
  const contact = App.contact(route);
  if (!contact) return null;
  const choice = await actions<V | 'voice' | 'video' | 'chat'>({
    title: contact.name,
    at,
    items: [
      { value: 'voice', label: tr('Voice call'), icon: 'phone' },
      { value: 'video', label: tr('Video call'), icon: 'video' },
      { value: 'chat', label: tr('Message'), icon: 'chats' },
      ...more,
    ],
  });
  if (choice === 'voice' || choice === 'video') App.call?.start(route, choice === 'voice');
  if (choice === 'chat') App.openChat(route);
  return choice;
}

export async function favMenu(route: Route, at: Anchor): Promise<void> {
  const choice = await reach(route, at, [
    { value: 'remove', label: tr('Remove from favorites'), icon: 'x', red: true },
  ]);
  if (choice === 'remove') await api('setChat', { route, fav: false });
}

export async function callMenu({ route, id }: CallRow, at: Anchor): Promise<void> {
  const choice = await reach(route, at, [
    App.contactInfo && { value: 'info', label: tr('View profile'), icon: 'info' },
    { value: 'hide', label: tr('Delete from the log'), icon: 'trash', red: true },
  ]);
  if (choice === 'info') App.contactInfo?.(route);
  if (choice === 'hide') await api('hide', { route, id });
}

/** A sheet of people, of whom each one's row ends in something to press; null when there is nobody. */
function peopleSheet(
  title: string,
  who: readonly ContactSnap[],
  row: (contact: ContactSnap, inside: Markup) => Markup,
  hint?: string,
): ReturnType<typeof sheet> | null {
  if (!who.length) {
    toast(tr('Add a contact to be able to call.'));
    return null;
  }
  const rows = [...who].sort(onlineFirst).map((contact) => {
    const { name, face, status } = contact;
    const here = isOnline(contact);
    const line = here ? statusText(status) : presenceLine(contact);
    const inside = html`${avatar({ face, name, status: here ? status : null, size: 44 })}${rowText({ name, line: html`${line}` })}`;
    return html`<div role="listitem">${row(contact, inside)}</div>`;
  });
  return sheet({
    title,
    left: cancel(),
    body: html`${hint && html`<p class="note">${hint}</p>`}<div class="picks" role="list">${rows}</div>`,
  });
}

export function addFavorite(): void {
  if (favorites().length >= FAV_MAX) {
    toast(tr('Up to {n} favorites.', { n: FAV_MAX }));
    return;
  }
  const made = peopleSheet(
    tr('Add a favorite'),
    people().filter(({ fav }) => !fav),
    ({ route }, inside) =>
      html`<button type="button" class="row person" data-route="${route}">${inside}<span class="hbtn go">${icon('plus')}</span></button>`,
    tr('Your favorites stay at the top of Calls, a touch away.'),
  );
  made?.body.addEventListener('click', async (event) => {
    const route = hit(event, '[data-route]')?.dataset.route as Route | undefined;
    if (!route) return;
    made.close();
    haptic('success');
    // Blocked people keep their place among the four, though nobody sees them there.
    const all = marked();
    const unseen = all.length >= FAV_MAX && all.find(hidden);
    if (unseen) await api('setChat', { route: unseen.route, fav: false });
    await api('setChat', { route, fav: true });
  });
}

/** Everybody can be called, whoever is away too: their phone may ring. */
export function newCall(): void {
  const made = peopleSheet(
    tr('New call'),
    people(),
    ({ route, name }, inside) =>
      html`<div class="row person still" data-route="${route}" role="group" aria-label="${name}">${inside}<button type="button" class="hbtn go" data-call="voice" aria-label="${tr('Voice call')}">${icon('phone')}</button><button type="button" class="hbtn go" data-call="video" aria-label="${tr('Video call')}">${icon('video')}</button></div>`,
  );
  made?.body.addEventListener('click', (event) => {
    const kind = hit(event, '[data-call]')?.dataset.call;
    const route = hit(event, '[data-route]')?.dataset.route as Route | undefined;
    if (!kind || !route) return;
    made.close();
    App.call?.start(route, kind === 'voice');
  });
}
