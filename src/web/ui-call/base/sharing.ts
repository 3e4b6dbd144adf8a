/** Whether screens can be shared in a call. Handed to the calls when they start. */
export const SCREEN = false;

/** My screen, which goes to the other side in place of my camera. */
export interface Sharing {
  readonly stream: MediaStream;
  readonly track: MediaStreamTrack;
  /** The desktop program lays a clear window over the screen, to draw on. */
  readonly overlay: boolean;
  /** That window is in the picture, and with it the lines. */
  readonly burned: boolean;
}
