/** "Listening now": the song that plays on a Mac, told to the page as it changes. */

import type { RunCommand } from './command.ts';
import type { Preferences } from './preferences.ts';

const EVERY_MS = 15_000;
const LIMIT_MS = 5_000;
const LENGTH = 120;

/** Asked only while they run: a question would start them. One that is not installed throws. */
const SONG = `
const song = (name) => {
  try {
    const player = Application(name);
    if (!player.running() || player.playerState() !== 'playing') return '';
    const track = player.currentTrack;
    return track.name() + ' \\u00b7 ' + track.artist();
  } catch (error) {
    return '';
  }
};
song('Music') || song('Spotify');`;

interface MusicOptions {
  mac: boolean;
  prefs: Preferences;
  run: RunCommand;
  tell(text: string): void;
}

export class Music {
  readonly #options: MusicOptions;
  #told = '';
  #timer: ReturnType<typeof setInterval> | undefined;

  constructor(options: MusicOptions) {
    this.#options = options;
  }

  turn(on: boolean): void {
    this.#options.prefs.set({ musicOn: on });
    this.watch();
  }

  /** Starts or stops, as the person chose. */
  watch(): void {
    const { mac, prefs } = this.#options;
    clearInterval(this.#timer);
    this.#timer = undefined;
    if (!mac || prefs.get('musicOn') !== true) {
      this.#tell('');
      return;
    }
    const timer = setInterval(() => void this.#check(timer), EVERY_MS);
    this.#timer = timer;
    void this.#check(timer);
  }

  async #check(asked: ReturnType<typeof setInterval>): Promise<void> {
    const song = await this.#options.run('/usr/bin/osascript', ['-l', 'JavaScript', '-e', SONG], LIMIT_MS);
    // Turned off meanwhile: the song is nobody's business any more.
    if (asked === this.#timer) this.#tell(song.trim().slice(0, LENGTH));
  }

  #tell(text: string): void {
    if (text === this.#told) return;
    this.#told = text;
    this.#options.tell(text);
  }
}
