/** The sentence that floats in the past, as numbers for the graphics chip. */

export interface Sentence {
  /** Four versions of the same letters: wide glow, sharp, thin glow, middle glow. Data, no colours. */
  readonly data: Uint8Array;
  readonly w: number;
  readonly h: number;
  /** In the page's pixels. */
  readonly cssW: number;
  readonly cssH: number;
}

/** Letters that only cast their shadow stand this far away. */
const AWAY = 10_000;

export function textTexture(text: string, cssW: number, scale: number): Sentence {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('canvas');
  const family = getComputedStyle(document.body).fontFamily || 'system-ui, sans-serif';
  const measure = (size: number) => {
    context.font = `600 ${size}px ${family}`;
    context.letterSpacing = `${0.015 * size}px`;
    return context.measureText(text).width;
  };
  let size = Math.max(23, Math.min(32, 0.072 * cssW));
  while (size > 14 && measure(size) > 0.84 * cssW) size--;

  const width = Math.ceil(measure(size) + 1.8 * size);
  const height = Math.ceil(3.4 * size);
  const w = Math.ceil(width * scale);
  const h = Math.ceil(height * scale);
  canvas.width = w;
  canvas.height = h;
  const data = new Uint8Array(4 * w * h);

  /** Writes the letters, or only their glow, into one of the four. */
  const write = (channel: number, blur: number, strength: number) => {
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, w, h);
    context.scale(scale, scale);
    measure(size);
    context.fillStyle = '#fff';
    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.direction = document.documentElement.dir === 'rtl' ? 'rtl' : 'ltr';
    context.shadowColor = blur ? '#fff' : 'transparent';
    context.shadowBlur = blur * size * scale;
    context.shadowOffsetX = AWAY * scale;
    context.fillText(text, width / 2 - (blur ? AWAY : 0), height / 2);
    const { data: pixels } = context.getImageData(0, 0, w, h);
    for (let i = 0; i < w * h; i++)
      data[4 * i + channel] = Math.min(255, Math.round((pixels[4 * i + 3] ?? 0) * strength));
  };
  write(0, 0.8, 1);
  write(1, 0, 1);
  write(2, 0.09, 1.45);
  write(3, 0.24, 2.1);
  return { data, w, h, cssW: width, cssH: height };
}
