/** Asking for notices, and the line in the list that offers it. */
import { App, api, haptic, isKept, keep, mayNotify, toast, tr } from '../ui/index.ts';

const CLOSED = 'xavo-tip-push';

/** The person said "not now" to the offer. */
export const tipClosed = (): boolean => isKept(CLOSED);

export function closeTip(): void {
  keep(CLOSED);
  App.renderLists?.();
}

export async function enablePush(): Promise<void> {
  const push = await api('enablePush');
  if (push?.registered || mayNotify(push?.permission)) {
    haptic('success');
    toast(tr('Notifications on'));
  } else if (push?.permission === 'denied') {
    toast(
      App.native
        ? tr('Turn on Xavo notifications in iPhone Settings.')
        : tr('Notifications are blocked in this browser. Allow them in the site settings.'),
    );
  }
  App.renderLists?.();
}
