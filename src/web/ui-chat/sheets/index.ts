/** What opens from the head of a conversation, from its composer and from the lists. */
import { App } from '../../ui/index.ts';
import { extras } from '../composer/bar.ts';
import { emojiSheet } from '../emoji/picker.ts';
import { startSuggest } from '../emoji/suggest.ts';
import { attachSheet } from './attach.ts';
import { startCamera } from './camera.ts';
import { contactSheet } from './card.ts';
import { contactInfo } from './contact-info.ts';
import { emoticonSheet } from './emoticons.ts';
import { startFind } from './find.ts';
import { groupInfo } from './group-info.ts';
import { locationSheet } from './location.ts';
import { pollSheet } from './poll.ts';
import { reportSheet } from './report.ts';
import { themeSheet } from './theme.ts';

export function startSheets(): void {
  Object.assign(App, { contactInfo, groupInfo, themeSheet, reportSheet });
  Object.assign(extras, { attach: attachSheet, emoticons: emoticonSheet });
  App.chat = { ...App.chat, emojiSheet };
  App.share = { ...App.share, location: locationSheet, contact: contactSheet, poll: pollSheet };
  startCamera();
  startFind();
  startSuggest();
}
