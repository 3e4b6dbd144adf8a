/** What stands in the composer's place when nobody can write in a conversation. */
import {
  App,
  api,
  confirmAsk,
  declineRequest,
  giveFocus,
  haptic,
  hit,
  html,
  type Markup,
  part,
  toast,
  tr,
  trHtml,
} from '../../ui/index.ts';
import { C, openContact, openGroup } from '../open/conversation.ts';
import { show } from '../open/show.ts';
import { bar } from './bar.ts';
import { paintStrip } from './mode.ts';

const button = (act: string, label: string, kind = '') =>
  html`<button type="button" class="btn small${kind && ` ${kind}`}" data-act="${act}">${label}</button>`;

function closedBar(): Markup | null {
  const contact = openContact();
  const group = openGroup();
  const name = contact?.name ?? '';
  if (contact?.blocked)
    return html`<p>${trHtml('You blocked <b>{name}</b>. Nothing from them reaches you.', { name })}</p>${button('unblock', tr('Unlock'))}`;
  if (contact?.pending)
    return html`<p>${trHtml('<b>{name}</b> wants to chat with you.', { name })}</p>${button('accept', tr('Accept'), 'main')}${button('delete', tr('Delete'))}${button('block', tr('Block'), 'red')}`;
  if (group?.ended) return html`<p>${tr('Ended by the host.')}</p>`;
  if (!contact && !group) return html`<p>${tr('That conversation no longer exists.')}</p>`;
  return null;
}

export function paintComposerState(): void {
  if (!bar) return;
  const { closed, controls, field } = bar;
  const markup = closedBar();
  const pressed = closed.contains(document.activeElement);
  if (!show(closed, markup ?? html``)) return;
  if (markup) App.chat?.rec?.cancel();
  closed.hidden = !markup;
  controls.hidden = Boolean(markup);
  // The button that opened the conversation has gone, and with it the focus. A finger asked for no keyboard.
  if (pressed && !markup) {
    if (App.touch) giveFocus(part(controls, '#cPlus'));
    else field.resume();
  }
  paintStrip();
}

/** Removes a request after a question; the other side is not told. */
async function decline(block: boolean): Promise<void> {
  const { route } = C;
  const contact = openContact();
  if (!route || !contact) return;
  const sure = block
    ? await confirmAsk(
        tr('Block {name}?', { name: contact.name }),
        tr('Nothing from them reaches you anymore. They are not told.'),
        tr('Block'),
        { red: true },
      )
    : await confirmAsk(
        tr('Delete request?'),
        tr('The conversation disappears from here. They are not told.'),
        tr('Delete'),
        { red: true },
      );
  if (sure) await declineRequest(route, block);
}

export async function onClosedClick(event: Event): Promise<void> {
  const act = hit(event, '[data-act]')?.dataset.act;
  const { route } = C;
  if (!act || !route) return;
  if (act === 'unblock') void api('block', { route, on: false });
  else if (act === 'accept') {
    await api('acceptRequest', route);
    haptic('success');
    toast(tr('Now you can chat.'));
  } else void decline(act === 'block');
}
