/** Winks to send: animations that play over the conversation on both sides. */
import { tokenImg } from '../../../renderer/rich-text.ts';
import { WINKS } from '../../../renderer/winks.ts';
import type { Route } from '../../../shared/contract/ids.ts';
import { App, api, dialog, hit, html, type Markup, sheet, tr } from '../../ui/index.ts';
import { reaches } from '../actions/actions.ts';
import { C, openContact, parts } from '../open/conversation.ts';

const SIZE = 46;
const MOST_LETTERS = 24;

/** Only between two people, and where what is sent arrives. */
export const winksHere = (): boolean => reaches(openContact());

export function winkGrid(): Markup {
  return html`<p class="hint mid">${tr('An animation on both your screens.')}</p><div class="winks">${WINKS.map(
    ({ id, name, emo }) =>
      html`<button type="button" value="${id}" aria-label="${tr(name)}">${tokenImg(emo, SIZE, html`loading="lazy"`)}<span>${tr(name)}</span></button>`,
  )}</div>`;
}

/** The words of a wink, or null when the person thinks better of it. */
async function askWords(): Promise<string | null> {
  const answer = await dialog<boolean>({
    title: tr('3D text'),
    text: tr('A few words in 3D on both your screens.'),
    input: { placeholder: tr('Write something'), max: MOST_LETTERS },
    buttons: [
      { label: tr('Cancel'), value: false },
      { label: tr('Send'), value: true, bold: true, check: (text) => !text.trim() && tr('Write something.') },
    ],
  });
  // A browser may end a full field in the middle of an emoji.
  return answer ? answer.text.replace(/[\uD800-\uDBFF]$/, '').trim() : null;
}

/** A click in the grid. The wink goes to the conversation that its sheet was opened in. */
export async function pickWink(event: Event, route: Route, close: () => void): Promise<void> {
  const id = hit<HTMLButtonElement>(event, '.winks button')?.value;
  const wink = WINKS.find((one) => one.id === id);
  if (!wink) return;
  const text = wink.text ? await askWords() : '';
  if (text === null) return;
  close();
  void api('wink', { route, wink: wink.id, text }).then(parts.refresh);
  if (C.route === route) App.chat?.playWink?.(wink.id, { text });
}

export function winkSheet(route: Route): void {
  const { body, close } = sheet({ title: tr('Winks'), body: winkGrid() });
  body.addEventListener('click', (event) => void pickWink(event, route, close));
}
