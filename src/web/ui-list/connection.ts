/** Tells whoever hears the page that the connection is lost, and that it is back: others see it in the list. */
import { App, el, html, note, tr } from '../ui/index.ts';

/** Most are back sooner, as after a change of network. */
const LOST_MS = 5000;
const SPOKEN_MS = 5000;

function say(words: string): void {
  setTimeout(note(el(html`<p class="sr-only">${words}</p>`)), SPOKEN_MS);
}

export function startConnection(): void {
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let told = false;

  const look = () => {
    const there = App.S?.network?.cloud !== false;
    if (there || document.hidden) {
      clearTimeout(waiting);
      waiting = undefined;
    } else if (!told)
      waiting ??= setTimeout(() => {
        told = true;
        say(tr("No connection. Your messages go out as soon as it's back."));
      }, LOST_MS);
    if (!there || !told) return;
    told = false;
    say(tr('Online'));
  };
  App.on('render', look);
  document.addEventListener('visibilitychange', look);
}
