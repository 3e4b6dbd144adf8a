/** A face at a party shoots confetti, the bubbles hop up one after the other, and the word rises. */

import { tr } from '../../../shared/i18n/index.ts';
import { clamp } from '../../curves.ts';
import { confettiSystem } from '../confetti.ts';
import { fade, once, outBack, outCubic, span } from '../numbers.ts';
import { img } from '../pen.ts';
import type { SceneMaker } from '../scene.ts';
import { text3d } from '../text3d.ts';

export const congrats: SceneMaker = (world, { luck, pic, measure }) => {
  const { W, H } = world;
  const party = pic('🥳');
  const size = clamp(0.16 * Math.min(W, H), 48, 96);
  const o = world.origin();
  // Face and confetti share this point, kept at least 40 px below the stage's upper edge.
  const popper = { x: o.x, y: Math.max(40, o.y - 30) };
  const paper = confettiSystem(world, luck, { from: popper, cannons: 90, shower: 50, showerAt: 1100 });
  const colours = ['#fffbe0', '#ffd84d', '#ff7a59', '#8a2a00'] as const;
  const words = text3d(tr('Congrats!'), 0.82 * W, 0.13 * H, measure, colours);
  // The word rests above the face and no lower than 45% of the height, but at least 0.6 of its own
  // height from the top so that it isn't cut off.
  const ty = clamp(Math.min(popper.y - words.h / 2 - 60, 0.45 * H), 0.6 * words.h, H);
  const wave = once(200);

  return {
    dur: 4700,
    pics: [party],
    draw(pen, t, f, dur) {
      const alpha = fade(t, dur, 150, 700);
      // Lower bubbles hop first: on a stage 700 high, one at 480 waits about 119 ms and one at 150
      // about 299.
      if (wave(t))
        for (const bubble of world.list)
          world.poke(bubble, {
            ...{ kind: 'bump', args: [-1.6], ms: 460 },
            delay: (1 - bubble.y / world.H) * 380,
          });

      const rise = span(t, 250, 900);
      // The word fades by this on top of the scene's own fade: halfway through it is at 0.5 * 0.5
      // = 0.25 while the face is at 0.5.
      const leave = span(t, dur - 700, dur);
      words.draw(
        pen,
        world.W / 2,
        popper.y + (ty - popper.y) * outCubic(rise) + 5 * Math.sin(t / 520),
        (0.25 + 0.75 * outBack(rise)) * (1 + 0.15 * leave),
        0.25 * Math.sin(t / 650) * span(t, 900, 1300),
        alpha * (1 - leave),
        t,
      );
      const hop = 14 * Math.abs(Math.sin(t / 220));
      // Grows from nothing, a little past its size and back.
      const grown = size * outBack(span(t, 120, 520));
      img(pen, party, popper.x, popper.y - hop, grown, 0.12 * Math.sin(t / 300), alpha);
      paper.step(t, f);
      paper.draw(pen, t, alpha);
    },
  };
};
