/** Ways out: the account leaves the cloud, or this device. */
import { App, api, confirmAsk, done, toast, tr } from '../ui/index.ts';

export async function deleteCloudData(): Promise<void> {
  const yes = await confirmAsk(
    tr('Delete cloud data?'),
    tr(
      'This deletes your history, contacts and saved groups from the Xavo cloud. What is on this device stays here. It cannot be undone.',
    ),
    tr('Delete'),
    { red: true },
  );
  if (!yes) return;
  if (done(await api('deleteCloud'))) toast(tr('Data deleted from the cloud.'), { icon: 'check' });
  else toast(tr("Couldn't delete right now. Check your connection and try again."), { kind: 'error' });
}

export async function signOut(): Promise<void> {
  const yes = await confirmAsk(
    App.desktop ? tr('Sign out of this computer') : tr('Sign out of this browser?'),
    tr("To sign in again, you'll need your access key or another signed-in device."),
    tr('Sign out'),
    { red: true },
  );
  if (yes) await api('signOut');
}
