/** Holds a language's table against what its texts have to keep: `rules/<code>.json`, and the rules of all. */
import type { Table } from './index.ts';
import { TEXTS } from './texts.ts';

/** English text, what the translation must hold or match, and the texts that are no case of it. */
type Term = readonly [string, string, (readonly string[])?];

/** Lists of texts name them in English. */
export interface Rules {
  /** For whoever translates the next text. */
  notes: readonly string[];
  /** The characters besides ASCII, as in a character class. */
  letters: string;
  /** Only Han characters of this set. */
  han?: 'big5' | 'gb2312';
  /** The only Latin words. */
  latin?: readonly string[];
  /** The language's own full stop, question mark, exclamation mark and colon. */
  marks: Readonly<Record<string, string>>;
  marksExcept?: readonly string[];
  /** Its opening quotation mark, and the texts that have one. */
  quoted?: { open: string; keys: readonly string[] };
  /** Texts whose number may be a word. */
  digitsExcept?: readonly string[];
  digitsMayBeAdded?: boolean;
  /** Where given, a translation begins with a capital just as the English text does. */
  caseExcept?: readonly string[];
  /** What a word of the English text, a pattern, is called: a pattern again. */
  terms: readonly Term[];
  never: readonly { re: string; why: string; except?: readonly string[] }[];
  /** A text, and the button, tab or setting that it names. */
  names: readonly (readonly [string, string])[];
  holds: readonly (readonly [string, string])[];
  /** Texts that share one translation, and texts that must not. */
  same: readonly (readonly string[])[];
  differ?: readonly (readonly string[])[];
  /** Settled translations. Only these may equal the English text, and a text that stays English is one of them. */
  fixed: Readonly<Record<string, string>>;
}

/** Each stands in a translation exactly as often as in the English text. */
const KEPT = ['<b>{name}</b>', '<', 'Xavo', 'Xavo Radovoriz', ' › ', ' > ', '...', 'Fluent Emoji'];
const SHORTCUTS = ':) :D ;) (L) (Y)';
const COUNTED = '1 selected';
const FILLED = /\{\w+\}|<\/?b>/g;

const times = (text: string, part: string): number => text.split(part).length - 1;
const placeholders = (text: string): string => String((text.match(/\{\w+\}/g) ?? []).sort());
const capital = (text: string): boolean => /^\p{Lu}/u.test(text);

/** Any script's digit as ASCII. */
function digit(character: string): string {
  const at = character.codePointAt(0) ?? 0;
  let value = 0;
  while (value < 9 && /\p{Nd}/u.test(String.fromCodePoint(at - value - 1))) value++;
  return character < ':' ? character : String(value);
}

const numbers = (text: string): string[] =>
  text
    .replace(/\{\w+\}/g, '')
    .replace(/\p{Nd}/gu, digit)
    .match(/\d+/g) ?? [];

/** The Han characters of a character set, read off its code table. */
function hanOf(set: 'big5' | 'gb2312'): ReadonlySet<string> {
  const found = new Set<string>();
  const decoder = new TextDecoder(set);
  const [first, last, low] = set === 'big5' ? [0xa4, 0xf9, 0x40] : [0xb0, 0xf7, 0xa1];
  for (let lead = first; lead <= last; lead++)
    for (let trail = low; trail <= 0xfe; trail++) found.add(decoder.decode(Uint8Array.of(lead, trail)));
  return found;
}

function endsWrongly(text: string, value: string, { marks }: Rules): boolean {
  if (text.endsWith('...')) return !value.endsWith('...');
  const mark = /[.?!:]$/.exec(text)?.[0];
  if (!mark) return ['.', '?', '!', ':', ...Object.values(marks)].some((end) => end && value.endsWith(end));
  return marks[mark] ? !value.endsWith(marks[mark]) : value.endsWith('.');
}

/** Everything that is wrong with a table, a line each. */
export function faults(table: Table, rules: Rules): string[] {
  const found: string[] = [];
  const report = (text: string, why: string) => found.push(`${text} => ${table[text] ?? ''}  [${why}]`);
  if (Object.keys(table).join('\n') !== TEXTS.join('\n'))
    found.push('other texts, or another order: npx tsx tools/texts.ts');

  const stranger = new RegExp(`[^\\x20-\\x7e${rules.letters}]`, 'u');
  const han = rules.han && hanOf(rules.han);
  const terms = rules.terms.map(([word, term, except]) => ({
    word: new RegExp(word, 'i'),
    term: new RegExp(term, 'iu'),
    except,
  }));
  const never = rules.never.map(({ re, why, except }) => ({ pattern: new RegExp(re, 'u'), why, except }));

  for (const [text, value] of Object.entries(table)) {
    const wrong = (why: string, is: unknown) => {
      if (is) report(text, why);
    };
    wrong('blanks', !value || value !== value.trim() || / {2}|[\n\r\t]/.test(value));
    wrong('not in normal form', value !== value.normalize('NFC'));
    wrong(`character ${stranger.exec(value)?.[0]}`, stranger.test(value));
    wrong('placeholders', placeholders(value) !== (text === COUNTED ? '{n}' : placeholders(text)));
    wrong('braces', /[{}]/.test(value.replace(/\{\w+\}/g, '')));
    for (const part of KEPT) wrong(`"${part}"`, times(value, part) !== times(text, part));
    wrong('&', times(value, '&') > times(text, '&'));
    wrong('parentheses', /\((?!L\)|Y\))/.test(text) && !/[(（]/.test(value));
    if (text !== COUNTED && !rules.digitsExcept?.includes(text) && text !== '1 person voted') {
      const [mine, theirs] = [numbers(value), numbers(text)];
      wrong('a number is missing', !theirs.every((number) => mine.includes(number)));
      wrong('another number', !rules.digitsMayBeAdded && !mine.every((number) => theirs.includes(number)));
    }
    wrong('final mark', !rules.marksExcept?.includes(text) && endsWrongly(text, value, rules));
    for (const character of han ? (value.match(/\p{Script=Han}/gu) ?? []) : [])
      wrong(`${character} is not in ${rules.han}`, !han?.has(character));
    if (rules.latin)
      for (const word of value
        .replace(SHORTCUTS, '')
        .replace(FILLED, ' ')
        .match(/[A-Za-z]+/g) ?? [])
        wrong(`Latin word ${word}`, !rules.latin.includes(word));
    for (const { pattern, why, except } of never) wrong(why, !except?.includes(text) && pattern.test(value));
    for (const { word, term, except } of terms)
      wrong(`term for ${word.source}`, word.test(text) && !except?.includes(text) && !term.test(value));
    if (rules.quoted)
      wrong('quotation marks', value.includes(rules.quoted.open) !== rules.quoted.keys.includes(text));
    wrong('English', value === text && rules.fixed[text] !== text);
    if (rules.caseExcept && !rules.caseExcept.includes(text) && /^\p{L}/u.test(text) && /^\p{L}/u.test(value))
      wrong('first letter', capital(text) !== capital(value));
    wrong('shortcuts', text.endsWith(SHORTCUTS) && !value.endsWith(SHORTCUTS));
    wrong('comma first', text === ', open' && !/^(?:[,،] |[、，])/.test(value));
    if (text === '{n} min' || text === '{n} h')
      wrong('more than {n} and its unit', !/^(?:\{n\} ?[^\d{}]+|[^\d{}]+ \{n\})$/.test(value));
  }

  for (const [text, value] of Object.entries(rules.fixed))
    if (table[text] !== value) report(text, `settled: ${value}`);
  for (const [text, part] of rules.holds) if (!table[text]?.includes(part)) report(text, `must hold ${part}`);
  for (const [text, label] of rules.names)
    if (!table[text]?.includes(table[label] ?? label)) report(text, `must name "${table[label]}"`);
  const values = (texts: readonly string[]) => new Set(texts.map((text) => table[text])).size;
  for (const texts of rules.same)
    if (values(texts) > 1) found.push(`one translation for ${texts.join(' | ')}`);
  for (const texts of rules.differ ?? [])
    if (values(texts) < texts.length) found.push(`a translation each for ${texts.join(' | ')}`);
  return found;
}
