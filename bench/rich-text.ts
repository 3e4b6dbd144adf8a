/** Rich text is made for every row and bubble: ordinary messages, and texts made to be slow. */
import { Emoji3D } from '../src/renderer/emoji-index.ts';
import { richText, styledText } from '../src/renderer/rich-text.ts';
import { XAVO_EMOJI } from '../src/web/emoji/catalogue.ts';
import { type Figure, median } from './figure.ts';

/**
 * Plain words, a smiley in letters, an emoji with a skin tone, a link and bold text, so that the
 * usual branches get their share.
 */
const ORDINARY = [
  'Are we still on for Saturday? I will bring the big tent',
  'yes!! :D see you at the station at 9:30 👍🏽',
  'ok',
  'Here is the map: https://example.test/walks?from=lake&to=hut',
  'That was **so** good (L) thank you all for coming yesterday, the kids still talk about it',
];
/**
 * Each is repeated to about 4,000 UTF-16 units. Many open something that the repetition never
 * closes neatly. repeat drops the fraction: '**a__b' has 6 units, so 666 times, 3,996 in all.
 */
const HOSTILE = [
  ':)',
  '👍🏽',
  '**a ',
  '__a',
  '**a__b',
  '*',
  '_',
  '(',
  ':-',
  '<',
  '&',
  '👨\u200D',
  '🇦',
  'https://',
  ' **a** __b__',
];

/**
 * Measures synchronous work only; a promise from work would not be waited for.
 */
function time(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

const typical = (work: () => void): number => median(Array.from({ length: 9 }, () => time(work)));

/**
 * The emoji are loaded before anything is timed. The number in front makes the 1,000 messages
 * differ from one another. For the hostile texts the largest of the medians counts, so a single
 * slow one is enough to break the limit.
 */
export async function run(): Promise<Figure[]> {
  Emoji3D.load(XAVO_EMOJI);
  const messages = Array.from({ length: 1000 }, (_, i) => `${i} ${ORDINARY[i % ORDINARY.length]}`);
  const hostile = HOSTILE.map((part) => part.repeat(4000 / part.length));
  return [
    {
      what: 'rich text of 1,000 ordinary messages',
      measured: typical(() => messages.forEach((text) => void richText(text))),
      limit: 10,
      unit: 'ms',
    },
    {
      what: `the slowest of ${HOSTILE.length} hostile texts of 4,000 characters`,
      measured: Math.max(...hostile.map((text) => typical(() => void styledText(text)))),
      limit: 5,
      unit: 'ms',
    },
  ];
}
