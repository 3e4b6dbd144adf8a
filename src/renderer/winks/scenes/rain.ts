/** Rain that splashes on the bubbles, beads on them and runs off their sides; lightning strikes the highest. */
import { clamp } from '../../curves.ts';
import { bury, fade, inOut, outBack, outCubic, type Point, span } from '../numbers.ts';
import { disc, linear, type Pen, polyline, ROUND, shape } from '../pen.ts';
import { puff } from '../props.ts';
import type { SceneMaker } from '../scene.ts';
import { type Bubble, hit, type Key } from '../world.ts';

interface Drop {
  x: number;
  y: number;
  readonly speed: number;
  readonly length: number;
  readonly opacity: number;
  readonly width: number;
}

interface Ring {
  /** On a bubble, counted from its left side; else on the floor. */
  readonly on: Key | null;
  /**
   * Pixels from the bubble's left side when on is set, so the ring travels with the bubble;
   * otherwise a place on the canvas.
   */
  readonly x: number;
  r: number;
  life: number;
}

interface Bit {
  x: number;
  y: number;
  readonly vx: number;
  vy: number;
  life: number;
}

interface Bead {
  /** Its place as parts of the bubble's width and height. */
  readonly u: number;
  readonly v: number;
  readonly r: number;
  readonly since: number;
}

interface Drip {
  readonly on: Key;
  readonly left: boolean;
  /**
   * Progress from 0 at the top of the side to 1 at its lower end.
   */
  done: number;
  readonly rate: number;
}

/**
 * For this long before the end, drops that land are not sent down again, so the rain thins out
 * while the scene fades.
 */
const DRY_MS = 800;
/**
 * Pixels sideways for each pixel down: a drop falling 20 moves 2.4 to the right. The streak is
 * drawn with the same slant, so it lies along its path.
 */
const SLANT = 0.12;
/**
 * Start times in milliseconds, also used as keys for the bolts, so they must differ. The first
 * flash lasts until 1560, so the second begins within it.
 */
const FLASHES = [1300, 1460, 3000] as const;
const FLASH_MS = 260;
const BOLT_MS = 170;
/**
 * Limits tested where splashes add things. Finished drips stay in their list and count, so 16 is
 * the total for a scene. Sparks of a strike and falling drips join bits without this test.
 */
const MOST = { rings: 240, bits: 300, drips: 16 } as const;
/** Lower bubbles have no side to run down. */
const DRIP_HEIGHT = 28;

export const rain: SceneMaker = (world, { luck }) => {
  const { rnd } = luck;
  // The size at the making serves only to lay out drops and clouds; drawing reads world.W and
  // world.H again and so follows a resize.
  const { W: W0, H: H0, dark } = world;
  const k = clamp(H0 / 700, 0.8, 1.3);
  // The number grows with the width up to a limit: 120 drops at 400 pixels, 192 from 640 on. They
  // start spread over a full height above the window, so they do not arrive all at once.
  const drops = Array.from({ length: Math.round(120 * Math.min(1.6, W0 / 400)) }, (): Drop => {
    const [x, y, speed] = [rnd(-0.1 * W0, W0), rnd(-H0, 0), rnd(13, 20) * k];
    return { x, y, speed, length: rnd(12, 24) * k, opacity: rnd(0.4, 0.85), width: rnd(1.1, 1.9) };
  });
  const clouds = Array.from({ length: 6 }, (_, i) => {
    const [x, y] = [(i / 5) * W0 + rnd(-16, 16), rnd(10, 28)];
    return { x, y, w: Math.min(170, rnd(0.24 * W0, 0.34 * W0)), speed: rnd(0.1, 0.3) };
  });
  const rings: Ring[] = [];
  const bits: Bit[] = [];
  const beads = new Map<Key, Bead[]>();
  const drips: Drip[] = [];
  // The path of each flash is random, so it is kept here once made; otherwise the bolt would
  // change shape at each draw.
  const bolts = new Map<number, Point[]>();
  const ink = dark ? '#cfe2ff' : '#4f78b3';

  // Leaves a ring and two bits where a drop lands, and wets the bubble if there is one. Above the
  // limits the splash is left out, but the bubble still gets wet.
  function splash(x: number, y: number, bubble: Bubble | undefined, t: number): void {
    const on = bubble?.key ?? null;
    if (rings.length < MOST.rings) rings.push({ on, x: x - (bubble?.x ?? 0), r: 1, life: 1 });
    if (bits.length < MOST.bits)
      for (let i = 0; i < 2; i++) bits.push({ x, y: y - 1, vx: rnd(-1.6, 1.6), vy: rnd(-2.6, -1), life: 1 });
    if (bubble) wet(bubble, x, t);
  }

  // May add a bead, and a drip if the drop fell within 18 pixels of a side. Larger bubbles hold
  // more beads, up to 14: one of 120 by 60 takes 3 + 8 = 11.
  function wet({ key, x: left, w, h }: Bubble, x: number, t: number): void {
    const own = beads.get(key) ?? [];
    // A new array has to be put into the map before beads are pushed, or they would be lost after
    // this call.
    beads.set(key, own);
    if (luck.chance(0.5) && own.length < Math.min(14, 3 + (w * h) / 900))
      own.push({ u: rnd(0.06, 0.94), v: rnd(0.15, 0.85), r: rnd(1.4, 3), since: t });
    const aside = Math.min(x - left, left + w - x);
    if (aside < 18 && h > DRIP_HEIGHT && drips.length < MOST.drips && luck.chance(0.5))
      drips.push({ on: key, left: x < left + w / 2, done: 0, rate: rnd(0.008, 0.016) });
  }

  // Draws the cold sheen and the beads inside the bubble's outline. The clip keeps beads near a
  // corner from spilling out, and the restore at the end of each turn lifts it for the next
  // bubble.
  function drawWet(pen: Pen, t: number, alpha: number): void {
    const sheen = 0.35 * alpha * span(t, 300, 1500);
    for (const bubble of world.list) {
      const own = beads.get(bubble.key) ?? [];
      if (!sheen && !own.length) continue;
      const { x, y, w, h } = bubble;
      pen.save();
      shape(pen, bubble);
      pen.clip();
      const cold = 'rgba(220,235,255,';
      const edge = y + Math.min(14, 0.4 * h);
      // Past its last stop a gradient keeps that stop's colour, here fully transparent, so filling
      // the whole bubble tints only the strip at the top.
      pen.fillStyle = linear(pen, [0, y, 0, edge], [0, `${cold}${sheen.toFixed(3)})`], [1, `${cold}0)`]);
      pen.fillRect(x, y, w, h);
      pen.globalAlpha = alpha;
      for (const { u, v, r, since } of own)
        drawBead(pen, x + u * w, y + v * h, r * outBack(span(t, since, since + 200)));
      pen.restore();
    }
  }

  // Moves one drop and draws its streak. A drop that lands splashes and starts again above the
  // window while wetting is true; afterwards it is parked far below. The old height y0 is passed
  // to hit so that a step longer than a bubble's edge still counts.
  function fall(pen: Pen, drop: Drop, t: number, f: number, alpha: number, wetting: boolean): void {
    const { W, H } = world;
    const { speed, length } = drop;
    const y0 = drop.y;
    drop.y += speed * f;
    drop.x += SLANT * speed * f;
    const bubble = hit(world.list, drop.x, y0, drop.y, 1);
    if (bubble || drop.y > H - 2) {
      if (wetting) {
        splash(drop.x, bubble?.y ?? H - 2, bubble, t);
        drop.x = rnd(-0.1 * W, W);
        drop.y = rnd(-90, -10);
      } else drop.y = 9 * H;
    }
    // Parked drops stop here and cost no drawing.
    if (drop.y > H + 20) return;
    pen.globalAlpha = alpha * drop.opacity;
    pen.lineWidth = drop.width;
    pen.beginPath();
    pen.moveTo(drop.x, drop.y);
    pen.lineTo(drop.x - SLANT * length, drop.y - length);
    pen.stroke();
  }

  function drawRings(pen: Pen, f: number, alpha: number): void {
    pen.lineWidth = 1;
    for (const ring of rings) {
      ring.r += 0.8 * f;
      ring.life -= 0.06 * f;
      const bubble = world.of(ring.on);
      // A ring on a hidden bubble goes on ageing but is not drawn, so it does not jump to the
      // floor.
      if (ring.life <= 0 || (ring.on !== null && !bubble)) continue;
      pen.globalAlpha = alpha * ring.life * 0.75;
      pen.beginPath();
      // On a bubble's edge half of it is seen.
      const [x, y] = [ring.x + (bubble?.x ?? 0), bubble?.y ?? world.H - 2];
      // Starting at Math.PI leaves the upper half of the ellipse, the part above the bubble's
      // edge; on the floor it starts at 0 and is whole.
      pen.ellipse(x, y, 1.5 * ring.r, 0.4 * ring.r, 0, bubble ? Math.PI : 0, ROUND);
      pen.stroke();
    }
    bury(rings);
  }

  function drawBits(pen: Pen, f: number, alpha: number): void {
    for (const bit of bits) {
      bit.x += bit.vx * f;
      bit.vy += 0.18 * f;
      bit.y += bit.vy * f;
      bit.life -= 0.05 * f;
      pen.globalAlpha = alpha * clamp(bit.life);
      disc(pen, bit.x, bit.y, 1.3);
    }
    bury(bits);
  }

  function drawDrips(pen: Pen, f: number, alpha: number): void {
    pen.lineWidth = 1.4;
    for (const drip of drips) {
      const bubble = world.of(drip.on);
      if (!bubble || drip.done >= 1) continue;
      drip.done += drip.rate * f;
      const x = drip.left ? bubble.x + 0.5 : bubble.x + bubble.w - 0.5;
      // The path starts and ends 0.7 of the corner radius inside the bubble's height, where the
      // side is nearly straight.
      const y0 = bubble.y + 0.7 * bubble.r;
      const y1 = bubble.y + bubble.h - 0.7 * bubble.r;
      if (drip.done >= 1) {
        // At the end of the side the drip becomes a falling bit. With a life of 1.6 it stays fully
        // opaque for 12 units of f before it fades.
        bits.push({ x, y: y1, vx: 0, vy: 1, life: 1.6 });
        continue;
      }
      const y = y0 + (y1 - y0) * inOut(drip.done);
      pen.globalAlpha = alpha * 0.3;
      polyline(pen, [
        [x, y0],
        [x, y],
      ]);
      pen.stroke();
      pen.globalAlpha = alpha * 0.95;
      disc(pen, x, y, 2.4);
    }
  }

  function drawClouds(pen: Pen, t: number, f: number, alpha: number): void {
    // Clouds start 70 pixels higher and sink into place during the first 700 ms.
    const sunk = 70 * (1 - outCubic(span(t, 0, 700)));
    for (const cloud of clouds) {
      const { w, speed } = cloud;
      cloud.x -= speed * f;
      // A cloud that has drifted out on the left comes in again from beyond the right edge.
      if (cloud.x < -0.8 * w) cloud.x = world.W + 0.4 * w;
      const y = cloud.y - sunk;
      const [top, bottom] = dark ? ['#7a8597', '#3f4858'] : ['#d3d9e3', '#8c97a8'];
      const grey = linear(pen, [0, y - 0.32 * w, 0, y + 0.3 * w], [0, top], [1, bottom]);
      puff(pen, cloud.x, y, w, grey, alpha * 0.97);
    }
  }

  /** Makes the way of a bolt, and strikes the bubble at its end. */
  function strike(): Point[] {
    const { W, H } = world;
    // Takes one of the first three bubbles that start below 40, so the bolt, which begins at 14,
    // has some height to cross.
    const bubble = luck.pick(world.list.filter(({ y }) => y > 40).slice(0, 3));
    const end = bubble
      ? { x: bubble.x + rnd(0.25, 0.75) * bubble.w, y: bubble.y }
      : { x: rnd(0.3 * W, 0.7 * W), y: 0.6 * H };
    let last = { x: end.x + rnd(-40, 40), y: 14 };
    const points = [last];
    // Each step goes 24 to 48 down and a quarter of the remaining way across, plus some jitter. As
    // y always grows, the loop ends: for an end at 200 it takes four to seven steps. The exact end
    // is added last.
    while (end.y - last.y > 30) {
      last = { x: last.x + 0.25 * (end.x - last.x) + rnd(-26, 26), y: last.y + rnd(24, 48) };
      points.push(last);
    }
    if (bubble) {
      world.poke(bubble, { kind: 'jolt' });
      for (let i = 0; i < 8; i++)
        bits.push({ x: end.x, y: end.y - 1, vx: rnd(-2.6, 2.6), vy: rnd(-3.4, -1), life: 1 });
    }
    return [...points, end];
  }

  // Fades a veil over the window and a stronger white over the bubbles during each flash, with the
  // bolt in its first 170 ms.
  function lighten(pen: Pen, t: number, alpha: number): void {
    for (const at of FLASHES) {
      const lt = t - at;
      if (lt < 0 || lt >= FLASH_MS) continue;
      const a = alpha * (1 - lt / FLASH_MS);
      pen.globalAlpha = a * 0.16;
      pen.fillStyle = '#eef4ff';
      pen.fillRect(0, 0, world.W, world.H);
      pen.globalAlpha = a * 0.5;
      pen.fillStyle = '#ffffff';
      for (const bubble of world.list) {
        shape(pen, bubble);
        pen.fill();
      }
      if (lt >= BOLT_MS) continue;
      // strike also jolts the bubble and throws sparks, so it must run once per flash; the map
      // sees to that.
      const points = bolts.get(at) ?? strike();
      bolts.set(at, points);
      pen.save();
      pen.globalAlpha = alpha * (1 - lt / BOLT_MS);
      pen.lineWidth = 3;
      pen.lineJoin = 'round';
      pen.strokeStyle = dark ? '#ffffff' : '#fff3b0';
      pen.shadowColor = dark ? '#9ec5ff' : '#5a7fb5';
      pen.shadowBlur = 16;
      polyline(
        pen,
        points.map(({ x, y }) => [x, y]),
      );
      pen.stroke();
      pen.restore();
    }
  }

  return {
    dur: 4800,
    pics: [],
    // The order makes the layers: wet bubbles below, then rain, then clouds that hide the tops of
    // the streaks, and lightning over everything. The ink set here is shared by drops, rings, bits
    // and drips, which change only opacity and line width.
    draw(pen, t, f, dur) {
      const alpha = fade(t, dur, 400, 800);
      pen.save();
      pen.globalAlpha = alpha;
      pen.fillStyle = dark ? 'rgba(16,24,40,.22)' : 'rgba(70,90,120,.1)';
      pen.fillRect(0, 0, world.W, world.H);
      pen.restore();
      drawWet(pen, t, alpha);

      pen.save();
      pen.strokeStyle = ink;
      pen.fillStyle = ink;
      pen.lineCap = 'round';
      for (const drop of drops) fall(pen, drop, t, f, alpha, t < dur - DRY_MS);
      drawRings(pen, f, alpha);
      drawBits(pen, f, alpha);
      drawDrips(pen, f, alpha);
      pen.restore();

      drawClouds(pen, t, f, alpha);
      pen.save();
      lighten(pen, t, alpha);
      pen.restore();
    },
  };
};

function drawBead(pen: Pen, x: number, y: number, r: number): void {
  // A bead that has hardly begun to grow is left out; this also keeps a negative radius from arc,
  // which would throw.
  if (r <= 0.3) return;
  pen.fillStyle = 'rgba(255,255,255,.3)';
  disc(pen, x, y, r);
  pen.strokeStyle = 'rgba(0,30,70,.2)';
  pen.lineWidth = 0.8;
  pen.beginPath();
  // An open arc along the lower side gives the bead its shadow, opposite the bright spot at the
  // upper left.
  pen.arc(x, y + 0.4, r, 0.2, Math.PI - 0.2);
  pen.stroke();
  pen.fillStyle = 'rgba(255,255,255,.85)';
  disc(pen, x - 0.35 * r, y - 0.35 * r, 0.32 * r);
}
