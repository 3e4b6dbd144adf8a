/** The sun comes out over the bubbles, the sea laps at the bottom, and a ball hops from one bubble to the next. */
import { clamp } from '../../curves.ts';
import { fade, inOut, outCubic, type Point, span } from '../numbers.ts';
import { disc, img, linear, lit, type Pen, polyline, ROUND, radial, shape } from '../pen.ts';
import { beachBall } from '../props.ts';
import type { SceneMaker } from '../scene.ts';
import { type Bubble, hit } from '../world.ts';

/**
 * Milliseconds into the scene at which the ball is thrown.
 */
const BALL_FROM = 800;
const GLINT_MS = 700;
const GLINT_EVERY = 2200;
const CLEAR = 'rgba(255,255,255,0)';
const UMBRELLA = '\u26f1\ufe0f';

export const sun: SceneMaker = (world, { luck, pic }) => {
  const { rnd } = luck;
  const m = Math.min(world.W, world.H);
  const R = clamp(0.12 * m, 28, 50);
  const radius = clamp(0.05 * m, 15, 24);
  const [crab, umbrella, palm, cool] = [pic('🦀'), pic(UMBRELLA), pic('🌴'), pic('😎')];
  // Places are parts of the beach's width and depth, so the grains stay spread over the sand as it
  // rises or the window changes.
  const grains = Array.from({ length: 60 }, () => ({ u: rnd(0, 1), v: rnd(0, 1), r: rnd(0.6, 1.5) }));
  // Stays undefined until the first draw at or after BALL_FROM, so the ball is aimed at the
  // bubbles as they stand then.
  let ball: { x: number; y: number; vx: number; vy: number; angle: number } | undefined;

  /** Light over everything, in beams that sway. */
  function shine(pen: Pen, at: Point, t: number): void {
    const { W, H, dark } = world;
    // The window's diagonal, so that glow and beams reach the far corner whatever its proportions.
    const D = Math.hypot(W, H);
    const [near, far] = dark
      ? ['rgba(255,186,80,.3)', 'rgba(255,160,60,.12)']
      : ['rgba(255,196,90,.26)', 'rgba(255,170,60,.1)'];
    const { x, y } = at;
    pen.fillStyle = radial(pen, x, y, R, 1.05 * D, [0, near], [0.45, far], [1, 'rgba(255,160,60,0)']);
    pen.fillRect(0, 0, W, H);
    for (let i = 0; i < 5; i++) {
      // With y pointing down, the five beams run from about 101 to 162 degrees, down and to the
      // left, as the sun stands in the upper right corner. Each sways in its own phase.
      const a = Math.PI * (0.56 + 0.085 * i) + 0.03 * Math.sin(t / 1900 + 1.7 * i);
      const half = i % 2 ? 0.046 : 0.028;
      const [tx, ty] = [x + Math.cos(a) * 0.96 * D, y + Math.sin(a) * 0.96 * D];
      pen.fillStyle = linear(pen, [x, y, tx, ty], [0, 'rgba(255,240,180,.3)'], [1, 'rgba(255,240,180,0)']);
      polyline(pen, [
        [x, y],
        [x + Math.cos(a - half) * 1.2 * D, y + Math.sin(a - half) * 1.2 * D],
        [x + Math.cos(a + half) * 1.2 * D, y + Math.sin(a + half) * 1.2 * D],
      ]);
      pen.fill();
    }
  }

  /** A bubble's edge towards the sun is warm, and now and then a glint runs over it. */
  function warm(pen: Pen, bubble: Bubble, at: Point, t: number, dur: number): void {
    const { x, y, w, h } = bubble;
    const right = x + w;
    pen.save();
    shape(pen, bubble);
    pen.clip();
    // The gradient runs from the upper right corner, the one nearest the sun, down to the left.
    const warmth = [right, y, right - Math.min(w, 140), y + Math.min(h, 70)] as const;
    pen.fillStyle = linear(pen, warmth, [0, 'rgba(255,232,160,.55)'], [1, 'rgba(255,232,160,0)']);
    pen.fillRect(x, y, w, h);
    // Bubbles further from the sun glint later, by 1.1 ms a pixel: one 200 pixels away begins at
    // 1220 ms, so the light seems to spread outwards.
    const since = t - 1000 - 1.1 * Math.hypot(right - at.x, y - at.y);
    // Passes 0 to 1 in the first 700 ms of each 2200 ms round; above 1 the bubble waits for the
    // next.
    const phase = (since % GLINT_EVERY) / GLINT_MS;
    if (since > 0 && t < dur - 500 && phase <= 1) {
      // Moves the strip from 30 pixels beyond the right side to 30 beyond the left. It is made
      // taller than the bubble so that its tilted ends stay out of sight.
      pen.translate(right + 30 - phase * (w + 60), y + h / 2);
      pen.rotate(0.45);
      pen.fillStyle = linear(pen, [-16, 0, 16, 0], [0, CLEAR], [0.5, 'rgba(255,255,255,.6)'], [1, CLEAR]);
      pen.fillRect(-16, -h - 60, 32, 2 * h + 120);
    }
    pen.restore();

    pen.save();
    // Multiplied, not set, so the scene's own fade still counts. The clip has been lifted by now,
    // which lets the outer half of the line show.
    pen.globalAlpha *= 0.55;
    shape(pen, bubble, 0.5);
    pen.strokeStyle = 'rgba(255,214,120,.9)';
    pen.lineWidth = 1.2;
    pen.stroke();
    pen.restore();
  }

  // Draws water, sand, foam and the things on the beach, in that order. base is the height of the
  // sand's edge, and up says how far the beach has risen, from 0 to 1.
  function beach(pen: Pen, base: number, sandH: number, up: number, t: number, dur: number): void {
    const { W, H } = world;
    const edge = (x: number) => base + 2.5 * Math.sin(x / 46 + t / 1400);
    // A point every 8 pixels, with the last past the right edge: a width of 400 gives 52 points,
    // up to x 408, so no gap is left there.
    const along = (y: (x: number) => number) =>
      Array.from({ length: Math.floor(W / 8) + 2 }, (_, i) => [8 * i, y(8 * i)] as const);
    const ground = (lift: number) => {
      polyline(pen, [[0, H], ...along((x) => edge(x) - lift), [W + 8, H]]);
      pen.fill();
    };
    pen.fillStyle = 'rgba(40,180,215,.55)';
    // The water is the same shape raised by up to 7 pixels; the sand drawn over it leaves just
    // that strip to be seen.
    ground(7 * up);
    pen.fillStyle = linear(pen, [0, base, 0, H], [0, '#f7dfa6'], [1, '#e9bd77']);
    ground(0);

    const tide = (Math.sin(t / 700) + 1) / 2;
    polyline(
      pen,
      along((x) => edge(x) + 2 + 7 * tide * up + 1.2 * Math.sin(x / 18 + t / 300)),
    );
    pen.strokeStyle = 'rgba(255,255,255,.95)';
    pen.lineWidth = 3;
    pen.lineCap = 'round';
    pen.stroke();

    pen.fillStyle = 'rgba(150,100,45,.35)';
    for (const { u, v, r } of grains) {
      const y = base + 12 + v * (H - base - 12);
      // While less than 12 pixels of sand show, the places fall at or below the bottom, and no
      // grain is drawn.
      if (y < H) disc(pen, u * W, y, r);
    }

    const es = 1.5 * sandH;
    img(pen, umbrella, 0.13 * W, base - 0.3 * es, es, -0.08);
    img(pen, palm, 0.88 * W, base - 0.45 * es, 1.25 * es, 0.04 + 0.03 * Math.sin(t / 900));
    const walk = span(t, 1400, dur - 600);
    // The crab goes from just outside the right edge to just outside the left, and is drawn only
    // on its way.
    if (walk > 0 && walk < 1)
      img(
        pen,
        crab,
        W * (1.05 - 1.1 * walk),
        base + 0.42 * sandH - 2 * Math.abs(Math.sin(t / 90)),
        Math.max(22, 0.7 * sandH),
        0.12 * Math.sin(t / 120),
      );
  }

  // Aims at a bubble between 15 and 70 percent of the height, or at 0.35 of the width if there is
  // none. The ball starts above the window and heads for the wider side, which leaves it more
  // bubbles to cross.
  function throwBall() {
    const { W, H } = world;
    const under = luck.pick(world.list.filter(({ y }) => y > 0.15 * H && y < 0.7 * H));
    const x = under ? under.x + under.w / 2 : 0.35 * W;
    return { x, y: -radius, vx: rnd(1.3, 2.2) * (x < W / 2 ? 1 : -1), vy: 0, angle: 0 };
  }

  // Moves the ball one step, then lets it bounce off a bubble or else the floor, and only while it
  // falls, so it can rise through bubbles. In the last 1600 ms the side walls no longer apply and
  // it is pushed out by the nearer side.
  function bounce(one: NonNullable<typeof ball>, floor: number, t: number, f: number, dur: number): void {
    const { W } = world;
    const y0 = one.y;
    one.vy += 0.4 * f;
    one.x += one.vx * f;
    one.y += one.vy * f;
    one.angle += (one.vx / radius) * f;
    if (one.vy > 0) {
      const bubble = hit(world.list, one.x, y0 + radius, one.y + radius, 0);
      if (bubble) {
        one.y = bubble.y - radius;
        // Holds the rebound between 6 and 10: a fall at 5 still gives 6, one at 14 gives 10, so
        // the ball neither dies down nor flies off.
        one.vy = -clamp(0.85 * one.vy, 6, 10);
        world.poke(bubble, { kind: 'squish', ms: 380 });
      } else if (one.y + radius >= floor) {
        one.y = floor - radius;
        one.vy = -Math.max(5.5, 0.7 * one.vy);
      }
    }
    // At last nothing holds it, and it leaves.
    if (t >= dur - 1600) one.vx += (one.x < W / 2 ? -0.12 : 0.12) * f;
    else if (one.x < radius) {
      one.x = radius;
      // The sign is set, not flipped, so a ball already heading inwards is not turned back into
      // the wall.
      one.vx = Math.abs(one.vx);
    } else if (one.x > W - radius) {
      one.x = W - radius;
      one.vx = -Math.abs(one.vx);
    }
  }

  // Moves the pen's zero point to the sun's centre and does not put it back; the caller has to
  // save and restore around it.
  function drawSun(pen: Pen, { x, y }: Point, t: number): void {
    pen.translate(x, y);
    pen.fillStyle = radial(
      pen,
      0,
      0,
      0.5 * R,
      3 * R,
      [0, 'rgba(255,246,200,.9)'],
      [1, 'rgba(255,246,200,0)'],
    );
    pen.fillRect(-3.1 * R, -3.1 * R, 6.2 * R, 6.2 * R);

    pen.fillStyle = 'rgba(255,200,60,.6)';
    for (let i = 0; i < 14; i++) {
      const a = (ROUND * i) / 14 + t / 3800;
      // Long and short rays alternate, 1.95 and 1.5 times R, and each pulses a little out of step
      // with the next.
      const tip = R * (i % 2 ? 1.5 : 1.95) * (1 + 0.05 * Math.sin(t / 300 + i));
      polyline(pen, [
        [Math.cos(a - 0.1) * 1.02 * R, Math.sin(a - 0.1) * 1.02 * R],
        [Math.cos(a + 0.1) * 1.02 * R, Math.sin(a + 0.1) * 1.02 * R],
        [Math.cos(a) * tip, Math.sin(a) * tip],
      ]);
      pen.fill();
    }

    pen.fillStyle = lit(pen, R, [-0.3 * R, -0.3 * R], [0, '#fffbe3'], [0.65, '#ffe066'], [1, '#ffbf2e']);
    disc(pen, 0, 0, R);
    img(pen, cool, 0, 0.04 * R, 1.75 * R, 0.06 * Math.sin(t / 700), span(t, 500, 900));
  }

  return {
    dur: 5400,
    pics: [crab, umbrella, palm, cool],
    draw(pen, t, f, dur) {
      const { W, H } = world;
      const alpha = fade(t, dur, 1, 700);
      const inn = outCubic(span(t, 0, 1000));
      // Starts at 2.6 R and shrinks to 0, so the sun slides in diagonally from outside the upper
      // right corner.
      const away = 2.6 * R * (1 - inn);
      const at = { x: W - 1.15 * R + away, y: 1.15 * R - away };
      pen.save();
      pen.globalAlpha = alpha * inn;
      shine(pen, at, t);
      for (const bubble of world.list) warm(pen, bubble, at, t, dur);
      pen.restore();

      // The beach rises from 300 to 1200 ms and sinks again in the last second; the product lets
      // one value serve both.
      const up = outCubic(span(t, 300, 1200)) * (1 - inOut(span(t, dur - 1000, dur - 250)));
      const sandH = Math.min(46, 0.09 * H);
      const base = H - sandH * up;
      pen.save();
      pen.globalAlpha = alpha;
      if (up > 0) beach(pen, base, sandH, up, t, dur);
      pen.restore();

      if (t >= BALL_FROM) {
        ball ??= throwBall();
        // The ball bounces on the sand only once it is more than half up, else on the window's
        // bottom edge.
        bounce(ball, (up > 0.5 ? base : H) - 2, t, f, dur);
        beachBall(pen, ball.x, ball.y, radius, ball.angle, alpha);
      }

      pen.save();
      pen.globalAlpha = alpha;
      // Drawn last, so the sun covers its own beams and the ball.
      drawSun(pen, at, t);
      pen.restore();
    },
  };
};
