/** Meteors as far as they go today: an empty list that says so. */
import { App, buildTab, emptyList, item, type Markup, sync, type Tab, tr } from '../ui/index.ts';

let meteors: Tab | null = null;

/** Draws the tab that is shown: no badge depends on it. */
export function renderOthers(): void {
  if (App.tab !== 'meteors') return;
  meteors ??= buildTab('tabMeteors', { title: tr('Meteors') });
  if (meteors) sync(meteors.list, [item('none', noMeteors)]);
}

const noMeteors = (): Markup =>
  emptyList(
    tr('No meteors right now'),
    tr('When your contacts post a photo or a video, it shows up here for 24 hours.'),
  );
