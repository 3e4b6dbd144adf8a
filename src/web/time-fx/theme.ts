/** The conversation's colours, as the effects mix them. */
import { el, html } from '../ui/index.ts';
import { type Colour, cssColor } from './colour.ts';

type Tint = readonly [r: number, g: number, b: number];

export interface Theme {
  readonly dark: boolean;
  /** The wallpaper's ground, what is drawn on it, and the address of that drawing; none under a plain one. */
  readonly bg: Colour;
  readonly ink: Colour;
  readonly wall: string | null;
  /** The bubbles. */
  readonly me1: Colour;
  readonly them: Colour;
  /** The past's own light. */
  readonly c1: Tint;
  readonly c2: Tint;
  readonly c3: Tint;
  /** What grains turn to as they drift, and the cool and the warm sparkle of some. */
  readonly dust: Tint;
  readonly glintA: Tint;
  readonly glintB: Tint;
}

const LOOKS = {
  dark: {
    ground: ['#121527', 'rgba(138, 140, 214, .55)', '#3e8dff', '#1d2637'],
    own: {
      c1: [0.3, 0.72, 1],
      c2: [0.52, 0.42, 1],
      c3: [0.92, 0.42, 0.95],
      dust: [0.42, 0.8, 0.94],
      glintA: [0.78, 0.96, 1],
      glintB: [1, 0.8, 0.5],
    },
  },
  light: {
    ground: ['#f4f3fb', 'rgba(112, 108, 170, .4)', '#3e8dff', '#ffffff'],
    own: {
      c1: [0.42, 0.66, 0.98],
      c2: [0.62, 0.52, 0.96],
      c3: [0.9, 0.56, 0.88],
      dust: [0.44, 0.47, 0.66],
      glintA: [0.62, 0.66, 0.92],
      glintB: [0.95, 0.74, 0.48],
    },
  },
} as const;

const VARIABLES = ['--wall-bg', '--wall-ink', '--me-1', '--them'] as const;

/**
 * Read in the conversation's list: a conversation may have a theme of its own, which keeps its light whatever the
 * rest of the page looks like.
 */
export function theme(list: HTMLElement): Theme {
  const dark = getComputedStyle(list).colorScheme === 'dark';
  const { ground, own } = LOOKS[dark ? 'dark' : 'light'];
  const probe = el(html`<i style="position:absolute;visibility:hidden"></i>`);
  list.parentElement?.append(probe);
  const style = getComputedStyle(probe);
  const [bg, ink, me1, them] = VARIABLES.map((name, i) => {
    probe.style.color = `var(${name}, ${ground[i]})`;
    return cssColor(style.color) ?? cssColor(ground[i] ?? '');
  }) as [Colour, Colour, Colour, Colour];
  // A computed style has the whole address.
  probe.style.backgroundImage = 'var(--wall-img, none)';
  const wall = /^url\("(.*)"\)$/.exec(style.backgroundImage)?.[1] ?? null;
  probe.remove();
  return { dark, bg, ink, wall, me1, them, ...own };
}
