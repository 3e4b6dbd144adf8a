/** The themes of conversations: chosen by anyone in one and seen by all, or by the calendar for this device alone. */
import { THEMES, type ThemeId } from '../../../shared/contract/payloads.ts';
import { locale } from '../../../shared/i18n/index.ts';
import { App, tr } from '../../ui/index.ts';
import { chatEl } from './conversation.ts';

/** Their sent bubbles are light. */
const DARK_INK: ReadonlySet<string> = new Set<ThemeId>(['newyear', 'carnival']);

/** A theme's name; a conversation without one has the look chosen for all. */
export const themeName = (id: ThemeId | ''): string => tr(id ? THEMES[id] : 'Default');

/** Easter Sunday of the western churches, by the rule of Meeus, Jones and Butcher. */
export function easterOf(year: number): Date {
  const div = (a: number, b: number) => Math.floor(a / b);
  const a = year % 19;
  const b = div(year, 100);
  const c = year % 100;
  const g = div(b - div(b + 8, 25) + 1, 3);
  const h = (19 * a + b - div(b, 4) - g + 15) % 30;
  const l = (32 + 2 * (b % 4) + 2 * div(c, 4) - h - (c % 4)) % 7;
  const days = h + l - 7 * div(a + 11 * h + 22 * l, 451) + 114;
  return new Date(year, div(days, 31) - 1, (days % 31) + 1);
}

const CARNIVAL_DAYS = 47;

/** The theme of a holiday, or none. */
export function holidayTheme(now = new Date(), languages = [navigator.languages[0], locale]): ThemeId | '' {
  const today = `${now.getDate()}.${now.getMonth() + 1}.`;
  const easter = easterOf(now.getFullYear());
  const carnival = new Date(now.getFullYear(), easter.getMonth(), easter.getDate() - CARNIVAL_DAYS);
  const is = (day: Date) => day.toDateString() === now.toDateString();
  const brazil = languages.some((tag) => /-br$/i.test(tag ?? ''));
  if (today === '25.12.') return 'xmas';
  if (today === '31.12.' || today === '1.1.') return 'newyear';
  if (today === '31.10.') return 'halloween';
  if (today === (brazil ? '12.6.' : '14.2.')) return 'love';
  if (is(easter)) return 'easter';
  return is(carnival) ? 'carnival' : '';
}

export function paintTheme(own: ThemeId | ''): void {
  const chat = chatEl();
  if (!chat) return;
  const theme = (App.S?.me.autoThemes && holidayTheme()) || own;
  if (theme) chat.dataset.ctheme = theme;
  else delete chat.dataset.ctheme;
  chat.classList.toggle('bub-ink-dark', DARK_INK.has(theme));
}
