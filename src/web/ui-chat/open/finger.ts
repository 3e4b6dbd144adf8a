/**
 * Follows the finger that pressed something, wherever it goes: what it pressed may be drawn anew, or be hidden,
 * before it lifts. `lift` is told whether the system took the touch away, as a turn of the device does: the finger
 * lies elsewhere then, and has not moved.
 */
export function followFinger(
  { pointerId }: PointerEvent,
  on: { move(event: PointerEvent): void; lift?(taken: boolean): void },
): void {
  const lifted = new AbortController();
  const { signal } = lifted;
  const hear = (name: 'pointermove' | 'pointerup' | 'pointercancel', act: (event: PointerEvent) => void) =>
    addEventListener(name, (event) => event.pointerId === pointerId && act(event), { signal });
  const end = (taken: boolean) => {
    lifted.abort();
    on.lift?.(taken);
  };
  hear('pointermove', on.move);
  hear('pointerup', () => end(false));
  hear('pointercancel', () => end(true));
  addEventListener('orientationchange', () => end(true), { signal });
}
