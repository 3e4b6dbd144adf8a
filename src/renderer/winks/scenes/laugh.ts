/** A face laughs to tears, the bubbles shake with it, and "HA" hops from one to the next. */
import { clamp } from '../../curves.ts';
import { births, bury, fade, once, outBack, span } from '../numbers.ts';
import { disc, face, loaded } from '../pen.ts';
import type { SceneMaker } from '../scene.ts';
import { hit } from '../world.ts';

interface Word {
  x: number;
  y: number;
  readonly vx: number;
  vy: number;
  readonly size: number;
  readonly colour: string;
  turn: number;
  readonly spin: number;
  /**
   * Falls by 0.0105 per unit of f, about 95 units in all. As the opacity uses twice this value, a
   * word begins to fade at one half.
   */
  life: number;
  readonly word: string;
  bounces: number;
}

interface Tear {
  x: number;
  y: number;
  readonly vx: number;
  vy: number;
  life: number;
}

const COLOURS = ['#ff4f7b', '#ffb21f', '#1a6ff0', '#2fbf68', '#c04bd8'] as const;
const FACE_MS = 900;
/** Words of all sizes are one font, drawn larger or smaller: browsers are slow to find a new one. */
const LETTERS = 100;
/**
 * After this many bounces a word drops past the bubbles instead of hopping on until it fades.
 */
const MOST_BOUNCES = 2;

export const laugh: SceneMaker = (world, { luck, pic }) => {
  const { rnd } = luck;
  const faces = [pic('😂'), pic('🤣')] as const;
  const m = Math.min(world.W, world.H);
  const fs = clamp(0.2 * m, 54, 110);
  const fits = [once(180), once(1500)];
  const born = births(260, 130, 3000);
  const words: Word[] = [];
  const tears: Tear[] = [];
  let o = world.origin();

  // A word starts just above a random bubble, or near the origin when there are no bubbles. Its
  // upward speed makes it leap before it falls.
  function shout(): void {
    const bubble = luck.pick(world.list);
    words.push({
      x: bubble ? bubble.x + rnd(0.15, 0.85) * bubble.w : rnd(0.2, 0.8) * world.W,
      y: bubble ? bubble.y - 4 : o.y - 40,
      size: rnd(16, 26) * Math.max(0.85, m / 420),
      ...{ vx: rnd(-2.2, 2.2), vy: rnd(-5.5, -3), colour: luck.pick(COLOURS) },
      ...{ turn: rnd(-0.4, 0.4), spin: rnd(-0.03, 0.03), life: 1 },
      ...{ word: luck.chance(0.3) ? 'HAHA' : 'HA', bounces: 0 },
    });
  }

  // Moves a word one step and lets it bounce. Bubbles are tested only on the way down, so a word
  // can rise through them. The test takes the foot's height before and after the step, so a fast
  // word does not jump over an edge.
  function move(one: Word, f: number): void {
    const y0 = one.y;
    one.x += one.vx * f;
    one.vy += 0.17 * f;
    one.y += one.vy * f;
    one.turn += one.spin * f;
    one.life -= 0.0105 * f;
    if (one.vy <= 0 || one.bounces >= MOST_BOUNCES) return;
    const foot = 0.35 * one.size;
    const bubble = hit(world.list, one.x, y0 + foot, one.y + foot, 2);
    if (!bubble) return;
    one.y = bubble.y - foot;
    // Turns the fall round at half its speed: 4 down becomes 2 up, so the second hop is lower.
    one.vy *= -0.5;
    one.bounces++;
    world.poke(bubble, { kind: 'bump', args: [0.7], ms: 260 });
  }

  return {
    dur: 3900,
    pics: faces,
    draw(pen, t, f, dur) {
      const alpha = fade(t, dur, 150, 650);
      if (t <= 300) o = world.origin();
      // Both fits start the bubbles in a staggered way: delays run from 0 to 300 ms in steps of
      // 50, and the eighth bubble starts again at 0.
      for (const due of fits)
        if (due(t))
          for (const [i, bubble] of world.list.entries())
            world.poke(bubble, { kind: 'laugh', ms: 1050, delay: (i % 7) * 50 });
      for (let due = born(t); due > 0; due--) shout();

      const grown = outBack(span(t, 0, 380));
      const leave = span(t, dur - 800, dur - 250);
      const hop = Math.abs(Math.sin(t / 170));
      // Squashed to 0.9 at the bottom of a hop and 1 at the top. The width is scaled by the
      // inverse, so the area stays the same.
      const flat = 1 - 0.1 * (1 - hop);
      // The height of the face's lower edge, kept 6 pixels inside the window before the hop lifts
      // it. At the end, leave lowers it by its full size.
      const base = Math.min(world.H - 6, o.y + 0.25 * fs) - 26 * hop * grown + leave * fs;
      const laughing = faces[Math.floor(t / FACE_MS) % 2 ? 1 : 0];
      if (grown > 0 && loaded(laughing)) {
        const s = fs * grown;
        pen.save();
        pen.globalAlpha = alpha * (1 - leave);
        pen.translate(o.x, base);
        pen.rotate(0.14 * Math.sin(t / 110));
        pen.scale(1 / flat, flat);
        // Drawn upwards from the translated point, so squashing and rocking happen about the lower
        // edge and not the centre.
        pen.drawImage(laughing, -s / 2, -s, s, s);
        pen.restore();
      }

      // Tears come in pairs, one from each side of the face, from 400 ms until 3000 ms, so the
      // last can fade before the scene ends.
      if (t > 400 && t < dur - 900 && luck.chance(0.5 * f))
        for (const side of [-1, 1]) {
          const [vx, vy] = [side * rnd(1.5, 3.2), rnd(-3.5, -1.5)];
          tears.push({ x: o.x + side * 0.32 * fs, y: base - 0.62 * fs, vx, vy, life: 1 });
        }
      pen.save();
      pen.fillStyle = '#4fbef7';
      for (const tear of tears) {
        tear.x += tear.vx * f;
        tear.vy += 0.2 * f;
        tear.y += tear.vy * f;
        tear.life -= 0.025 * f;
        // The clamp matters because life may pass 0 in this step, and a canvas ignores a negative
        // globalAlpha and keeps the one set before.
        pen.globalAlpha = alpha * clamp(tear.life);
        disc(pen, tear.x, tear.y, 3);
      }
      bury(tears);

      pen.textAlign = 'center';
      pen.textBaseline = 'middle';
      pen.lineJoin = 'round';
      pen.strokeStyle = '#ffffff';
      pen.font = face(LETTERS);
      pen.lineWidth = LETTERS / 6;
      for (const one of words) {
        move(one, f);
        pen.save();
        pen.globalAlpha = alpha * clamp(2 * one.life);
        pen.translate(one.x, one.y);
        pen.rotate(one.turn);
        // The outline shrinks along with the letters: a word of size 24 is scaled by 0.24, and its
        // line of about 16.7 becomes 4 pixels.
        pen.scale(one.size / LETTERS, one.size / LETTERS);
        // The outline goes first, so the fill covers its inner half and the letters keep their
        // shape.
        pen.strokeText(one.word, 0, 0);
        pen.fillStyle = one.colour;
        pen.fillText(one.word, 0, 0);
        pen.restore();
      }
      bury(words);
      pen.restore();
    },
  };
};
