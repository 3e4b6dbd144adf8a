/** What a finger does on a meteor: a tap, a hold, or a pull downwards that may take all away. */

const PULL_PX = 8;
const TAP_MS = 600;
const TAP_PX = 20;
/** A pull as far as this part of the window's height closes; a flick does after a few pixels. */
const FAR = 0.18;
const FLICK_PX = 40;
const FLICK_SPEED = 0.5;

export class Press {
  kind: 'press' | 'hold' | 'pull' = 'press';
  /** How far down it is from where it began. */
  down = 0;
  readonly #x: number;
  readonly #y: number;
  readonly #at: number;
  #last: { down: number; at: number };
  /** In pixels a millisecond, over the last two moves. */
  #speed = 0;

  constructor(x: number, y: number, at: number) {
    this.#x = x;
    this.#y = y;
    this.#at = at;
    this.#last = { down: 0, at };
  }

  hold(): void {
    if (this.kind === 'press') this.kind = 'hold';
  }

  move(x: number, y: number, at: number): void {
    this.down = y - this.#y;
    if (at > this.#last.at) {
      this.#speed = (this.down - this.#last.down) / (at - this.#last.at);
      this.#last = { down: this.down, at };
    }
    if (this.down > PULL_PX && Math.abs(x - this.#x) < this.down) this.kind = 'pull';
  }

  /** What the press was, once it is let go. */
  end(x: number, at: number, height: number): 'tap' | 'hold' | 'close' | 'back' | null {
    if (this.kind === 'hold') return 'hold';
    if (this.kind === 'pull')
      return this.down > height * FAR || (this.down > FLICK_PX && this.#speed > FLICK_SPEED)
        ? 'close'
        : 'back';
    return at - this.#at <= TAP_MS && Math.abs(x - this.#x) <= TAP_PX ? 'tap' : null;
  }

  /** The system has taken the finger away. */
  cancel(): 'hold' | 'back' | null {
    return this.kind === 'pull' ? 'back' : this.kind === 'hold' ? 'hold' : null;
  }
}

/** How the whole looks when it is pulled so far down. */
export function pulled(
  down: number,
  height: number,
): Record<'transform' | 'borderRadius' | 'filter' | 'opacity', string> {
  const far = Math.max(0, down);
  const part = Math.min(1, far / (height / 2));
  const blur = 14 * part ** 3;
  return {
    transform: `translateY(${far}px) scale(${(1 - 0.14 * part).toFixed(4)})`,
    borderRadius: `${Math.round(28 * part)}px`,
    filter: blur > 0.15 ? `blur(${blur.toFixed(1)}px)` : 'none',
    opacity: String(1 - 0.65 * part ** 1.4),
  };
}
