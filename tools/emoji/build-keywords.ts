/**
 * Makes `src/web/emoji/kw`: for each language that has one, the table of the words that suggest an emoji. Its output
 * is kept in the repository; run it (`npx tsx tools/emoji/build-keywords.ts`) after changing `own-words.json`.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { Emoji3D } from '../../src/renderer/emoji-index.ts';
import { XAVO_EMOJI } from '../../src/web/emoji/catalogue.ts';
import { keywordFile, makeTable, type Names, type OwnWords } from './keywords.ts';
import OWN_WORDS from './own-words.json' with { type: 'json' };
import { fetchPackage } from './packages.ts';

/** Other releases give other tables. */
const RELEASE = '48.0.0';
const SOURCES = [
  [`cldr-annotations-full@${RELEASE}`, 'annotations'],
  [`cldr-annotations-derived-full@${RELEASE}`, 'annotationsDerived'],
] as const;

/** The languages with a table, and the folder of the source where it isn't named like the language. */
const LANGUAGES: Readonly<Record<string, string>> = {
  ...Object.fromEntries(
    'ca da de en es et fi fil fr hr hu id ja ko lt lv ms nl pt sl sv sw tr vi zh'
      .split(' ')
      .map((code) => [code, code]),
  ),
  nb: 'no',
  'zh-TW': 'zh-Hant',
};

interface Annotation {
  tts?: readonly string[];
  default?: readonly string[];
}

function readNames(folder: string): (emoji: string) => Names | undefined {
  const names = new Map<string, Names>();
  for (const [spec, part] of SOURCES) {
    const file = join(fetchPackage(spec), part, folder, 'annotations.json');
    const content = JSON.parse(readFileSync(file, 'utf8')) as Record<
      string,
      { annotations: Record<string, Annotation> }
    >;
    for (const [emoji, { tts, default: keywords = [] }] of Object.entries(content[part]?.annotations ?? {}))
      names.set(Emoji3D.keyOf(emoji), { name: tts?.[0] ?? '', keywords });
  }
  return (emoji) => names.get(Emoji3D.keyOf(emoji));
}

const emoji = XAVO_EMOJI.groups.flatMap(([, , group]) => Emoji3D.split(group));
const own: Readonly<Record<string, OwnWords>> = OWN_WORDS;
const out = resolve('src/web/emoji/kw');
mkdirSync(out, { recursive: true });
for (const [code, folder] of Object.entries(LANGUAGES)) {
  const table = makeTable(emoji, readNames(folder), own[code]);
  writeFileSync(join(out, `${code}.js`), keywordFile(code, table));
  console.log(`${code}: ${table.length} words`);
}
