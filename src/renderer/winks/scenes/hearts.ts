/** A heart beats, and all bubbles with it; it bursts into small ones that sit down on the bubbles around. */
import { births, bury, curve, fade, once, outBack, outCubic, type Point, span, swell } from '../numbers.ts';
import { img, type Picture, radial } from '../pen.ts';
import type { SceneMaker } from '../scene.ts';
import type { Bubble, Key } from '../world.ts';

interface Rising {
  readonly x: number;
  y: number;
  readonly speed: number;
  readonly size: number;
  readonly pic: Picture;
  readonly phase: number;
  /**
   * Starts at 1 and falls by 0.011 per unit of f, so a rising heart lasts about 91 units before it
   * reaches 0.
   */
  life: number;
}

interface Flying {
  readonly on: Key | null;
  /**
   * Pixels from the bubble's left edge, not a place on the canvas, so the heart moves with its
   * bubble.
   */
  readonly dx: number;
  /** Where it goes when its bubble is out of sight. */
  readonly free: Point;
  readonly start: number;
  readonly flight: number;
  readonly arc: number;
  readonly size: number;
  readonly pic: Picture;
  readonly turn: number;
  readonly from: Point;
}

interface Stuck extends Pick<Flying, 'on' | 'dx' | 'size' | 'pic' | 'turn'> {
  readonly since: number;
}

/**
 * Milliseconds into the scene. Between BURST and GONE the big heart swells and fades, while the
 * small ones already leave it.
 */
const BURST = 1050;
const GONE = 1350;
const FLOWN = 14;
/**
 * Fourteen hearts share these eight bubbles in turn: with eight in the list, the six nearest get
 * two each and the other two get one.
 */
const NEAREST = 8;

/**
 * The cap at w - 6 keeps a heart on the top edge when its bubble has become narrower since dx was
 * chosen.
 */
const seat = ({ x, y, w }: Bubble, dx: number): Point => ({ x: x + Math.min(dx, w - 6), y: y + 2 });

export const hearts: SceneMaker = (world, { luck, pic }) => {
  const { rnd } = luck;
  const heart = pic('(L)');
  const pics = [heart, pic('💖'), pic('💕'), pic('💗')] as const;
  const m = Math.min(world.W, world.H);
  const begins = once(0);
  const bursts = once(BURST);
  const born = births(300, 120, 3200);
  const rising: Rising[] = [];
  let flying: Flying[] = [];
  const stuck: Stuck[] = [];
  let o = world.origin();

  function rise(): void {
    const bubble = luck.pick(world.list);
    rising.push({
      x: bubble ? bubble.x + rnd(0.1, 0.9) * bubble.w : rnd(0, world.W),
      y: bubble ? bubble.y + 2 : world.H,
      ...{ speed: rnd(0.7, 1.4), size: rnd(12, 20), pic: luck.pick(pics), phase: rnd(0, 6.3), life: 1 },
    });
  }

  // Sends the small hearts to the nearest bubbles, measured to the middle of their top edge. The
  // list is copied first because sort works in place and world.list is shared. With no bubbles, i
  // % 0 is NaN, the lookup gives undefined, and each heart gets a null key and flies to its free
  // point.
  function burst(from: Point): void {
    const far = ({ x, y, w }: Bubble) => Math.hypot(x + w / 2 - from.x, y - from.y);
    const near = [...world.list].sort((a, b) => far(a) - far(b)).slice(0, NEAREST);
    flying = Array.from({ length: FLOWN }, (_, i) => {
      const bubble = near[i % near.length];
      return {
        ...{ on: bubble?.key ?? null, dx: rnd(0.12, 0.88) * (bubble?.w ?? 0), from },
        free: { x: rnd(0, world.W), y: rnd(0, 0.6 * world.H) },
        ...{ start: BURST + 30 * i, flight: rnd(520, 820), arc: rnd(40, 120) },
        ...{ size: rnd(16, 26), pic: luck.pick(pics), turn: rnd(-0.6, 0.6) },
      };
    });
  }

  return {
    dur: 4200,
    pics,
    draw(pen, t, f, dur) {
      const alpha = fade(t, dur, 150, 650);
      // The origin is followed for the first 300 ms only; after that the big heart holds its place
      // even if the layout moves.
      if (t <= 300) o = world.origin();
      const at = { x: o.x, y: Math.max(0.16 * m, o.y - 0.2 * m) };
      if (begins(t))
        for (const bubble of world.list) world.poke(bubble, { kind: 'beat', ms: 760, delay: 140 });

      for (let due = born(t); due > 0; due--) rise();
      for (const one of rising) {
        one.y -= one.speed * f;
        one.life -= 0.011 * f;
        const { x, y, size, phase, life } = one;
        // Grows from 0.6 to full size while life drops from 1 to 0.75. The opacity below stays
        // full until life is 0.5, then fades with it.
        const grown = 0.6 + 0.4 * Math.min(1, 4 * (1 - life));
        const turn = 0.2 * Math.sin(t / 400 + phase);
        const seen = alpha * Math.min(1, 2 * life) * 0.9;
        img(pen, one.pic, x + 5 * Math.sin(t / 300 + phase), y, size * grown, turn, seen);
      }
      bury(rising);

      // Three factors: a size limit for large windows, the entrance over 280 ms, and the beat. Two
      // swells make the double beat, and the last term adds up to 40 percent as the heart bursts.
      const s =
        Math.min(150, 0.28 * m) *
        outBack(span(t, 0, 280)) *
        (1 + 0.22 * swell(t, 280, 70) + 0.3 * swell(t, 610, 80) + 0.4 * span(t, BURST, GONE));
      if (t < GONE && s > 1) {
        const there = alpha * (1 - span(t, BURST, GONE));
        pen.save();
        pen.globalAlpha = there;
        pen.fillStyle = radial(pen, at.x, at.y, 0, s, [0, 'rgba(255,90,140,.4)'], [1, 'rgba(255,90,140,0)']);
        pen.fillRect(at.x - s, at.y - s, 2 * s, 2 * s);
        pen.restore();
        img(pen, heart, at.x, at.y, s, 0, there);
      }
      if (bursts(t)) burst(at);

      // A heart whose bubble is out of sight is skipped but kept, so it shows again when the
      // bubble comes back.
      for (const { on, dx, size, pic, turn, since } of stuck) {
        const bubble = world.of(on);
        if (!bubble) continue;
        const { x, y } = seat(bubble, dx);
        const landing = 1.5 - 0.5 * outBack(span(t, since, since + 240));
        img(pen, pic, x, y, size * landing * (1 + 0.07 * Math.sin((t - since) / 160)), turn, alpha);
      }

      // The filter also draws and lands the hearts: true keeps one in flight, false ends it. Those
      // whose start has not come are kept undrawn.
      flying = flying.filter((one) => {
        const { on, dx, free, start, flight, arc, size, pic, turn, from } = one;
        if (t < start) return true;
        const bubble = world.of(on);
        // Worked out anew at each draw, so a heart in flight follows a bubble that scrolls or
        // moves.
        const to = bubble ? seat(bubble, dx) : free;
        const e = span(t, start, start + flight);
        if (e >= 1) {
          if (!bubble) return false;
          // Saves the offset as seat capped it, measured from the bubble's present left edge, so
          // the heart stays where it came down.
          stuck.push({ on, dx: to.x - bubble.x, size, pic, turn, since: t });
          world.poke(bubble, { kind: 'squish', ms: 360 });
          return false;
        }
        const q = outCubic(e);
        const x = curve(q, from.x, (from.x + to.x) / 2, to.x);
        // The middle point lies arc pixels above the higher end, so the path rises first whichever
        // way the heart goes.
        const y = curve(q, from.y, Math.min(from.y, to.y) - arc, to.y);
        img(pen, pic, x, y, size * (0.6 + 0.4 * q), turn * q, bubble ? alpha : alpha * (1 - e ** 2));
        return true;
      });
    },
  };
};
