/** What a call sounds like before anybody talks: the ring here, and the tone that says it rings there. */
import { audioCtx, play, stopTrying } from '../../../renderer/sound.ts';
import { App, api, haptic } from '../../ui/index.ts';

const RING_MS = 4400;
let ringing: ReturnType<typeof setInterval> | undefined;

/** The switch for sounds does not silence it: only the tone "none" does. */
export function ringIn(on: boolean): void {
  if (on === (ringing !== undefined)) return;
  if (on) {
    ring();
    ringing = setInterval(ring, RING_MS);
  } else {
    clearInterval(ringing);
    ringing = undefined;
    // One ring lasts for seconds, and would go on into the talk.
    stopTrying();
  }
}

function ring(): void {
  const tone = App.S?.me.ringTone ?? App.prefs.ringTone ?? 'classic';
  play('ring', tone, { preview: true });
  haptic('ring');
}

let told = false;

/** It rings at the other side. The phone app has a tone of its own. */
export function ringback(on: boolean): void {
  const native = App.S?.can.ringback ?? false;
  webTone(on && !native);
  if (native && on !== told) void api('ringback', on);
  told = native && on;
}

const PITCHES = [440, 480];
const LEVEL = 0.07;
/** Seconds: a tone of 1.2 in every 4, written on the audio clock ahead of time, so that a busy page can't break it. */
const CYCLE = 4;
const AHEAD = 12;

let silence: (() => void) | undefined;

function webTone(on: boolean): void {
  if (on === (silence !== undefined)) return;
  silence?.();
  silence = undefined;
  if (!on) return;
  try {
    silence = startTone(audioCtx());
  } catch {
    // No audio in this page.
  }
}

function startTone(audio: AudioContext): () => void {
  const line = audio.createGain();
  line.gain.value = 0;
  line.connect(audio.destination);
  const pitches = PITCHES.map((pitch) => {
    const tone = audio.createOscillator();
    tone.frequency.value = pitch;
    tone.connect(line);
    tone.start();
    return tone;
  });
  let next = audio.currentTime + 0.05;
  const write = () => {
    for (; next < audio.currentTime + AHEAD; next += CYCLE) {
      line.gain.setValueAtTime(0, next);
      line.gain.linearRampToValueAtTime(LEVEL, next + 0.04);
      line.gain.setValueAtTime(LEVEL, next + 1.16);
      line.gain.linearRampToValueAtTime(0, next + 1.2);
    }
  };
  write();
  const more = setInterval(() => {
    audioCtx();
    write();
  }, CYCLE * 1000);
  return () => {
    clearInterval(more);
    line.gain.cancelScheduledValues(0);
    line.disconnect();
    for (const tone of pitches) tone.stop();
  };
}
