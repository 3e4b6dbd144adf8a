/** Paper that is shot up, rains down, and comes to rest on bubbles and on the floor. */
import { clamp } from '../curves.ts';
import type { Luck, Point } from './numbers.ts';
import { colors, disc, type Pen, polyline } from './pen.ts';
import { hit, type Key, type World } from './world.ts';

interface Piece {
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** When it shows and begins to move. */
  readonly delay: number;
  readonly kind: 'rect' | 'ribbon' | 'dot';
  readonly c: string;
  readonly w: number;
  readonly h: number;
  readonly len: number;
  rot: number;
  readonly vr: number;
  /** Paper turns over while it falls. */
  flip: number;
  readonly vf: number;
  sway: number;
  /** It lies on this bubble, or on the floor. */
  on: Key | null;
  dx: number;
  lift: number;
  lie: boolean;
  /** Fell out of the picture. */
  gone: boolean;
  /** Its bubble is out of sight. */
  hide: boolean;
}

interface Options {
  cannons?: number;
  shower?: number;
  showerAt?: number;
  /** Where all cannons stand. Without it they stand in pairs outside the lower corners. */
  from?: Point;
}

const UP = -Math.PI / 2;
const BACK = 'rgba(0,0,0,.18)';

export function confettiSystem(world: World, luck: Luck, options: Options) {
  const { cannons = 60, shower = 70, showerAt = 800, from } = options;
  const { rnd } = luck;
  const { W, H } = world;
  const k = clamp(H / 700, 0.7, 1.3);
  const pieces: Piece[] = [];

  function add(x: number, y: number, vx: number, vy: number, delay: number): void {
    const kind = luck.chance(0.6) ? 'rect' : luck.chance(0.55) ? 'ribbon' : 'dot';
    pieces.push({
      ...{ x, y, vx, vy, delay, kind, c: luck.pick(colors) },
      ...{ w: rnd(6, 10), h: rnd(10, 16), len: rnd(14, 22) },
      ...{
        rot: rnd(0, 6.3),
        vr: rnd(-0.18, 0.18),
        flip: rnd(0, 6.3),
        vf: rnd(0.08, 0.22),
        sway: rnd(0, 6.3),
      },
      ...{ on: null, dx: 0, lift: 0, lie: false, gone: false, hide: false },
    });
  }
  const shoot = (x: number, y: number, angle: number, speed: number, delay: number) =>
    add(x, y, Math.cos(angle) * speed, Math.sin(angle) * speed, delay);

  for (let i = 0; i < cannons; i++)
    if (from) shoot(from.x, from.y, UP + rnd(-0.6, 0.6), rnd(7, 14) * k, rnd(0, 140));
    else {
      shoot(-8, H + 8, UP + rnd(0.18, 0.6), rnd(9, 16) * k, rnd(0, 160));
      shoot(W + 8, H + 8, UP - rnd(0.18, 0.6), rnd(9, 16) * k, rnd(0, 160));
    }
  for (let i = 0; i < shower; i++)
    add(rnd(0, W), rnd(-0.35 * H, -16), rnd(-1, 1), rnd(1, 2.6) * k, showerAt + rnd(0, 600));

  function rest(piece: Piece, y: number): void {
    piece.lie = true;
    piece.y = y;
    piece.rot = (piece.kind === 'ribbon' ? Math.PI / 2 : 0) + rnd(-0.35, 0.35);
  }

  /** What lies on a bubble goes where that goes. */
  function follow(piece: Piece): void {
    const bubble = world.of(piece.on);
    piece.hide = !bubble;
    if (!bubble) return;
    piece.x = bubble.x + Math.min(piece.dx, bubble.w - 3);
    piece.y = bubble.y - piece.lift;
  }

  function fly(piece: Piece, f: number): void {
    const y0 = piece.y;
    const kept = 0.985 ** f;
    piece.vx *= kept;
    piece.vy = Math.min((piece.vy + 0.24 * k * f) * kept, 3 * k);
    piece.sway += 0.06 * f;
    piece.x += (piece.vx + 0.9 * Math.sin(piece.sway)) * f;
    piece.y += piece.vy * f;
    piece.rot += piece.vr * f;
    piece.flip += piece.vf * f;
    if (piece.vy <= 0) return;

    const floor = world.H - 2;
    const bubble = hit(world.list, piece.x, y0, piece.y, 4);
    if (bubble) {
      piece.on = bubble.key;
      piece.dx = piece.x - bubble.x;
      piece.lift = rnd(0.6, 2.2);
      rest(piece, bubble.y - piece.lift);
      world.poke(bubble, { kind: 'bump', args: [0.5], ms: 280 });
    } else if (world.stage && piece.y >= floor) rest(piece, floor - rnd(0, 2.5));
    else piece.gone = piece.y > world.H + 40;
  }

  return {
    step(t: number, f: number): void {
      for (const piece of pieces) {
        if (t < piece.delay || piece.gone) continue;
        if (piece.on !== null) follow(piece);
        else if (!piece.lie) fly(piece, f);
      }
    },

    draw(pen: Pen, t: number, alpha: number): void {
      pen.save();
      pen.globalAlpha = alpha;
      pen.lineWidth = 2.6;
      pen.lineCap = 'round';
      for (const piece of pieces) {
        if (t < piece.delay || piece.gone || piece.hide) continue;
        pen.save();
        pen.translate(piece.x, piece.y);
        drawPiece(pen, piece);
        pen.restore();
      }
      pen.restore();
    },
  };
}

/** Around the pen's own middle. */
function drawPiece(pen: Pen, piece: Piece): void {
  const { kind, lie, rot, flip, w, h, len, c } = piece;
  pen.fillStyle = c;
  pen.strokeStyle = c;
  // What lies is seen from the side.
  if (lie) pen.scale(1, 0.55);
  pen.rotate(rot);
  if (kind === 'ribbon') {
    const wide = lie ? 3 : 4;
    polyline(
      pen,
      WAVE.map((s) => [wide * Math.sin(1.3 * s + flip), (s / 6 - 0.5) * len]),
    );
    pen.stroke();
    return;
  }
  const side = lie ? 1 : Math.cos(flip);
  pen.scale(1, side);
  const paint = () => {
    if (kind === 'dot') disc(pen, 0, 0, w / 2);
    else if (lie) pen.fillRect(-h / 2, -w / 2, h, w);
    else pen.fillRect(-w / 2, -h / 2, w, h);
  };
  paint();
  if (side >= 0) return;
  pen.fillStyle = BACK;
  paint();
}

const WAVE = [0, 1, 2, 3, 4, 5, 6] as const;
