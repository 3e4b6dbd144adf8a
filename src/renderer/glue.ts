/** Clicks on marked elements become calls to the host, on every page alike. */
import { hit } from './dom.ts';
import { ask, type WindowAction } from './window/door.ts';
import { closeMenus, pressedAt } from './window/menu.ts';

/** Listens last, as events rise: a screen that handles a link itself stops the click before it comes here. */
export function startGlue(): void {
  const follow = (event: MouseEvent) => {
    const link = hit(event, '[data-link]')?.dataset.link;
    if (link === undefined) return;
    event.preventDefault();
    void ask('openLink', link);
  };
  document.addEventListener('click', (event) => {
    const action = hit(event, '[data-win]')?.dataset.win;
    if (action) void ask('win', action as WindowAction);
    follow(event);
  });
  // The middle button, which would open this page a second time.
  document.addEventListener('auxclick', (event) => {
    if (event.button === 1) follow(event);
  });
  document.addEventListener('dblclick', (event) => {
    if (hit(event, '.titlebar') && !hit(event, 'button')) void ask('win', 'max');
  });
  document.addEventListener('mousedown', (event) => {
    if (event.target instanceof Element) pressedAt(event.target);
  });
  document.addEventListener('keydown', (event) => {
    if (event.key === 'Escape') closeMenus();
  });
}
