/** The lock screen of a desktop window that shows a contact list or a conversation by itself. */
import type { LockSnapshot } from '../../shared/contract/host.ts';
import { tr } from '../../shared/i18n/index.ts';
import { $ } from '../dom.ts';
import { logoSVG } from '../logo.ts';
import { element, html, raw } from '../markup.ts';
import { closeDialogs } from './dialog.ts';
import { ask, onLock } from './door.ts';
import { closeMenus } from './menu.ts';

const PADLOCK = raw(
  '<svg class="lock-badge" viewBox="0 0 24 24" aria-hidden="true"><circle cx="12" cy="12" r="12"/><path d="M9 11V9a3 3 0 0 1 6 0v2" fill="none" stroke="#fff" stroke-width="1.6"/><rect x="7.500" y="10.800" width="9" height="6.700" rx="1.600" fill="#fff"/></svg>',
);

/** Other windows, the messenger's among them, have a lock of their own or none. */
const lockable = () => /(?:list|chat)\.html$/.test(location.pathname);

let lockEl: HTMLElement | undefined;

export function applyLock(lock: Pick<LockSnapshot, 'locked'> | null | undefined): void {
  if (!lock || !lockable()) return;
  if (!lock.locked) {
    lockEl?.remove();
    lockEl = undefined;
    document.documentElement.classList.remove('is-locked');
    return;
  }
  if (lockEl) return;
  document.documentElement.classList.add('is-locked');
  closeMenus();
  closeDialogs();
  lockEl = lockScreen();
  document.body.append(lockEl);
}

function lockScreen(): HTMLElement {
  const title = tr('Xavo Radovoriz is locked');
  const screen = element(
    html`<section class="lock kit-lock" role="dialog" aria-modal="true" aria-label="${title}"><form class="lock-in"><span class="lock-logo">${logoSVG(70)}${PADLOCK}</span><b>${title}</b><p>${tr('Enter your password to see messages, friends and conversations.')}</p><label class="field"><input type="password" autocomplete="current-password" placeholder="${tr('Password')}"></label><button class="btn main">${tr('Unlock')}</button><p class="err" role="alert"></p></form></section>`,
  );
  const form = $('form', screen);
  const field = $<HTMLInputElement>('input', screen);
  const error = $('.err', screen);
  if (!form || !field || !error) return screen;
  // A field can't take the focus before it is in the page and drawn.
  setTimeout(() => field.focus(), 60);
  form.addEventListener('animationend', () => form.classList.remove('no'));
  form.addEventListener('submit', async (event) => {
    event.preventDefault();
    if (!field.value) {
      field.focus();
      return;
    }
    const answer = await ask('unlock', field.value);
    // The host's "lock" event takes the screen away.
    if (answer?.ok) return;
    field.value = '';
    error.textContent = tr(answer?.error === 'wait' ? 'Too many tries. Wait 30 seconds.' : 'Wrong password.');
    form.classList.remove('no');
    void form.offsetWidth; // without a layout in between the shake would not start again
    form.classList.add('no');
  });
  return screen;
}

export function startLock(): void {
  if (!lockable()) return;
  onLock(applyLock);
  void ask('lockInfo').then(applyLock);
}
