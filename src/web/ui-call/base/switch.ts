/** Whether screens can be shared in a call. Handed to the calls when they start. */
export const SCREEN = false;
