import { readdirSync, readFileSync } from 'node:fs';
import { beforeAll, expect, test } from 'vitest';
import { Emoji3D, foldWord } from '../../src/renderer/emoji-index.ts';
import { XAVO_EMOJI } from '../../src/web/emoji/catalogue.ts';
import { find, index } from '../../src/web/ui-chat/emoji/keywords.ts';
import { keywordFile, makeTable, type Names } from './keywords.ts';

const FOLDER = 'src/web/emoji/kw';
const codes = readdirSync(FOLDER).map((name) => name.replace('.js', ''));

/** What a page has after it ran the file. */
function load(code: string): { file: string; text: string } {
  const file = readFileSync(`${FOLDER}/${code}.js`, 'utf8');
  const window: { XAVO_EMOJI_KW?: Record<string, string> } = {};
  new Function('window', file)(window);
  expect(Object.keys(window.XAVO_EMOJI_KW ?? {})).toEqual([code]);
  return { file, text: window.XAVO_EMOJI_KW?.[code] ?? '' };
}

beforeAll(() => Emoji3D.load(XAVO_EMOJI));

test('every kept table can be searched: its words folded, once and in order, each with emoji that are drawn', () => {
  const drawn = new Set(XAVO_EMOJI.groups.flatMap(([, , emoji]) => Emoji3D.split(emoji)));
  expect(codes.length).toBe(27);
  for (const code of codes) {
    const { file, text } = load(code);
    const table = text.split('\n').map((line) => {
      const [key = '', emoji = '', ...more] = line.split('\t');
      expect(more).toEqual([]);
      return [key, Emoji3D.split(emoji)] as const;
    });
    const keys = table.map(([key]) => key);
    expect([...new Set(keys.map(foldWord))].sort()).toEqual(keys);
    const wrong = table.filter(
      ([, emoji]) =>
        !emoji.length ||
        emoji.length > 8 ||
        new Set(emoji).size < emoji.length ||
        !emoji.every((e) => drawn.has(e)),
    );
    expect(wrong).toEqual([]);
    // Nobody mended it by hand, and no editor changed an invisible letter.
    expect(keywordFile(code, table) === file).toBe(true);
  }
});

test.each([
  ['sw', 'saa moja', '🕖'],
  ['nl', 'half twee', '🕜'],
  ['sv', 'lök', '🧅🚂'],
  ['sv', 'lok', '🧅🚂'],
  ['ja', '13時', '🕒'],
  ['ja', '20時', ''],
  ['pt', 'kkk', '😂🤣😆😅😁'],
  ['vi', '10:00', '🕛🕐🕑🕒🕓🕔🕕🕖'],
  ['en', 'Good night', '🌙😴✨💤'],
])('%s: "%s" offers %s', (code, typed, emoji) => {
  const offered = find(index(load(code).text), typed, '');
  expect(offered.join('').replaceAll('\uFE0F', '')).toBe(emoji);
});

test('an emoji stands where it fits best: own lists, names, keywords, then parts of longer phrases', () => {
  const names: Record<string, Names> = {
    '🐕': { name: 'dog', keywords: ['pet', 'Animal: faithful friend'] },
    '🐩': { name: 'poodle', keywords: ['dog', 'faithful'] },
    '🌭': { name: 'Hot dog', keywords: ["friend's lunch, warm and quick and very good"] },
    '🐶': { name: 'dóg', keywords: [] },
  };
  const table = makeTable(['🌭', '🐩', '🐕', '🐶', '🦮'], (emoji) => names[emoji], {
    '🐶🐕': ['pet', 'good boy'],
  });
  expect(table.map(([key, emoji]) => `${key} ${emoji.join('')}`)).toEqual([
    'animal 🐕',
    'animal: faithful friend 🐕',
    'dog 🐕🐶🐩',
    'faithful 🐩🐕',
    'friend 🐕',
    "friend's 🌭",
    'good boy 🐶🐕',
    'hot dog 🌭',
    'lunch 🌭',
    'pet 🐶🐕',
    'poodle 🐩',
    'quick 🌭',
  ]);
});
