/** Photos, videos and files: choosing and sending them, and seeing them whole. */
import { App } from '../../ui/index.ts';
import { openOnce } from './once.ts';
import { openViewer } from './open.ts';
import { startPicking } from './pick.ts';
import { startViewer } from './viewer.ts';

export function startMedia(): void {
  startPicking();
  startViewer();
  App.chat = { ...App.chat, showViewer: openViewer, openOnce };
}
