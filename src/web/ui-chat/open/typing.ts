/** Tells the other person that something is being typed. */
import { api } from '../../ui/index.ts';
import { C, isGroup } from './conversation.ts';

const PAUSE_MS = 3000;

let told = 0;

export function typing(): void {
  if (!C.route || isGroup() || Date.now() - told < PAUSE_MS) return;
  told = Date.now();
  void api('typing', C.route);
}
