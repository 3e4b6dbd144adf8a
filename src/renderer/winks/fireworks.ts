/** Shells that rise and burst among the messages: these are shoved, lit, and struck by falling sparks. */
import { clamp } from '../curves.ts';
import { bury, type Luck, outCubic, type Point } from './numbers.ts';
import { disc, type Pen, ROUND, radial, shape } from './pen.ts';
import { type Bubble, hit, type World } from './world.ts';

interface Spark {
  x: number;
  y: number;
  /** Where it was a frame ago: a spark is a streak. */
  px: number;
  py: number;
  vx: number;
  vy: number;
  readonly c: string;
  life: number;
  /**
   * Phase of the flicker, drawn once for each spark so that they don't blink in step.
   */
  readonly twinkle: number;
}

interface Shell {
  /**
   * Launch time in ms; the burst follows RISE later.
   */
  readonly at: number;
  readonly c1: string;
  readonly c2: string;
  readonly x0: number;
  readonly x1: number;
  readonly y1: number;
  /** All sparks fly at one speed. */
  readonly ring: boolean;
  /**
   * Null until the burst. Once set it stays set, which is what keeps a shell from bursting twice.
   */
  sparks: Spark[] | null;
  trail: (Point & { life: number })[];
}

interface Fizz {
  x: number;
  y: number;
  vx: number;
  vy: number;
  readonly c: string;
  life: number;
}

const PAIRS = [
  ['#ff4f7b', '#ffd1dc'],
  ['#ffc21f', '#fff4b0'],
  ['#2fb5f0', '#d6f4ff'],
  ['#3fcf72', '#e0ffe9'],
  ['#c04bd8', '#f4d6ff'],
  ['#ff8a1f', '#ffe2c0'],
  ['#1a6ff0', '#cfe0ff'],
] as const;

/**
 * Milliseconds from launch to burst. Launches come closer together than this by default, so
 * several shells climb at once.
 */
const RISE = 620;
/** Bubbles stay lit for so long after a burst. */
const LIT = 900;
const FLASH = 260;
const MOST_FIZZ = 160;

/**
 * From a point to the nearest spot of the bubble's box, 0 inside it. For a box from 10 to 190
 * across and 150 to 210 down, the point (220, 250) is 30 and 40 away, so 50.
 */
const distance = ({ x, y, w, h }: Bubble, at: Point): number =>
  Math.hypot(at.x - clamp(at.x, x, x + w), at.y - clamp(at.y, y, y + h));

export function fireworkSystem(
  world: World,
  luck: Luck,
  { shells: count = 8, every = 340, start = 0, size = 1 },
) {
  const { rnd } = luck;
  const { W, H, dark } = world;
  // Scale for speeds, reaches and widths. A stage 400 wide and 700 high gives 400 / 420, about
  // 0.95; size multiplies after the clamp and so can leave its range.
  const k = clamp(Math.min(W, H) / 420, 0.7, 1.3) * size;
  const fizz: Fizz[] = [];
  // Launches are evenly spaced with up to 80 ms of jitter. With start 0 the first may fall before
  // 0, and that shell is then already on its way in the first frame.
  const shells = Array.from({ length: count }, (_, n): Shell => {
    const [c1, c2] = luck.pick(PAIRS);
    const x0 = rnd(0.15 * W, 0.85 * W);
    return {
      ...{ at: start + n * every + rnd(-80, 80), c1, c2 },
      ...{ x0, x1: x0 + rnd(-0.08 * W, 0.08 * W), y1: rnd(0.12 * H, 0.5 * H) },
      ...{ ring: luck.chance(0.3), sparks: null, trail: [] },
    };
  });

  // Shoves the bubbles nearby and returns the new sparks. It pokes bubbles as a side effect, so
  // step must call it just once for a shell.
  function burst({ x1: x, y1: y, ring, c1, c2 }: Shell): Spark[] {
    for (const bubble of world.list) {
      // 1 at the bubble's edge, 0 from 240 * k away. With k = 1 a bubble 60 px off gets 0.75, a
      // push of 7 * 0.75 = 5.25 px away from the burst.
      const near = 1 - distance(bubble, { x, y }) / (240 * k);
      if (near <= 0) continue;
      const [dx, dy] = [bubble.x + bubble.w / 2 - x, bubble.y + bubble.h / 2 - y];
      // A burst right on the bubble's middle has no direction; the 1 avoids 0 / 0 and leaves a
      // push of zero.
      const far = Math.hypot(dx, dy) || 1;
      world.poke(bubble, { kind: 'push', ms: 520, args: [(dx / far) * 7 * near, (dy / far) * 7 * near] });
    }
    const n = Math.round(60 * Math.min(1.3, k));
    return Array.from({ length: n }, (_, i) => {
      const angle = (ROUND * i) / n + rnd(-0.05, 0.05);
      const speed = (ring ? 3.2 : rnd(1.1, 4)) * k;
      const [vx, vy] = [Math.cos(angle) * speed, Math.sin(angle) * speed];
      // On a light ground the chance isn't drawn at all, so the same source of numbers gives other
      // sparks there than in the dark.
      const c = dark && luck.chance(0.3) ? c2 : c1;
      return { x, y, px: x, py: y, vx, vy, c, life: 1, twinkle: rnd(0, 6) };
    });
  }

  // Adds one point to the trail per frame. The newest point is the shell itself; nothing else is
  // drawn for it while it climbs.
  function rise({ x0, x1, y1, trail }: Shell, lt: number): void {
    const e = outCubic(lt / RISE);
    const below = world.H + 10;
    trail.push({ x: x0 + (x1 - x0) * e + rnd(-1.5, 1.5), y: below - (below - y1) * e, life: 1 });
  }

  // The old place must be kept before the move: the streak is drawn from it, and the landing test
  // needs the height the spark fell from.
  function fall(spark: Spark, f: number): void {
    const kept = 0.975 ** f;
    spark.px = spark.x;
    spark.py = spark.y;
    spark.vx *= kept;
    spark.vy = spark.vy * kept + 0.045 * k * f;
    spark.x += spark.vx * f;
    spark.y += spark.vy * f;
    // Used up after about 87 steps, nearly a second and a half.
    spark.life -= 0.0115 * f;
    // Only falling sparks land, and only after some nine steps, so a burst over a bubble can open
    // first.
    if (spark.vy <= 0 || spark.life >= 0.9) return;
    const bubble = hit(world.list, spark.x, spark.py, spark.y, 2);
    if (!bubble) return;
    spark.life = 0;
    // At the limit the spark still goes out, only without its two splashes.
    if (fizz.length >= MOST_FIZZ) return;
    for (let i = 0; i < 2; i++)
      fizz.push({
        ...{ x: spark.x, y: bubble.y - 1, vx: rnd(-1.2, 1.2), vy: rnd(-1.6, -0.4) },
        ...{ c: spark.c, life: 1 },
      });
  }

  function light(pen: Pen, t: number, alpha: number): void {
    for (const { at, x1: x, y1: y, sparks, c1 } of shells) {
      const since = t - at - RISE;
      if (!sparks || since > LIT) continue;
      for (const bubble of world.list) {
        // Fades with both distance and time: 130 px away with k = 1, 450 ms after the burst, gives
        // 0.5 * 0.5 = 0.25.
        const a = (1 - distance(bubble, { x, y }) / (260 * k)) * (1 - since / LIT);
        if (a <= 0) continue;
        pen.save();
        shape(pen, bubble);
        pen.globalAlpha = alpha * a * (dark ? 0.3 : 0.2);
        pen.fillStyle = c1;
        pen.fill();
        pen.globalAlpha = alpha * a;
        pen.strokeStyle = c1;
        pen.lineWidth = 1.6;
        pen.shadowColor = c1;
        pen.shadowBlur = 18;
        pen.stroke();
        pen.restore();
      }
    }
  }

  function drawShell(pen: Pen, { at, x1, y1, c1, c2, trail, sparks }: Shell, t: number, alpha: number): void {
    const lt = t - at;
    pen.fillStyle = dark ? '#ffe9b0' : '#ff9f1c';
    for (const { x, y, life } of trail) {
      pen.globalAlpha = alpha * life * 0.8;
      disc(pen, x, y, 1.6 * k);
    }
    if (!sparks) return;
    const since = lt - RISE;
    if (since < FLASH) {
      const c = dark ? c2 : c1;
      pen.globalAlpha = alpha * (1 - since / FLASH) * (dark ? 0.55 : 0.3);
      // Appending 00 makes the colour transparent, which works only while PAIRS holds six-digit
      // hex colours.
      pen.fillStyle = radial(pen, x1, y1, 0, 110 * k, [0, c], [1, `${c}00`]);
      pen.fillRect(x1 - 120 * k, y1 - 120 * k, 240 * k, 240 * k);
    }
    pen.lineCap = 'round';
    pen.lineWidth = (dark ? 2.2 : 2.6) * k;
    for (const { x, y, px, py, c, life, twinkle } of sparks) {
      if (life <= 0) continue;
      // Steady until life falls below 0.45, then swinging between 0.1 and 1.
      const flicker = life >= 0.45 ? 1 : 0.55 + 0.45 * Math.sin(lt / 40 + twinkle);
      pen.globalAlpha = alpha * Math.min(1, 1.4 * life) * flicker;
      pen.strokeStyle = c;
      pen.beginPath();
      pen.moveTo(px, py);
      pen.lineTo(x, y);
      pen.stroke();
    }
  }

  return {
    // Has to run before draw in each frame, since draw only reads what this leaves behind.
    step(t: number, f: number): void {
      for (const shell of shells) {
        const lt = t - shell.at;
        if (lt < 0) continue;
        if (lt < RISE) rise(shell, lt);
        else shell.sparks ??= burst(shell);
        // Goes on after the burst too, so the trail fades out behind the sparks within about 23
        // steps.
        for (const point of shell.trail) point.life -= 0.045 * f;
        shell.trail = shell.trail.filter(({ life }) => life > 0);
        for (const spark of shell.sparks ?? []) if (spark.life > 0) fall(spark, f);
      }
      for (const one of fizz) {
        one.x += one.vx * f;
        one.y += one.vy * f;
        one.vy += 0.08 * f;
        one.life -= 0.05 * f;
      }
      // Shortens the same array, which fall measures against MOST_FIZZ.
      bury(fizz);
    },

    draw(pen: Pen, t: number, alpha: number): void {
      // Stays outside the blending set below, so the glow on bubbles is painted normally even in
      // the dark.
      light(pen, t, alpha);
      pen.save();
      // In the dark light adds up; on white it would vanish.
      if (dark) pen.globalCompositeOperation = 'lighter';
      for (const shell of shells) if (t >= shell.at) drawShell(pen, shell, t, alpha);
      for (const { x, y, c, life } of fizz) {
        pen.globalAlpha = alpha * life;
        pen.fillStyle = c;
        disc(pen, x, y, 1.4 * k);
      }
      pen.restore();
    },
  };
}
