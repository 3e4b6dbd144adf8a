/** A few words as solid letters that turn around their upright axis, with a light that runs over them. */
import { cut } from '../../shared/core/base/clean.ts';
import { face, linear, type Pen } from './pen.ts';
import type { Kit } from './scene.ts';

/** From the upper edge of the letters' face down, and last what lies deep. */
type Palette = readonly [top: string, middle: string, bottom: string, deep: string];

const PALETTES = [
  ['#fffbe0', '#ffd84d', '#ff9f1c', '#9a4b00'],
  ['#ffe3f1', '#ff6fb1', '#b34dff', '#4a1580'],
  ['#e3fbff', '#4fd6ff', '#1a6ff0', '#0b2f73'],
  ['#f0ffe6', '#7ff07a', '#1fb86b', '#0b5530'],
] as const satisfies readonly Palette[];

const MOST_LETTERS = 24;
/** Longer words break into two lines where they can. */
const ONE_LINE = 11;
const LINE = 1.08;
const SMALLEST = 22;
const LARGEST = 140;

const SHINE_FROM = 500;
const SHINE_EVERY = 1700;
const GLINT = 'rgba(255,255,255,.75)';
const CLEAR = 'rgba(255,255,255,0)';

export function wordsOf(text: string): string {
  return cut(text.trim(), MOST_LETTERS) || 'Xavo!';
}

/** Words run as their first letter does, whatever the page's language. */
const LEFTWARDS = /^\P{L}*[\p{Script=Arabic}\p{Script=Hebrew}]/u;

/** Two lines when the words are long, broken at the blank nearest to their middle. */
export function linesOf(words: string): string[] {
  if (words.length <= ONE_LINE) return [words];
  const off = (at: number) => Math.abs(at - words.length / 2);
  let best = -1;
  for (let at = words.indexOf(' '); at >= 0; at = words.indexOf(' ', at + 1))
    if (best < 0 || off(at) < off(best)) best = at;
  if (best < 0) return [words];
  return [words.slice(0, best).trim(), words.slice(best).trim()].filter(Boolean);
}

/** The same words have the same colours on every screen. */
export function paletteOf(words: string): Palette {
  let hash = 0;
  for (const c of words) hash = (Math.imul(hash, 31) + (c.codePointAt(0) ?? 0)) >>> 0;
  return PALETTES[hash % PALETTES.length] ?? PALETTES[0];
}

export function text3d(text: string, maxW: number, maxH: number, measure: Kit['measure'], palette?: Palette) {
  const words = wordsOf(text);
  const lines = linesOf(words);
  const [top, middle, bottom, deep] = palette ?? paletteOf(words);
  const widest = Math.max(...lines.map((line) => measure(line, face(100)))) || 100;
  const size = Math.max(SMALLEST, Math.min((maxW * 100) / widest, maxH / (lines.length * LINE), LARGEST));
  const depth = Math.max(5, Math.round(0.14 * size));
  const w = (widest * size) / 100;
  const h = lines.length * LINE * size;

  return {
    w,
    h,
    draw(pen: Pen, cx: number, cy: number, scale: number, theta: number, alpha: number, t: number): void {
      if (alpha <= 0 || scale <= 0) return;
      pen.save();
      pen.translate(cx, cy);
      pen.scale(scale * Math.max(0.18, Math.abs(Math.cos(theta))), scale);
      pen.font = face(size);
      pen.textAlign = 'center';
      pen.textBaseline = 'middle';
      pen.direction = LEFTWARDS.test(words) ? 'rtl' : 'ltr';
      const first = (-(lines.length - 1) * LINE * size) / 2;
      const each = (put: (line: string, y: number) => void) => {
        for (const [i, line] of lines.entries()) put(line, first + i * LINE * size);
      };

      const [ex, ey] = [-Math.sin(theta) * depth * 1.1, 0.62 * depth];
      for (let i = depth; i >= 1; i--) {
        const far = i / depth;
        pen.fillStyle = far > 0.5 ? deep : bottom;
        pen.globalAlpha = far > 0.5 ? alpha * 0.92 : alpha;
        each((line, y) => pen.fillText(line, ex * far, y + ey * far));
      }

      pen.globalAlpha = alpha;
      pen.fillStyle = linear(
        pen,
        [0, first - size / 2, 0, -first + size / 2],
        [0, top],
        [0.45, middle],
        [1, bottom],
      );
      pen.shadowColor = 'rgba(0,0,0,.25)';
      pen.shadowBlur = 18;
      pen.shadowOffsetY = 6;
      each((line, y) => pen.fillText(line, 0, y));
      pen.shadowColor = 'transparent';
      pen.strokeStyle = GLINT;
      pen.lineWidth = Math.max(1.2, size / 60);
      each((line, y) => pen.strokeText(line, 0, y));

      const sweep = ((t - SHINE_FROM) % SHINE_EVERY) / SHINE_EVERY;
      if (t > SHINE_FROM && sweep < 0.6) {
        const x = -0.7 * w + (sweep / 0.6) * 1.4 * w;
        pen.globalCompositeOperation = 'source-atop';
        pen.fillStyle = linear(pen, [x - size, 0, x + size, 0], [0, CLEAR], [0.5, GLINT], [1, CLEAR]);
        each((line, y) => pen.fillText(line, 0, y));
      }
      pen.restore();
    },
  };
}
