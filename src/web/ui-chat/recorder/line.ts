/** The moving line of a recording: its last moments, the newest at the end of the line. */
import { rtl } from '../../../shared/i18n/index.ts';

const BAR = 2.6;
const EVERY = 4.5;
const LEAST = 3;
const JUDGED = 150;
const QUIET = 0.025;

export function drawLine(canvas: HTMLCanvasElement, levels: readonly number[], paused: boolean): void {
  const pen = canvas.getContext('2d');
  const { clientWidth: width, clientHeight: height } = canvas;
  if (!pen || !width) return;
  const ratio = devicePixelRatio;
  const [w, h] = [Math.round(width * ratio), Math.round(height * ratio)];
  if (canvas.width !== w || canvas.height !== h) Object.assign(canvas, { width: w, height: h });
  pen.setTransform(ratio, 0, 0, ratio, 0, 0);
  pen.clearRect(0, 0, width, height);
  pen.fillStyle = getComputedStyle(canvas).getPropertyValue(paused ? '--ink-3' : '--accent');
  const loudest = Math.max(QUIET, ...levels.slice(-JUDGED));
  const fits = Math.floor(width / EVERY);
  for (let i = 0; i < Math.min(fits, levels.length); i++) {
    const level = levels[levels.length - 1 - i] ?? 0;
    const tall = Math.max(LEAST, Math.min(1, Math.sqrt(level / loudest)) * (height - 4));
    const x = i * EVERY;
    pen.globalAlpha = 1 - (0.65 * i) / fits;
    pen.beginPath();
    pen.roundRect(rtl ? x : width - BAR - x, (height - tall) / 2, BAR, tall, BAR / 2);
    pen.fill();
  }
}
