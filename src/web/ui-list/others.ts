/** Calls and Meteors as far as they go today: empty lists that say so. */
import type { StateSnapshot } from '../../shared/contract/host.ts';
import { App, buildTab, emptyList, item, type Markup, sync, type Tab, tr } from '../ui/index.ts';

let calls: Tab | null = null;
let meteors: Tab | null = null;

/** Draws the tab that is shown: no badge depends on these. */
export function renderOthers(S: StateSnapshot): void {
  if (App.tab === 'calls') {
    calls ??= buildTab('tabCalls', { title: tr('Calls') });
    const recent =
      S.privacy.life === 24
        ? tr('Voice and video calls from the last 24 hours appear here.')
        : tr('Voice and video calls from the last 48 hours appear here.');
    if (calls) sync(calls.list, [item('none', (text) => emptyList(tr('No calls'), text), recent)]);
  } else if (App.tab === 'meteors') {
    meteors ??= buildTab('tabMeteors', { title: tr('Meteors') });
    if (meteors) sync(meteors.list, [item('none', noMeteors)]);
  }
}

const noMeteors = (): Markup =>
  emptyList(
    tr('No meteors right now'),
    tr('When your contacts post a photo or a video, it shows up here for 24 hours.'),
  );
