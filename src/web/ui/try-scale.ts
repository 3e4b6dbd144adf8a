/**
 * A size of the text while it is being chosen. The page follows the finger, and a long conversation laid out anew
 * at each step would stop it: what is out of sight keeps the old size until the choice is made.
 */
import { App } from './app.ts';
import { qsa } from './dom.ts';
import { showScale } from './look.ts';

/** Lines of a conversation, groups of settings, pictures of a picker: what a page may have many of. */
const PARTS = '.m, .group, .pick';
/** Smaller letters bring more into sight: so much more of the window's height is ready for it. */
const AROUND = 0.25;

function inSight(part: HTMLElement): boolean {
  const { top, bottom, left, right } = part.getBoundingClientRect();
  const row = part.parentElement?.getBoundingClientRect();
  const near = innerHeight * AROUND;
  return bottom > -near && top < innerHeight + near && (!row || (right > row.left && left < row.right));
}

export function tryScale(textScale: number): void {
  document.documentElement.classList.add('sizing');
  // Everything is measured before anything changes.
  const parts = qsa(PARTS).map((part) => [part, inSight(part)] as const);
  for (const [part, seen] of parts) part.classList.toggle('unseen', !seen);
  showScale(textScale);
  App.fire('sizing', { trying: true });
}

/** The choice is made and shown: the rest of the page follows. */
export function endTrying(): void {
  document.documentElement.classList.remove('sizing');
  for (const part of qsa('.unseen')) part.classList.remove('unseen');
  App.fire('sizing', { trying: false });
}
