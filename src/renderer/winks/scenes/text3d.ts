/** The sender's words rise, hover among sparkles, and drop through the conversation. */
import { clamp } from '../../curves.ts';
import { bury, fade, outBack, outCubic, span } from '../numbers.ts';
import { disc, star } from '../pen.ts';
import type { SceneMaker } from '../scene.ts';
import { text3d as solid } from '../text3d.ts';
import type { Key } from '../world.ts';

interface Dust {
  x: number;
  y: number;
  readonly vx: number;
  vy: number;
  r: number;
  life: number;
}

const SPARKLES = 14;
const PUFFS = 18;

export const text3d: SceneMaker = (world, { luck, measure }, text) => {
  const { rnd } = luck;
  const words = solid(text, 0.86 * world.W, 0.18 * world.H, measure);
  const sparkles = Array.from({ length: SPARKLES }, () => ({
    ...{ angle: rnd(0, 6.3), far: rnd(0.55, 1.05), size: rnd(4, 9), phase: rnd(0, 6.3) },
  }));
  const pushed = new Set<Key>();
  const dust: Dust[] = [];
  let landed = false;
  let o = world.origin();

  function land(): void {
    const { W, H } = world;
    landed = true;
    for (const bubble of world.list)
      world.poke(bubble, {
        ...{ kind: 'bump', args: [1.4], ms: 360 },
        delay: (1 - bubble.y / H) * 140,
      });
    for (let i = 0; i < PUFFS; i++)
      dust.push({
        ...{ x: W / 2 + rnd(-words.w / 2, words.w / 2), y: H - 4 },
        ...{ vx: rnd(-2.5, 2.5), vy: rnd(-2.6, -0.6), r: rnd(3, 7), life: 1 },
      });
  }

  return {
    dur: 4600,
    pics: [],
    draw(pen, t, f, dur) {
      const { W, H, dark } = world;
      const alpha = fade(t, dur, 1, 350);
      if (t <= 250) o = world.origin();
      const restY = clamp(Math.min(0.4 * H, o.y - 0.9 * words.h), 0.6 * words.h, H);
      const rise = span(t, 0, 900);
      const fall = span(t, dur - 1500, dur - 500);
      const theta = rise < 1 ? -1.25 * (1 - outCubic(rise)) : 0.3 * Math.sin((t - 900) / 650) * (1 - fall);
      const bob = 6 * Math.sin(t / 520) * span(t, 700, 1100) * (1 - fall);
      const y = o.y + (restY - o.y) * outCubic(rise) + bob + fall ** 2 * (H + words.h - restY);
      words.draw(pen, W / 2, y, 0.12 + 0.88 * outBack(rise), theta, alpha, t);

      if (fall > 0) {
        const [top, bottom] = [y - words.h / 2, y + words.h / 2];
        for (const bubble of world.list) {
          const middle = bubble.y + bubble.h / 2;
          if (middle < top || middle > bottom || pushed.has(bubble.key)) continue;
          pushed.add(bubble.key);
          const aside = bubble.x + bubble.w / 2 < W / 2 ? -14 : 14;
          world.poke(bubble, { kind: 'push', args: [aside, 5], ms: 620 });
        }
        if (!landed && bottom >= H) land();
      } else {
        const far = Math.min(0.46 * W, 0.6 * words.w + 26);
        for (const { angle, far: part, size, phase } of sparkles) {
          const turned = angle + t / 3000;
          const twinkle = 0.5 + 0.5 * Math.sin(t / 180 + phase);
          star(
            pen,
            W / 2 + Math.cos(turned) * far * part,
            y + Math.sin(turned) * far * part * 0.55,
            size * (0.6 + 0.6 * twinkle) * outCubic(rise),
            dark ? '#fff6c8' : '#ffb21f',
            alpha * twinkle,
          );
        }
      }

      pen.save();
      pen.fillStyle = dark ? '#c9d2e3' : '#9aa3b2';
      for (const puff of dust) {
        puff.x += puff.vx * f;
        puff.y += puff.vy * f;
        puff.vy += 0.06 * f;
        puff.r += 0.25 * f;
        puff.life -= 0.03 * f;
        pen.globalAlpha = alpha * clamp(puff.life) * 0.5;
        disc(pen, puff.x, puff.y, puff.r);
      }
      bury(dust);
      pen.restore();
    },
  };
};
