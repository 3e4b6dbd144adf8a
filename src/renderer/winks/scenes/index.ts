/*
 * Ties each WinkId to the function that makes its scene; the Record type makes the compiler refuse
 * a missing or unknown id, so both must change together.
 */
import type { WinkId } from '../../winks.ts';
import type { SceneMaker } from '../scene.ts';
import { confetti } from './confetti.ts';
import { congrats } from './congrats.ts';
import { fireworks } from './fireworks.ts';
import { hearts } from './hearts.ts';
import { kiss } from './kiss.ts';
import { laugh } from './laugh.ts';
import { rain } from './rain.ts';
import { sun } from './sun.ts';
import { text3d } from './text3d.ts';

export const WINK_SCENES: Readonly<Record<WinkId, SceneMaker>> = {
  hearts,
  kiss,
  laugh,
  fireworks,
  confetti,
  congrats,
  text3d,
  rain,
  sun,
};
