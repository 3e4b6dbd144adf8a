/** Two fingers bring their screen closer, one moves it. */

const MOST = 5;
/** Barely larger than it was: that was no zoom. */
const LEAST = 1.02;

export interface Zoom {
  reset(): void;
}

/** `may`: whether the fingers mean the picture now. */
export function zoomable(video: HTMLElement, may: () => boolean, moved: () => void): Zoom {
  let [s, x, y] = [1, 0, 0];
  /** The point under the fingers, and what they began with. */
  let pinch: { d: number; s: number; x: number; y: number } | null = null;
  let pan: { x: number; y: number } | null = null;

  function apply(): void {
    video.style.transform = s > 1.001 ? `translate(${x}px, ${y}px) scale(${s})` : '';
    moved();
  }
  /** The screen leaves no gap. */
  function settle(): void {
    s = Math.min(MOST, Math.max(1, s));
    x = Math.min(0, Math.max(video.offsetWidth * (1 - s), x));
    y = Math.min(0, Math.max(video.offsetHeight * (1 - s), y));
    apply();
  }
  function reset(): void {
    [s, x, y] = [1, 0, 0];
    pinch = pan = null;
    apply();
  }

  const between = ({ touches: [a, b] }: TouchEvent) => {
    const around = video.parentElement?.getBoundingClientRect();
    if (!a || !b || !around) return null;
    return {
      d: Math.max(1, Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY)),
      x: (a.clientX + b.clientX) / 2 - around.left,
      y: (a.clientY + b.clientY) / 2 - around.top,
    };
  };

  function begin(event: TouchEvent): void {
    pinch = pan = null;
    if (!may()) return;
    const two = between(event);
    const [one] = event.touches;
    if (two) pinch = { d: two.d, s, x: (two.x - x) / s, y: (two.y - y) / s };
    else if (one && s > 1.001) pan = { x: one.clientX - x, y: one.clientY - y };
  }

  video.addEventListener('touchstart', begin, { passive: true });
  video.addEventListener(
    'touchmove',
    (event) => {
      const two = between(event);
      const [one] = event.touches;
      if (!may()) pinch = pan = null;
      if (pinch && two) {
        s = Math.min(MOST, Math.max(1, (pinch.s * two.d) / pinch.d));
        [x, y] = [two.x - pinch.x * s, two.y - pinch.y * s];
      } else if (pan && one) [x, y] = [one.clientX - pan.x, one.clientY - pan.y];
      else return;
      event.preventDefault();
      settle();
    },
    { passive: false },
  );
  for (const name of ['touchend', 'touchcancel'] as const)
    video.addEventListener(name, (event) => {
      // A finger that stays goes on by itself.
      begin(event);
      if (event.touches.length === 0 && s < LEAST) reset();
    });
  video.addEventListener('dblclick', () => may() && reset());
  return { reset };
}
