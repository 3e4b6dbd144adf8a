/**
 * Follows the finger that pressed something, wherever it goes: what it pressed may be drawn anew, or be hidden,
 * before it lifts. `lift` is told whether the system took the touch away.
 */
export function followFinger(
  { pointerId }: PointerEvent,
  on: { move(event: PointerEvent): void; lift?(taken: boolean): void },
): void {
  const lifted = new AbortController();
  const { signal } = lifted;
  const hear = (name: 'pointermove' | 'pointerup' | 'pointercancel', act: (event: PointerEvent) => void) =>
    addEventListener(name, (event) => event.pointerId === pointerId && act(event), { signal });
  hear('pointermove', on.move);
  for (const end of ['pointerup', 'pointercancel'] as const)
    hear(end, () => {
      lifted.abort();
      on.lift?.(end === 'pointercancel');
    });
}
