/** How loud a microphone hears, as the width of a bar; and a short sound for trying a speaker. */

const SAMPLES = 512;
/** A voice at arm's length fills about half of the bar. */
const GAIN = 320;

export class Meter {
  readonly #bar: HTMLElement;
  #audio: AudioContext | null = null;
  #frame = 0;

  constructor(bar: HTMLElement) {
    this.#bar = bar;
  }

  show(stream: MediaStream | null): void {
    this.stop();
    if (!stream) return;
    try {
      const audio = new AudioContext();
      this.#audio = audio;
      const hears = audio.createAnalyser();
      hears.fftSize = SAMPLES;
      audio.createMediaStreamSource(stream).connect(hears);
      const wave = new Uint8Array(SAMPLES);
      const draw = () => {
        this.#frame = requestAnimationFrame(draw);
        hears.getByteTimeDomainData(wave);
        const power = wave.reduce((sum, value) => sum + ((value - 128) / 128) ** 2, 0) / SAMPLES;
        this.#bar.style.width = `${Math.min(100, Math.sqrt(power) * GAIN)}%`;
      };
      draw();
    } catch {
      // A page without audio: the bar stays empty, the choice can be made all the same.
    }
  }

  stop(): void {
    cancelAnimationFrame(this.#frame);
    this.#audio?.close().catch(() => {});
    this.#audio = null;
    this.#bar.style.width = '0';
  }
}

/** Pitch and start of each note. */
const NOTES = [
  [659.25, 0],
  [880, 0.16],
  [1046.5, 0.32],
] as const;
const SILENT = 0.0001;
const TEST_MS = 1200;

/** Three rising notes on the speaker with that id, the system's own when it is empty. */
export async function testSound(speaker: string): Promise<void> {
  try {
    const audio = new AudioContext();
    const out = audio.createMediaStreamDestination();
    const player = new Audio();
    player.srcObject = out.stream;
    setTimeout(() => {
      player.pause();
      audio.close().catch(() => {});
    }, TEST_MS);
    if (speaker && 'setSinkId' in player) await player.setSinkId(speaker).catch(() => {});
    for (const [pitch, start] of NOTES) {
      const at = audio.currentTime + start;
      const note = audio.createOscillator();
      const level = audio.createGain();
      note.frequency.value = pitch;
      level.gain.setValueAtTime(SILENT, at);
      level.gain.exponentialRampToValueAtTime(0.25, at + 0.02);
      level.gain.exponentialRampToValueAtTime(SILENT, at + 0.4);
      note.connect(level).connect(out);
      note.start(at);
      note.stop(at + 0.45);
    }
    await player.play();
  } catch {
    // A page without audio.
  }
}
