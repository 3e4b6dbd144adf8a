/** The screens, each started once over the frame. */
import { startCalls } from './ui-call/index.ts';
import { startConversation } from './ui-chat/index.ts';
import { startLists } from './ui-list/index.ts';
import { startMe } from './ui-me/index.ts';
import { startMeteors } from './ui-meteors/index.ts';

export function startScreens(): void {
  for (const start of [startCalls, startConversation, startLists, startMeteors, startMe]) start();
  // Without a network and a copy everything works, only with less play.
  startEffects().catch(() => {});
}

/** Conversations have them, and no first screen is one: the page shows before they are there. */
async function startEffects(): Promise<void> {
  const [{ startTimeFx }, { startStickers }] = await Promise.all([
    import('./time-fx/time-fx.ts'),
    import('./emoji-fx/stickers.ts'),
  ]);
  startTimeFx();
  startStickers();
}
