/** Links of the messenger that were opened outside of it. */
import type { AddResult } from '../../../shared/contract/host.ts';
import { tr } from '../../../shared/i18n/index.ts';
import type { Emit } from '../device/events.ts';

interface LinksOptions {
  core(): { addFromText(text: string): AddResult } | null;
  emit: Emit;
  /** No account runs yet: the link waits for it. */
  wait(url: string): void;
}

export type OpenUrl = (url: string) => void;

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
