/** Blocking and reporting a contact. */
import type { ContactSnap } from '../../shared/contract/snapshots.ts';
import { type TextKey, tr } from '../../shared/i18n/index.ts';
import { $ } from '../dom.ts';
import { escapeText, html, raw } from '../markup.ts';
import { modal } from './dialog.ts';
import { ask } from './door.ts';

type Contact = Pick<ContactSnap, 'name' | 'route' | 'blocked'>;

const CANCEL = () => html`<button type="button" class="btn" data-close>${tr('Cancel')}</button>`;

export function blockDialog({ name, route }: Contact): void {
  const about = tr(
    'Messages, calls and files from <b>{name}</b> will stop reaching you, on all your devices. They are not told. You can unblock them whenever you like.',
    { name: escapeText(name) },
  );
  modal(
    html`<h2>${tr('Block {name}?', { name })}</h2><p>${raw(about)}</p><div class="dg-a">${CANCEL()}<button type="button" class="btn red" data-do>${tr('Block')}</button></div>`,
    {
      onClick(event, close) {
        if (!(event.target as Element).closest('[data-do]')) return;
        void ask('block', { route, on: true });
        close();
      },
    },
  );
}

const REASONS: readonly (readonly [string, TextKey])[] = [
  ['spam', 'Spam or scam'],
  ['harassment', 'Harassment or threats'],
  ['inappropriate', 'Inappropriate or offensive content'],
  ['fake', 'Fake profile or impersonating someone'],
  ['minor', 'Involves minors'],
  ['other', 'Something else'],
];

export function reportDialog({ name, route, blocked }: Contact): void {
  const reasons = REASONS.map(([value, label]) => html`<option value="${value}">${tr(label)}</option>`);
  const { wrap, close } = modal(
    html`<form class="report"><h2>${tr('Report {name}', { name })}</h2><p>${tr('The report goes to the Xavo team, who review it within 24 hours and may close the reported account. {name} is not told.', { name })}</p>
<label>${tr('Reason:')}<span class="field"><select name="reason">${reasons}</select></span></label>
<label>${tr('What happened (optional):')}<span class="field"><textarea name="note" rows="3" maxlength="1000"></textarea></span></label>
<label class="report-tick"><input type="checkbox" name="messages" checked>${tr('Include the last 5 messages from {name}', { name })}</label>
<label class="report-tick"><input type="checkbox" name="block" checked ${raw(blocked ? 'disabled' : '')}>${tr('Also block {name}', { name })}</label>
<p class="err" role="alert"></p><div class="dg-a">${CANCEL()}<button class="btn red">${tr('Report')}</button></div></form>`,
    { width: 400 },
  );
  const form = $<HTMLFormElement>('form', wrap);
  const send = $<HTMLButtonElement>('.btn.red', wrap);
  const error = $('.err', wrap);
  if (!form || !send || !error) return;
  form.addEventListener('submit', async (event) => {
    event.preventDefault();
    // A box that can't be changed is no part of the form's data: a blocked contact is not blocked again.
    const data = new FormData(form);
    send.disabled = true;
    const answer = await ask('report', {
      route,
      reason: String(data.get('reason')),
      note: String(data.get('note')),
      withMessages: data.has('messages'),
      alsoBlock: data.has('block'),
    });
    if (!answer?.ok) {
      send.disabled = false;
      error.textContent = tr("It couldn't be sent right now. Check your connection and try again.");
      return;
    }
    close();
    modal(
      html`<h2>${tr('Report sent')}</h2><p>${tr('Thank you. The Xavo team will review it.')}</p><div class="dg-a"><button type="button" class="btn main" data-close>OK</button></div>`,
    );
  });
}
