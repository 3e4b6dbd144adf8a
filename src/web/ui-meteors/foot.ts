/** The foot of an open meteor: who saw mine, or what I say to somebody's. */
import type { AccountId } from '../../shared/contract/ids.ts';
import type { MeteorViewer } from '../../shared/contract/snapshots.ts';
import { plural } from '../../shared/i18n/index.ts';
import {
  api,
  avatar,
  done,
  el,
  flat,
  html,
  icon,
  type Markup,
  part,
  qs,
  sheet,
  toast,
  tr,
  when,
} from '../ui/index.ts';

interface Options {
  pause(): void;
  goOn(): void;
  /** The meteor that an answer now belongs to. */
  meteor(): string;
}

interface Foot {
  mine(viewers: readonly MeteorViewer[]): void;
  theirs(uid: AccountId, name: string): void;
  /** Words are being written, or stand there. */
  busy(): boolean;
}

export function createFoot(node: HTMLElement, { pause, goOn, meteor }: Options): Foot {
  /** Each author's stays as it is while others are shown: words begun for one must not go to another. */
  const forms = new Map<AccountId, HTMLElement>();
  let now = el(html`<span></span>`);
  let sending = false;
  let seenBy: readonly MeteorViewer[] = [];
  const seen = el(html`<button type="button" class="mv-seen">${icon('eye', 'sm')}<span></span></button>`);
  const count = part(seen, 'span');
  seen.addEventListener('click', () => seenSheet(seenBy));
  node.append(now);

  function show(next: HTMLElement): void {
    if (next === now) return;
    // Taken away with the keyboard's focus, the field would not tell that it lost it.
    qs(':focus', now)?.blur();
    now.replaceWith(next);
    now = next;
  }

  function newForm(uid: AccountId, name: string): HTMLElement {
    const hint = tr('Reply to {name}...', { name });
    const form = el(
      html`<form class="mv-reply" autocomplete="off"><input maxlength="2000" enterkeyhint="send" placeholder="${hint}" aria-label="${hint}"><button type="submit" class="c-btn" aria-label="${tr('Send')}">${icon('send')}</button></form>`,
    );
    const field = part(form, 'input') as HTMLInputElement;
    field.addEventListener('focus', pause);
    field.addEventListener('blur', goOn);
    form.addEventListener('submit', async (event) => {
      event.preventDefault();
      const text = field.value.trim();
      if (!text) return;
      sending = true;
      field.value = '';
      field.blur();
      const sent = done(await api('replyMeteor', { uid, id: meteor(), text }));
      sending = false;
      toast(sent ? tr('Reply sent.') : tr('Could not send.'), sent ? {} : { kind: 'error' });
      if (!sent && !field.value) field.value = text;
      goOn();
    });
    return form;
  }

  return {
    mine(viewers) {
      seenBy = viewers;
      const n = viewers.length;
      const words = n
        ? plural('Seen by {n} person', 'Seen by {n} people', n).replace('{n}', String(n))
        : tr('No one has seen it yet');
      if (count.textContent !== words) count.textContent = words;
      show(seen);
    },
    theirs(uid, name) {
      const form = forms.get(uid) ?? newForm(uid, name);
      forms.set(uid, form);
      show(form);
    },
    busy: () => sending || qs('input:focus, input:not(:placeholder-shown)', now) !== null,
  };
}

const viewerHTML = ({ name, face, at }: MeteorViewer): Markup =>
  html`<div class="seen-row" role="listitem">${avatar({ face, name, size: 38 })}<b dir="auto">${flat(name)}</b><time>${when(at)}</time></div>`;

function seenSheet(viewers: readonly MeteorViewer[]): void {
  sheet({
    title: tr('Seen by'),
    right: html`<button type="button" data-close>${tr('OK')}</button>`,
    body: viewers.length
      ? html`<div role="list">${viewers.map(viewerHTML)}</div><p class="note">${tr('People who turned off read receipts do not appear here.')}</p>`
      : html`<p class="note">${tr('No one has seen it yet.')}</p>`,
  });
}
