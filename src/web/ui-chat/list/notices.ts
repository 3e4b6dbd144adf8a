/** What the conversation has to say about itself, between its head and the messages. */
import { html, icon, qs, trHtml } from '../../ui/index.ts';
import { openContact, parts } from '../open/conversation.ts';
import { show } from '../open/show.ts';

export function paintNotices(): void {
  const strip = qs('#cNotices');
  if (!strip) return;
  const contact = openContact();
  show(
    strip,
    contact?.pending && !contact.blocked
      ? html`<div>${icon('userPlus')}<span>${trHtml("<b>{name}</b> isn't in your contacts yet. Replying adds them.", { name: contact.name })}</span></div>`
      : html``,
  );
  parts.paintComposerState();
}
