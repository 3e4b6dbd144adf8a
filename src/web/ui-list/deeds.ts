/** What taps and keys do on the lists. */
import type { Route } from '../../shared/contract/ids.ts';
import type { TextKey } from '../../shared/i18n/index.ts';
import { type Anchor, App, hit, html, type IconName, icon, type Markup, onHold } from '../ui/index.ts';
import { closeTip, enablePush } from './push-tip.ts';

/** The ways to someone new. */
export type Way = 'invite' | 'scan' | 'group' | 'event';

export const WAYS: Readonly<Record<Way, { icon: IconName; label: TextKey; go(): void }>> = {
  invite: { icon: 'qr', label: 'Invite a friend', go: () => App.inviteSheet?.() },
  scan: { icon: 'scan', label: 'Scan QR code', go: () => App.scanFriend?.() },
  group: { icon: 'users', label: 'New group', go: () => App.newGroupSheet?.('group') },
  event: { icon: 'calendar', label: 'New event', go: () => App.newGroupSheet?.('event') },
};

/** The picture of a row that leads to them wears the colour of what comes that way. */
export const wayPicture = (way: Way, name: IconName): Markup =>
  html`<span class="av" style="--s:44px" aria-hidden="true"><span class="av-in is-${way}">${icon(name)}</span></span>`;

/** By the name in a button's `data-act`. */
const DEEDS = new Map<string | undefined, () => unknown>([
  ['invite', WAYS.invite.go],
  ['scan', WAYS.scan.go],
  ['requests', () => App.requestsSheet?.()],
  ['new', () => App.newChatSheet?.()],
  ['push', enablePush],
  ['no-tip', closeTip],
]);

/** Does what the button under a click says; false when there is none. */
export function doDeed(event: Event): boolean {
  const deed = DEEDS.get(hit(event, '[data-act]')?.dataset.act);
  deed?.();
  return deed !== undefined;
}

interface Rows {
  /** The menu of a row that is held. */
  menu(route: Route, at: Anchor): unknown;
  /** What a press on a row does in place of opening its conversation; false when it does nothing else. */
  instead?(route: Route): boolean;
}

/** Taps, keys and holds on the rows and buttons of a list. */
export function listenToRows(list: HTMLElement, { menu, instead }: Rows): void {
  const press = (row: HTMLElement, focus?: string) => {
    const route = row.dataset.route as Route;
    if (!instead?.(route)) App.openChat(route, { focus });
  };
  list.addEventListener('click', (event) => {
    if (doDeed(event)) return;
    const row = hit(event, '[data-route]');
    if (row) press(row, row.dataset.hit);
  });
  list.addEventListener('keydown', (event) => {
    const row = event.target instanceof HTMLElement ? event.target : null;
    if (!row?.dataset.route || !(event.key === 'Enter' || event.key === ' ')) return;
    event.preventDefault();
    press(row);
  });
  // While rows are ticked, a long press is a press.
  onHold(list, '[data-route]:not([data-hit], [role=checkbox])', (row, [x, y]) =>
    menu(row.dataset.route as Route, { x, y, row }),
  );
}
