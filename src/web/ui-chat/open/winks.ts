/** Winks play over the open conversation. */
import { App, fetchAtRest } from '../../ui/index.ts';
import { C, msgsEl } from './conversation.ts';

/** Null without a network and a copy: the conversation goes on without it. */
const engine = () => import('../../../renderer/winks/winks.ts').catch(() => null);

async function playWinkHere(id: string, options: { text: string; anchor?: Element }): Promise<void> {
  const { route } = C;
  const alive = () => C.route === route;
  const winks = await engine();
  if (route && alive()) winks?.playWink(id, document.body, { ...options, stage: msgsEl(), alive });
}

export function startWinks(): void {
  App.chat = { ...App.chat, playWink: (id, options) => void playWinkHere(id, options) };
  fetchAtRest(engine);
  App.on('wink', ({ route, wink, text }) => {
    if (route === C.route) void playWinkHere(wink, { text });
  });
}
