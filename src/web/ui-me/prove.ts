/** Asks for this device's password, or for a face or finger, before anything that gives the account away. */
import type { Guarded, Proof } from '../../shared/contract/host.ts';
import { App, api, dialog, haptic, html, tr } from '../ui/index.ts';

interface Wanted<A> {
  title: string;
  /** The button that goes on with the typed password. */
  yes: string;
  ask(proof: Proof): Promise<A | null>;
}

const refused = (answer: Guarded): boolean =>
  Boolean(answer.askPassword) || answer.error === 'wrong' || answer.error === 'wait';

/** Goes on asking from the host's first answer; null when the person thought better of it, or the lock has closed. */
export async function prove<A extends Guarded>(
  start: A | null,
  { title, yes, ask }: Wanted<A>,
): Promise<A | null> {
  let answer = start;
  const bio = Boolean(answer?.bio);
  const what = bio ? (App.bioName?.((await api('lockInfo'))?.bioKind ?? '') ?? '') : '';
  if (bio) answer = await ask({ bio: true });
  let note = '';
  while (answer && refused(answer)) {
    const choice = await dialog<'bio' | 'password' | false>({
      title,
      text: note
        ? html`<span class="err">${note}</span>`
        : tr("Enter this device's password to see your access key."),
      input: { type: 'password', placeholder: tr('Password') },
      column: bio,
      buttons: [
        { label: tr('Cancel'), value: false },
        ...(bio ? [{ label: tr('Use {what}', { what }), value: 'bio' as const }] : []),
        { label: yes, value: 'password', bold: true },
      ],
    });
    if (!choice) return null;
    const byPassword = choice.value === 'password';
    answer = await ask(byPassword ? { password: choice.text } : { bio: true });
    note = '';
    if (!byPassword || !answer || !refused(answer)) continue;
    note = answer.error === 'wait' ? tr('Too many tries. Wait 30 seconds.') : tr('Wrong password.');
    haptic('warning');
  }
  return answer?.error === 'locked' ? null : answer;
}
