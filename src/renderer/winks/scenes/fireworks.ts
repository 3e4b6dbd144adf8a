/*
 * Plays eight shells launched about 360 ms apart, moving them before each drawing and fading the
 * whole out over 800 ms.
 */
import { fireworkSystem } from '../fireworks.ts';
import { fade } from '../numbers.ts';
import type { SceneMaker } from '../scene.ts';

export const fireworks: SceneMaker = (world, { luck }) => {
  const shells = fireworkSystem(world, luck, { shells: 8, every: 360 });
  return {
    dur: 4400,
    pics: [],
    draw(pen, t, f, dur) {
      shells.step(t, f);
      shells.draw(pen, t, fade(t, dur, 200, 800));
    },
  };
};
