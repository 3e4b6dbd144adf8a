import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { Emoji3D } from '../../src/renderer/emoji-index.ts';
import { XAVO_EMOJI } from '../../src/web/emoji/catalogue.ts';
import { type EmojiEntry, makeCatalogue } from './catalogue.ts';

test('the kept catalogue is whole and names exactly the pictures beside it', () => {
  const cut = XAVO_EMOJI.groups.map(([id, , emoji]) => ({
    id,
    list: Emoji3D.split(emoji),
  }));
  expect(cut.map(({ id, list }) => `${id} ${list.length}`)).toEqual([
    'smileys 166',
    'people 361',
    'nature 157',
    'food 128',
    'travel 218',
    'activities 85',
    'objects 261',
    'symbols 223',
    'flags 253',
  ]);
  const keys = XAVO_EMOJI.keys.split(' ');
  const listed = new Set(keys);
  expect(listed.size).toBe(3375);
  const all = cut.flatMap(({ list }) => list);
  expect(new Set(all).size).toBe(all.length);
  expect(all.filter((emoji) => !listed.has(Emoji3D.keyOf(emoji)))).toEqual([]);
  for (const [folder, named] of [
    ['s', XAVO_EMOJI.keys],
    ['l', XAVO_EMOJI.keys],
    ['a', XAVO_EMOJI.anim],
  ] as const) {
    const files = readdirSync(`src/web/emoji/${folder}`).map((name) => name.replace(/\.web[pm]$/, ''));
    expect(files.sort().join(' ')).toBe(named);
  }
});

test('a group keeps the order and spelling of its data and only what is drawn', () => {
  const entries: EmojiEntry[] = [
    { emoji: '☹️', hexcode: '2639-FE0F', group: 0 },
    { emoji: '🫩', hexcode: '1FAE9', group: 0 },
    { emoji: '😀', hexcode: '1F600', group: 0 },
    { emoji: '🦰', hexcode: '1F9B0', group: 2 },
    { emoji: '🇦', hexcode: '1F1E6' },
  ];
  const made = makeCatalogue(
    entries,
    new Set(['2639', '1f600', '1f9b0', '1f1e6']),
    new Set(['2639', '1f1e6', '1f600', '1f600-1f3fb', '1fae9']),
  );
  expect(made.groups.map(([, , emoji]) => emoji).join('|')).toBe('☹️😀||||||||');
  expect(made.keys).toBe('1f1e6 1f600 1f9b0 2639');
  expect(made.anim).toBe('1f600 2639');
});
