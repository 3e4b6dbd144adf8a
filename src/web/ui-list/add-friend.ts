/** What becomes of a friend's invitation. */
import type { Route } from '../../shared/contract/ids.ts';
import { App, afterSheet, api, haptic, toast, tr } from '../ui/index.ts';
import { leave } from './chat-menu.ts';

/** The sheet has gone by then. */
const OPEN_MS = 300;

/**
 * Reviewers of app stores know nobody to talk to: where the surrounding app names an invitation for them, they
 * can type this word instead.
 */
const REVIEW = /^(?:xavo[\s-]*)?review$/i;

function invitationIn(text: string): string {
  const review = Reflect.get(globalThis, 'XAVO_REVIEW_INVITE');
  return typeof review === 'string' && review && REVIEW.test(text) ? review : text;
}

export async function addFriend(text: string): Promise<{ ok: true } | { error: string }> {
  const answer = await api('addContact', invitationIn(text));
  if (answer?.instead) {
    changeGroup(answer.instead, text);
    return { ok: true };
  }
  if (!answer?.ok) return { error: answer?.error || tr('That QR code is not an Xavo invite.') };
  haptic('success');
  toast(tr(answer.group ? 'You join the group as soon as the host is online.' : 'Connected!'), {
    icon: 'check',
  });
  const { route } = answer;
  if (route) setTimeout(() => App.openChat(route), OPEN_MS);
  return { ok: true };
}

/** The link is of one group, and the account is in another with the same id. */
export function changeGroup(route: Route, text: string): void {
  afterSheet(async () => {
    const group = App.group(route);
    if (!group || !(await leave(group))) return;
    const answer = await addFriend(text);
    if ('error' in answer) toast(answer.error, { kind: 'error' });
  });
}
