/**
 * Messages and calls go on while the window is closed to the background, so its timers must not slow down. The
 * page itself still learns that nobody looks at it, which a window set to be never throttled would hide from it.
 */
export const NO_THROTTLING = {
  switches: [
    'disable-background-timer-throttling',
    'disable-renderer-backgrounding',
    'disable-backgrounding-occluded-windows',
  ],
  feature: 'IntensiveWakeUpThrottling',
} as const;
