/** A nudge: the conversation trembles, here and there. */
import type { Route } from '../../../shared/contract/ids.ts';
import { api, haptic, playAgain } from '../../ui/index.ts';
import { chatEl, parts } from './conversation.ts';

const SHAKE_MS = 1300;

let still: ReturnType<typeof setTimeout> | undefined;

export function shake(): void {
  const host = chatEl();
  if (!host) return;
  playAgain(host, 'shake-all');
  clearTimeout(still);
  still = setTimeout(() => host.classList.remove('shake-all'), SHAKE_MS);
}

export function nudge(route: Route): void {
  void api('nudge', route).then(parts.refresh);
  haptic('nudge');
  shake();
}
