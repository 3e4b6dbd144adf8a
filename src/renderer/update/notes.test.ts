import { expect, test } from 'vitest';
import { day, notesHTML, notesIn } from './notes.ts';

test.each([
  ['- a\n- b\n\nc', '<ul><li>a</li><li>b</li></ul><p>c</p>'],
  ['one\r\ntwo\n• a\n* b\nthree', '<p>one<br>two</p><ul><li>a</li><li>b</li></ul><p>three</p>'],
  ['- a\n\n- b\n\n\nc\n\nd', '<ul><li>a</li></ul><ul><li>b</li></ul><p>c</p><p>d</p>'],
  ['-a\n  <b>&\n- <img src=x>', '<p>-a<br>&lt;b&gt;&amp;</p><ul><li>&lt;img src=x&gt;</li></ul>'],
  [' \n\n', ''],
])('notes as markup: %j', (text, markup) => {
  expect(String(notesHTML(text))).toBe(markup);
});

test.each([
  ['de', { de: 'Neu', en: 'New' }, 'Neu'],
  ['de', { de: ' \n', en: 'New', pt: 'Novo' }, 'New'],
  ['de', { en: '', pt: 'Novo', fr: 'Neuf' }, 'Novo'],
  ['de', { it: ' ', fr: 'Neuf' }, 'Neuf'],
  ['de', {}, ''],
])('notes for a reader of "%s": %o', (lang, notes, text) => {
  expect(notesIn(notes, lang)).toBe(text);
});

test.each([
  ['2027-03-03', 'March 3, 2027'],
  ['2026-13-45', ''],
  ['2027-02-31', ''],
  ['', ''],
])('the day "%s" reads "%s"', (date, text) => {
  expect(day(date, 'en-US')).toBe(text);
});
