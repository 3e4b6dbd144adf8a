import { beforeAll, expect, test } from 'vitest';
import { Emoji3D, foldWord } from '../../../renderer/emoji-index.ts';
import { XAVO_EMOJI } from '../../emoji/catalogue.ts';
import { find, index } from './keywords.ts';

beforeAll(() => Emoji3D.load(XAVO_EMOJI));

test.each([
  ['LÖK', 'lok'],
  ['Ação', 'acao'],
  ['L\u2019Été', "l'ete"],
  ['İstanbul', 'istanbul'],
  ['ằ', 'a'],
  // Letters of their own, not accented ones.
  ['Đỏ ß ø æ ı', 'đo ß ø æ ı'],
  ['ガ', 'ガ'],
  ['й', 'й'],
])('%s is looked up as %s', (word, folded) => expect(foldWord(word)).toBe(folded));

const table = index(
  [
    'rain\t🌧️☔',
    'rainbow\t🌈🌧️',
    'raincoat\t🧥',
    'rainstorm\t⛈️',
    'rainforests\t🌳',
    'rain hat\t👒',
    'good\t👍️',
    'good night\t🌙',
    'hat\t🎩',
    'hat\t👒🎩',
    'no tab',
    '\t🚫',
    'ok\t👌',
    'x\t❌',
    "l'eau\t💧",
    'all\t😀😃😄😁😆😅🤣😂',
    'allow\t✅',
    'odd\t\u{1F1E6}x😺',
    '時\t⌚',
    '13時\t🕐',
    '猫\t🐱',
    'ฝน\t🌧️',
    'ab猫\t🐈',
  ].join('\n'),
);

test.each([
  ['the word itself, then the three shortest that go on from it', 'The RAIN', '', '🌧️☔🌈🧥⛈️'],
  ['the beginning of a word', 'rainb', '', '🌈🌧️'],
  ['two letters are only themselves', 'ra', '', ''],
  ['two letters that are a word', 'so ok', '', '👌'],
  ['one letter', 'x', '', ''],
  ['two words alone, over any blanks', 'Good\u00a0 night', '', '🌙'],
  ['two words that are none together', 'a hat', '', '👒🎩'],
  ['in the middle of a word', 'rain', 'y', ''],
  ['before a full stop', 'rain', '.', '🌧️☔🌈🧥⛈️'],
  ['after a blank', 'rain ', '', ''],
  ['a typographic apostrophe', 'de l\u2019EAU', '', '💧'],
  ['no more than eight', 'all', '', '😀😃😄😁😆😅🤣😂'],
  ['only what has a picture', 'odd', '', '😺'],
  ['the longest ending, where words have no spaces between them', '今日は13時', '', '🕐'],
  ['an ending that is none', '20時間', '', ''],
  ['Thai', 'วันนี้ฝน', '', '🌧️'],
  ['endings of mixed scripts', 'ab猫', '', '🐈'],
  ['a word longer than what is looked at', `${'a'.repeat(70)}rain`, '', ''],
])('suggests by %s', (_, before, after, emoji) => expect(find(table, before, after).join('')).toBe(emoji));

test('a language without a table suggests nothing', () => {
  expect(find(index(''), 'rain', '')).toEqual([]);
});
