/** The You tab as far as it goes today: who I am, my invitation, and the way out. */
import type { MeSnap } from '../../shared/contract/host.ts';
import {
  App,
  api,
  avatar,
  confirmAsk,
  dialog,
  el,
  haptic,
  html,
  type IconName,
  icon,
  type Markup,
  qs,
  rich,
  setHtml,
  statusText,
  toast,
  tr,
} from '../ui/index.ts';
import { showAccessKey } from './access-key.ts';

const cell = (act: string, name: IconName, title: string, more = ''): Markup =>
  html`<button type="button" class="cell${act === 'out' && ' red'}" data-me="${act}"><span class="ic">${icon(name)}</span><span class="cell-m">${title}${more && html`<small>${more}</small>`}</span>${act !== 'out' && icon('chev', 'flip-rtl')}</button>`;

function content(me: MeSnap): Markup {
  const status = statusText(me.chosen);
  return html`<div class="card profile"><button type="button" data-me="face" aria-label="${tr('Profile photo')}">${avatar({ face: me.face, name: me.name, status: me.status, size: 104, ring: true })}</button><button type="button" class="name" data-me="name" aria-label="${tr('Change name')}">${rich(me.name)}</button><button type="button" class="psm" data-me="psm" aria-label="${tr('Change your phrase')}">${me.psm ? rich(me.psm, 17) : tr('Write a phrase')}</button>${
    App.statusSheet &&
    html`<button type="button" class="status-pill hit" data-me="status" aria-label="${tr('Your status')}: ${status}"><span class="orb-dot st-${me.chosen}"></span>${status}${icon('down')}</button>`
  }</div><section class="group"><div class="card cells">${cell('invite', 'qr', tr('My invite QR'), tr('Show or send it so someone can chat with you'))}</div></section><section class="group"><div class="card cells">${cell('key', 'key', tr('My access key'), tr('Your account on any device'))}${cell('out', 'logout', App.desktop ? tr('Sign out of this computer') : tr('Sign out of this browser'))}</div></section>`;
}

const DEEDS = new Map<string | undefined, (button: Element) => unknown>([
  ['face', changeFace],
  ['name', () => change('name')],
  ['psm', () => change('psm')],
  ['status', (button) => App.statusSheet?.(button)],
  ['invite', () => App.inviteSheet?.()],
  ['key', () => App.showAccessKey?.()],
  ['out', signOut],
]);

async function changeFace(): Promise<void> {
  const picture = await App.avatarPicker?.();
  if (picture && (await api('setFace', picture)) === false)
    toast(tr("That picture couldn't be used."), { kind: 'error' });
}

async function change(what: 'name' | 'psm'): Promise<void> {
  const name = what === 'name';
  const answer = await dialog({
    title: name ? tr('Change name') : tr('Change your phrase'),
    input: {
      value: App.S?.me[what] ?? '',
      max: name ? 40 : 120,
      placeholder: name ? tr('Your name') : tr('Write a phrase'),
    },
    buttons: [
      { label: tr('Cancel'), value: false },
      { label: tr('Save'), value: true, bold: true },
    ],
  });
  if (!answer) return;
  const text = answer.text.replace(/\s+/g, ' ').trim();
  if (text || !name) await api(name ? 'setName' : 'setPsm', text);
  haptic('success');
}

async function signOut(): Promise<void> {
  const yes = await confirmAsk(
    App.desktop ? tr('Sign out of this computer') : tr('Sign out of this browser?'),
    tr("To sign in again, you'll need your access key or another signed-in device."),
    tr('Sign out'),
    { red: true },
  );
  if (yes) await api('signOut');
}

export function startMeTab(): void {
  App.showAccessKey = showAccessKey;
  let list: HTMLElement | undefined;
  let drawn = '';
  const build = (screen: Element): HTMLElement => {
    const made = el(html`<div class="scroll"></div>`);
    screen.replaceChildren(
      el(html`<header class="bar"></header>`),
      el(html`<h1 class="big-t">${tr('You')}</h1>`),
      made,
    );
    made.addEventListener('click', ({ target }) => {
      const button = target instanceof Element ? target.closest<HTMLElement>('[data-me]') : null;
      if (button) DEEDS.get(button.dataset['me'])?.(button);
    });
    return made;
  };
  App.on('render', ({ me }) => {
    const screen = qs('#tabMe');
    if (!screen || !me) return;
    const now = JSON.stringify([me.name, me.psm, me.status, me.chosen, me.face]);
    if (now === drawn) return;
    drawn = now;
    list ??= build(screen);
    setHtml(list, content(me));
  });
}
