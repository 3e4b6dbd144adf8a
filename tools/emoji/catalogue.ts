/** Makes the emoji catalogue from the names of the pictures and the groups of the emoji data. */
import type { EmojiCatalogue } from '../../src/renderer/emoji-index.ts';

/** What is read of an entry of the emoji data. */
export interface EmojiEntry {
  emoji: string;
  hexcode: string;
  group?: number;
}

/** The data's group numbers, their ids and icons here. Group 2 holds parts of emoji, such as hair styles. */
const GROUPS: readonly (readonly [number, string, string])[] = [
  [0, 'smileys', '😀'],
  [1, 'people', '👋'],
  [3, 'nature', '🐶'],
  [4, 'food', '🍕'],
  [5, 'travel', '✈️'],
  [6, 'activities', '⚽'],
  [7, 'objects', '💡'],
  [8, 'symbols', '❤️'],
  [9, 'flags', '🏁'],
];

/** Raise it whenever a picture or an animation changes: it is part of the addresses that caches keep. */
const VERSION = 1;

/** The key of a picture or an emoji from its code points in any spelling: "0031-fe0f-20e3" is "31-20e3". */
export function keyOfHex(hex: string): string {
  return hex
    .toLowerCase()
    .split('-')
    .filter((part) => part !== 'fe0f')
    .map((part) => part.replace(/^0+/, ''))
    .join('-');
}

/** Of the pictures that move only those of a group count: no animation is ever shown with a skin tone. */
export function makeCatalogue(
  entries: readonly EmojiEntry[],
  pictures: ReadonlySet<string>,
  moving: ReadonlySet<string>,
): EmojiCatalogue {
  const listed = (group: number) =>
    entries.filter((entry) => entry.group === group && pictures.has(keyOfHex(entry.hexcode)));
  const keys = GROUPS.flatMap(([number]) => listed(number).map(({ hexcode }) => keyOfHex(hexcode)));
  return {
    v: VERSION,
    groups: GROUPS.map(([number, id, icon]) => [
      id,
      icon,
      listed(number)
        .map(({ emoji }) => emoji)
        .join(''),
    ]),
    keys: [...pictures].sort().join(' '),
    anim: keys
      .filter((key) => moving.has(key))
      .sort()
      .join(' '),
  };
}
