/** The access key, shown to whoever knows this device's password. Without it signing out loses the account. */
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
import { passwordSheet } from './password.ts';
import { secretCode, vault, warning } from './vault.ts';

type Answer = CallAnswer<'accountCode'> | null;

const COPIED_MS = 2200;

async function askFor(start: Answer): Promise<Answer> {
  let answer = start;
  const bio = Boolean(answer?.bio);
  const what = bio ? (App.bioName?.((await api('lockInfo'))?.bioKind ?? '') ?? '') : '';
  if (bio) answer = await api('accountCode', { bio: true });
  let note = '';
  while (!answer?.code) {
    // No account any more, or the lock has closed meanwhile.
    if (!answer || answer.error === 'locked') return null;
    const choice = await dialog<'bio' | 'password' | false>({
      title: tr('My access key'),
      text: note
        ? html`<span class="err">${note}</span>`
        : tr("Enter this device's password to see your access key."),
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
    if (!byPassword || !answer?.error) continue;
    note = answer.error === 'wait' ? tr('Too many tries. Wait 30 seconds.') : tr('Wrong password.');
    haptic('warning');
  }
  return answer;
}

export async function showAccessKey(): Promise<void> {
  let answer = await api('accountCode', {});
  if (!answer || answer.error === 'locked') return;
  if (answer.needPassword) {
    const password = await passwordSheet();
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
    cls: 'secret-s',
    body: html`${warning(tr('It is secret: whoever has this key gets into your account. To add friends, use the invite QR.'))}${vault(
      secretCode(qr, 240),
      tr('With it, your account comes back on any device: friends, groups and history.'),
      html`<code class="key" dir="ltr">${lines(code)}</code>`,
    )}<button type="button" class="btn main">${copyWords()}</button>`,
    onClose: free,
  });
  const copy = part(body, '.btn');
  let back: ReturnType<typeof setTimeout> | undefined;
  copy.addEventListener('click', async () => {
    if (!done(await api('copy', code))) {
      toast(tr("Couldn't copy. Select and copy the key."), { kind: 'error' });
      return;
    }
    haptic('success');
    setHtml(copy, html`${icon('check', 'sm')}${tr('Copied')}`);
    clearTimeout(back);
    back = setTimeout(() => setHtml(copy, copyWords()), COPIED_MS);
  });
}

/** Thirteen groups break into lines of four, five and four; selected and copied they are one text. */
const lines = (code: string) =>
  (code.match(/^(?:\w+-){4}|(?:\w+-){5}|.+$/g) ?? []).map(
    (line, i) => html`${i > 0 && html`<wbr>`}<span>${line}</span>`,
  );

const copyWords = () => html`${icon('copy', 'sm')}${tr('Copy key')}`;
