import { App } from './app.ts';

const ends = new Set<() => void>();
let heard = false;

/**
 * For what holds a camera or a microphone: `end` runs when the lock closes, since nobody sees any longer that it is on.
 * The answer takes it back.
 */
export function atLock(end: () => void): () => void {
  if (!heard)
    App.on('lock', ({ locked }) => {
      if (locked) for (const one of [...ends]) one();
    });
  heard = true;
  ends.add(end);
  return () => void ends.delete(end);
}
