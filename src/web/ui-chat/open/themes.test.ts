// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { easterOf, holidayTheme } from './themes.ts';

it.each([
  [2024, '3-31'],
  [2025, '4-20'],
  [2026, '4-5'],
  [2027, '3-28'],
  [2038, '4-25'],
])('Easter %d is on %s', (year, day) => {
  const easter = easterOf(year);
  expect(`${easter.getMonth() + 1}-${easter.getDate()}`).toBe(day);
});

it.each([
  ['2026-12-25', 'en-US', 'xmas'],
  ['2026-12-31', 'en-US', 'newyear'],
  ['2027-01-01', 'en-US', 'newyear'],
  ['2026-10-31', 'en-US', 'halloween'],
  ['2026-02-14', 'en-US', 'love'],
  ['2026-02-14', 'pt-BR', ''],
  ['2026-06-12', 'pt-br', 'love'],
  ['2026-04-05', 'en-US', 'easter'],
  ['2026-02-17', 'en-US', 'carnival'],
  ['2024-02-13', 'en-US', 'carnival'],
  ['2040-02-14', 'en-US', 'love'],
  ['2040-02-14', 'pt-BR', 'carnival'],
  ['2026-07-01', 'en-US', ''],
])('%s (%s): "%s"', (day, language, theme) =>
  expect(holidayTheme(new Date(`${day}T12:00`), [language])).toBe(theme),
);
