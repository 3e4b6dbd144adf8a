/**
 * The launch animation: a night sky and the two glass orbs, coming together out of their separated colours while
 * the rest of the page loads. It is built as a classic script that stands right after its markup: a module would
 * run too late.
 */
import { loadAgain } from '../renderer/again.ts';

export interface Splash {
  /** When the script ran, on the page's own clock. */
  readonly start: number;
  /** Asks the animation to leave. */
  go(): void;
}

// The program itself has not come. Such an event stays at its element.
addEventListener(
  'error',
  ({ target }) => target instanceof HTMLScriptElement && target.type === 'module' && loadAgain(),
  true,
);

(() => {
  const start = performance.now();
  const node = document.getElementById('splash');
  const sky = node?.querySelector<HTMLCanvasElement>('.sp-sky');
  const stage = node?.querySelector<HTMLCanvasElement>('.sp-canvas');
  const skyInk = sky?.getContext('2d');
  const ink = stage?.getContext('2d');
  const layer = document.createElement('canvas');
  const layerInk = layer.getContext('2d');
  if (!node || !sky || !stage || !skyInk || !ink || !layerInk) return;

  /** The earliest moment to leave, the length of leaving, and the moment at which everything rests. */
  const LEAST_MS = 820;
  const LEAVE_MS = 760;
  const REST_MS = 1600;
  const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;

  const span = (t: number, a: number, b: number) => Math.max(0, Math.min(1, (t - a) / (b - a)));
  const outCubic = (p: number) => 1 - (1 - p) ** 3;
  const outBack = (p: number) => 1 + 2.5 * (p - 1) ** 3 + 1.5 * (p - 1) ** 2;

  // The same sky at every launch.
  let seed = 7;
  const next = () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  const stars = Array.from({ length: 64 }, () => ({
    x: next(),
    y: next(),
    r: 0.5 + 1.1 * next(),
    light: 0.25 + 0.7 * next(),
    phase: 6.3 * next(),
  }));

  let dpr = 1;
  let W = 0;
  let H = 0;
  let size = 0;
  let midX = 0;
  let midY = 0;
  const resize = () => {
    dpr = Math.min(3, devicePixelRatio || 1);
    W = innerWidth;
    H = innerHeight;
    size = Math.round(Math.min(0.8 * W, 0.46 * H, 360));
    midX = Math.round(W / 2);
    midY = Math.round(0.43 * H);
    for (const canvas of [sky, stage]) {
      canvas.width = Math.round(W * dpr);
      canvas.height = Math.round(H * dpr);
    }
    layer.width = layer.height = Math.round(size * dpr);
    node.style.setProperty('--sp-word', `${Math.round(0.43 * H + 0.37 * size)}px`);
  };
  resize();
  addEventListener('resize', resize);

  /** A picture as three, each with one of its colours: laid over one another in place they are the picture. */
  const load = (src: string) => {
    const picture = new Image();
    let parts: HTMLCanvasElement[] | undefined;
    picture.src = src;
    return () => {
      if (parts || !picture.complete || !picture.naturalWidth) return parts;
      const side = picture.naturalWidth;
      const draw = () => {
        const canvas = document.createElement('canvas');
        canvas.width = canvas.height = side;
        return canvas;
      };
      const whole = draw().getContext('2d', { willReadFrequently: true });
      if (!whole) return undefined;
      whole.drawImage(picture, 0, 0, side, side);
      parts = [0, 1, 2].map((colour) => {
        const canvas = draw();
        const data = whole.getImageData(0, 0, side, side);
        for (let i = 0; i < data.data.length; i += 4)
          for (let c = 0; c < 3; c++) if (c !== colour) data.data[i + c] = 0;
        canvas.getContext('2d')?.putImageData(data, 0, 0);
        return canvas;
      });
      return parts;
    };
  };
  const orb = load('img/splash-orb.png');
  const moon = load('img/splash-moon.png');

  const addSplit = (parts: HTMLCanvasElement[], apart: number, angle: number, alpha: number) => {
    layerInk.globalCompositeOperation = 'lighter';
    layerInk.globalAlpha = alpha;
    const dx = apart * Math.cos(angle) * dpr;
    const dy = apart * Math.sin(angle) * dpr;
    parts.forEach((part, i) => {
      layerInk.drawImage(part, dx * (1 - i), dy * (1 - i), layer.width, layer.height);
    });
    layerInk.globalAlpha = 1;
  };

  const drawSky = (t: number) => {
    const shown = span(t, 0, 500);
    const dot = (x: number, y: number, r: number, colour: string, alpha: number) => {
      skyInk.globalAlpha = alpha;
      skyInk.fillStyle = colour;
      skyInk.beginPath();
      skyInk.arc(x, y, r, 0, 2 * Math.PI);
      skyInk.fill();
    };
    for (const star of stars) {
      const a = star.light * shown * (0.55 + 0.45 * Math.sin(t / 420 + star.phase));
      const x = star.x * W;
      const y = star.y * H;
      dot(x - 0.7, y, star.r, '#ff3d6e', 0.55 * a);
      dot(x + 0.7, y, star.r, '#3fd0ff', 0.55 * a);
      dot(x, y, 0.8 * star.r, '#eef3ff', a);
    }
  };

  /** A light that runs once along the near half of the small orb's way. */
  const drawLight = (run: number, side: number) => {
    const th = Math.PI * (1 - run);
    const tilt = -0.349;
    const u = 0.4 * Math.cos(th);
    const v = 0.118 * Math.sin(th);
    const x = (0.435 + u * Math.cos(tilt) + v * Math.sin(tilt)) * side;
    const y = (0.61 - u * Math.sin(tilt) + v * Math.cos(tilt)) * side;
    const r = 0.07 * side;
    const s = Math.sin(run * Math.PI);
    const glow = layerInk.createRadialGradient(x, y, 0, x, y, r);
    glow.addColorStop(0, `rgba(255, 248, 230, ${0.85 * s})`);
    glow.addColorStop(0.25, `rgba(140, 200, 255, ${0.35 * s})`);
    glow.addColorStop(1, 'rgba(80, 140, 255, 0)');
    layerInk.fillStyle = glow;
    layerInk.fillRect(x - r, y - r, 2 * r, 2 * r);
  };

  const drawSparkle = (sk: number, side: number) => {
    const k = Math.sin(sk * Math.PI);
    const r = 0.11 * side * k;
    layerInk.globalAlpha = 0.9 * k;
    layerInk.fillStyle = '#fff';
    layerInk.beginPath();
    for (let i = 0; i < 8; i++) {
      const angle = (i * Math.PI) / 4 + 0.6 * sk;
      const reach = i % 2 ? 0.09 * r : r;
      layerInk.lineTo(0.367 * side + reach * Math.cos(angle), 0.477 * side + reach * Math.sin(angle));
    }
    layerInk.fill();
    layerInk.globalAlpha = 1;
  };

  let entered: number | undefined;
  const drawOrbs = (now: number) => {
    const big = orb();
    if (!big) return;
    // The entrance waits for its picture; the sky does not.
    entered ??= now;
    const u = calm ? REST_MS : now - entered;
    const side = layer.width;
    layerInk.clearRect(0, 0, side, side);
    addSplit(big, 16 * (1 - outCubic(span(u, 40, 700))) + 0.9, -0.5, span(u, 20, 260));
    const small = moon();
    if (small) {
      layerInk.save();
      layerInk.translate(0.445 * side, 0.565 * side);
      layerInk.rotate(-1.8 * (1 - outCubic(span(u, 100, 760))));
      layerInk.translate(-0.445 * side, -0.565 * side);
      addSplit(small, 14 * (1 - outCubic(span(u, 100, 780))) + 0.9, 0.9, span(u, 100, 300));
      layerInk.restore();
    }
    const run = span(u, 300, 1000);
    if (run > 0 && run < 1) drawLight(run, side);
    const sk = span(u, 560, 900);
    if (sk > 0 && sk < 1) drawSparkle(sk, side);
    const shown = size * (0.86 + 0.14 * outBack(span(u, 20, 680)));
    ink.drawImage(layer, midX - shown / 2, midY - shown / 2, shown, shown);
  };

  let leaving: number | undefined;
  const frame = () => {
    const now = performance.now();
    if (leaving !== undefined && now - leaving > LEAVE_MS) {
      node.remove();
      removeEventListener('resize', resize);
      return;
    }
    for (const c of [skyInk, ink]) {
      c.setTransform(dpr, 0, 0, dpr, 0, 0);
      c.clearRect(0, 0, W, H);
    }
    drawSky(calm ? REST_MS : now - start);
    drawOrbs(now);
    requestAnimationFrame(frame);
  };
  requestAnimationFrame(frame);

  let asked = false;
  const splash: Splash = {
    start,
    go() {
      if (asked) return;
      asked = true;
      setTimeout(
        () => {
          leaving = performance.now();
          node.classList.add('out');
        },
        Math.max(0, LEAST_MS - (performance.now() - start)),
      );
    },
  };
  Object.assign(globalThis, { XavoSplash: splash });
})();
