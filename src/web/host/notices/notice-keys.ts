/** What the phone app needs to open and word notices by itself while the page is closed. */
import type { Core } from '../../../shared/core/core.ts';
import { tr } from '../../../shared/i18n/index.ts';
import type { Phone } from '../device/phone.ts';

function record(core: Core, preview: boolean): string | null {
  const keys = core.noticeKeys();
  if (!keys) return null;
  const { id, box, names, groups, hush, blocked } = keys;
  return JSON.stringify({
    v: 1,
    id,
    box,
    preview,
    names,
    groups: Object.fromEntries(Object.entries(groups).map(([gid, name]) => [gid, name || tr('group')])),
    hush,
    blocked,
    words: {
      photo: tr('sent a photo.'),
      video: tr('sent a video.'),
      audio: tr('sent a voice message.'),
      file: tr('sent the file "{name}".'),
      anyFile: tr('sent a file.'),
      nudge: tr('sent you a nudge!'),
      wink: tr('sent a wink.'),
      live: tr('is sharing their live location.'),
      loc: tr('sent a location.'),
      poll: tr('created a poll: {q}'),
      contact: tr('sent a contact.'),
      request: tr('New message request'),
    },
  });
}

export class NoticeKeys {
  readonly #phone: Phone;
  #sent = '';

  constructor(phone: Phone) {
    this.#phone = phone;
  }

  offer(core: Core, preview: boolean): void {
    const keys = this.#phone.here ? record(core, preview) : null;
    if (!keys || keys === this.#sent) return;
    this.#sent = keys;
    this.#phone.post('noticeKeys', { keys });
  }

  /** The phone drops the record. */
  forget(): void {
    this.#sent = '';
    this.#phone.post('noticeKeys', { keys: '' });
  }
}
