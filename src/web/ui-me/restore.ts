/** The way back into an account that another device has. */
import { App, api, dialog, done, toast, tr } from '../ui/index.ts';

/** Signs in with a device link or an access key; the answer is an error to show, or null. */
export async function restore(text: string, otherwise: string): Promise<string | null> {
  const answer = await api('restoreAccount', text);
  if (done(answer)) return null;
  return typeof answer?.error === 'string' && answer.error ? answer.error : otherwise;
}

/** Asks for the other device's code: by camera, as a picture, or typed. */
export async function restoreFlow(): Promise<void> {
  const title = tr('Sign in with another device');
  const hint = tr(
    'In Xavo on the other device: You > Use on another device (or on a computer: Tools > Use in a browser or phone). Scan the QR that appears, or type your access key.',
  );
  const placeholder = 'XXXX-XXXX-XXXX-...';
  const invalid = tr('Invalid key.');
  if (App.scanSheet) {
    App.scanSheet({
      title,
      hint,
      placeholder,
      async onText(text) {
        const error = await restore(text, invalid);
        return error === null ? { ok: true } : { error };
      },
    });
    return;
  }
  const answer = await dialog<boolean>({
    title,
    text: hint,
    input: { multiline: true, max: 400, placeholder },
    buttons: [
      { label: tr('Cancel'), value: false },
      { label: tr('Sign in'), value: true, bold: true },
    ],
  });
  const text = answer ? answer.text.trim() : '';
  const error = text ? await restore(text, invalid) : null;
  if (error !== null) toast(error, { kind: 'error' });
}
