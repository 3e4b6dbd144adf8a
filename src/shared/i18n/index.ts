/**
 * The translation runtime: English texts are the keys, one table per language, placeholders in braces. A page
 * starts it with `startPage` of `page.ts`; elsewhere `attach` and `set` do.
 */
import { choice, type Lang, LOCALES, RTL } from './languages.ts';
import type { TextKey } from './texts.ts';

export { COMMAS, LANGS, type Lang, LOCALES, match, NAMES, pick, RTL } from './languages.ts';
export type { TextKey } from './texts.ts';
export type Vars = Readonly<Record<string, string | number>>;
/** English text to translation. */
export type Table = Readonly<Record<string, string>>;

/** The current language with its locale tag and direction. Importers see each change; only `set` makes one. */
export let lang: Lang = 'en';
export let locale: string = LOCALES.en;
export let rtl = false;

/** Maps, since a text to translate may come from outside and be called "constructor". */
const tables = new Map<Lang, Map<string, string>>();
let current: ReadonlyMap<string, string> | undefined;

interface Surroundings {
  /** The page's root element, which carries the language for styles, fonts and screen readers. */
  root?: { lang: string; dir: string };
  /** Reads a language's table at once, where files can be read so. Asked once for each language. */
  read?: (code: Lang) => Table | null;
}
let around: Surroundings = {};

export function attach(surroundings: Surroundings): void {
  around = surroundings;
}

/** Merges a table into its language's; table files call it as they load. Other codes are passed over. */
export function add(code: string, table: Table): void {
  if (!Object.hasOwn(LOCALES, code)) return;
  const known = tables.get(code as Lang) ?? new Map<string, string>();
  for (const [text, translation] of Object.entries(table)) known.set(text, translation);
  tables.set(code as Lang, known);
  if (code === lang && lang !== 'en') current = known;
}

/** Makes a language current: a code of the list or a tag that names one, English for anything else. */
export function set(code: string): void {
  lang = choice(code) ?? 'en';
  locale = LOCALES[lang];
  rtl = RTL.has(lang);
  if (lang !== 'en' && !tables.has(lang)) add(lang, readNow(lang));
  current = lang === 'en' ? undefined : tables.get(lang);
  if (!around.root) return;
  around.root.lang = locale;
  around.root.dir = rtl ? 'rtl' : 'ltr';
}

function readNow(code: Lang): Table {
  try {
    return around.read?.(code) ?? {};
  } catch {
    return {};
  }
}

/** The translation of an English text in the current language, with its placeholders filled from `vars`. */
export function t(text: TextKey, vars?: Vars): string {
  const translated = current?.get(text) ?? text;
  if (!vars) return translated;
  // A function, since a person's name may hold "$&".
  return translated.replace(/\{(\w+)\}/g, (whole, word: string) =>
    Object.hasOwn(vars, word) ? String(vars[word]) : whole,
  );
}
export const tr = t;

/** The singular or the plural text, translated; its placeholders are the caller's to fill. */
export function plural(one: TextKey, many: TextKey, n: number | string): string {
  return t(Number(n) === 1 ? one : many);
}
