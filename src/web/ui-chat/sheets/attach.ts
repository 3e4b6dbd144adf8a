/** What opens from the plus: everything that can be sent besides words. */
import type { Route } from '../../../shared/contract/ids.ts';
import type { TextKey } from '../../../shared/i18n/index.ts';
import { App, afterSheet, api, hit, html, type IconName, icon, sheet, tr } from '../../ui/index.ts';
import { pickFiles, previewFiles } from '../media/pick.ts';
import { C } from '../open/conversation.ts';
import { nudge } from '../open/nudge.ts';
import { winkSheet, winksHere } from './winks.ts';

interface Way {
  readonly icon: IconName;
  readonly label: TextKey;
  readonly colour: string;
  /** Only between two people. */
  readonly pair?: true;
  go(route: Route): unknown;
}

/** By the phone app's own picker where there is one. */
async function pick(route: Route, kind: 'media' | 'doc'): Promise<void> {
  const docs = kind === 'doc';
  const files = await api('pickNative', kind);
  if (Array.isArray(files)) await previewFiles(files, { route, docs });
  else pickFiles({ any: docs }, route);
}

function takePicture(route: Route): void {
  if (App.touch) pickFiles({ camera: true }, route);
  else App.share?.camera?.((files) => void previewFiles(files, { route }));
}

/** For a way that leads to another sheet. */
const then = (open: (route: Route) => void) => (route: Route) => afterSheet(() => open(route));

const WAYS: readonly Way[] = [
  { icon: 'photo', label: 'Photo', colour: '#1a6ff0', go: (route) => pick(route, 'media') },
  { icon: 'camera', label: 'Camera', colour: '#3b4656', go: takePicture },
  { icon: 'pin', label: 'Location', colour: '#22b14c', go: then((route) => App.share?.location?.(route)) },
  { icon: 'contact', label: 'Contact', colour: '#8e8e93', go: then((route) => App.share?.contact?.(route)) },
  { icon: 'doc', label: 'Document', colour: '#5856d6', go: (route) => pick(route, 'doc') },
  { icon: 'poll', label: 'Poll', colour: '#ff9f0a', go: then((route) => App.share?.poll?.(route)) },
  { icon: 'nudge', label: 'Nudge', colour: '#ff3b30', pair: true, go: nudge },
  { icon: 'wink', label: 'Winks', colour: '#c04bd8', pair: true, go: then(winkSheet) },
];

export function attachSheet(): void {
  const { route } = C;
  if (!route) return;
  const ways = WAYS.filter(({ pair }) => !pair || winksHere());
  const { body, close } = sheet({
    label: tr('Attach'),
    body: html`<div class="ways">${ways.map(
      ({ icon: name, label, colour }, at) =>
        html`<button type="button" value="${at}" style="--c:${colour}"><span class="way">${icon(name, 'lg')}</span>${tr(label)}</button>`,
    )}</div>`,
  });
  body.addEventListener('click', (event) => {
    const way = ways[Number(hit<HTMLButtonElement>(event, '.ways button')?.value)];
    if (!way) return;
    close();
    way.go(route);
  });
}
