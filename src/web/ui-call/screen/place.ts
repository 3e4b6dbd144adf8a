/**
 * The phone app's engine draws both pictures itself, behind the page. Their places stand in the page's own layout: the
 * page turns transparent and tells the app of every change of them.
 */
import { everyFrame, px } from '../../ui/index.ts';
import type { PhoneEngine } from '../base/engine.ts';
import type { CallState } from '../base/state.ts';
import { picture } from './layout.ts';

/** The call whose pictures show through the page. */
let shown: CallState | null = null;
/** What each engine was told last. */
const told = new WeakMap<PhoneEngine, string>();

export function thru(call: CallState): void {
  const { eng, node, audioOnly, phase, min } = call;
  const on = eng?.native === true && node !== null && !audioOnly && phase !== 'ended' && !min;
  if (on) shown = call;
  else if (shown === call) shown = null;
  document.documentElement.classList.toggle('call-thru', shown !== null);
  if (shown) follow();
  place(call);
}

/** Pictures glide, and a finger moves them: their places are looked up with every frame. */
const follow = everyFrame(
  () => shown && place(shown),
  () => shown !== null,
);

function place(call: CallState): void {
  const { eng } = call;
  if (!eng?.native) return;
  const on = shown === call;
  const layout = {
    on,
    remote: on ? box(picture(call, 'kRemote')) : null,
    local: on ? box(picture(call, 'kLocal')) : null,
    mirror: call.facing === 'user',
    fit: call.remoteScreen ? 'contain' : 'cover',
  };
  const text = JSON.stringify(layout);
  if (text === told.get(eng)) return;
  told.set(eng, text);
  eng.tell('layout', layout);
}

/** Jitter below these steps is nobody's movement. */
const half = (value: number): number => Math.round(value * 2) / 2;

/** They follow their elements by themselves, and asking for them anew costs more than reading them. */
const styles = new WeakMap<Element, CSSStyleDeclaration>();

/** Radius and opacity as `r` and `a`; `top`: it lies over the other picture. */
function box(element: HTMLElement | null): object | null {
  if (!element) return null;
  const style = styles.get(element) ?? getComputedStyle(element);
  styles.set(element, style);
  const { x, y, width, height } = element.getBoundingClientRect();
  const opacity = Number(style.opacity);
  // What is not displayed has no size.
  if (width < 2 || height < 2 || opacity <= 0.02 || style.visibility !== 'visible') return null;
  return {
    x: half(x),
    y: half(y),
    w: half(width),
    h: half(height),
    r: px(style.borderTopLeftRadius),
    a: Math.round(opacity * 100) / 100,
    top: element.matches('.pip'),
  };
}
