/** How a card shows the clip that plays in it: lit bars, the knob, the time and the button. */
import { clamp } from '../../../renderer/curves.ts';
import { fmtDur, html, icon, qs, qsa, tr } from '../../ui/index.ts';
import { progressRing } from '../bodies/progress.ts';
import { show } from '../open/show.ts';
import type { VoiceAudio } from './audio.ts';

/** Later than that a resting clip shows where it stopped. */
const BEGUN_S = 0.05;

/** Where a clip is. */
type Playing = Pick<VoiceAudio, 'paused' | 'currentTime' | 'duration'>;

/** The clip's length in seconds: as it sounds, else as its message says. */
export function totalOf(audio: Pick<Playing, 'duration'> | null, stated: number): number {
  const real = audio?.duration ?? 0;
  return (Number.isFinite(real) && real > 0 ? real : stated) || 1;
}

/**
 * Where the knob stands at that share of the clip: exactly as far as the bars are lit, however wide they are and
 * whichever way they run.
 */
function knobLeft(bars: readonly HTMLElement[], share: number): string {
  const n = bars.length;
  const far = clamp(share * n, 0, n);
  const i = Math.min(n - 1, Math.floor(far));
  const bar = bars[i];
  if (!bar) return `${(100 * clamp(share)).toFixed(2)}%`;
  const next = bars[i + 1];
  const before = bars[i - 1];
  const step = next
    ? next.offsetLeft - bar.offsetLeft
    : before
      ? bar.offsetLeft - before.offsetLeft
      : bar.offsetWidth;
  const edge = step < 0 ? bar.offsetLeft + bar.offsetWidth : bar.offsetLeft;
  return `${(edge + (far - i) * step).toFixed(1)}px`;
}

/** Only what changes: even a small write makes the page look at a long list anew. */
function write(node: HTMLElement | null, text: string): void {
  if (node && node.textContent !== text) node.textContent = text;
}

interface Shown {
  /** The length that the message states, in seconds. */
  dur: number;
  speed?: string;
  /** The clip is on its way. */
  busy?: boolean;
}

/** Runs in every frame while a clip sounds. `audio` is null for a card at rest. */
export function paintCard(
  card: HTMLElement,
  audio: Playing | null,
  { dur, speed, busy = false }: Shown,
): void {
  const at = audio?.currentTime ?? 0;
  const playing = audio !== null && !audio.paused;
  const started = playing || at > BEGUN_S;
  const share = Math.min(1, at / totalOf(audio, dur));
  const bars = qsa('.wave i', card);
  // Places are read before anything is written, so that the page has none to work out again.
  const left = knobLeft(bars, share);

  card.classList.toggle('playing', playing);
  card.classList.toggle('started', started);
  const lit = started ? Math.round(share * bars.length) : 0;
  const isLit = (i: number) => bars[i]?.classList.contains('on') === true;
  // Lit bars stand together from the start: nearly every frame leaves them as they are.
  if ((lit > 0 && !isLit(lit - 1)) || isLit(lit))
    for (const [i, bar] of bars.entries()) bar.classList.toggle('on', i < lit);
  const knob = qs('.knob', card);
  if (knob) knob.style.left = left;
  write(qs('.vtime', card), fmtDur(started ? Math.floor(at) : dur));
  if (speed) write(qs('.vspeed', card), speed);
  const button = qs('.vbtn', card);
  if (!button) return;
  show(button, busy ? progressRing(0, true) : html`${icon(playing ? 'pause' : 'play')}`);
  const label = tr(playing ? 'Pause' : 'Play');
  if (button.getAttribute('aria-label') !== label) button.setAttribute('aria-label', label);
}
