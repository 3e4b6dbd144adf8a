/** What sounds when a clip plays. The page has a voice of its own, and some phone apps lend it theirs. */

/** The one surface of both voices: that of the page's audio element, as far as clips need it. */
export interface VoiceAudio {
  readonly paused: boolean;
  /** Seconds; setting it seeks. */
  currentTime: number;
  /** Seconds; not a number, or endless, while it isn't known. */
  readonly duration: number;
  playbackRate: number;
  /** Settles once the clip can be played, or never will be. */
  readonly ready: Promise<void>;
  /** Fails when the page may not sound now. */
  play(): Promise<void>;
  pause(): void;
  /** Lets the clip go: nothing is heard or told of it any more. */
  drop(): void;
}

/** What a clip tells. `error` may come at any time, the others only once it is ready. */
export interface Told {
  play?(): void;
  pause?(): void;
  timeupdate?(): void;
  ended?(): void;
  error?(): void;
}
export const TOLD = ['play', 'pause', 'timeupdate', 'ended', 'error'] as const satisfies (keyof Told)[];

const ENDLESS = 1e101;
const LENGTH_MS = 2500;

/**
 * A clip that a browser recorded carries no length: only a look past its end finds it. Once the clip is dropped,
 * the element may play another one.
 */
export function fixDuration(audio: HTMLAudioElement, dropped: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    const heard = new AbortController();
    const end = () => {
      heard.abort();
      clearTimeout(late);
      resolve();
    };
    const done = () => {
      if (heard.signal.aborted) return;
      end();
      if (!Number.isFinite(audio.duration) || audio.currentTime > audio.duration) audio.currentTime = 0;
    };
    dropped.addEventListener('abort', end, { signal: heard.signal });
    const late = setTimeout(done, LENGTH_MS);
    const on = (event: string, act: () => void) =>
      audio.addEventListener(event, act, { signal: heard.signal });
    const look = () => {
      if (Number.isFinite(audio.duration)) return done();
      on('durationchange', () => {
        if (!Number.isFinite(audio.duration)) return;
        audio.currentTime = 0;
        done();
      });
      try {
        audio.currentTime = ENDLESS;
        // Firefox looks for nothing in what it recorded itself: it learns the length by playing.
        if (!audio.seeking) done();
      } catch {
        done();
      }
    };
    on('error', done);
    if (audio.readyState >= HTMLMediaElement.HAVE_METADATA) look();
    else on('loadedmetadata', look);
  });
}
