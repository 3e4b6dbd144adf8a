/** What the buttons of the lists do, by the name in their `data-act`. */
import { App, hit } from '../ui/index.ts';
import { closeTip, enablePush } from './push-tip.ts';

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
