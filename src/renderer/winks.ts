/** The winks that can be sent: their ids travel, their names and pictures are shown. */
import type { TextKey } from '../shared/i18n/index.ts';

export type WinkId =
  'hearts' | 'kiss' | 'laugh' | 'fireworks' | 'confetti' | 'congrats' | 'text3d' | 'rain' | 'sun';

export interface Wink {
  readonly id: WinkId;
  readonly name: TextKey;
  /** An emoticon code or an emoji. */
  readonly emo: string;
  /** It carries words. */
  readonly text?: true;
}

const HEARTS: Wink = { id: 'hearts', name: 'Hearts', emo: '(L)' };

/** In the order in which they are offered. */
export const WINKS: readonly Wink[] = [
  HEARTS,
  { id: 'kiss', name: 'Kiss', emo: '(K)' },
  { id: 'laugh', name: 'Big laugh', emo: ':D' },
  { id: 'fireworks', name: 'Fireworks', emo: '(*)' },
  { id: 'confetti', name: 'Confetti', emo: '🎊' },
  { id: 'congrats', name: 'Congrats!', emo: '(^)' },
  { id: 'text3d', name: '3D text', emo: '✨', text: true },
  { id: 'rain', name: 'Rain', emo: '🌧️' },
  { id: 'sun', name: 'Sun and beach', emo: '☀️' },
];

/** Ids of earlier versions, and what took their place. */
const OLD: ReadonlyMap<string, string> = new Map([['flower-rain', 'sun']]);

/** The wink of a message. One that is no longer offered is shown as the first. */
export function winkOf(id: string): Wink {
  const wanted = OLD.get(id) ?? id;
  return WINKS.find((wink) => wink.id === wanted) ?? HEARTS;
}
