/** The conversation screen. */
import { startActions } from './actions/clicks.ts';
import { startComposer } from './composer/composer.ts';
import { startMedia } from './media/index.ts';
import { startView } from './view.ts';

export function startConversation(): void {
  startView();
  startComposer();
  startActions();
  startMedia();
}
