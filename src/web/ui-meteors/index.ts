/** Meteors: photos and videos that all of one's contacts may see for a day. */
import { App, perFrame } from '../ui/index.ts';
import { startPosting } from './post.ts';
import { renderMeteors } from './tab.ts';
import { startViewer } from './viewer.ts';

const MINUTE_MS = 60_000;

export function startMeteors(): void {
  startPosting();
  startViewer();
  // Before the tab is seen, not a frame later.
  App.on('tab', renderMeteors);
  App.on('render', perFrame(renderMeteors));
  // Ages move on.
  setInterval(() => {
    if (document.visibilityState === 'visible') renderMeteors();
  }, MINUTE_MS);
}
