/**
 * The built-in profile pictures, on a square of 96 units of which a disc is seen, in the order of the chooser.
 * They stand inline in pages: each names its gradients after the id it is given.
 */
import type { TextKey } from '../shared/i18n/index.ts';
import { bg, both, disc, football, lg, line, oval, rg, shape, turned } from './drawing.ts';
import { logoShapes } from './logo.ts';
import { html, type Markup, raw } from './markup.ts';

export const AVATAR_NAMES = {
  xavo: 'Xavo',
  pato: 'Duckling',
  bola: 'Football',
  violao: 'Guitar',
  girassol: 'Sunflower',
  gato: 'Cat',
  foguete: 'Rocket',
  praia: 'Beach',
  cafe: 'Coffee',
  cachorro: 'Dog',
  xadrez: 'Chess',
  skate: 'Skateboard',
} as const satisfies Record<string, TextKey>;

export type AvatarId = keyof typeof AVATAR_NAMES;

const shine = (x: number, y: number, rx: number, ry: number, opacity = 0.6, turn = 0): string =>
  oval(x, y, rx, ry, '#fff', `opacity="${opacity}" transform="rotate(${turn} ${x} ${y})"`);

const defs = (...gradients: string[]): string => `<defs>${gradients.join('')}</defs>`;

const pato = (id: string): string =>
  defs(rg(`${id}a`, '#fff19a', '#ffd21f', '#f2a900')) +
  shape('M68 54C75 53 80 48 83 43 86 50 84 60 76 66Z', '#ffd21f') +
  oval(50, 62, 28, 20, `url(#${id}a)`) +
  disc(36, 38, 17, `url(#${id}a)`) +
  shape('M22 34.5L7.5 41.5Q6.5 43 8.5 43.6L22.5 47.5Q25.5 41 22 34.5Z', '#ff8a1f', '#d9660a', 1.2) +
  line('M10 42.2L22 41.6', '#d9660a', 1.3) +
  disc(32, 34.5, 3.4, '#1b1206') +
  disc(33.2, 33.2, 1.2, '#fff') +
  line('M45 58C49 69 65 70 72 57', '#e09a00', 3.4) +
  shine(38, 26.5, 8, 4, 0.55, -8) +
  oval(48, 91, 60, 17, '#3c9bd6') +
  line('M20 82Q28 79.5 36 82M50 86Q60 83 70 86', '#a9dcf7', 2);

const bola = (id: string): string =>
  defs(rg(`${id}a`, '#fff', '#f4f7fa', '#b9c4ce')) +
  oval(48, 81, 25, 4.5, '#0d3b12', 'opacity=".28"') +
  football(48, 48, 30, `url(#${id}a)`) +
  shine(36, 28, 9, 5, 0.85, -32);

const violao = (id: string): string =>
  defs(rg(`${id}a`, '#e89a52', '#c06a22', '#8f4610')) +
  turned(
    'rotate(-30 48 48)',
    disc(48, 66, 18.4, '#6b3410') + disc(48, 45.5, 15.4, '#6b3410'),
    '<rect x="35.6" y="46" width="24.8" height="14" fill="#6b3410"/>',
    disc(48, 66, 17, `url(#${id}a)`) + disc(48, 45.5, 14, `url(#${id}a)`),
    '<rect x="37" y="47" width="22" height="12" fill="#c06a22"/>',
    '<rect x="44.6" y="6" width="6.8" height="42" fill="#4a2712"/>',
    '<rect x="42.6" y="-3" width="10.8" height="13" rx="2.4" fill="#3a1d0b"/>',
    line('M41.2 0V0M41.2 5.5V5.5M54.8 0V0M54.8 5.5V5.5', '#f5e3c8', 2.6),
    line('M45 15H51M45 21H51M45 27H51', '#c9a27a', 1),
    disc(48, 54, 6.4, '#2b1407', 'stroke="#f0b878" stroke-width="1.3"'),
    '<rect x="39.5" y="70" width="17" height="4" rx="1.6" fill="#2b1407"/>',
    line('M46.4 2V71M48 2V71M49.6 2V71', '#fbeedd', 0.6),
    shine(38.5, 60, 3, 7, 0.35, 24),
  );

const girassol = (id: string): string =>
  defs(rg(`${id}a`, '#9c6a34', '#6b3d14', '#43220a'), lg(`${id}b`, '#ffe466', '#ffb70f')) +
  line('M48 46C50 62 47 78 48 98', '#3f9a3c', 5) +
  shape('M48.5 80C52 67 63 60 77 61 76 74 63 82 48.5 80Z', '#55b34d', '#2f8030', 1.3) +
  line('M51 78Q61 72 72 64.5', '#2f8030', 1.2) +
  Array.from({ length: 12 }, (_, i) =>
    turned(
      `rotate(${i * 30} 48 38)`,
      shape('M48 30C40.5 24 41 14 48 7 55 14 55.5 24 48 30Z', `url(#${id}b)`, '#e09000', 1),
    ),
  ).join('') +
  disc(48, 38, 11, `url(#${id}a)`, 'stroke="#3a1d08" stroke-width="1"') +
  line('M44 42V42M48 44V44M52 42V42M54 38V38M50 38.5V38.5M46 38.5V38.5', '#2e1606', 1.7) +
  shine(44.5, 33.5, 3.8, 2.4, 0.4, -24);

const gato = (id: string): string =>
  defs(rg(`${id}a`, '#a6a6b2', '#7c7c86', '#56565f')) +
  shape(
    'M30 12L43.5 26.5Q48 25.5 52.5 26.5L66 12C73 24 77 38 76 52 75 71 62 83 48 83S21 71 20 52C19 38 23 24 30 12Z',
    `url(#${id}a)`,
    '#47474f',
    1.5,
  ) +
  both(shape('M30.5 18.5L38.5 28Q31 31 26.5 36 26.5 26 30.5 18.5Z', '#f0a5b4'), 96) +
  both(
    oval(36, 49, 7.6, 8, '#ffd83a', 'stroke="#35353c" stroke-width="1.4"') +
      oval(36, 49, 2.2, 6.6, '#1b1b20'),
    96,
  ) +
  disc(38, 46, 1.5, '#fff') +
  disc(62, 46, 1.5, '#fff') +
  shape('M44 60H52L48 64.6Z', '#ff8fa5', '#c95a72', 1) +
  line('M48 65C48 71 41 72.5 38.5 69M48 65C48 71 55 72.5 57.5 69', '#35353c', 2.2) +
  both(line('M30 63L13 59.5M30 68L14.5 70.5', '#e8e8ee', 1.5), 96) +
  line('M48 30V38M42 31.5L43.5 37.5M54 31.5L52.5 37.5', '#5a5a64', 2.6);

const foguete = (id: string): string =>
  defs(lg(`${id}a`, '#fff', '#c3cede', false), lg(`${id}b`, '#fff2a0', '#ff7a1a')) +
  Array.from({ length: 14 }, (_, k) => disc((37 * k) % 96, (53 * k) % 96, k % 3 ? 0.9 : 1.6, '#fff')).join(
    '',
  ) +
  turned(
    'rotate(35 48 48)',
    shape('M40 66C38 76 43 83 48 92 53 83 58 76 56 66Z', `url(#${id}b)`),
    shape('M44.5 66C43.5 72 46 76 48 81 50 76 52.5 72 51.5 66Z', '#fff8d0'),
    both(shape('M37 46C29 51 26 59 27.5 69L38 62Z', '#ee3340', '#a3121e', 1.3), 96),
    shape('M48 10C59 20 62.5 36 59 64Q48 68 37 64C33.5 36 37 20 48 10Z', `url(#${id}a)`, '#7f8da3', 1.5),
    shape(
      'M48 10C52.8 14.4 56.2 20 58 26.5Q48 30 38 26.5C39.8 20 43.2 14.4 48 10Z',
      '#ee3340',
      '#a3121e',
      1.3,
    ),
    disc(48, 40, 7.2, '#2f86e0', 'stroke="#5b6b82" stroke-width="2.6"'),
    shine(45.8, 37.6, 2.6, 1.7, 0.85, -30),
    line('M41 58.5Q48 61 55 58.5', '#9fadc0', 1.5),
  );

const frond = (d: string): string => shape(d, '#3fae4a', '#1f7a33', 1.2);

const praia = (id: string): string =>
  defs(lg(`${id}a`, '#1f8fe0', '#5cc8f0'), lg(`${id}b`, '#ffedb8', '#f2cd80')) +
  disc(72, 22, 15, '#fff8c8', 'opacity=".35"') +
  disc(72, 22, 10, '#fff4b0') +
  `<rect y="62" width="96" height="16" fill="url(#${id}a)"/>` +
  line('M46 67.5H58M70 66H80M60 71H72', '#d8f4ff', 1.4) +
  shape('M0 79Q24 71 48 76T96 75V96H0Z', `url(#${id}b)`) +
  line('M0 78.5Q24 70.5 48 75.5T96 74.5', '#fff', 1.8) +
  oval(31, 86, 15, 3, '#b58a45', 'opacity=".35"') +
  shape('M24 86C29 70 32 54 31 36L36.5 35.5C39 54 36.5 71 33.5 86.5Z', '#9a6232', '#6b3f1a', 1.2) +
  line('M30.5 72L36 73M32 60L37 60.5M32.5 48L37.5 48', '#6b3f1a', 1.3) +
  frond('M34 36C24 26 12 28 6 40 15 35.5 25 35.5 34 36Z') +
  frond('M34 36C27 22 17 16 8 19 17 23 26 29 34 36Z') +
  frond('M34 36C36 22 47 14 57 18 48 21.5 41 28 34 36Z') +
  frond('M34 36C44 27 57 30 61 43 52 37 43 36 34 36Z') +
  disc(32, 38.5, 3, '#6b3f1a') +
  disc(37, 38.8, 2.8, '#7d4a20');

const cafe = (id: string): string =>
  defs(lg(`${id}a`, '#fff', '#e3d6ca', false)) +
  oval(46, 79, 33, 6.4, '#fff', 'stroke="#7a4a24" stroke-width="1.8"') +
  oval(46, 78, 20, 3, '#d9c4b0') +
  line('M66 50C80 46 82 66 63 66', '#7a4a24', 7.4) +
  line('M66 50C80 46 82 66 63 66', '#fff', 3.8) +
  shape('M23 44H69V58C69 71 60 78 46 78S23 71 23 58Z', `url(#${id}a)`, '#7a4a24', 2) +
  oval(46, 44, 23, 6.4, '#fff', 'stroke="#7a4a24" stroke-width="2"') +
  oval(46, 44.8, 19, 4.4, '#4f260c') +
  oval(40, 43.6, 7, 1.5, '#a8693a', 'opacity=".85"') +
  line(
    'M35 32C30.5 27 39 23.5 35 17.5M46 31C41.5 25.5 50.5 21 46 14M57 32C52.5 27 61 23.5 57 17.5',
    '#fff',
    3.2,
  ) +
  shine(30, 59, 2.4, 8, 0.9, -6);

const cachorro = (id: string): string =>
  defs(rg(`${id}a`, '#fff', '#f7f1e8', '#d8c9b4'), lg(`${id}b`, '#a8693a', '#7a431c')) +
  oval(48, 50, 26, 24, `url(#${id}a)`, 'stroke="#8d7452" stroke-width="1.5"') +
  oval(58, 44, 9, 10.5, '#d9a468', 'transform="rotate(-14 58 44)"') +
  both(
    shape(
      'M31 29C21 23 12.5 31 12 45 11.5 57 16 66 21.5 65 28 63.5 27 50 31.5 40Z',
      `url(#${id}b)`,
      '#54290d',
      1.5,
    ),
    96,
  ) +
  both(oval(38, 45, 3.6, 4.6, '#1b1206') + disc(39.2, 43, 1.4, '#fff'), 96) +
  shape('M43.5 64H52.5V70C52.5 78 43.5 78 43.5 70Z', '#ff7f93', '#c2455c', 1.2) +
  line('M48 66V70', '#c2455c', 1.3) +
  line('M48 57V61.5C46 67 38.5 66.5 36.5 62.5M48 61.5C50 67 57.5 66.5 59.5 62.5', '#3a2410', 2.4) +
  oval(48, 55, 7, 5.2, '#1b1206') +
  shine(45.6, 52.8, 2.4, 1.3, 0.7);

const xadrez = (id: string): string =>
  defs(lg(`${id}a`, '#5b626d', '#2b2f36', false), lg(`${id}b`, '#4b525c', '#22252b')) +
  oval(48, 85.5, 28, 3.6, '#1b2433', 'opacity=".25"') +
  shape(
    'M33 74C33 62 45 57 46 46.5 41 50.5 36 52 32.5 54.5 29.5 57 24.5 56 23.5 52 22.8 49 24.5 46 27 42L33 31C34.5 26.5 37 23 40.5 20.5L40 11 48.5 17.5C64 19 73.5 33 72.5 52 72 62 68 67 67 74Z',
    `url(#${id}a)`,
    '#15181c',
    1.6,
  ) +
  line('M50 22.5C61 25.5 67.5 36 66.5 51 66 59 63.5 64 62 69', '#8b94a1', 2) +
  disc(40, 31, 2.4, '#fff') +
  line('M27.8 50.5L30.5 49', '#c9d0d9', 1.8) +
  `<rect x="27" y="72.5" width="45" height="6.5" rx="3" fill="url(#${id}b)" stroke="#15181c" stroke-width="1.4"/>` +
  `<rect x="21.5" y="78" width="56" height="7.5" rx="3" fill="url(#${id}b)" stroke="#15181c" stroke-width="1.4"/>` +
  line('M26 80.3H66', '#8b94a1', 1.3);

const skate = (id: string): string =>
  defs(lg(`${id}a`, '#ff7f9f', '#f2356a')) +
  oval(48, 72, 32, 3.6, '#06493c', 'opacity=".22"') +
  turned(
    'rotate(-12 48 48)',
    both(
      shape('M24 52H35L32.5 59H26.5Z', '#9aa7b3', '#5d6975', 1) +
        disc(29.5, 61.5, 7, '#23272e') +
        disc(29.5, 61.5, 3, '#b5bfc9'),
      96,
    ),
    `<rect x="12" y="43" width="72" height="10" rx="5" fill="url(#${id}a)" stroke="#b81c48" stroke-width="1.4"/>`,
    line('M18 46.2H66', '#fff', 1.9),
  );

type Maker = (id: string) => Markup;

const on =
  (top: string, bottom: string, draw: (id: string) => string): Maker =>
  (id) =>
    html`${bg(id, top, bottom)}${raw(draw(id))}`;

const MAKERS: Readonly<Record<AvatarId, Maker>> = {
  xavo: on('#e9f8ff', '#9fd6f5', () => turned('translate(16 12)', logoShapes().toString())),
  pato: on('#bfe9ff', '#56b9ee', pato),
  bola: on('#d9ffd2', '#3fae3a', bola),
  violao: on('#ffe9d2', '#f59c52', violao),
  girassol: on('#e2f6ff', '#8fd0ff', girassol),
  gato: on('#f6e8ff', '#c79af0', gato),
  foguete: on('#1b2350', '#4a3c8c', foguete),
  praia: on('#7fd3ff', '#ffe2a6', praia),
  cafe: on('#fff3e6', '#e6b98c', cafe),
  cachorro: on('#fff9d6', '#ffd36a', cachorro),
  xadrez: on('#eef1f5', '#aab4c2', xadrez),
  skate: on('#d8fff6', '#36c9a6', skate),
};

/** A map, for the ids come from elsewhere. */
export const AVATARS: ReadonlyMap<string, Maker> = new Map(Object.entries(MAKERS));
