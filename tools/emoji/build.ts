/**
 * Makes `src/web/emoji`: the catalogue and the small pictures. Its output is kept in the repository; run it
 * (`npx tsx tools/emoji/build.ts`) only to take a newer picture set. Downloads stay in `.cache/emoji`.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, resolve } from 'node:path';
import { type EmojiEntry, keyOfHex, makeCatalogue } from './catalogue.ts';

const DATA = 'emojibase-data@16.0.3';
const PICTURES = '@lobehub/fluent-emoji-3d@1.1.0';
const CONVERTER = 'sharp@0.34.5';
const SIDE = 128;
const QUALITY = 80;

const cache = resolve('.cache/emoji');
const out = resolve('src/web/emoji');

/** The part of the converter used here; it is a means of this tool alone, so the program doesn't list it. */
type Sharp = (file: string) => {
  resize(side: number, height: number): ReturnType<Sharp>;
  webp(options: { quality: number; effort: number }): ReturnType<Sharp>;
  toFile(file: string): Promise<unknown>;
};

/** Unpacks a package of the registry into the cache and gives its folder. */
function fetchPackage(spec: string): string {
  const folder = join(cache, spec.replace(/\W+/g, '-'));
  if (!existsSync(folder)) {
    const answer = execFileSync('npm', ['pack', '--json', '--silent', spec], {
      cwd: cache,
      encoding: 'utf8',
    });
    const [{ filename }] = JSON.parse(answer) as [{ filename: string }];
    mkdirSync(folder);
    execFileSync('tar', ['xzf', join(cache, filename.replace(/^@/, '').replace('/', '-')), '-C', folder]);
  }
  return join(folder, 'package');
}

function converter(): Sharp {
  const home = join(cache, 'converter');
  if (!existsSync(join(home, 'node_modules')))
    execFileSync('npm', ['install', '--silent', '--no-save', '--prefix', home, CONVERTER]);
  return createRequire(join(home, 'index.js'))('sharp') as Sharp;
}

/** Each key's picture. Some stand twice, under two spellings; the larger file is the better drawing. */
function pictureFiles(folder: string): Map<string, string> {
  const files = new Map<string, string>();
  for (const name of readdirSync(folder)) {
    const key = keyOfHex(name.replace('.webp', ''));
    const file = join(folder, name);
    const other = files.get(key);
    if (!other || statSync(file).size > statSync(other).size) files.set(key, file);
  }
  return files;
}

mkdirSync(cache, { recursive: true });
const entries = JSON.parse(
  readFileSync(join(fetchPackage(DATA), 'en/data.json'), 'utf8'),
) as readonly EmojiEntry[];
const files = pictureFiles(join(fetchPackage(PICTURES), 'assets'));

const catalogue = makeCatalogue(entries, new Set(files.keys()));
writeFileSync(
  join(out, 'catalogue.ts'),
  `// Made by tools/emoji/build.ts; not edited by hand.
import type { EmojiCatalogue } from '../../renderer/emoji-index.ts';

export const XAVO_EMOJI: EmojiCatalogue = ${JSON.stringify(catalogue, null, 1)};
`,
);

const sharp = converter();
const small = join(out, 's');
rmSync(small, { recursive: true, force: true });
mkdirSync(small, { recursive: true });
const waiting = [...files];
const work = async (): Promise<void> => {
  for (let next = waiting.pop(); next; next = waiting.pop()) {
    const [key, file] = next;
    await sharp(file)
      .resize(SIDE, SIDE)
      .webp({ quality: QUALITY, effort: 6 })
      .toFile(join(small, `${key}.webp`));
  }
};
await Promise.all(Array.from({ length: 8 }, work));
console.log(`${files.size} pictures, ${catalogue.groups.length} groups`);
