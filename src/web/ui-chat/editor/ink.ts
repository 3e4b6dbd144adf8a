/** The strokes over the photo. */
import type { Held, Point } from '../../ui/index.ts';
import { drawStroke, type Stroke } from './drawing.ts';

/** Enough for every eye, and a third of the memory of the finest screens. */
const RATIO = 3;
/** Points nearer than that add nothing. */
const NEAR_PX = 1.5;

interface Ink {
  readonly strokes: readonly Stroke[];
  /** The photo is shown at another size. */
  layout(width: number, height: number): void;
  begin(pen: Pick<Stroke, 'color' | 'w'>, at: Point): Held;
  /** Takes the last stroke away. */
  undo(): void;
}

/** `done` is called after each stroke. */
export function startInk(
  canvas: HTMLCanvasElement,
  placeOf: (event: PointerEvent) => Point,
  done: () => void,
): Ink {
  const strokes: Stroke[] = [];
  const pen = canvas.getContext('2d');
  let width = 1;
  let height = 1;

  function paint(): void {
    if (!pen) return;
    pen.clearRect(0, 0, width, height);
    for (const stroke of strokes) drawStroke(pen, stroke, width, height);
  }

  return {
    strokes,
    layout(wide, high) {
      [width, height] = [wide, high];
      const ratio = Math.min(RATIO, devicePixelRatio || 1);
      canvas.width = width * ratio;
      canvas.height = height * ratio;
      pen?.scale(ratio, ratio);
      paint();
    },
    begin(look, { x, y }) {
      const stroke: Stroke = { ...look, pts: [[x, y]] };
      strokes.push(stroke);
      paint();
      return {
        move(event) {
          const { pts } = stroke;
          // A quick hand has been to more places than the screen was drawn meanwhile.
          const passed = event.getCoalescedEvents?.() ?? [];
          for (const one of passed.length ? passed : [event]) {
            const { x, y } = placeOf(one);
            const [lastX = 0, lastY = 0] = pts.at(-1) ?? [];
            if (Math.hypot((x - lastX) * width, (y - lastY) * height) >= NEAR_PX) pts.push([x, y]);
          }
          paint();
        },
        end: done,
      };
    },
    undo() {
      strokes.pop();
      paint();
    },
  };
}
