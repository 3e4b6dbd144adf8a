/** A voice message that plays once, for the stage of the viewer. */
import { el, everyFrame, fmtDur, html, icon, part, tr } from '../../ui/index.ts';
import { barsHTML } from '../bodies/voice.ts';
import type { VoiceAudio } from './audio.ts';
import { paintCard } from './card.ts';
import { cantPlay, maySound, voiceAudio } from './player.ts';

const BARS = 40;

interface OnceVoice {
  readonly card: HTMLElement;
  /** Plays the clip at that address as soon as it can. */
  play(src: string): Promise<void>;
  /** Ends it for good. The address can be released then. */
  end(): void;
}

let sounding: VoiceAudio | null = null;

/** Something else takes the speaker. The clip can go on later. */
export const restOnce = (): void => sounding?.pause();

export function onceVoice({ dur, wave }: { dur: number; wave?: string }): OnceVoice {
  const card = el(
    html`<div class="v-voice"><button type="button" class="vbtn" aria-label="${tr('Play')}">${icon('play')}</button><div class="wave">${barsHTML(wave, BARS)}<span class="knob" style="left:0%"></span></div><span class="vtime">${fmtDur(dur)}</span></div>`,
  );
  let audio: VoiceAudio | null = null;
  const paint = () => paintCard(card, audio, { dur });
  const sound = everyFrame(paint, () => audio?.paused === false);
  const start = () => audio?.play().catch(() => {});
  part(card, '.vbtn').addEventListener('click', (event) => {
    // Every other tap on the stage is the viewer's.
    event.stopPropagation();
    if (audio?.paused) void start();
    else audio?.pause();
  });
  return {
    card,
    async play(src) {
      sounding = audio = voiceAudio(src, { play: sound, pause: paint, ended: paint, error: cantPlay }, dur);
      await audio.ready;
      if (maySound()) await start();
    },
    end() {
      audio?.drop();
      sounding = audio = null;
    },
  };
}
