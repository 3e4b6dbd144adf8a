/** The access key, shown to whoever knows this device's password. Without it signing out loses the account. */
import {
  api,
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
import { prove } from './prove.ts';
import { secretCode, vault, warning } from './vault.ts';

const COPIED_MS = 2200;

export async function showAccessKey(): Promise<void> {
  let answer = await api('accountCode', {});
  if (!answer || answer.error === 'locked') return;
  if (answer.needPassword) {
    const password = await passwordSheet();
    if (password === null) return;
    answer = await api('accountCode', { password });
  }
  if (!answer?.code)
    answer = await prove(answer, {
      title: tr('My access key'),
      yes: tr('Show the key'),
      ask: (proof) => api('accountCode', proof),
    });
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
