/** A tap belongs to what was seen: rows stay as and where they are while one of them is pressed. */

/** A browser makes a finger's click a moment after it has left. */
const CLICK_MS = 100;

/**
 * The result tells whether something on the list is pressed. Then it must not be drawn anew: `redraw` comes as soon
 * as the press is over.
 */
export function steady(list: HTMLElement, redraw: () => void): () => boolean {
  let pressed = false;
  let waiting = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const over = () => {
    pressed = false;
    if (waiting) redraw();
  };
  const lift = ({ isPrimary }: PointerEvent) => {
    if (!isPrimary) return;
    for (const name of ENDS) removeEventListener(name, lift);
    timer = setTimeout(over, CLICK_MS);
  };
  list.addEventListener('pointerdown', ({ button, isPrimary }) => {
    if (button || !isPrimary) return;
    clearTimeout(timer);
    pressed = true;
    for (const name of ENDS) addEventListener(name, lift);
  });
  list.addEventListener(
    'click',
    () => {
      // What the click does may draw at once.
      pressed = false;
      clearTimeout(timer);
      timer = setTimeout(over);
    },
    true,
  );
  return () => {
    waiting = pressed;
    return pressed;
  };
}

const ENDS = ['pointerup', 'pointercancel'] as const;
