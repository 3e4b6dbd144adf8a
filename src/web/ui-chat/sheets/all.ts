/** The sheets, in one file that comes after the first screen. */
export { emojiSheet } from '../emoji/picker.ts';
export { attachSheet } from './attach.ts';
export { cameraSheet } from './camera.ts';
export { contactSheet } from './card.ts';
export { contactInfo } from './contact-info.ts';
export { emoticonSheet } from './emoticons.ts';
export { groupInfo } from './group-info.ts';
export { locationSheet } from './location.ts';
export { pollSheet } from './poll.ts';
export { reportSheet } from './report.ts';
export { themeSheet } from './theme.ts';
