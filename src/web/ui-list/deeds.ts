/** What taps and keys do on the lists. */
import type { Route } from '../../shared/contract/ids.ts';
import { App, hit, onHold, type Point } from '../ui/index.ts';
import { closeTip, enablePush } from './push-tip.ts';

/** By the name in a button's `data-act`. */
const DEEDS = new Map<string | undefined, () => unknown>([
  ['invite', () => App.inviteSheet?.()],
  ['scan', () => App.scanFriend?.()],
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
  menu(route: Route, at: Point): unknown;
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
    menu(row.dataset.route as Route, { x, y }),
  );
}
