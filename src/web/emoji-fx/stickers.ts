/** Big emoji live: they move while they are seen, and answer a touch. */
import { App, haptic, reducedMotion } from '../ui/index.ts';
import { burst } from './burst.ts';
import { Files } from './files.ts';
import { Stickers } from './life.ts';
import { effectOf } from './particles.ts';

const SPRING: KeyframeAnimationOptions = { duration: 720, easing: 'cubic-bezier(.22, .9, .3, 1)' };
const GLOW = 'drop-shadow(0 10px 22px rgb(0 0 0 / 28%)) drop-shadow(0 0 18px rgb(255 236 190 / 55%))';
const SPRINGING: Keyframe[] = [
  { offset: 0, transform: 'scale(1)', filter: 'none' },
  { offset: 0.12, transform: 'scale(.9)' },
  { offset: 0.38, transform: 'scale(1.25)', filter: GLOW },
  { offset: 0.62, transform: 'scale(.97)' },
  { offset: 0.8, transform: 'scale(1.04)' },
  { offset: 1, transform: 'scale(1)', filter: 'none' },
];

export function startStickers(): void {
  const stickers = new Stickers(new Files());
  const tapSticker = (st: HTMLElement): void => {
    stickers.replay(st);
    haptic('medium');
    if (reducedMotion().matches) return;
    st.animate(SPRINGING, SPRING);
    const key = st.dataset.k ?? '';
    const effect = effectOf(key);
    if (effect) burst(st, effect, key);
  };
  App.chat = { ...App.chat, tapSticker };
}
