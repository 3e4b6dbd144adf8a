/** The five things that the window shows. */
import type { CheckState, Notice, Release, UpdateAct, UpdateView } from '../../shared/contract/update.ts';
import { lang, locale, tr } from '../../shared/i18n/index.ts';
import { logoSVG } from '../logo.ts';
import { html, type Markup, raw } from '../markup.ts';
import { day, notesHTML, notesIn } from './notes.ts';

const button = (act: UpdateAct, label: string): Markup =>
  html`<button type="button" data-act="${act}">${label}</button>`;
/** The one that Enter presses. */
const mainButton = (act: UpdateAct, label: string): Markup =>
  html`<button type="button" class="main" data-act="${act}" data-focus>${label}</button>`;
const feet = (buttons: Markup, link?: Markup): Markup => html`<footer>${link}<div>${buttons}</div></footer>`;

const TICK = raw(
  '<svg class="tick" viewBox="0 0 24 24" aria-hidden="true"><circle cx="12" cy="12" r="11"/><path d="m7 12.500 3.500 3.500 6.500-7.500"/></svg>',
);

function found({ version, date, notes }: Release, mine: string): Markup {
  const [news, from] = [notesIn(notes, lang), day(date, locale)];
  return html`<div class="head">${logoSVG(58)}<div><span class="badge">${tr('New version')} <b>${version}</b></span>
<h1>${tr('A new version of Xavo Radovoriz is here.')}</h1>
<p>${from ? tr('You have {m}. {v} is from {d}.', { m: mine, v: version, d: from }) : tr('You have {m}.', { m: mine })}</p></div></div>
<h2>${tr("What's new")}</h2>
<div class="notes" dir="auto">${news ? notesHTML(news) : html`<p>${tr('New features and fixes are waiting for you.')}</p>`}</div>
<p class="small">${tr('Install it over the one you have: your account, friends and conversations stay where they are.')}</p>
${feet(html`${button('later', tr('Later'))}${mainButton('download', tr('Download Xavo {v}', { v: version }))}`, html`<button type="button" class="link" data-act="skip">${tr('Skip this version')}</button>`)}`;
}

const told = (mark: Markup | false, title: string, more: Markup, buttons: Markup): Markup =>
  html`<div class="told"><span class="logo">${logoSVG(72)}${mark}</span><h1>${title}</h1>${more}</div>${feet(buttons)}`;

const CHECKS: Readonly<Record<Exclude<CheckState, 'found'>, (mine: string) => Markup>> = {
  checking: () =>
    told(
      false,
      tr('Checking for updates...'),
      html`<span class="spinner"></span>`,
      button('close', tr('Cancel')),
    ),
  current: (mine) =>
    told(
      TICK,
      tr('Xavo Radovoriz is up to date.'),
      html`<p>${tr('You have the newest version, {v}.', { v: mine })}</p>`,
      mainButton('close', 'OK'),
    ),
  failed: () =>
    told(
      false,
      tr("Couldn't check right now."),
      html`<p>${tr('Check the internet connection and try again.')}</p>`,
      html`${button('close', tr('Close'))}${mainButton('retry', tr('Try again'))}`,
    ),
};

/** The kinds with a colour of their own; a notice may name any other. */
const BANDS: ReadonlySet<string> = new Set(['celebration', 'warning', 'news']);

function noticed({ kind, title, body, button: label, url }: Notice): Markup {
  const leads = label && url;
  return html`<div class="band ${BANDS.has(kind) ? kind : 'info'}">${logoSVG(74)}</div>
<h1 class="title" dir="auto">${title}</h1>${body.trim() && html`<div class="notes" dir="auto">${notesHTML(body)}</div>`}
${feet(leads ? html`${button('close', tr('Close'))}${mainButton('noticeGo', label)}` : mainButton('close', 'OK'))}`;
}

export function viewHTML(view: UpdateView): Markup {
  if (view.mode === 'notice') return noticed(view.notice);
  const { state, release, mine } = view;
  if (state === 'found' && release) return found(release, mine);
  return (Object.hasOwn(CHECKS, state) ? CHECKS[state as keyof typeof CHECKS] : CHECKS.failed)(mine);
}
