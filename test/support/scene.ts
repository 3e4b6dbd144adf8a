/** One scene of the demonstration, arranged in a real page. */
import type { Page } from 'playwright-core';
import type { Messenger } from './messenger.ts';

/** Scenes, and how long after the page's start each one stands. */
const STANDS_MS = {
  list: 2_500,
  people: 2_500,
  chat: 2_500,
  fx: 2_500,
  meteors: 2_500,
  calls: 2_500,
  group: 2_500,
  voice: 3_600,
  once: 3_500,
  invite: 2_500,
  past: 5_000,
  meteor: 3_200,
  emoji: 3_400,
  dark: 2_500,
} as const;
export type Scene = keyof typeof STANDS_MS;
export const SCENES = Object.keys(STANDS_MS) as Scene[];

/** What a page is given before its scripts so that it shows a scene; `fx` adds a past to every conversation. */
export const demonstration = (scene: string, fx = false): string =>
  `globalThis.XAVO_DEMO = ${JSON.stringify(scene)}; globalThis.XAVO_DEMO_FX = ${fx};`;

interface Look {
  lang?: string;
  dark?: boolean;
  width?: number;
  height?: number;
  ratio?: number;
}

export async function openScene(
  messenger: Messenger,
  scene: string,
  { lang = 'en', dark = false, width = 390, height = 844, ratio = 2 }: Look = {},
): Promise<{ page: Page; errors: string[] }> {
  const small = width < 768;
  const opened = await messenger.open(
    {
      viewport: { width, height },
      locale: lang,
      colorScheme: dark ? 'dark' : 'light',
      deviceScaleFactor: ratio,
      hasTouch: small,
      isMobile: small,
      reducedMotion: 'no-preference',
    },
    '',
    demonstration(scene, scene === 'past'),
  );
  await opened.page.waitForTimeout(STANDS_MS[scene as Scene] ?? 2_500);
  return opened;
}
