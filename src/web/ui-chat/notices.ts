/** What the conversation has to say about itself, between its head and the messages. */
import { html, icon, qs, setHtml, trHtml } from '../ui/index.ts';
import { openContact, parts } from './conversation.ts';

const drawn = new WeakMap<Element, string>();

export function paintNotices(): void {
  const strip = qs('#cNotices');
  if (!strip) return;
  const contact = openContact();
  const notice =
    contact?.pending && !contact.blocked
      ? html`<div>${icon('userPlus')}<span>${trHtml("<b>{name}</b> isn't in your contacts yet. Replying adds them.", { name: contact.name })}</span></div>`
      : html``;
  if (drawn.get(strip) !== String(notice)) {
    drawn.set(strip, String(notice));
    setHtml(strip, notice);
  }
  parts.paintComposerState();
}
