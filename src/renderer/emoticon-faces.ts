/** The emoticons that are faces. */
import { both, disc, line, oval, shape, turned } from './drawing.ts';
import { BROWS, CHEEKS, EYES, face, HEART_PATH, INK, MOUTH, TEAR } from './emoticon-parts.ts';

const RAGE = '#3d0700';
const NIGHT = '#26003b';
const MOSS = '#2a3d07';
const FUR = '#2a1a0a';

const blush = (x: number): string => oval(x, 38.5, 6.4, 4.2, '#ff3d63', 'opacity=".72"');

const sunglasses =
  line('M5 23.5L13 22.5M59 23.5L51 22.5', '#15171b', 2.8) +
  both(
    shape(
      'M11 21.5C17 20 25 20 31 21.5 31.5 30.5 28 36.5 21 36.5S10.6 30 11 21.5Z',
      'url(#lens)',
      '#0d0f12',
      1.6,
    ),
  ) +
  line('M29 22.5Q32 20.8 35 22.5', '#0d0f12', 3) +
  line('M15.5 25L19.5 31M36.5 25L40.5 31', '#fff', 2.2);

const lens =
  '<defs><linearGradient id="lens" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#5a6069"/><stop offset=".5" stop-color="#24272d"/><stop offset="1" stop-color="#08090b"/></linearGradient></defs>';

const nerdGlasses =
  line('M4.5 26.5L12.5 27.5M59.5 26.5L51.5 27.5M29.5 27Q32 24.8 34.5 27', '#22262c', 2.6) +
  both(
    disc(21, 28.5, 8.8, '#fff', 'fill-opacity=".72" stroke="#22262c" stroke-width="2.8"') +
      disc(22, 29, 3.2, INK),
  ) +
  disc(23.2, 27.8, 1.1, '#fff') +
  disc(43.2, 27.8, 1.1, '#fff');

const halo = 'fill="none" stroke="#f5b400" stroke-width="3.4" stroke-linecap="round"';

const partyHat =
  '<defs><linearGradient id="hat" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#4fb4ff"/><stop offset="1" stop-color="#8a3ff0"/></linearGradient></defs>' +
  turned(
    'rotate(10 32 20)',
    shape('M33.5 1.5L45 19.5Q32.5 23.5 20.5 19.5Z', 'url(#hat)', '#4a259c', 1.2),
    line('M27 11.2Q33 14.2 39.7 11.2', '#fff', 1.8),
    line('M21 19.4Q32.5 23.4 44.5 19.4', '#ffd83a', 3.4),
    disc(33.5, 3.2, 3.2, '#ffd83a', 'stroke="#d99a00" stroke-width=".9"'),
  ) +
  shape('M6 6L11 8 8.5 12Z', '#ff4f7b') +
  turned('rotate(25 57 11)', '<rect x="54.5" y="9" width="5" height="3.4" rx=".8" fill="#2fc26b"/>') +
  disc(3.8, 20, 2, '#3a8fe8') +
  disc(61, 22, 1.9, '#ff9a1f');

const chinHand = turned(
  'translate(0 1)',
  shape(
    'M11.5 57C9.5 50 13.5 45.5 18 46.5L30 46.2C34 46.2 34.4 51 30.6 51.3L25.5 51.6C29 53 29.3 57.5 26 60.5 21.5 63.5 13.5 62.5 11.5 57Z',
    '#ffd94f',
    '#a56a00',
    1.6,
  ),
  line('M25.5 51.6H20M25.8 56.3H20.5', '#a56a00', 1.4),
);

const zed = (x: number, y: number, size: number): string => {
  const d = `M${x} ${y}h${size}l${-size} ${size}h${size}`;
  return line(d, '#fff', size * 0.62) + line(d, '#2f7de0', size * 0.34);
};

const whiskers = (colour: string): string => both(line('M14 40L3.5 37.5M14 44L4 46', colour, 1.5));

const catEye =
  oval(22, 28.5, 5.4, 6, '#7ed957', 'stroke="#3a2206" stroke-width="1.4"') + oval(22, 28.5, 1.7, 5, FUR);

export const FACES = {
  ':)': () => face({ feats: EYES.dot() + MOUTH.smile() }),
  ':D': () => face({ feats: EYES.happy() + MOUTH.grin() }),
  ';)': () => face({ feats: EYES.wink() + MOUTH.smile() }),
  ':O': () =>
    face({
      feats:
        line('M16.5 17.5Q22.5 11.5 28 15.5M47.5 17.5Q41.5 11.5 36 15.5', INK, 2.6) + EYES.wide() + MOUTH.o(),
    }),
  ':P': () => face({ feats: EYES.dot() + MOUTH.tongue() }),
  '(H)': () => face({ feats: lens + sunglasses + MOUTH.smirk() }),
  ':@': () =>
    face({
      fill: '#ff6038',
      ring: '#a8230c',
      feats: EYES.dot(RAGE) + BROWS.angry(RAGE) + line('M21.5 48Q32 38.5 42.5 48', RAGE, 3.4),
      extra:
        line('M47 3.5L49.5 10.5 54 6.5 55 13.5 61 12', '#fff', 5) +
        line('M47 3.5L49.5 10.5 54 6.5 55 13.5 61 12', '#d3101c', 2.8),
    }),
  ':S': () => face({ feats: BROWS.sad() + EYES.look() + MOUTH.wavy() }),
  ':$': () =>
    face({ feats: blush(14.5) + blush(49.5) + EYES.closed() + line('M26 43.5Q32 47.5 38 43.5', INK, 3.2) }),
  ':(': () => face({ feats: BROWS.sad() + EYES.dot() + MOUTH.frown() }),
  ":'(": () =>
    face({
      feats: BROWS.sad() + EYES.closed() + MOUTH.frown(),
      extra: TEAR(17.5, 32, 1.1) + TEAR(46.5, 32, 1.1),
    }),
  ':|': () => face({ feats: EYES.dot() + MOUTH.flat() }),
  '(A)': () =>
    face({
      under: `<path d="M14 7.5A18 5 0 0 1 50 7.5" ${halo}/>`,
      feats: EYES.happy() + MOUTH.smile(),
      extra: `<path d="M14 7.5A18 5 0 0 0 50 7.5" ${halo}/><path d="M17 10Q23 11.8 30 12" fill="none" stroke="#fff3b0" stroke-width="1.2" stroke-linecap="round"/>`,
    }),
  '(6)': () =>
    face({
      fill: '#a64fd8',
      ring: '#55137a',
      under: both(shape('M5 27C-.5 16 1 6.5 4.5 1.5 8 8 14 10.5 23 10Z', '#5a1680', '#33074d', 1.2)),
      feats: EYES.dot(NIGHT) + BROWS.angry(NIGHT) + MOUTH.smile(NIGHT),
    }),
  '8-|': () =>
    face({
      feats:
        nerdGlasses +
        shape('M28.6 46H35.4V50.6Q35.4 52 34 52H30Q28.6 52 28.6 50.6Z', '#fff', INK, 1.2) +
        line('M20.5 42.5Q32 50 43.5 42.5', INK, 3.2),
    }),
  '|-)': () => face({ feats: EYES.closed() + MOUTH.small_o(), extra: zed(45, 11, 9) + zed(56.5, 2.5, 5.5) }),
  '^_^': () =>
    face({
      feats:
        EYES.happy() +
        CHEEKS +
        shape('M21 39.5H43C43 48.5 38.5 53.5 32 53.5S21 48.5 21 39.5Z', '#6e1c0b', '#6e1c0b', 1.4) +
        shape('M25 49.8C27.5 46 36.5 46 39 49.8 37.2 52.2 34.8 53.4 32 53.4S26.8 52.2 25 49.8Z', '#ff7f8a'),
    }),
  ':*': () =>
    face({
      feats: EYES.closed() + CHEEKS + MOUTH.kiss(),
      extra: turned('translate(42.5 36) scale(.33)', shape(HEART_PATH, '#f0243f', '#fff', 5)),
    }),
  XD: () => face({ feats: EYES.laugh() + MOUTH.grin(), extra: TEAR(12, 26, 0.8) + TEAR(52, 26, 0.8) }),
  ":')": () => face({ feats: BROWS.sad() + EYES.happy() + MOUTH.smile(), extra: TEAR(19, 31, 0.9) }),
  '+o(': () =>
    face({
      fill: '#a8d95a',
      ring: '#4e7a1a',
      feats: EYES.closed(MOSS) + line('M20 46Q23.5 40.5 27 46T34 46 41 45', MOSS, 3.2),
      extra: turned(
        'rotate(24 40 45)',
        '<rect x="39" y="42.2" width="20" height="5.6" rx="2.8" fill="#fff" stroke="#6f7a86" stroke-width="1.3"/>',
        line('M43 45H52', '#e0262b', 1.6),
        disc(57, 45, 3.9, '#e0262b', 'stroke="#8c1014" stroke-width="1"'),
      ),
    }),
  '*-)': () => face({ feats: BROWS.raised() + EYES.look() + line('M27 42H38.5', INK, 3.2), extra: chinHand }),
  '8o|': () => face({ feats: EYES.dot() + BROWS.angry() + MOUTH.teeth() }),
  '^o)': () => face({ feats: BROWS.raised() + EYES.dot() + MOUTH.smirk() }),
  ':-#': () => face({ feats: EYES.dot() + MOUTH.zip() }),
  '<:o)': () => face({ feats: EYES.happy() + MOUTH.grin(), extra: partyHat }),
  '(@)': () =>
    face({
      fill: '#ffb347',
      ring: '#a8590a',
      under: both(
        shape('M4 30C2.5 19 3 8 5.5 1.5 13 3 22 7 28 12Z', '#ffb347', '#a8590a', 1.5) +
          shape('M7.5 20C7 14 7.3 9 8.3 6 12 7 16 9 19 11Z', '#ff9aa8'),
      ),
      feats:
        both(catEye) +
        whiskers('#7a3f06') +
        shape('M28.6 37.5H35.4L32 41.5Z', '#ff6f8b', '#b8405a', 1) +
        line('M32 42Q31.5 47 25.5 46.5M32 42Q32.5 47 38.5 46.5', FUR, 2.4),
      extra: line('M32 7V14M25.5 8.5L27 13.5M38.5 8.5L37 13.5', '#c26a10', 2.6),
    }),
  '(&)': () =>
    face({
      fill: '#e9c49a',
      ring: '#8a5a32',
      under: both(shape('M26 6C14-1 1.5 2 1 17 .5 30 1 42 6 44Z', '#8a5227', '#5a3213', 1.4)),
      feats:
        oval(41.5, 27.5, 9, 10.5, '#c08a52', 'transform="rotate(-12 41.5 27.5)"') +
        EYES.dot(FUR) +
        shape('M28 47H36V52C36 58.5 28 58.5 28 52Z', '#ff7f93', '#c2455c', 1.1) +
        line('M32 40V44.5Q30.5 49 23.5 47M32 44.5Q33.5 49 40.5 47', FUR, 2.6) +
        oval(32, 38.5, 6.4, 4.6, FUR) +
        oval(30, 36.8, 2.2, 1.2, '#fff', 'opacity=".7"'),
    }),
};
