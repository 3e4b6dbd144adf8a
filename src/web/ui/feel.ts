import { App, api } from './app.ts';

export type HapticKind =
  'light' | 'medium' | 'heavy' | 'selection' | 'success' | 'warning' | 'nudge' | 'ring';

const PATTERNS: Partial<Record<HapticKind, number | number[]>> = {
  heavy: 18,
  warning: 18,
  nudge: [40, 40, 40],
  ring: [400, 300, 400],
};

/** A small touch in the hand. The phone app has its own; elsewhere a touch screen vibrates, a computer never. */
export function haptic(kind: HapticKind = 'light'): void {
  if (App.native) {
    void api('haptic', kind);
    return;
  }
  const me = App.S?.me;
  if (!App.touch || !('vibrate' in navigator)) return;
  if ((kind === 'ring' ? me?.ringVibrate : me?.haptics) === false) return;
  // A browser that refuses would write an error into the console each time.
  if (navigator.userActivation?.hasBeenActive === false) return;
  try {
    navigator.vibrate(PATTERNS[kind] ?? 8);
  } catch {
    // refused
  }
}
