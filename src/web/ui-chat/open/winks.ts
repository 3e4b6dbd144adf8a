/** Winks play over the open conversation. What plays them is fetched when one opens. */
import { App } from '../../ui/index.ts';
import { C, msgsEl } from './conversation.ts';

const engine = () => import('../../../renderer/winks/index.ts');

export function startWinks(): void {
  async function playWinkHere(id: string, options: { text: string; anchor?: Element }): Promise<void> {
    const { route } = C;
    const { playWink } = await engine();
    const alive = () => C.route === route;
    if (route && alive()) playWink(id, document.body, { ...options, stage: msgsEl(), alive });
  }
  // Without a network and a copy the conversation goes on without it.
  const play = (...wink: Parameters<typeof playWinkHere>) => void playWinkHere(...wink).catch(() => {});
  App.chat = { ...App.chat, playWink: play };
  App.on('chat-open', () => void engine().catch(() => {}));
  App.on('wink', ({ route, wink, text }) => {
    if (route === C.route) play(wink, { text });
  });
}
