/** What records. The page has its own way, and some phone apps lend it theirs. */
import type { TextKey } from '../../../shared/i18n/index.ts';

/** A finished recording. */
export interface Take {
  data: ArrayBuffer;
  mime: string;
  /** Seconds, where the recorder itself knows them. */
  dur?: number;
}

/** One recording under way. */
export interface Capture {
  pause(): void;
  /** Whether it records again. */
  resume(): Promise<boolean>;
  /** Plays what was said so far, or ends that. Fails where this can't be done. */
  hear(on: boolean): Promise<void>;
  /** Ends it: all that was said, or null when that can't be had. */
  finish(): Promise<Take | null>;
  /** Ends it, and keeps nothing. */
  drop(): void;
}

/** What a recording tells by itself. */
export interface CaptureTold {
  /** How loud it is now, 0 to 1; 25 times a second. */
  level(level: number): void;
  /** What was said so far has been played to its end. */
  heard(): void;
  /** The system paused it. */
  paused(): void;
  /** The microphone is gone. What was said until then is there. */
  lost(): void;
  /** The system ended it, and nothing is left of it. */
  gone(): void;
}

/** A recording; or none, and what to tell the person about that. */
export type Opened = { capture: Capture } | { capture?: undefined; refused?: TextKey };

export interface Microphone {
  /**
   * Begins to record. The press that asked for it may end before the microphone answers (`press`): then nothing
   * is recorded.
   */
  open(told: CaptureTold, press: AbortSignal): Promise<Opened>;
  /** Holds nothing open for the next recording, until a press wants one. */
  release(): void;
}
