/**
 * Table files. The build turns each `tables/<code>.json` (English text to translation, the keys of `TEXTS` in
 * their order) into a file `lang-<code>.js` of its own beside the page's scripts, with `tableFile`. A page loads
 * one of them as a classic script, which registers itself; for a process with CommonJS modules its export is the
 * table. The desktop shell reads it as text, with `readTableFile`.
 */
import type { Table } from './index.ts';
import type { Lang } from './languages.ts';

const ENGLISH_NAMES: Readonly<Record<Exclude<Lang, 'en'>, string>> = {
  pt: 'Portuguese (Brazil)',
  es: 'Spanish',
  it: 'Italian',
  fr: 'French',
  de: 'German',
  nl: 'Dutch',
  pl: 'Polish',
  ru: 'Russian',
  uk: 'Ukrainian',
  tr: 'Turkish',
  ar: 'Arabic',
  he: 'Hebrew',
  fa: 'Persian',
  ur: 'Urdu',
  hi: 'Hindi',
  bn: 'Bengali',
  ta: 'Tamil',
  mr: 'Marathi',
  id: 'Indonesian',
  ms: 'Malay',
  vi: 'Vietnamese',
  th: 'Thai',
  zh: 'Simplified Chinese',
  'zh-TW': 'Traditional Chinese',
  ja: 'Japanese',
  ko: 'Korean',
  sv: 'Swedish',
  nb: 'Norwegian',
  da: 'Danish',
  fi: 'Finnish',
  cs: 'Czech',
  sk: 'Slovak',
  hu: 'Hungarian',
  ro: 'Romanian',
  el: 'Greek',
  bg: 'Bulgarian',
  hr: 'Croatian',
  sr: 'Serbian',
  sl: 'Slovenian',
  ca: 'Catalan',
  fil: 'Filipino',
  sw: 'Swahili',
  et: 'Estonian',
  lv: 'Latvian',
  lt: 'Lithuanian',
};

const START = 'const table = ';
const END = ';\nif (typeof module';

export const tableFileName = (code: Lang): string => `lang-${code}.js`;

/** A table as it is written down; its no-break blanks can be told apart from ordinary ones. */
export const tableText = (table: Table): string =>
  JSON.stringify(table, null, 2).replaceAll('\u00a0', '\\u00a0');

export function tableFile(code: Exclude<Lang, 'en'>, table: Table): string {
  return `// ${ENGLISH_NAMES[code]}: on the left the English text, on the right its translation.
{
${START}${tableText(table)}${END} === 'object' && module.exports) module.exports = table;
else XavoI18n.add('${code}', table);
}
`;
}

/** The table that such a file holds. Fails on any other text. */
export function readTableFile(text: string): Table {
  return JSON.parse(text.slice(text.indexOf(START) + START.length, text.lastIndexOf(END))) as Table;
}
