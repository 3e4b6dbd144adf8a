/** The conversation screen. */
import { startActions } from './clicks.ts';
import { startComposer } from './composer.ts';
import { startView } from './view.ts';

export function startConversation(): void {
  startView();
  startComposer();
  startActions();
}
