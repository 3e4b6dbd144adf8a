/** Moments and byte counts as texts in the interface's language. */

// The page's root carries the locale tag of the current language. Formatters are dear to make, so each locale's are kept.
const formatters = new Map<string, { time: Intl.DateTimeFormat; date: Intl.DateTimeFormat }>();

const locale = () => document.documentElement.lang || 'en-US';

function forms() {
  const tag = locale();
  let found = formatters.get(tag);
  if (!found) {
    found = {
      time: new Intl.DateTimeFormat(tag, { hour: '2-digit', minute: '2-digit' }),
      date: new Intl.DateTimeFormat(tag),
    };
    formatters.set(tag, found);
  }
  return found;
}

/** The time of day, with two-digit hours and minutes, by the locale's own clock. */
export function fmtTime(ms: number): string {
  return forms().time.format(ms);
}

export function fmtDate(ms: number): string {
  return forms().date.format(ms);
}

const UNITS = ['B', 'KB', 'MB', 'GB', 'TB'] as const;

/** A byte count as "1.5 MB"; nothing for no bytes. */
export function fmtSize(bytes: number | null | undefined): string {
  if (!bytes) return '';
  let value = bytes;
  let unit = 0;
  while (value >= 1024 && unit < UNITS.length - 1) {
    value /= 1024;
    unit++;
  }
  return `${value.toLocaleString(locale(), { maximumFractionDigits: unit ? 1 : 0 })} ${UNITS[unit]}`;
}
