/**
 * Lines painted once, and copied into each frame: their glow is dear. Where one has grown or gone, only that spot is
 * painted again.
 */
import { canvasOf } from '../../renderer/canvas.ts';
import { boxesOf, drawLine, type Frame, type Line } from './line.ts';

const same = (a: Frame | null, b: Frame): boolean =>
  a !== null && a.x === b.x && a.y === b.y && a.w === b.w && a.h === b.h;

const touch = (a: Frame, b: Frame): boolean =>
  a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;

interface Painted {
  boxes: Frame[];
  /** How many of its numbers are painted. */
  length: number;
}

export class Sheet {
  readonly #pen = canvasOf(1, 1).pen;
  readonly #painted = new Map<Line, Painted>();
  /** Where the picture lay when they were painted, and when they were last asked for. */
  #frame: Frame | null = null;
  #asked: Frame | null = null;
  #ratio = 1;

  /** These lines and no others. */
  holds(lines: readonly Line[]): boolean {
    return lines.length === this.#painted.size && lines.every((line) => this.#painted.has(line));
  }

  /**
   * Holds these lines from now on, for a surface that has `ratio` pixels for one of the page's. Answers the spots
   * that have changed, null for all of it.
   */
  follow(
    lines: readonly Line[],
    surface: HTMLCanvasElement,
    frame: Frame,
    ratio: number,
  ): readonly Frame[] | null {
    const mine = this.#pen.canvas;
    if (lines.length === 0) {
      if (this.#painted.size === 0) return [];
      // A large window's sheet takes many megabytes.
      this.#begin({ width: 1, height: 1 }, frame, ratio);
      return null;
    }
    const resized = mine.width !== surface.width || mine.height !== surface.height || ratio !== this.#ratio;
    const changed =
      !this.holds(lines) || lines.some((line) => this.#painted.get(line)?.length !== line.pts.length);
    const rests = same(this.#asked, frame);
    const moved = !same(this.#frame, frame);
    this.#asked = frame;
    if (resized || (moved && (rests || changed))) this.#begin(surface, frame, ratio);
    const spots = same(this.#frame, frame) ? this.#paint(lines, frame) : [];
    return resized || moved ? null : spots;
  }

  /** While the picture moves the lines move along, a little soft until it rests. */
  copy(pen: CanvasRenderingContext2D, to: Frame, alpha = 1): void {
    const from = this.#frame;
    if (this.#painted.size === 0 || !from) return;
    const { canvas } = this.#pen;
    const [kx, ky] = [to.w / from.w, to.h / from.h];
    const [width, height] = [(canvas.width / this.#ratio) * kx, (canvas.height / this.#ratio) * ky];
    pen.globalAlpha = alpha;
    pen.drawImage(canvas, to.x - from.x * kx, to.y - from.y * ky, width, height);
    pen.globalAlpha = 1;
  }

  #begin({ width, height }: { width: number; height: number }, frame: Frame, ratio: number): void {
    // A new size also wipes the canvas, and the same one does as well.
    Object.assign(this.#pen.canvas, { width, height });
    this.#pen.scale(ratio, ratio);
    this.#painted.clear();
    this.#frame = frame;
    this.#ratio = ratio;
  }

  #paint(lines: readonly Line[], frame: Frame): Frame[] {
    const spots: Frame[] = [];
    const stay = new Set(lines);
    for (const [line, { boxes }] of [...this.#painted]) {
      if (stay.has(line)) continue;
      this.#painted.delete(line);
      spots.push(...boxes);
      for (const box of boxes) this.#again(box, frame);
    }
    for (const line of lines) {
      const { length } = line.pts;
      const painted = this.#painted.get(line);
      if (!painted) {
        drawLine(this.#pen, line, frame, this.#ratio);
        const boxes = boxesOf(line, frame);
        spots.push(...boxes);
        this.#painted.set(line, { boxes, length });
      } else if (painted.length !== length) {
        // The curve's last bends change with the point that follows them.
        const grown = boxesOf(line, frame, painted.length / 2 - 3);
        painted.boxes.push(...grown);
        painted.length = length;
        spots.push(...grown);
        for (const box of grown) this.#again(box, frame);
      }
    }
    return spots;
  }

  #again(box: Frame, frame: Frame): void {
    const pen = this.#pen;
    pen.save();
    pen.beginPath();
    pen.rect(box.x, box.y, box.w, box.h);
    pen.clip();
    pen.clearRect(box.x, box.y, box.w, box.h);
    for (const [line, { boxes }] of this.#painted)
      if (boxes.some((one) => touch(one, box))) drawLine(pen, line, frame, this.#ratio);
    pen.restore();
  }
}
