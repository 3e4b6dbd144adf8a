/** The demonstration in a real page. */
import type { Page } from 'playwright-core';
import type { Messenger } from './messenger.ts';

/** Every scene, and what stands on the page once it is arranged. */
export const SCENES: Readonly<Record<string, string>> = {
  list: '#tabChats .row-n',
  people: '#tabPeople .row-n',
  calls: '#tabCalls .row-n',
  meteors: '#tabMeteors .row-n',
  meteor: '.layer img[src^="blob:"]',
  invite: '.sheet svg',
  group: '#msgs img[src^="blob:"]',
  fx: '#msgs [data-id=call-demo2]',
  voice: '[data-id=demo3].playing',
  once: '.sheet .on[data-once]',
  emoji: '.sheet button[value="😀"]',
  past: '#msgs canvas',
  dark: 'html[data-theme=dark] [data-id=demo10s]',
  chat: 'html[data-theme] [data-id=demo10s]',
};

/** What a page is given before its scripts so that it shows a scene; `fx` adds a past to every conversation. */
export const demonstration = (scene: string, fx = false): string =>
  `globalThis.XAVO_DEMO = ${JSON.stringify(scene)}; globalThis.XAVO_DEMO_FX = ${fx};`;

/** Half past six in the evening: at night half of the talks would be of yesterday. */
const EVENING = `{
  const now = Date.now;
  const ahead = new Date().setHours(18, 30, 0, 0) - now();
  Date.now = () => now() + ahead;
}`;

interface Look {
  lang?: string;
  dark?: boolean;
  width?: number;
  height?: number;
  ratio?: number;
}

/** One scene as it is to be looked at: on a phone, at rest. */
export async function openScene(
  messenger: Messenger,
  scene: string,
  { lang = 'en', dark = false, width = 390, height = 844, ratio = 2 }: Look = {},
): Promise<{ page: Page; errors: string[] }> {
  const touch = width < 768;
  const opened = await messenger.open(
    {
      viewport: { width, height },
      locale: lang,
      colorScheme: dark ? 'dark' : 'light',
      deviceScaleFactor: ratio,
      hasTouch: touch,
      isMobile: touch,
      reducedMotion: 'no-preference',
    },
    '',
    EVENING + demonstration(scene, scene === 'past'),
  );
  const { page } = opened;
  await page.locator('#splash').waitFor({ state: 'detached' });
  await page
    .locator(SCENES[scene] ?? 'body')
    .first()
    .waitFor();
  // The past is scrolled to; everything else has only to come to rest.
  await page.waitForTimeout(scene === 'past' ? 3_500 : 1_200);
  return opened;
}
