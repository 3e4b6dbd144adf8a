/** The people whom this account has blocked. */
import { App, api, avatar, flat, haptic, hit, html, item, part, sheet, sync, tr } from '../ui/index.ts';

/** The account's next snapshot follows the answer. */
const AFTER_MS = 150;

let draw: (() => void) | undefined;

export function blockedSheet(): void {
  const { body } = sheet({
    title: tr('Blocked contacts'),
    right: html`<button type="button" data-close>${tr('OK')}</button>`,
    body: html`<div class="picks" role="list"></div><p class="hint"></p>`,
    onClose() {
      draw = undefined;
    },
  });
  const list = part(body, '.picks');
  const hint = part(body, '.hint');
  draw = () => {
    const blocked = (App.S?.contacts ?? []).filter((contact) => contact.blocked);
    sync(
      list,
      blocked.map(({ route, name, face }) =>
        item(
          route,
          (shown) =>
            html`<div class="row person" role="listitem">${avatar({ ...shown, size: 38 })}<div class="row-m"><div class="row-t"><span class="row-n" dir="auto">${flat(shown.name)}</span></div></div><button type="button" class="btn small" data-route="${route}">${tr('Unlock')}</button></div>`,
          { name, face },
        ),
      ),
    );
    hint.textContent = blocked.length
      ? tr("Blocked people can't message you, call you or see when you're online.")
      : tr('No one blocked.');
    hint.classList.toggle('mid', !blocked.length);
  };
  draw();
  list.addEventListener('click', async (event) => {
    const button = hit<HTMLButtonElement>(event, '[data-route]');
    const contact = App.S?.contacts.find(({ route }) => route === button?.dataset.route);
    if (!button || !contact) return;
    haptic('selection');
    button.disabled = true;
    await api('block', { route: contact.route, on: false });
    button.disabled = false;
    setTimeout(() => draw?.(), AFTER_MS);
  });
}

export function startBlocked(): void {
  App.on('render', () => draw?.());
}
