/** Keeps the screen from going dark during a call, where the system lets a page do that. */

let wanted = false;
let lock: WakeLockSentinel | undefined;

export function keepAwake(on: boolean): void {
  if (on === wanted) return;
  wanted = on;
  if (on) void ask();
  else {
    lock?.release().catch(() => {});
    lock = undefined;
  }
}

/** The system takes the lock back from a page that is put away. */
export function startAwake(): void {
  document.addEventListener('visibilitychange', () => void ask());
}

async function ask(): Promise<void> {
  // One that the system has taken back holds nothing.
  const held = () => lock !== undefined && !lock.released;
  if (!wanted || held() || document.hidden || !('wakeLock' in navigator)) return;
  const given = await navigator.wakeLock.request('screen').catch(() => undefined);
  // The call may have ended meanwhile, or another question been answered.
  if (wanted && !held()) lock = given;
  else given?.release().catch(() => {});
}
