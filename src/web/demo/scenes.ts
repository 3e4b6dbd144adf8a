/** Arranges the screens for one picture, by the ways in that people and screens have. */
import { App, api, qs, sleep } from '../ui/index.ts';
import { paintCard } from '../ui-chat/voice/card.ts';
import type { Shown } from './people.ts';
import { photoFile } from './pictures.ts';

/** The voice message shown half played. */
const VOICE = 'demo3';

const open = ({ main }: Shown) => App.openChat(main);

const SCENES: Readonly<Record<string, (shown: Shown) => unknown>> = {
  list: () => App.setTab('chats'),
  people: () => App.setTab('people'),
  meteors: () => App.setTab('meteors'),
  calls: () => App.setTab('calls'),
  chat: open,
  fx: ({ fx }) => App.openChat(fx),
  group: ({ group }) => App.openChat(group),
  invite: () => App.inviteSheet?.(),

  async voice(shown) {
    open(shown);
    await sleep(1_100);
    const card = qs(`#chat .voice[data-id="${VOICE}"]`) ?? qs('#chat .voice');
    if (!card) return;
    card.scrollIntoView({ block: 'center' });
    paintCard(card, { currentTime: 6.3, duration: 14, paused: false }, { dur: 14 });
  },

  async once(shown) {
    open(shown);
    await sleep(1_000);
    const files = [photoFile(shown.photo, 'beach.jpg')];
    App.chat?.previewFiles?.(files, { route: shown.main, once: true });
  },

  async past(shown) {
    open(shown);
    await sleep(1_600);
    qs('#msgs')?.scrollTo({ top: 0, behavior: 'smooth' });
  },

  async meteor() {
    App.setTab('meteors');
    await sleep(700);
    const first = App.S?.meteors.others[0];
    if (first) App.openMeteors?.({ uid: first.uid });
  },

  async emoji(shown) {
    open(shown);
    await sleep(900);
    qs('#cEmo')?.click();
  },

  async dark(shown) {
    await api('setPrefs', { theme: 'dark' });
    open(shown);
  },
};

export async function showScene(scene: string, shown: Shown): Promise<void> {
  if (scene !== 'dark' && App.S?.me?.theme === 'dark') await api('setPrefs', { theme: 'auto' });
  if (Object.hasOwn(SCENES, scene)) await SCENES[scene]?.(shown);
}
