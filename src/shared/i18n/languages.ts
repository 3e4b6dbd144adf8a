/** The languages that the program speaks, and which of them a tag of the system or a stored choice names. */

/** Code, the language's own name, and the tag by which dates, times and numbers are written. */
const ROWS = [
  ['en', 'English', 'en-US'],
  ['pt', 'Português', 'pt-BR'],
  ['es', 'Español', 'es-ES'],
  ['it', 'Italiano', 'it-IT'],
  ['fr', 'Français', 'fr-FR'],
  ['de', 'Deutsch', 'de-DE'],
  ['nl', 'Nederlands', 'nl-NL'],
  ['pl', 'Polski', 'pl-PL'],
  ['ru', 'Русский', 'ru-RU'],
  ['uk', 'Українська', 'uk-UA'],
  ['tr', 'Türkçe', 'tr-TR'],
  ['ar', 'العربية', 'ar'],
  ['he', 'עברית', 'he-IL'],
  ['fa', 'فارسی', 'fa-IR'],
  ['ur', 'اردو', 'ur-PK'],
  ['hi', 'हिन्दी', 'hi-IN'],
  ['bn', 'বাংলা', 'bn-BD'],
  ['ta', 'தமிழ்', 'ta-IN'],
  ['mr', 'मराठी', 'mr-IN'],
  ['id', 'Bahasa Indonesia', 'id-ID'],
  ['ms', 'Bahasa Melayu', 'ms-MY'],
  ['vi', 'Tiếng Việt', 'vi-VN'],
  ['th', 'ไทย', 'th-TH'],
  ['zh', '简体中文', 'zh-CN'],
  ['zh-TW', '繁體中文', 'zh-TW'],
  ['ja', '日本語', 'ja-JP'],
  ['ko', '한국어', 'ko-KR'],
  ['sv', 'Svenska', 'sv-SE'],
  ['nb', 'Norsk', 'nb-NO'],
  ['da', 'Dansk', 'da-DK'],
  ['fi', 'Suomi', 'fi-FI'],
  ['cs', 'Čeština', 'cs-CZ'],
  ['sk', 'Slovenčina', 'sk-SK'],
  ['hu', 'Magyar', 'hu-HU'],
  ['ro', 'Română', 'ro-RO'],
  ['el', 'Ελληνικά', 'el-GR'],
  ['bg', 'Български', 'bg-BG'],
  ['hr', 'Hrvatski', 'hr-HR'],
  ['sr', 'Српски', 'sr-RS'],
  ['sl', 'Slovenščina', 'sl-SI'],
  ['ca', 'Català', 'ca-ES'],
  ['fil', 'Filipino', 'fil-PH'],
  ['sw', 'Kiswahili', 'sw-KE'],
  ['et', 'Eesti', 'et-EE'],
  ['lv', 'Latviešu', 'lv-LV'],
  ['lt', 'Lietuvių', 'lt-LT'],
] as const;

export type Lang = (typeof ROWS)[number][0];

const byName = new Intl.Collator('en', { sensitivity: 'base' });
const [english, ...others] = ROWS;
const ORDERED = [english, ...others.sort((a, b) => byName.compare(a[1], b[1]))];

/** In the order of the language menu: English, then by the languages' own names. */
export const LANGS: readonly Lang[] = ORDERED.map(([code]) => code);
export const NAMES = Object.fromEntries(ORDERED) as Readonly<Record<Lang, string>>;
export const LOCALES = Object.fromEntries(ORDERED.map(([code, , tag]) => [code, tag])) as Readonly<
  Record<Lang, string>
>;
export const RTL: ReadonlySet<Lang> = new Set<Lang>(['ar', 'he', 'fa', 'ur']);

/** What stands between the names of a list, where it isn't a comma and a blank. */
export const COMMAS: Readonly<Partial<Record<Lang, string>>> = {
  ar: '، ',
  fa: '، ',
  ur: '، ',
  ja: '、',
  zh: '、',
  'zh-TW': '、',
};

const CODES = new Map<string, Lang>(LANGS.map((code) => [code, code]));
/** Older codes, and languages that read another one of the list. */
const ALIASES = new Map<string, Lang>([
  ['no', 'nb'],
  ['nn', 'nb'],
  ['tl', 'fil'],
  ['iw', 'he'],
  ['in', 'id'],
]);

/** The language that a tag of the system names ("pt-BR", "zh_HK"), or null. */
export function match(tag: string): Lang | null {
  const plain = tag.toLowerCase().replaceAll('_', '-');
  if (/^zh-(tw|hk|mo|hant)/.test(plain)) return 'zh-TW';
  const first = plain.split('-', 1)[0] ?? '';
  return ALIASES.get(first) ?? CODES.get(first) ?? null;
}

/** The first language of a list of tags that the program speaks. */
export function pick(tags: readonly string[] | null | undefined): Lang {
  for (const tag of tags ?? []) {
    const code = match(tag);
    if (code) return code;
  }
  return 'en';
}

/** What a stored or given choice means; null for "auto" and for languages that the program does not speak. */
export function choice(value: string): Lang | null {
  return CODES.get(value) ?? match(value);
}
