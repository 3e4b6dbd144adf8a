/** This device's password: it guards the access key and opens the lock. */
import { api, cancel, done, haptic, html, type Markup, part, sheet, toast, tr } from '../ui/index.ts';
import { busyBtn, freeBtn } from './busy.ts';

const FOCUS_MS = 380;

/** As many characters as the host takes. */
const field = (label: string, kind: 'current' | 'new'): Markup =>
  html`<label class="field named"><input type="password" autocomplete="${kind}-password" maxlength="200" placeholder=" "><span>${label}</span></label>`;

/** Makes or changes the password: a promise of it once it is kept, null when the sheet is closed. */
export function passwordSheet({ change = false } = {}): Promise<string | null> {
  return new Promise((resolve) => {
    const { body, close } = sheet({
      title: change ? tr('Change the password') : tr('Create a password'),
      left: cancel(),
      body: html`<form class="form" novalidate><p class="hint">${tr('The password stays on this device only. It protects your access key and unlocks Xavo.')}</p>${change && field(tr('Current password'), 'current')}${field(tr('New password (6 characters or more)'), 'new')}${field(tr('Repeat the password'), 'new')}<p class="err" role="alert"></p><button class="btn main">${tr('Save')}</button></form>`,
      onClose: () => resolve(null),
    });
    const form = part(body, 'form');
    const fields = [...form.querySelectorAll('input')];
    const [again, first, current] = fields.toReversed();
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
      part(form, '.err').textContent = '';
      busyBtn(save, tr('Saving...'));
      const answer = await api('createPassword', { password, current: current?.value ?? '' });
      freeBtn(save);
      if (!done(answer))
        return refuse(
          answer?.error === 'wrong' ? tr('The current password is wrong.') : tr("Couldn't save."),
        );
      resolve(password);
      close();
      haptic('success');
      toast(tr('Password saved.'), { icon: 'check' });
    });
    setTimeout(() => fields[0]?.focus(), FOCUS_MS);
  });
}
