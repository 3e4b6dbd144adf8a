/** A finger on the wave: the clip plays from there, and follows it. */
import { clamp } from '../../../renderer/curves.ts';
import { rtl } from '../../../shared/i18n/index.ts';
import { hit } from '../../ui/index.ts';
import { lineOf } from '../open/conversation.ts';
import { followFinger } from '../open/finger.ts';
import { follow, play } from './player.ts';

/** At the very end nothing would be left to play. */
const MOST = 0.999;

function shareAt(wave: Element, x: number): number {
  const { left, width } = wave.getBoundingClientRect();
  const share = (x - left) / (width || 1);
  return clamp(rtl ? 1 - share : share, 0, MOST);
}

export function onWaveDown(event: PointerEvent): void {
  const wave = hit(event, '[data-wave]');
  const id = wave?.dataset.wave;
  if (!wave || id === undefined || event.button !== 0) return;
  event.preventDefault();
  event.stopPropagation();
  void play(id, shareAt(wave, event.clientX));

  followFinger(event, {
    move({ clientX }) {
      const now = lineOf(id)?.querySelector('.wave');
      if (now) follow(id, shareAt(now, clientX));
    },
  });
}
