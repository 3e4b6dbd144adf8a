/** Clicks on marked elements become calls to the host, on every page alike. */
import { ask, type WindowAction } from './window/door.ts';
import { closeMenus, pressedAt } from './window/menu.ts';

/** The element under an event; a document or a text is none. */
const under = (event: Event) => (event.target instanceof Element ? event.target : null);

/** Listens last, as events rise: a screen that handles a link itself stops the click before it comes here. */
export function startGlue(): void {
  document.addEventListener('click', (event) => {
    const action = under(event)?.closest<HTMLElement>('[data-win]')?.dataset['win'];
    if (action) void ask('win', action as WindowAction);
    const link = under(event)?.closest<HTMLElement>('[data-link]')?.dataset['link'];
    if (link === undefined) return;
    event.preventDefault();
    void ask('openLink', link);
  });
  document.addEventListener('dblclick', (event) => {
    const at = under(event);
    if (at?.closest('.titlebar') && !at.closest('button')) void ask('win', 'max');
  });
  document.addEventListener('mousedown', (event) => {
    const at = under(event);
    if (at) pressedAt(at);
  });
  document.addEventListener('keydown', (event) => {
    if (event.key === 'Escape') closeMenus();
  });
}
