/** Links of the messenger that were opened outside of it. */
import { tr } from '../../shared/i18n/index.ts';
import type { LinksOptions, OpenUrl } from './parts.ts';

/** A device link: it brings an account to a device that has none. */
export const DEVICE_LINK = /#link=([0-9a-f]{32})\.([\w-]+)/;
/** An invitation, as a link of the program or as a page of the cloud; a group's link. */
const INVITATION = /xavo:\/\/(?:amigo|grupo2)\/|\/i\/?#[\w-]/;

export function createOpenUrl({ core, emit, wait }: LinksOptions): OpenUrl {
  return (url) => {
    const account = core();
    if (!account) {
      wait(url);
      emit('pending-url', { url });
    } else if (DEVICE_LINK.test(url)) {
      emit('toast', { text: tr("You're already signed in on this device.") });
    } else if (INVITATION.test(url)) {
      emit('added', { ...account.addFromText(url), text: url });
    }
  };
}
