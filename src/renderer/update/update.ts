/** The page of the small window that tells of new versions and the maker's notices. */
import type { UpdateCalls, UpdateDoor, UpdateView } from '../../shared/contract/update.ts';
import { tr } from '../../shared/i18n/index.ts';
import { startPage } from '../../shared/i18n/page.ts';
import { $, hit } from '../dom.ts';
import { startGlue } from '../glue.ts';
import { html, setHtml } from '../markup.ts';
import { chrome } from '../window/title-bar.ts';
import { viewHTML } from './views.ts';

const { xavo } = globalThis as unknown as { xavo: UpdateDoor };

async function ask<N extends keyof UpdateCalls>(
  name: N,
  ...arg: UpdateCalls[N][0] extends void ? [] : [UpdateCalls[N][0]]
): Promise<UpdateCalls[N][1]> {
  return (await xavo.call(name, ...arg)) as UpdateCalls[N][1];
}

let drawn = '';

function draw(view: UpdateView | null): void {
  if (!view) return;
  const title = view.mode === 'notice' ? 'Xavo Radovoriz' : tr('Xavo Radovoriz update');
  const markup = html`${chrome(title, { min: false, max: false })}<main>${viewHTML(view)}</main>`;
  // The logo's drawing has new names each time.
  const text = JSON.stringify(view);
  if (text === drawn) return;
  drawn = text;
  document.title = title;
  setHtml(document.body, markup);
  requestAnimationFrame(() => {
    const [bar, body] = [$('.titlebar'), $('main')];
    if (!bar || !body) return;
    body.classList.add('in');
    void ask('updateFit', Math.ceil(bar.offsetHeight + body.getBoundingClientRect().height + 2));
    $('[data-focus]', body)?.focus();
  });
}

async function start(): Promise<void> {
  await startPage(window);
  startGlue();
  document.addEventListener('click', (event) => {
    const act = hit(event, '[data-act]')?.dataset.act;
    if (act) void ask('updateAct', act as UpdateCalls['updateAct'][0]);
  });
  document.addEventListener('keydown', ({ key }) => {
    if (key === 'Escape') void ask('updateAct', $('[data-act="later"]') ? 'later' : 'close');
  });
  xavo.on((name, payload) => {
    if (name === 'update') draw(payload as UpdateView | null);
  });
  draw(await ask('updateState'));
}

void start();
