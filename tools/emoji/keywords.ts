/** A language's table of keywords: which emoji to offer for a typed word. */
import { Emoji3D, foldWord } from '../../src/renderer/emoji-index.ts';

/** What people call an emoji in one language: its name, and whatever else they would look for. */
export interface Names {
  readonly name: string;
  readonly keywords: readonly string[];
}

/** The emoji that come first, and the words of our own that bring them. */
export type OwnWords = Readonly<Record<string, readonly string[]>>;

/** The keys in the order of the search, each with its emoji, the fitting ones first. */
export type Table = readonly (readonly [key: string, emoji: readonly string[]])[];

const MOST = 8;
const LONGEST = 40;
const BETWEEN_PARTS = /[\s,:]+/;
/** Shorter parts of a phrase are mostly little words, which say nothing of the emoji. */
const SHORTEST_PART = 5;

/** How well an emoji fits a key. A part of a phrase comes two steps after the phrase itself. */
const OWN = 0;
const NAME = 1;
const KEYWORD = 2;
const PART = 2;

export function makeTable(
  emoji: readonly string[],
  namesOf: (emoji: string) => Names | undefined,
  own: OwnWords = {},
): Table {
  const found = new Map<string, string[][]>();
  const add = (key: string, rank: number, fitting: readonly string[]) => {
    const ranks = found.get(key) ?? [];
    found.set(key, ranks);
    ranks[rank] = [...(ranks[rank] ?? []), ...fitting];
  };

  const listed = new Map(emoji.map((one) => [Emoji3D.keyOf(one), one]));
  for (const [first, words] of Object.entries(own)) {
    const fitting = Emoji3D.split(first).map((one) => {
      const known = listed.get(Emoji3D.keyOf(one));
      if (!known) throw new Error(`${one} is not in the catalogue`);
      return known;
    });
    for (const word of words) add(foldWord(word), OWN, fitting);
  }
  const addPhrase = (phrase: string, rank: number, one: string) => {
    const key = foldWord(phrase);
    if (key && key.length <= LONGEST) add(key, rank, [one]);
    const parts = key.split(BETWEEN_PARTS);
    if (parts.length < 2) return;
    for (const part of parts) if (part.length >= SHORTEST_PART) add(part, rank + PART, [one]);
  };
  for (const one of emoji) {
    const names = namesOf(one);
    if (!names) continue;
    addPhrase(names.name, NAME, one);
    for (const keyword of names.keywords) addPhrase(keyword, KEYWORD, one);
  }
  return [...found.keys()].sort().map((key) => [key, [...new Set(found.get(key)?.flat())].slice(0, MOST)]);
}

const ESCAPES: Readonly<Record<string, string>> = {
  '\t': '\\t',
  '\n': '\\n',
  '"': '\\"',
  // Written out, they can be seen, and no editor loses them.
  '\uFE0F': '\\uFE0F',
  '\u200D': '\\u200D',
  '\u00A0': '\\u00A0',
  '\u202F': '\\u202F',
};
const SHORT = 2;
/** A line ends at the first blank or line feed after so many bytes. */
const FULL = 256;

/** The table as the script that the page loads for its language. */
export function keywordFile(code: string, table: Table): string {
  const text = table.map(([key, emoji]) => `${key}\t${emoji.join('')}`).join('\n');
  let literal = '"';
  let bytes = 1;
  for (const char of text) {
    const written = ESCAPES[char];
    literal += written ?? char;
    const ends = bytes > FULL && (char === ' ' || char === '\n');
    // The escapes of four digits count as the letter that they stand for.
    bytes += written?.length === SHORT ? SHORT : Buffer.byteLength(char);
    if (!ends) continue;
    literal += '\\\n';
    bytes = 0;
  }
  return `// Xavo Radovoriz: the words that suggest an emoji (${code}). Unicode CLDR (Unicode License) and our own words.
// Made by tools/emoji/build-keywords.
(window.XAVO_EMOJI_KW=window.XAVO_EMOJI_KW||{})["${code}"]=${literal}";
`;
}
