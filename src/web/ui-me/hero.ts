/** The logo alive: the small orb circles the big one. */
import { logoParts } from '../../renderer/logo.ts';
import { html } from '../ui/index.ts';

export function heroLogo() {
  const { defs, big, small } = logoParts();
  // Turned so that the way of the orb is an ellipse of two swings, and turned back so that its light stays above.
  const moon = (half: 'near' | 'far') =>
    html`<g class="${half}"><g transform="translate(28 36) rotate(-42.1)"><g class="ox"><g class="oy"><g transform="rotate(42.1) translate(-49 -17)">${small}</g></g></g></g></g>`;
  return html`<div class="hero-logo" aria-hidden="true"><svg width="184" height="184" viewBox="0 0 64 64">${defs}${moon('far')}${big}${moon('near')}</svg></div>`;
}
