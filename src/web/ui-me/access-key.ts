/** The access key, shown to whoever knows this device's password. Without it signing out loses the account. */
import { qrSVG } from '../../renderer/qr.ts';
import type { CallAnswer } from '../../shared/contract/host.ts';
import {
  App,
  api,
  dialog,
  done,
  haptic,
  html,
  icon,
  part,
  protectScreen,
  setHtml,
  sheet,
  toast,
  tr,
} from '../ui/index.ts';
import { busyBtn, freeBtn } from './busy.ts';

type Answer = CallAnswer<'accountCode'> | null;

const FOCUS_MS = 380;
const COPIED_MS = 2200;

/** Makes this device's first password: a promise of it, null when the sheet is closed. */
export function createPassword(): Promise<string | null> {
  return new Promise((resolve) => {
    const field = (label: string) =>
      html`<label class="field"><input type="password" autocomplete="new-password" maxlength="200" placeholder="${label}" aria-label="${label}"></label>`;
    const { body, close } = sheet({
      title: tr('Create a password'),
      left: html`<button type="button" data-close>${tr('Cancel')}</button>`,
      body: html`<form class="secret"><p class="hint">${tr('The password stays on this device only. It protects your access key and unlocks Xavo.')}</p>${field(tr('New password (6 characters or more)'))}${field(tr('Repeat the password'))}<p class="err" role="alert"></p><button class="btn main">${tr('Save')}</button></form>`,
      onClose: () => resolve(null),
    });
    const form = part(body, 'form');
    const [first, again] = form.querySelectorAll('input');
    const save = part(form, '.btn') as HTMLButtonElement;
    const refuse = (text: string) => {
      part(form, '.err').textContent = text;
      haptic('warning');
    };
    form.addEventListener('submit', async (event) => {
      event.preventDefault();
      const password = first?.value ?? '';
      if (save.disabled) return;
      if (password.length < 6) return refuse(tr('The password needs 6 characters or more.'));
      if (password !== again?.value) return refuse(tr("The two passwords don't match."));
      busyBtn(save, tr('Saving...'));
      const answer = await api('createPassword', { password });
      freeBtn(save);
      if (!done(answer)) return refuse(tr('The password needs 6 characters or more.'));
      resolve(password);
      close();
      haptic('success');
      toast(tr('Password saved.'), { icon: 'check' });
    });
    setTimeout(() => first?.focus(), FOCUS_MS);
  });
}

async function askFor(start: Answer): Promise<Answer> {
  let answer = start;
  const bio = Boolean(answer?.bio);
  const what = bio ? (App.bioName?.((await api('lockInfo'))?.bioKind ?? '') ?? '') : '';
  if (bio) answer = await api('accountCode', { bio: true });
  let note = '';
  while (!answer?.code) {
    const choice = await dialog<'bio' | 'password' | false>({
      title: tr('My access key'),
      text: note || tr("Enter this device's password to see your access key."),
      input: { type: 'password', placeholder: tr('Password') },
      column: bio,
      buttons: [
        { label: tr('Cancel'), value: false },
        ...(bio ? [{ label: tr('Use {what}', { what }), value: 'bio' as const }] : []),
        { label: tr('Show the key'), value: 'password', bold: true },
      ],
    });
    if (!choice) return null;
    const byPassword = choice.value === 'password';
    answer = await api('accountCode', byPassword ? { password: choice.text } : { bio: true });
    note = '';
    if (answer?.code || !byPassword) continue;
    note = answer?.error === 'wait' ? tr('Too many tries. Wait 30 seconds.') : tr('Wrong password.');
    haptic('warning');
  }
  return answer;
}

export async function showAccessKey(): Promise<void> {
  let answer = await api('accountCode', {});
  if (!answer || answer.error === 'locked') return;
  if (answer.needPassword) {
    const password = await createPassword();
    if (password === null) return;
    answer = await api('accountCode', { password });
  }
  if (!answer?.code) answer = await askFor(answer);
  const { code, qr } = answer ?? {};
  if (!code || !qr) return;
  void api('codeNoticeSeen');
  const free = await protectScreen();
  const { body } = sheet({
    title: tr('My access key'),
    right: html`<button type="button" data-close>${tr('OK')}</button>`,
    body: html`<div class="invite card">${qrSVG(qr, 240)}<p>${tr('With it, your account comes back on any device: friends, groups and history.')}</p></div><p class="key" dir="ltr">${code}</p><button type="button" class="btn main">${copyWords()}</button><p class="hint">${icon('alert', 'sm')}<span>${tr('It is secret: whoever has this key gets into your account. To add friends, use the invite QR.')}</span></p>`,
    onClose: free,
  });
  const copy = part(body, '.btn');
  copy.addEventListener('click', async () => {
    if (!done(await api('copy', code))) {
      toast(tr("Couldn't copy. Select and copy the key."), { kind: 'error' });
      return;
    }
    haptic('success');
    setHtml(copy, html`${icon('check', 'sm')}${tr('Copied')}`);
    setTimeout(() => setHtml(copy, copyWords()), COPIED_MS);
  });
}

const copyWords = () => html`${icon('copy', 'sm')}${tr('Copy key')}`;
