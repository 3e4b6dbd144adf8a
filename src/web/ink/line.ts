/** One drawn line, and how it glows. */
import { traceHand } from '../../renderer/curves.ts';
import { css, mixed, rgb } from './colours.ts';
import type { Grains } from './grains.ts';

/** Where the shared picture lies on the surface, in the page's pixels. */
export interface Frame {
  readonly x: number;
  readonly y: number;
  readonly w: number;
  readonly h: number;
}

export interface Line {
  readonly color: string;
  /** As a share of the picture's width. */
  readonly w: number;
  /** x, y, x, y … as shares of the picture. */
  readonly pts: number[];
  /** When it was finished; 0 while it is being drawn. */
  ended: number;
  /** When its last piece came. */
  touched: number;
  dust: Dust | null;
}

export interface Dust extends Grains {
  readonly t0: number;
  /** The picture's size when the line crumbled. */
  readonly w: number;
  readonly h: number;
}

const THINNEST = 2.5;
const WHITE = [1, 1, 1] as const;
/** The glow's reach, in widths of the line. */
const GLOW = 2.2;

export const widthOf = ({ w }: Pick<Line, 'w'>, frame: Frame): number => Math.max(THINNEST, w * frame.w);

/** `ratio`: the canvas's pixels for one of the page's, which the glow doesn't follow by itself. */
export function drawLine(pen: CanvasRenderingContext2D, line: Line, frame: Frame, ratio: number): void {
  const { pts, color } = line;
  if (pts.length === 0) return;
  const width = widthOf(line, frame);
  const path = new Path2D();
  traceHand(path, pts.length / 2, (i) => [
    frame.x + (pts[2 * i] as number) * frame.w,
    frame.y + (pts[2 * i + 1] as number) * frame.h,
  ]);
  const tone = rgb(color);
  pen.lineCap = pen.lineJoin = 'round';
  pen.shadowColor = css(tone, 0.85);
  pen.shadowBlur = GLOW * width * ratio;
  pen.strokeStyle = css(tone);
  pen.lineWidth = width;
  pen.stroke(path);
  pen.shadowBlur = 0;
  pen.shadowColor = 'transparent';
  pen.strokeStyle = css(mixed(tone, WHITE, 0.55), 0.9);
  pen.lineWidth = Math.max(1, 0.38 * width);
  pen.stroke(path);
}

/** Points in one box: a long line is mostly air between them. */
const RUN = 24;

/** All that a line colours from its point `from` on, its glow included. */
export function boxesOf({ pts, w }: Line, frame: Frame, from = 0): Frame[] {
  const around = (0.5 + 1.5 * GLOW) * widthOf({ w }, frame) + 1;
  const boxes: Frame[] = [];
  for (let start = Math.max(0, from); start === 0 || start < pts.length / 2 - 1; start += RUN) {
    const run = pts.slice(2 * start, 2 * (start + RUN + 1));
    const xs = run.filter((_, i) => i % 2 === 0).map((x) => frame.x + x * frame.w);
    const ys = run.filter((_, i) => i % 2 === 1).map((y) => frame.y + y * frame.h);
    const [x, y] = [Math.floor(Math.min(...xs) - around), Math.floor(Math.min(...ys) - around)];
    boxes.push({
      ...{ x, y },
      w: Math.ceil(Math.max(...xs) + around) - x,
      h: Math.ceil(Math.max(...ys) + around) - y,
    });
  }
  return boxes;
}
