/** Notices while the program is closed. */
import { App, api, dialog, haptic, mayNotify, toast, tr } from '../ui/index.ts';

/** Asks the system for them and tells how it went; a question that was waved away needs no words. */
export async function enablePush(): Promise<void> {
  const push = await api('enablePush');
  if (mayNotify(push?.permission)) {
    haptic('success');
    toast(tr('Notifications are on.'), { icon: 'bell' });
  } else if (push?.permission === 'denied') {
    await dialog({
      title: tr('Notifications off'),
      text: App.native
        ? tr(
            'To get notifications while Xavo is closed, turn them on in iPhone Settings > Xavo > Notifications.',
          )
        : tr(
            "This browser blocked Xavo's notifications. Allow notifications in the site settings and try again.",
          ),
    });
  } else if (!push?.supported) toast(tr("This browser can't notify you while Xavo is closed."));
}
