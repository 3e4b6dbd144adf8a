/*
 * Plays confetti for 4.8 seconds, stepping the paper before drawing it; it shows almost at once
 * and fades out over 800 ms.
 */
import { confettiSystem } from '../confetti.ts';
import { fade } from '../numbers.ts';
import type { SceneMaker } from '../scene.ts';

export const confetti: SceneMaker = (world, { luck }) => {
  const paper = confettiSystem(world, luck, { cannons: 70, shower: 90 });
  return {
    dur: 4800,
    pics: [],
    draw(pen, t, f, dur) {
      paper.step(t, f);
      paper.draw(pen, t, fade(t, dur, 1, 800));
    },
  };
};
