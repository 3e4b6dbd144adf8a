/** Particles over the whole window, drawn on a canvas of their own for as long as any of them lives. */
import { canvasOf } from '../../renderer/canvas.ts';
import { Emoji3D } from '../../renderer/emoji-index.ts';
import { everyFrame } from '../ui/index.ts';
import { type Effect, type Particle, particles } from './particles.ts';

const LONGEST_MS = 2100;
/** After a pause of the page nothing jumps. */
const LONGEST_STEP = 34;
const FADE_IN_MS = 120;
const SHARPEST = 2;

type Pen = CanvasRenderingContext2D;

const pictures = new Map<string, HTMLImageElement>();

/** A small picture, kept for the next burst. It may not be there in the first frames. */
function pictureOf(key: string): HTMLImageElement {
  const known = pictures.get(key);
  if (known) return known;
  const picture = new Image();
  picture.src = Emoji3D.pic(key);
  pictures.set(key, picture);
  return picture;
}

export function burst(st: Element, effect: Effect, key: string): void {
  const box = st.getBoundingClientRect();
  const from = { x: box.left + box.width / 2, y: box.top + box.height / 2, w: box.width };
  const flying = particles(effect, from, key);
  const ratio = Math.min(SHARPEST, devicePixelRatio || 1);
  const { canvas, pen } = canvasOf(Math.round(innerWidth * ratio), Math.round(innerHeight * ratio));
  canvas.className = 'emo-burst';
  document.body.append(canvas);

  const begin = performance.now();
  let last = begin;
  let alive = true;
  everyFrame(
    () => {
      const now = performance.now();
      const passed = Math.min(LONGEST_STEP, now - last);
      last = now;
      pen.resetTransform();
      pen.clearRect(0, 0, canvas.width, canvas.height);
      alive = false;
      for (const particle of flying) {
        const age = now - begin - particle.delay;
        if (age > particle.life) continue;
        alive = true;
        if (age < 0) continue;
        move(particle, passed);
        pen.setTransform(ratio, 0, 0, ratio, particle.x * ratio, particle.y * ratio);
        draw(pen, particle, age);
      }
      alive &&= now - begin < LONGEST_MS;
      if (!alive) canvas.remove();
    },
    () => alive,
  )();
}

function move(particle: Particle, passed: number): void {
  const kept = particle.drag ** passed;
  particle.vx *= kept;
  particle.vy = particle.vy * kept + particle.g * passed;
  particle.x += particle.vx * passed;
  particle.y += particle.vy * passed;
  particle.angle += particle.turn * passed;
  particle.flip += particle.flipping * passed;
}

/** Draws a particle around the pen's own middle. */
function draw(pen: Pen, particle: Particle, age: number): void {
  const { look, size, height, phase } = particle;
  const done = age / particle.life;
  pen.globalAlpha = Math.max(0, Math.min(1, age / FADE_IN_MS) * (1 - done ** 2.2));
  pen.globalCompositeOperation = look === 'ember' || look === 'star' ? 'lighter' : 'source-over';
  pen.fillStyle = particle.colour;
  switch (look) {
    case 'paper':
      pen.rotate(particle.angle);
      pen.scale(Math.cos(particle.flip), 1);
      pen.fillRect(-size / 2, -height / 2, size, height);
      return;
    case 'dot':
      disc(pen, 0.6 * height);
      return;
    case 'ember': {
      pen.translate(3 * Math.sin(age / 140 + phase), 0);
      const radius = 2.4 * size * (1 - 0.6 * done);
      const glow = pen.createRadialGradient(0, 0, 0, 0, 0, radius);
      glow.addColorStop(0, 'rgb(255 240 180)');
      glow.addColorStop(0.35, 'rgb(255 150 40 / 85%)');
      glow.addColorStop(1, 'rgb(255 60 0 / 0%)');
      pen.fillStyle = glow;
      disc(pen, radius);
      return;
    }
    case 'star':
      pen.rotate(particle.angle);
      pen.fillStyle = 'rgb(255 244 200 / 95%)';
      star(pen, size * (0.6 + 0.4 * Math.sin(done * Math.PI)));
      return;
    default: {
      const picture = pictureOf(look.key);
      if (!picture.complete || !picture.naturalWidth) return;
      const side = size * (done < 0.15 ? 0.6 + 0.4 * (done / 0.15) : 1);
      pen.translate(Math.sin(age / 260 + phase) * particle.sway * 40, 0);
      pen.rotate(particle.angle);
      pen.drawImage(picture, -side / 2, -side / 2, side, side);
    }
  }
}

function disc(pen: Pen, radius: number): void {
  pen.beginPath();
  pen.arc(0, 0, radius, 0, 2 * Math.PI);
  pen.fill();
}

/** Four long points. */
function star(pen: Pen, radius: number): void {
  pen.beginPath();
  for (let corner = 0; corner < 8; corner++) {
    const r = corner % 2 ? 0.22 * radius : radius;
    const angle = (corner * Math.PI) / 4;
    pen.lineTo(Math.cos(angle) * r, Math.sin(angle) * r);
  }
  pen.fill();
}
