/**
 * What the emoticons are built from, on a grid of 64 units lit from the upper left. Each is shown as a picture
 * of its own, never inline, so its gradients keep fixed names that only differ within one drawing.
 */
import { shade } from './colour.ts';
import { disc, line, oval, shape, stop, turned } from './drawing.ts';
import { type Markup, raw } from './markup.ts';

export const INK = '#4a2a05';

const gloss = (strength: number): string =>
  `<linearGradient id="gloss" x1="0" y1="0" x2="0" y2="1">${stop(0, '#fff', strength)}${stop(1, '#fff', 0)}</linearGradient>`;

const drawing = (body: string): Markup => raw(`<svg class="emo" viewBox="0 0 64 64">${body}</svg>`);

interface FaceOptions {
  fill?: string;
  ring?: string;
  /** Drawn before the face: ears, horns. */
  under?: string;
  /** Eyes, brows and mouth. */
  feats?: string;
  /** Drawn last: tears, a hat, marks. */
  extra?: string;
}

export function face(options: FaceOptions): Markup {
  const { fill = '#ffcc2e', under = '', feats = '', extra = '' } = options;
  const ring = options.ring ?? shade(fill, -0.42);
  return drawing(
    `<defs><radialGradient id="face" cx="38%" cy="28%" r="80%">${stop(0, shade(fill, 0.62))}${stop(0.45, fill)}${stop(1, shade(fill, -0.3))}</radialGradient>` +
      `<radialGradient id="rim" cx="50%" cy="112%" r="64%">${stop(0, ring, 0.5)}${stop(1, ring, 0)}</radialGradient>${gloss(0.95)}</defs>` +
      under +
      disc(32, 33, 28.5, 'url(#face)') +
      disc(32, 33, 28.5, 'url(#rim)') +
      disc(32, 33, 28.2, 'none', `stroke="${ring}" stroke-width="1.5" stroke-opacity=".8"`) +
      oval(27, 15.5, 15.5, 8, 'url(#gloss)', 'opacity=".85"') +
      feats +
      extra,
  );
}

/** An object; its shapes may use the gradient "gloss", white that fades downwards. */
export function thing(body: string, gradients = '', shadow = true): Markup {
  return drawing(
    `<defs>${gloss(0.9)}${gradients}</defs>${shadow ? oval(32, 59, 19, 3.2, '#000', 'opacity=".12"') : ''}${body}`,
  );
}

type Part = (colour?: string) => string;

const dotEye = (x: number, c: string): string => oval(x, 28.5, 3.6, 5, c) + disc(x + 1.2, 26.3, 1.5, '#fff');

const wideEye = (x: number, c: string): string =>
  oval(x, 28.5, 6, 7, '#fff', `stroke="${c}" stroke-width="1.6"`) +
  disc(x + 0.8, 29.8, 3, c) +
  disc(x + 1.8, 28.7, 1, '#fff');

const lookEye = (x: number, c: string): string => oval(x, 28.5, 3.6, 5, c) + disc(x - 1.3, 25.9, 1.7, '#fff');

export const EYES = {
  dot: (c = INK) => dotEye(23, c) + dotEye(41, c),
  happy: (c = INK) => line('M17.5 30.5Q23 21.5 28.5 30.5M35.5 30.5Q41 21.5 46.5 30.5', c, 3.4),
  wink: (c = INK) => line('M17.5 30.5Q23 21.5 28.5 30.5', c, 3.4) + dotEye(41, c),
  wide: (c = INK) => wideEye(23, c) + wideEye(41, c),
  closed: (c = INK) => line('M17 27Q23 34 29 27M35 27Q41 34 47 27', c, 3.2),
  laugh: (c = INK) => line('M18 23.5L28 28.5 18 33.5M46 23.5L36 28.5 46 33.5', c, 3.4),
  look: (c = INK) => lookEye(23, c) + lookEye(41, c),
} satisfies Record<string, Part>;

export const BROWS = {
  angry: (c = INK) => line('M15.5 17L28 22.5M48.5 17L36 22.5', c, 3.2),
  sad: (c = INK) => line('M15 21.5Q22 21 27 16.5M49 21.5Q42 21 37 16.5', c, 2.6),
  raised: (c = INK) => line('M17 21Q22.5 19.5 28 20.5M35.5 17.5Q41.5 9.5 48 15.5', c, 2.6),
} satisfies Record<string, Part>;

const MOUTH_RED = '#6e1c0b';
const TONGUE = '#ff6f6f';

export const MOUTH = {
  smile: (c = INK) => line('M19.5 40Q32 53.5 44.5 40', c, 3.4),
  grin: () =>
    shape('M16.5 37.5H47.5C47.5 48.5 41 55 32 55S16.5 48.5 16.5 37.5Z', MOUTH_RED, MOUTH_RED, 1) +
    shape('M22.4 51.4C25 46.8 39 46.8 41.6 51.4 39 53.8 35.8 55 32 55S25 53.8 22.4 51.4Z', TONGUE) +
    shape(
      'M17 37.7H47C47 39.8 46.8 41.4 46.3 43 37.3 44.4 26.7 44.4 17.7 43 17.2 41.4 17 39.8 17 37.7Z',
      '#fff',
    ),
  o: () => oval(32, 45, 6, 7.4, MOUTH_RED) + oval(32, 49, 3.6, 2.7, TONGUE),
  small_o: () => oval(32, 44.5, 3.4, 4, MOUTH_RED),
  frown: (c = INK) => line('M21 48Q32 37.5 43 48', c, 3.4),
  flat: (c = INK) => line('M21.5 44H42.5', c, 3.4),
  wavy: (c = INK) => line('M18.5 45Q21.9 39 25.3 45T32.1 45 38.9 45 45.7 45', c, 3),
  tongue: (c = INK) =>
    shape('M26 44.5H38.5V51C38.5 58.6 26 58.6 26 51Z', '#ff5f7e', '#c23a58', 1.2) +
    line('M32.2 46V51.5', '#c23a58', 1.4) +
    line('M19.5 40Q32 50.5 44.5 40', c, 3.4),
  smirk: (c = INK) => line('M22 44.5Q35 49.5 43.5 39.5', c, 3.4),
  teeth: () =>
    `<rect x="17.5" y="38.5" width="29" height="11.5" rx="4.5" fill="#fff" stroke="${INK}" stroke-width="2.2"/>` +
    line('M18.5 44.2H45.5M24.7 39.5V49M32 39.5V49M39.3 39.5V49', INK, 1.5),
  zip: () =>
    line('M17.5 44.5H44', INK, 3) +
    line('M20 41.5V47.5M25 41.5V47.5M30 41.5V47.5M35 41.5V47.5M40 41.5V47.5', '#8d949c', 2.2) +
    disc(47.5, 44.5, 3.4, '#cfd5dc', 'stroke="#6b737c" stroke-width="1.5"'),
  kiss: () => line('M30 38.5C37 37.5 37 43 31 43.5 37 44 37 50 30 49', MOUTH_RED, 3.2),
} satisfies Record<string, Part>;

export const CHEEKS =
  oval(15.5, 38.5, 5, 3.2, '#ff6f6f', 'opacity=".55"') + oval(48.5, 38.5, 5, 3.2, '#ff6f6f', 'opacity=".55"');

export function TEAR(x: number, y: number, s = 1): string {
  return turned(
    `translate(${x} ${y}) scale(${s})`,
    shape('M0 0C2.2 3 4 4.6 4 6.4A4 3.6 0 0 1-4 6.4C-4 4.6-2.2 3 0 0Z', '#59c2ff', '#1e8fd8', 0.8),
    oval(-0.9, 6, 1, 1.6, '#fff', 'opacity=".8"'),
  );
}

export const HEART_PATH =
  'M32 56C23 48.5 5 38 5 24.5 5 16.5 11 11 18.5 11 24.5 11 29.5 14.5 32 20.5 34.5 14.5 39.5 11 45.5 11 53 11 59 16.5 59 24.5 59 38 41 48.5 32 56Z';
