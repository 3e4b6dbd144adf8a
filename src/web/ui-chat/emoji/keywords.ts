/** Which emoji fit the word before the caret: a language's table of keywords, and the search in it. */
import { Emoji3D, foldWord } from '../../../renderer/emoji-index.ts';

export interface Keywords {
  /** The emoji of each keyword, one after the other. */
  readonly words: ReadonlyMap<string, string>;
  /** The keywords in order. */
  readonly list: readonly string[];
}

const MOST = 8;
/** So much of the text before the caret is looked at. */
const REACH = 60;
const LONGEST_ENDING = 8;
const BEGINNINGS = { gathered: 40, taken: 3 } as const;

const WORD = "[\\p{L}\\p{N}\\p{M}'\\u2019]";
const BLANKS = '[ \\u00A0]+';
const STARTS_IN_WORD = new RegExp(`^${WORD}`, 'u');
const WORD_END = new RegExp(`${WORD}+$`, 'u');
const TWO_END = new RegExp(`${WORD}+${BLANKS}${WORD}+$`, 'u');
const ALL_BLANKS = new RegExp(BLANKS, 'g');
/** Scripts that set no spaces between words. */
const SPACELESS = '\\p{Script=Han}\\p{Script=Hiragana}\\p{Script=Katakana}\\p{Script=Thai}';
const NO_SPACES = new RegExp(`[${SPACELESS}]`, 'u');
const APART = new RegExp(`(?:^|[\\s${SPACELESS}])$`, 'u');

/** Reads a table: lines of a keyword, a tab and its emoji. */
export function index(text: string): Keywords {
  const words = new Map<string, string>();
  for (const line of text.split('\n')) {
    const tab = line.indexOf('\t');
    if (tab > 0) words.set(line.slice(0, tab), line.slice(tab + 1));
  }
  // By code units, as the search compares them.
  return { words, list: [...words.keys()].sort() };
}

/** The place of the first keyword that is not below the word. */
function placeOf(list: readonly string[], word: string): number {
  let low = 0;
  let high = list.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((list[middle] ?? '') < word) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** The shortest single words that go on from this one. */
function beginningWith(list: readonly string[], word: string): string[] {
  const found: string[] = [];
  for (let at = placeOf(list, word); found.length < BEGINNINGS.gathered; at++) {
    const keyword = list[at];
    if (!keyword?.startsWith(word)) break;
    if (keyword !== word && !keyword.includes(' ')) found.push(keyword);
  }
  return found.sort((a, b) => a.length - b.length).slice(0, BEGINNINGS.taken);
}

/** The emoji of some keywords, each once, as far as there is room. */
function emojiOf(words: Keywords['words'], keywords: readonly string[]): string[] {
  const all = keywords.flatMap((keyword) => Emoji3D.split(words.get(keyword) ?? ''));
  return [...new Set(all.filter((emoji) => Emoji3D.key(emoji)))].slice(0, MOST);
}

/** The emoji for the text around the caret; none in the middle of a word. */
export function find({ words, list }: Keywords, before: string, after: string): string[] {
  const text = before.slice(-REACH);
  const word = foldWord(WORD_END.exec(text)?.[0] ?? '');
  if (!word || !list.length || STARTS_IN_WORD.test(after)) return [];

  const pair = foldWord(TWO_END.exec(text)?.[0] ?? '').replace(ALL_BLANKS, ' ');
  if (words.has(pair)) return emojiOf(words, [pair]);

  const letters = [...word];
  if (NO_SPACES.test(word)) {
    const endings = letters.map((_, from) => letters.slice(from).join('')).slice(-LONGEST_ENDING);
    const longest = endings.find((ending) => words.has(ending));
    return longest ? emojiOf(words, [longest]) : [];
  }
  if (letters.length < 2) return [];
  return emojiOf(words, [word, ...(letters.length > 2 ? beginningWith(list, word) : [])]);
}

/** Whether what follows such a text needs no space before it. */
export const standsApart = (before: string): boolean => APART.test(before);
