import type { Luck } from './numbers.ts';
import type { Pen, Picture } from './pen.ts';
import type { World } from './world.ts';

export interface Scene {
  readonly dur: number;
  /** The start waits a moment for them. */
  readonly pics: readonly Picture[];
  /** Moves everything by f steps and draws it as it is t ms after the scene's first frame. */
  draw(pen: Pen, t: number, f: number, dur: number): void;
}

/** What a scene is made with, besides the world that it plays in. */
export interface Kit {
  readonly luck: Luck;
  /** The picture of an emoticon code or an emoji. */
  pic(token: string): Picture;
  /** The width of words in a font. */
  measure(words: string, font: string): number;
}

export type SceneMaker = (world: World, kit: Kit, text: string) => Scene;
