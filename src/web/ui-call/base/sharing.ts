/** My screen, which goes to the other side in place of my camera. */
export interface Sharing {
  readonly stream: MediaStream;
  readonly track: MediaStreamTrack;
  /** The desktop program lays a clear window over the screen, to draw on. */
  readonly overlay: boolean;
  /** That window is in the picture, and with it the lines. */
  readonly burned: boolean;
}

/** What shared screens add to one call. Their code comes later, and only where they are switched on. */
export interface ScreenShare {
  readonly canShare: boolean;
  readonly canDraw: boolean;
  /** Shares my screen, or stops that. */
  toggleShare(): void;
  toggleDraw(): void;
  /** The other side says that its screen comes, or no longer. */
  signal(on: boolean, burned: boolean): void;
  /** The pictures are about to change places. */
  swap(): void;
  /** The call has ended. */
  end(): void;
}
