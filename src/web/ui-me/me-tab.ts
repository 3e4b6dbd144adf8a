/** The You tab as far as it goes today: who I am, my invitation, and the way out. */
import type { StateSnapshot } from '../../shared/contract/host.ts';
import {
  App,
  api,
  avatar,
  buildTab,
  confirmAsk,
  dialog,
  haptic,
  hit,
  html,
  type IconName,
  icon,
  type Markup,
  mayNotify,
  rich,
  setHtml,
  statusText,
  toast,
  tr,
} from '../ui/index.ts';
import { showAccessKey } from './access-key.ts';
import { deleteAccountFlow } from './delete-account.ts';
import { enablePush } from './push.ts';

/** An arrow stands only where something opens. */
const cell = (
  act: string,
  name: IconName,
  title: string,
  more = '',
  end: 'arrow' | 'none' | 'red' = 'arrow',
): Markup =>
  html`<button type="button" class="cell${end === 'red' && ' red'}" data-me="${act}"><span class="ic">${icon(name)}</span><span class="cell-m">${title}${more && html`<small>${more}</small>`}</span>${end === 'arrow' && icon('chev', 'flip-rtl')}</button>`;

const group = (cells: Markup): Markup =>
  html`<section class="group"><div class="card cells">${cells}</div></section>`;

/** Offered until they are allowed. */
function notices({ supported, permission }: StateSnapshot['push']): Markup | false {
  if (!supported || mayNotify(permission)) return false;
  return permission === 'denied'
    ? cell('push', 'bell', tr('Notifications'), tr('Tap to see how to turn them on.'))
    : cell(
        'push',
        'bell',
        tr('Enable notifications'),
        tr('Get notified of messages and calls while Xavo is closed.'),
      );
}

function content({ me, push }: StateSnapshot): Markup {
  const status = statusText(me.chosen);
  return html`<div class="card profile"><button type="button" data-me="face" aria-label="${tr('Profile photo')}">${avatar({ face: me.face, name: me.name, status: me.status, size: 104, ring: true })}</button><button type="button" class="name" data-me="name" aria-label="${tr('Change name')}">${rich(me.name)}</button><button type="button" class="psm" data-me="psm" aria-label="${tr('Change your phrase')}">${me.psm ? rich(me.psm, 17) : tr('Write a phrase')}</button>${
    App.statusSheet &&
    html`<button type="button" class="status-pill hit" data-me="status" aria-label="${tr('Your status')}: ${status}"><span class="orb-dot st-${me.chosen}"></span>${status}${icon('down')}</button>`
  }</div>${group(cell('invite', 'qr', tr('My invite QR'), tr('Show or send it so someone can chat with you')))}${group(html`${cell('key', 'key', tr('My access key'), tr('Your account on any device'))}${notices(push)}`)}${group(html`${cell('out', 'logout', App.desktop ? tr('Sign out of this computer') : tr('Sign out of this browser'), '', 'none')}${cell('delete', 'trash', tr('Delete my account'), '', 'red')}`)}`;
}

const DEEDS = new Map<string | undefined, (button: Element) => unknown>([
  ['face', changeFace],
  ['name', () => change('name')],
  ['psm', () => change('psm')],
  ['status', (button) => App.statusSheet?.(button)],
  ['invite', () => App.inviteSheet?.()],
  ['key', () => App.showAccessKey?.()],
  ['push', enablePush],
  ['out', signOut],
  ['delete', deleteAccountFlow],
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
  App.on('render', (S) => {
    const { me, push } = S;
    if (!me) return;
    const now = JSON.stringify([me.name, me.psm, me.status, me.chosen, me.face, push]);
    if (now === drawn) return;
    list ??= build();
    if (!list) return;
    drawn = now;
    setHtml(list, content(S));
  });
}

function build(): HTMLElement | undefined {
  const list = buildTab('tabMe', { title: tr('You') })?.list;
  list?.removeAttribute('role'); // settings are no list
  list?.addEventListener('click', (event) => {
    const button = hit(event, '[data-me]');
    if (button) DEEDS.get(button.dataset.me)?.(button);
  });
  return list;
}
