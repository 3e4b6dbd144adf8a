/** The conversation screen. */
import { App, later } from '../ui/index.ts';
import { startActions } from './actions/clicks.ts';
import { startUnseen } from './bodies/unseen.ts';
import { startComposer } from './composer/composer.ts';
import { startMedia } from './media/index.ts';
import { startHandOver } from './open/hand-over.ts';
import { startWinks } from './open/winks.ts';
import { startRecorder } from './recorder/index.ts';
import { startSheets } from './sheets/index.ts';
import { startView } from './view.ts';
import { startVoice } from './voice/index.ts';

export function startConversation(): void {
  startView();
  startWinks();
  startHandOver();
  startUnseen();
  startVoice();
  startComposer();
  startRecorder();
  startActions();
  startMedia();
  startSheets();
  App.editPhoto = later(() => import('./editor/editor.ts'))('editPhoto');
}
