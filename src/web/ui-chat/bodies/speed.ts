/** How fast clips play: one choice for the whole device. */
import { locale } from '../../../shared/i18n/index.ts';
import { keep, kept } from '../../ui/index.ts';

const KEY = 'xavo-speed';
const SPEEDS = [1, 1.5, 2];

let chosen: number | undefined;

export function speed(): number {
  chosen ??= SPEEDS.find((each) => String(each) === kept(KEY)) ?? 1;
  return chosen;
}

export function nextSpeed(): number {
  chosen = SPEEDS[(SPEEDS.indexOf(speed()) + 1) % SPEEDS.length] ?? 1;
  keep(KEY, String(chosen));
  return chosen;
}

let figures: Intl.NumberFormat | undefined;

/** Asked in every frame of a playing clip. */
export function speedLabel(): string {
  figures ??= new Intl.NumberFormat(locale);
  return `${figures.format(speed())}×`;
}
