/** What the lists and the information sheets ask and do alike: silence, and the end of a conversation. */
import type { Route } from '../../shared/contract/ids.ts';
import type { ContactSnap, GroupSnap } from '../../shared/contract/snapshots.ts';
import { type ActionsOptions, actions } from './actions.ts';
import { App, api } from './app.ts';
import { tr } from './wording.ts';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

/** Asks how long a conversation stays silent; null when the person thought better of it. */
export async function askSilence(
  question: Pick<ActionsOptions<number>, 'title' | 'text'>,
): Promise<number | null> {
  const span = await actions<number>({
    ...question,
    items: [
      { label: tr('For 8 hours'), value: 8 * HOUR_MS },
      { label: tr('For 1 week'), value: 7 * DAY_MS },
      { label: tr('Always'), value: 100 * 365 * DAY_MS },
    ],
  });
  return span === null ? null : Date.now() + span;
}

/** The host can't leave: without one the group ends. */
export function leaveText({ kind, host }: Pick<GroupSnap, 'kind' | 'host'>): string {
  if (kind === 'event') return host ? tr('End the event') : tr('Leave event');
  return host ? tr('End the group') : tr('Leave group');
}

/** Removes a person from the contacts, or leaves a group. */
export async function leaveForGood(chat: ContactSnap | GroupSnap): Promise<void> {
  // First of all: closing a conversation keeps what was typed into it, which has to go with it.
  if (App.route === chat.route) App.closeChat();
  await ('gid' in chat ? api('groupLeave', chat.gid) : api('removeContact', chat.route));
}

/** Removes a message request, or blocks whoever sent it. */
export async function declineRequest(route: Route, block: boolean): Promise<void> {
  await api('declineRequest', { route, block });
  if (App.route === route) App.closeChat();
}
