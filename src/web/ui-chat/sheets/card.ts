/** Sending somebody's name, numbers and addresses: picked from the device's own contacts, or written by hand. */
import type { Route } from '../../../shared/contract/ids.ts';
import type { ContactCard, LabelledValue } from '../../../shared/contract/payloads.ts';
import type { TextKey } from '../../../shared/i18n/index.ts';
import {
  App,
  api,
  avatar,
  cancel,
  done,
  flat,
  focusSoon,
  haptic,
  hit,
  html,
  icon,
  type Markup,
  part,
  qsa,
  type SheetOptions,
  sheet,
  tr,
} from '../../ui/index.ts';
import { parts } from '../open/conversation.ts';

export async function contactSheet(route: Route): Promise<void> {
  const answer = await api('pickContact');
  if (App.route !== route || answer?.cancelled) return;
  if (done(answer) && answer?.card) confirmSheet(route, answer.card);
  else writeSheet(route);
}

function cardSheet(options: SheetOptions) {
  const {
    sheet: card,
    body,
    close,
  } = sheet({
    title: tr('Send contact'),
    left: cancel(),
    right: html`<button type="button">${tr('Send')}</button>`,
    ...options,
  });
  return { send: part(card, '.sh-r button') as HTMLButtonElement, body, close };
}

function post(route: Route, card: ContactCard): void {
  void api('sendContact', { route, card }).then(parts.refresh);
  haptic('light');
}

const tickRow = ({ l, v }: LabelledValue, label: TextKey): Markup =>
  html`<button type="button" class="cell" role="checkbox" aria-checked="true"><span class="cell-m"><small>${l || tr(label)}</small><span dir="ltr">${v}</span></span><span class="tick on">${icon('check', 'sm')}</span></button>`;

/** Everything on a picked card, to be left out by a tap. */
function confirmSheet(route: Route, card: Partial<ContactCard>): void {
  const { name = '', org = '', phones = [], emails = [] } = card;
  const { send, body, close } = cardSheet({
    body: html`<div class="profile">${avatar({ name, size: 72 })}${name && html`<h2 class="name" dir="auto">${flat(name, 24)}</h2>`}${
      org && html`<p class="psm" dir="auto">${flat(org)}</p>`
    }</div>${phones.map((phone) => tickRow(phone, 'Phone'))}${emails.map((email) => tickRow(email, 'E-mail'))}`,
    unsent: () => true,
  });
  const rows = qsa('.cell', body);
  const ticked = (values: readonly LabelledValue[], first: number) =>
    values.filter((_, i) => rows[first + i]?.ariaChecked === 'true').map(({ l, v }) => ({ l: l || '', v }));
  body.addEventListener('click', (event) => {
    const row = hit(event, '.cell');
    if (!row) return;
    const on = row.ariaChecked !== 'true';
    row.ariaChecked = String(on);
    part(row, '.tick').classList.toggle('on', on);
    haptic('selection');
  });
  send.addEventListener('click', () => {
    const chosen = { name, org, phones: ticked(phones, 0), emails: ticked(emails, phones.length) };
    if (!name && !chosen.phones.length && !chosen.emails.length) return;
    post(route, chosen);
    close();
  });
}

const field = (type: 'text' | 'tel' | 'email', label: TextKey, most: number): Markup =>
  html`<label class="field named"><input type="${type}" dir="auto" maxlength="${most}" autocomplete="off" placeholder=" "><span>${tr(label)}</span></label>`;

function writeSheet(route: Route): void {
  const { send, body, close } = cardSheet({
    body: html`<p class="hint mid">${tr("Write the contact's details.")}</p><div class="form">${field('text', 'Name', 100)}${field('tel', 'Phone', 40)}${field('email', 'E-mail', 120)}</div>`,
  });
  const fields = qsa<HTMLInputElement>('input', body);
  const written = () => {
    const [name = '', phone, email] = fields.map(({ value }) => value.trim());
    const entry = (v: string | undefined) => (v ? [{ l: '', v }] : []);
    return { name, org: '', phones: entry(phone), emails: entry(email) };
  };
  const check = () => {
    const { name, phones, emails } = written();
    send.disabled = !name || phones.length + emails.length === 0;
  };
  check();
  body.addEventListener('input', check);
  send.addEventListener('click', () => {
    post(route, written());
    close();
  });
  if (fields[0]) focusSoon(fields[0]);
}
