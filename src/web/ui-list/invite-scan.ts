/** A friend's invitation, scanned or typed. */
import { App, api, haptic, toast, tr } from '../ui/index.ts';
import { scanSheet } from './scanner.ts';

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

async function addFriend(text: string): Promise<{ ok: true } | { error: string }> {
  const answer = await api('addContact', invitationIn(text));
  if (!answer?.ok) return { error: answer?.error || tr('That QR code is not an Xavo invite.') };
  haptic('success');
  toast(tr(answer.group ? 'You join the group as soon as the host is online.' : 'Connected!'), {
    icon: 'check',
  });
  const { route } = answer;
  if (route) setTimeout(() => App.openChat(route), OPEN_MS);
  return { ok: true };
}

export function scanFriend(): void {
  scanSheet({
    title: tr('Scan QR code'),
    hint: tr("Point at your friend's QR code."),
    // The marks keep the link's direction in languages written from the right.
    placeholder: `${tr('If you prefer, paste the invite link here:')} \u2066xavo://...\u2069`,
    onText: addFriend,
  });
}
