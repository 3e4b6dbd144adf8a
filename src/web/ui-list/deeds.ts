/** What taps and keys do on the lists. */
import type { Route } from '../../shared/contract/ids.ts';
import { App, hit, onHold } from '../ui/index.ts';
import { chatMenu } from './chat-menu.ts';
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

/** Taps and keys on rows and buttons of a list of conversations. */
export function listenToRows(list: HTMLElement): void {
  list.addEventListener('click', (event) => {
    if (doDeed(event)) return;
    const row = hit(event, '[data-route]');
    if (row) App.openChat(row.dataset.route as Route, { focus: row.dataset.hit });
  });
  list.addEventListener('keydown', (event) => {
    const row = event.target instanceof HTMLElement ? event.target : null;
    if (event.key !== 'Enter' || !row?.dataset.route) return;
    event.preventDefault();
    App.openChat(row.dataset.route as Route);
  });
  onHold(list, '[data-route]:not([data-hit])', (row, [x, y]) =>
    chatMenu(row.dataset.route as Route, { x, y }),
  );
}
