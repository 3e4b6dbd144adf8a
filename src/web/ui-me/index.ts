/** The doors (welcome, lock), what the house has to say, and the person's own tab. */
import { startLock } from './lock.ts';
import { startMeTab } from './me-tab.ts';
import { startNotices } from './notice.ts';
import { startPictures } from './picture.ts';
import { startWelcome } from './welcome.ts';

export function startMe(): void {
  startLock();
  startWelcome();
  startPictures();
  startNotices();
  startMeTab();
}
