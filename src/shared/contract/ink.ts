/** Between the desktop program and the two windows that lie over a shared screen. */

/** What stands on the bar, in the person's language. */
export interface InkWords {
  sharing: string;
  draw: string;
  stop: string;
}

export type InkEvent =
  /** The window can be used; `drawing` is told to the bar alone. */
  | { type: 'init'; color: string; words: InkWords; drawing?: boolean }
  | { type: 'draw'; on: boolean }
  | { type: 'color'; color: string }
  /** A piece of a line that the other side draws. */
  | { type: 'in'; m: unknown };

interface InkPosts {
  /** A piece of a line drawn here. */
  out: object;
  draw: { on: boolean };
  stop: Record<string, never>;
  /** How wide the bar's words make it. */
  size: { w: number };
}

/** The global `XavoInkHost` of both windows. */
export interface XavoInkHost {
  post<T extends keyof InkPosts>(type: T, data?: InkPosts[T]): void;
  on(listener: (event: InkEvent) => void): void;
}
