/** The conversation screen. */
import { startActions } from './actions/clicks.ts';
import { startComposer } from './composer/composer.ts';
import { startMedia } from './media/index.ts';
import { startRecorder } from './recorder/index.ts';
import { startView } from './view.ts';
import { startVoice } from './voice/index.ts';

export function startConversation(): void {
  startView();
  startVoice();
  startComposer();
  startRecorder();
  startActions();
  startMedia();
}
