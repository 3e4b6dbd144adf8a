/** The screens, each started once over the frame. */
import { startStickers } from './emoji-fx/index.ts';
import { startTimeFx } from './time-fx/index.ts';
import { startCalls } from './ui-call/index.ts';
import { startConversation } from './ui-chat/index.ts';
import { startLists } from './ui-list/index.ts';
import { startMe } from './ui-me/index.ts';
import { startMeteors } from './ui-meteors/index.ts';

export function startScreens(): void {
  // The conversation asks for the effects when one opens.
  startTimeFx();
  startStickers();
  for (const start of [startCalls, startConversation, startLists, startMeteors, startMe]) start();
}
