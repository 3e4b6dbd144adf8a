import { expect, it } from 'vitest';
import { set } from '../../shared/i18n/index.ts';
import { letterOf } from './start-sheets.ts';

it.each([
  ['Émile', 'E'],
  ['åsa', 'Å'],
  ['🙂 Bo', '🙂'],
  ['', '#'],
])('files "%s" in Swedish under %s', (name, letter) => {
  set('sv');
  expect(letterOf(name)).toBe(letter);
});
