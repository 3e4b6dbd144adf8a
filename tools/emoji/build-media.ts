/**
 * Makes `src/web/emoji`: the catalogue, the small and the big pictures, and the animations. All of it is kept in the
 * repository; run this (`npx tsx tools/emoji/build-media.ts`) only to take a newer picture set. It makes the files that
 * are missing, so delete those that should be made anew; it may be stopped at any time. Animations need ffmpeg.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  statSync,
} from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join, resolve } from 'node:path';
import { type EmojiEntry, keyOfHex, makeCatalogue } from './catalogue.ts';
import { CACHE, converter, fetchPackage } from './packages.ts';

const DATA = 'emojibase-data@16.0.3';
const PICTURES = '@lobehub/fluent-emoji-3d@1.1.0';
const MOVING = [1, 2, 3, 4].map((part) => `@lobehub/fluent-emoji-anim-${part}@1.0.0`);

const SMALL = { side: 128, quality: 80 };
const FRAME = { side: 256, ms: 42 };
/** The higher, the smaller the file; at this one the drawing is still clean at twice the size of a sticker. */
const CRF = 42;

const out = resolve('src/web/emoji');
const picture = converter();

/** Each key's picture. Some stand twice, under two spellings; the larger file is the better drawing. */
function pictureFiles(...folders: string[]): Map<string, string> {
  const files = new Map<string, string>();
  for (const folder of folders)
    for (const name of readdirSync(folder)) {
      if (!name.endsWith('.webp')) continue;
      const key = keyOfHex(name.replace('.webp', ''));
      const file = join(folder, name);
      const other = files.get(key);
      if (!other || statSync(file).size > statSync(other).size) files.set(key, file);
    }
  return files;
}

async function forEach<T>(items: Iterable<T>, work: (item: T) => Promise<void>): Promise<void> {
  const waiting = [...items].reverse();
  const worker = async (): Promise<void> => {
    for (let next = waiting.pop(); next !== undefined; next = waiting.pop()) await work(next);
  };
  await Promise.all(Array.from({ length: availableParallelism() }, worker));
}

/** Makes what a folder lacks. A file comes under its name only when it is whole. */
async function fill(
  folder: string,
  end: string,
  files: ReadonlyMap<string, string>,
  make: (from: string, to: string) => Promise<unknown>,
): Promise<void> {
  mkdirSync(join(out, folder), { recursive: true });
  let made = 0;
  await forEach(files, async ([key, from]) => {
    const to = join(out, folder, key + end);
    if (existsSync(to)) return;
    const part = join(CACHE, `part-${folder}-${key}${end}`);
    await make(from, part);
    renameSync(part, to);
    made++;
  });
  console.log(`${folder}/: ${files.size} files, ${made} made`);
}

async function shrink(from: string, to: string): Promise<void> {
  const clear = { fit: 'contain', background: { r: 0, g: 0, b: 0, alpha: 0 } } as const;
  await picture(from)
    .resize(SMALL.side, SMALL.side, clear)
    .webp({ quality: SMALL.quality, effort: 6 })
    .toFile(to);
}

/** The frames go to ffmpeg as they are, because it can't read such files. */
async function film(from: string, to: string): Promise<void> {
  const frames = await picture(from, { animated: true }).ensureAlpha().raw().toBuffer();
  const size = `${FRAME.side}x${FRAME.side}`;
  const input = `-f rawvideo -pix_fmt rgba -s ${size} -r ${(1000 / FRAME.ms).toFixed(2)} -i -`;
  const output = `-c:v libvpx-vp9 -pix_fmt yuva420p -auto-alt-ref 0 -b:v 0 -crf ${CRF} -an -y`;
  const ffmpeg = spawn('ffmpeg', [...`-v error ${input} ${output}`.split(' '), to], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  // A broken pipe shows as the command's own failure.
  ffmpeg.stdin.on('error', () => {});
  ffmpeg.stdin.end(frames);
  const [status] = await once(ffmpeg, 'close');
  if (status !== 0) throw new Error(`ffmpeg failed on ${from}`);
}

const entries = JSON.parse(
  readFileSync(join(fetchPackage(DATA), 'en/data.json'), 'utf8'),
) as readonly EmojiEntry[];
const pictures = pictureFiles(join(fetchPackage(PICTURES), 'assets'));

const moving = new Map<string, string>();
await forEach(
  pictureFiles(...MOVING.map((spec) => join(fetchPackage(spec), 'assets'))),
  async ([key, file]) => {
    const { pages = 1 } = await picture(file, { animated: true }).metadata();
    if (pages > 1) moving.set(key, file);
  },
);

const catalogue = makeCatalogue(entries, new Set(pictures.keys()), new Set(moving.keys()));
await writeFile(
  join(out, 'catalogue.ts'),
  `// Made by tools/emoji/build-media.ts; not edited by hand.
import type { EmojiCatalogue } from '../../renderer/emoji-index.ts';

export const XAVO_EMOJI: EmojiCatalogue = ${JSON.stringify(catalogue, null, 1)};
`,
);

await fill('s', '.webp', pictures, shrink);
await fill('l', '.webp', pictures, async (from, to) => copyFileSync(from, to));
const listed = new Set(catalogue.anim.split(' '));
await fill('a', '.webm', new Map([...moving].filter(([key]) => listed.has(key))), film);
