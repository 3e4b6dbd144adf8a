/** The one start of what every page of the program shares. Importing the kit's modules does nothing. */
import { startPage } from '../shared/i18n/page.ts';
import { startGlue } from './glue.ts';
import { unlockAudio } from './sound.ts';
import { startLock } from './window/lock.ts';

/** Sets the language before anything is shown, then listens. `folder` is where the tables of languages lie. */
export async function startKit(folder = ''): Promise<void> {
  await startPage(window, folder);
  unlockAudio();
  startGlue();
  startLock();
}
