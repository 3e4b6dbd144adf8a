/** What opens from the head of a conversation, from its composer and from the lists. */
import { App, later } from '../../ui/index.ts';
import { extras } from '../composer/bar.ts';
import { startSuggest } from '../emoji/suggest.ts';
import { startFind } from './find.ts';

export function startSheets(): void {
  const open = later(() => import('./all.ts'));
  Object.assign(App, {
    contactInfo: open('contactInfo'),
    groupInfo: open('groupInfo'),
    themeSheet: open('themeSheet'),
    reportSheet: open('reportSheet'),
  });
  Object.assign(extras, { attach: open('attachSheet'), emoticons: open('emoticonSheet') });
  App.chat = { ...App.chat, emojiSheet: open('emojiSheet') };
  App.share = {
    ...App.share,
    location: open('locationSheet'),
    contact: open('contactSheet'),
    poll: open('pollSheet'),
    camera: open('cameraSheet'),
  };
  startFind();
  startSuggest();
}
