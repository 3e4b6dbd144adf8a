import { api } from './app.ts';

let secrets = 0;
let guarded: Promise<unknown> = Promise.resolve();

/**
 * Keeps the screen out of captures while something secret shows; wait for it before showing anything. Several may
 * show at once: the answer ends this one's need, also when called twice, and the last to end frees the screen.
 */
export async function protectScreen(): Promise<() => void> {
  if (++secrets === 1) guarded = api('protect', true);
  let ended = false;
  const end = (): void => {
    if (ended) return;
    ended = true;
    if (--secrets === 0) void api('protect', false);
  };
  await guarded;
  return end;
}
