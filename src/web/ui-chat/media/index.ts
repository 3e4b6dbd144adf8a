/** Photos, videos and files: choosing and sending them, and seeing them whole. */
import { startPicking } from './pick.ts';

export function startMedia(): void {
  startPicking();
}
