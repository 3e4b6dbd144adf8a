/** A face blows four kisses; each leaves its mark on a bubble. */
import { clamp } from '../../curves.ts';
import { bury, curve, fade, inOut, once, outBack, type Point, span, swell } from '../numbers.ts';
import { img } from '../pen.ts';
import type { SceneMaker } from '../scene.ts';
import type { Bubble, Key } from '../world.ts';

/**
 * A kiss with a null key belongs to no bubble and uses its free point instead.
 */
interface Kiss {
  readonly on: Key | null;
  /** From the bubble's upper left corner. */
  readonly dx: number;
  readonly dy: number;
  /** Where it goes when its bubble is out of sight. */
  readonly free: Point;
  readonly size: number;
  readonly turn: number;
}

interface Flying extends Kiss {
  readonly start: number;
  readonly from: Point;
}

interface Stamp extends Kiss {
  readonly since: number;
}

/**
 * Start times in milliseconds. They release the kisses and also time the puckering of the face, so
 * the two stay together.
 */
const BLOWN = [650, 1250, 1850, 2450] as const;
const FLIGHT = 560;
/** What is read now stands at the bottom. */
const LOWEST = 6;

export const kiss: SceneMaker = (world, { luck, pic }) => {
  const { rnd } = luck;
  const [lips, kissing, heart] = [pic('💋'), pic('😘'), pic('(L)')];
  const m = Math.min(world.W, world.H);
  const fs = clamp(0.2 * m, 56, 110);
  const blows = BLOWN.map(once);
  // Keys already aimed at, filled when a kiss is blown and not when it lands, so two kisses in the
  // air do not choose the same fresh bubble.
  const kissed = new Set<Key>();
  let flying: Flying[] = [];
  const stamps: Stamp[] = [];
  const trail: { readonly x: number; y: number; readonly size: number; life: number }[] = [];
  let o = world.origin();

  // Picks among the last six bubbles of the list that have no kiss yet. Once all are kissed it
  // picks from the whole list, so a bubble can then get a second one.
  function target(): Bubble | undefined {
    const fresh = world.list.filter(({ key }) => !kissed.has(key));
    const bubble = luck.pick(fresh.length ? fresh.slice(-LOWEST) : world.list);
    if (bubble) kissed.add(bubble.key);
    return bubble;
  }

  // Fixes the aim in pixels when the kiss leaves. Its size follows the bubble's height within
  // limits: with h 40 and m 400, the smaller of 44 and 56 is 44, which lies between 28 and 64.
  function blow(start: number, from: Point): void {
    const bubble = target();
    const [w, h] = [bubble?.w ?? 0, bubble?.h ?? 0];
    flying.push({
      ...{ on: bubble?.key ?? null, dx: rnd(0.25, 0.75) * w, dy: rnd(0.35, 0.65) * h },
      free: { x: rnd(0.15, 0.85) * world.W, y: rnd(0.1, 0.6) * world.H },
      size: bubble ? clamp(Math.min(1.1 * h, 0.14 * m), 28, 64) : 0.14 * m,
      ...{ turn: rnd(-0.5, 0.5), start, from },
    });
  }

  /** Where a kiss is or goes to, as its bubble stands now. */
  function spot({ on, dx, dy, free }: Kiss): Point {
    const bubble = world.of(on);
    return bubble ? { x: bubble.x + dx, y: bubble.y + dy } : free;
  }

  return {
    dur: 4100,
    pics: [lips, kissing, heart],
    draw(pen, t, f, dur) {
      const alpha = fade(t, dur, 150, 650);
      if (t <= 300) o = world.origin();
      // The face sits above the origin, but its centre stays at least 0.6 of its size below the
      // top edge.
      const [x, y] = [o.x, Math.max(0.6 * fs, o.y - 0.62 * fs)];
      for (const due of blows) if (due(t)) blow(t, { x, y: y - 0.1 * fs });

      for (const stamp of stamps) {
        // Without this check spot would fall back to the free point, and the mark of a hidden
        // bubble would show up in the open.
        if (stamp.on !== null && !world.of(stamp.on)) continue;
        const at = spot(stamp);
        const e = span(t, stamp.since, stamp.since + 260);
        // The mark shrinks from 1.7 times its size to 1, like a press, and is fully opaque after a
        // third of the 260 ms.
        const size = stamp.size * (1.7 - 0.7 * outBack(e));
        img(pen, lips, at.x, at.y, size, stamp.turn, alpha * Math.min(1, 3 * e) * 0.92);
      }

      const leave = span(t, dur - 800, dur - 300);
      // The largest swell counts, not the sum, so neighbouring blows cannot add up to a bigger
      // face.
      const pucker = 1 + 0.12 * Math.max(...BLOWN.map((at) => swell(t, at, 110)));
      const size = fs * outBack(span(t, 0, 420)) * pucker;
      img(pen, kissing, x, y + leave * 0.8 * fs, size, 0.08 * Math.sin(t / 400), alpha * (1 - leave));

      for (const one of trail) {
        one.y -= 0.6 * f;
        one.life -= 0.03 * f;
        img(pen, heart, one.x, one.y, one.size, 0, alpha * one.life * 0.8);
      }
      bury(trail);

      // Draws the kisses in flight and turns those that arrive into stamps; false takes a landed
      // one out of the list.
      flying = flying.filter((one) => {
        const { on, start, from, turn } = one;
        const to = spot(one);
        const e = span(t, start, start + FLIGHT);
        if (e >= 1) {
          stamps.push({ ...one, free: to, since: t });
          const bubble = world.of(on);
          if (bubble) world.poke(bubble, { kind: 'squish', ms: 380 });
          return false;
        }
        const q = inOut(e);
        // Shifts the middle of the path 30 pixels towards the start: from x 200 to x 100 it lies
        // at 180 instead of 150.
        const lean = (from.x + to.x) / 2 + 30 * Math.sign(from.x - to.x);
        const px = curve(q, from.x, lean, to.x);
        const py = curve(q, from.y, Math.min(from.y, to.y) - 70, to.y);
        // The chance is scaled by f like the movement, so a longer step is likelier to leave a
        // heart behind.
        if (luck.chance(0.35 * f)) trail.push({ x: px, y: py, size: rnd(8, 13), life: 1 });
        // The tilt goes from 0.6 to the kiss's own turn, which the stamp then keeps, so the angle
        // does not jump on landing.
        img(pen, lips, px, py, one.size * (0.5 + 0.9 * q), turn * q + 0.6 * (1 - q), alpha);
        return true;
      });
    },
  };
};
