/** What flies out of a touched emoji: which emoji throw what, and how each particle begins. */
import { Emoji3D } from '../../renderer/emoji-index.ts';

/** `self` throws small copies of the emoji. One with a skin tone throws nothing. */
const EFFECTS = {
  hearts: '❤🧡💛💚💙💜🤎🖤🤍🩷🩵🩶💖💕💗💓💞💘💝💟❣❤\u200D🔥😍🥰😘😻💋🌹💌',
  party: '🎉🥳🎊🎂🎁🎈🎆🎇🍾🥂💃🕺',
  fire: '🔥🥵🌶🧨💥🚀',
  sparkle: '✨⭐🌟💫🌠🤩💎👑🏆🥇🌈',
  self: '😂🤣😭💯👏🙌💩👻🤡🤯💸💰💵🍀👍🙏💪😎🤓😋🤤',
} as const;
export type Effect = keyof typeof EFFECTS;

export function effectOf(key: string): Effect | undefined {
  const effects = Object.keys(EFFECTS) as Effect[];
  return effects.find((name) => Emoji3D.split(EFFECTS[name]).some((emoji) => Emoji3D.keyOf(emoji) === key));
}

/** Lengths in pixels, times in milliseconds, angles in radians; what is "a millisecond" changes by so much in each. */
export interface Particle {
  /** A drawing, or the key of an emoji. */
  readonly look: 'paper' | 'dot' | 'ember' | 'star' | { readonly key: string };
  readonly size: number;
  readonly life: number;
  readonly delay: number;
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** Added to the speed downwards a millisecond. */
  readonly g: number;
  /** The speed keeps this part of itself a millisecond. */
  readonly drag: number;
  angle: number;
  readonly turn: number;
  /** Paper is seen from its edge now and then. */
  readonly height: number;
  readonly colour: string;
  flip: number;
  readonly flipping: number;
  /** Embers and hearts sway: where in the movement they begin, and how far it goes. */
  readonly phase: number;
  readonly sway: number;
}

const PLAIN = {
  vx: 0,
  vy: 0,
  g: 0,
  drag: 1,
  angle: 0,
  turn: 0,
  height: 0,
  colour: '',
  flip: 0,
  flipping: 0,
  phase: 0,
  sway: 0,
} as const;

const HEART = { key: '2764' };
const FIRE = { key: '1f525' };
const SPARKLES = { key: '2728' };
const PAPERS = ['#ff4d6d', '#ffbe0b', '#3a86ff', '#8338ec', '#06d6a0', '#ff8fab', '#fb5607'] as const;
const ROUND = 6.3;

/** Where the emoji stands: its middle and its width. */
export interface Origin {
  readonly x: number;
  readonly y: number;
  readonly w: number;
}

const between = (least: number, most: number): number => least + Math.random() * (most - least);
/** Upwards, and a little past the horizontal. */
const up = (): number => between(-Math.PI, 0) + between(-0.35, 0.35);
const along = (angle: number, speed: number, lift = 0) => ({
  vx: Math.cos(angle) * speed,
  vy: Math.sin(angle) * speed - lift,
});

const MAKERS: Readonly<
  Record<Effect, { count: number; make(i: number, from: Origin, key: string): Particle }>
> = {
  party: {
    count: 70,
    make: (i, { x, y }) => ({
      ...PLAIN,
      ...along(up(), between(0.5, 1.25), 0.25),
      look: Math.random() < 0.8 ? 'paper' : 'dot',
      x,
      y,
      g: 0.0019,
      drag: 0.996,
      size: between(6, 11),
      height: between(3, 6),
      colour: PAPERS[i % PAPERS.length] ?? '',
      angle: between(0, ROUND),
      turn: between(-0.02, 0.02),
      flip: between(0, ROUND),
      flipping: between(0.008, 0.02),
      life: between(1300, 1800),
      delay: between(0, 90),
    }),
  },
  fire: {
    count: 34,
    make: (i, { x, y, w }) => ({
      ...PLAIN,
      look: i % 3 ? 'ember' : FIRE,
      x: x + between(-0.25, 0.25) * w,
      y: y + between(-10, 20),
      vx: between(-0.08, 0.08),
      vy: between(-0.42, -0.2),
      g: -0.00012,
      drag: 0.999,
      size: i % 3 ? between(2, 5) : between(18, 28),
      phase: between(0, ROUND),
      life: between(900, 1500),
      delay: between(0, 260),
    }),
  },
  hearts: {
    count: 22,
    make: (_, { x, y, w }) => ({
      ...PLAIN,
      look: HEART,
      x: x + between(-0.3, 0.3) * w,
      y: y + between(-10, 10),
      vx: between(-0.06, 0.06),
      vy: between(-0.34, -0.16),
      g: -0.00006,
      size: between(18, 34),
      phase: between(0, ROUND),
      sway: between(0.08, 0.22),
      life: between(1200, 1700),
      delay: between(0, 380),
    }),
  },
  sparkle: {
    count: 26,
    make: (i, { x, y }) => ({
      ...PLAIN,
      // Twice the angle: in every direction.
      ...along(2 * up(), between(0.12, 0.5)),
      look: i % 2 ? 'star' : SPARKLES,
      x,
      y,
      drag: 0.993,
      size: i % 2 ? between(4, 9) : between(14, 24),
      angle: between(0, ROUND),
      turn: between(-0.004, 0.004),
      life: between(800, 1300),
      delay: between(0, 200),
    }),
  },
  self: {
    count: 14,
    make: (_, { x, y }, key) => ({
      ...PLAIN,
      ...along(up(), between(0.35, 0.8), 0.15),
      look: { key },
      x,
      y,
      g: 0.0011,
      drag: 0.997,
      size: between(22, 34),
      angle: between(-0.6, 0.6),
      turn: between(-0.004, 0.004),
      life: between(1100, 1500),
      delay: between(0, 120),
    }),
  },
};

export function particles(effect: Effect, from: Origin, key: string): Particle[] {
  const { count, make } = MAKERS[effect];
  return Array.from({ length: count }, (_, i) => make(i, from, key));
}
