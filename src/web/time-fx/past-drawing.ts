/** What the graphics chip holds of the past, and how it draws a frame of it. */
import { noiseTexture } from './noise.ts';
import { PAST_VERTEX, pastFragment } from './past-shaders.ts';
import type { Sentence } from './sentence.ts';
import { SHAPES, type Shape } from './shapes.ts';
import type { Theme } from './theme.ts';
import { WALL_TILE } from './wallpaper.ts';
import { draw, type Program, program, texture, unitSquare } from './webgl.ts';

export interface Frame {
  readonly W: number;
  readonly H: number;
  /** The band that is drawn. */
  readonly top: number;
  readonly bottom: number;
  /** Where the zone lies from the conversation's corner. */
  readonly wallOff: readonly [x: number, y: number];
  readonly time: number;
  readonly depth: number;
  readonly textA: number;
  readonly th: Theme;
}

/** Texture units. */
const NOISE = 0;
const SENTENCE = 1;
const WALLPAPER = 2;

export class PastDrawing {
  private readonly past: Program;
  private readonly square;
  private readonly noise;
  private sentence: WebGLTexture | null = null;
  private wallpaper: WebGLTexture | null = null;

  /** Throws where the chip can't do it. */
  constructor(
    private readonly gl: WebGLRenderingContext,
    high: boolean,
  ) {
    if (!gl.getExtension('OES_standard_derivatives')) throw new Error('derivatives');
    this.past = program(gl, PAST_VERTEX, pastFragment(high));
    this.square = unitSquare(gl);
    this.noise = noiseTexture(gl);
  }

  /** Takes what changes only with the zone's size. */
  lay(shapes: readonly Shape[], { data, w, h, cssW, cssH }: Sentence, W: number, textY: number): void {
    const { gl } = this;
    gl.deleteTexture(this.sentence);
    this.sentence = texture(gl);
    // Four numbers a pixel, no colour: they stay as they are.
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, w, h, 0, gl.RGBA, gl.UNSIGNED_BYTE, data);
    const places = new Float32Array(4 * SHAPES);
    const meta = new Float32Array(4 * SHAPES);
    for (const [i, shape] of shapes.entries()) {
      places.set([shape.x, shape.y, shape.w, shape.h], 4 * i);
      meta.set([shape.r, shape.mine, shape.a], 4 * i);
    }
    this.past.set({
      ...{ shapes: places, meta, tile: WALL_TILE },
      ...{ noise: NOISE, sentence: SENTENCE, wallpaper: WALLPAPER },
      textRect: [(W - cssW) / 2, textY - cssH / 2, cssW, cssH],
    });
  }

  /** Takes the drawing of the wallpaper; null for none. */
  hang(tile: HTMLCanvasElement | null): void {
    const { gl } = this;
    gl.deleteTexture(this.wallpaper);
    this.wallpaper = null;
    if (!tile) return;
    this.wallpaper = texture(gl, true);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, false);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.ALPHA, gl.ALPHA, gl.UNSIGNED_BYTE, tile);
    gl.generateMipmap(gl.TEXTURE_2D);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR_MIPMAP_LINEAR);
  }

  draw({ W, H, top, bottom, th, ...more }: Frame): void {
    const { gl } = this;
    const { width, height } = gl.canvas;
    const sc = height / H;
    gl.viewport(0, 0, width, height);
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(0, Math.floor(height - bottom * sc), width, Math.ceil((bottom - top) * sc));
    gl.clearColor(0, 0, 0, 0);
    gl.clear(gl.COLOR_BUFFER_BIT);
    gl.disable(gl.BLEND);
    for (const [unit, picture] of [
      [NOISE, this.noise],
      [SENTENCE, this.sentence],
      [WALLPAPER, this.wallpaper ?? this.noise],
    ] as const) {
      gl.activeTexture(gl.TEXTURE0 + unit);
      gl.bindTexture(gl.TEXTURE_2D, picture);
    }
    const { ink, bg, me1, them, c1, c2, c3 } = th;
    this.past.set({
      ...more,
      ...{ band: [0, top, W, bottom - top], size: [W, H], sc },
      // Nothing is drawn on a plain wallpaper, but it shines through the glass all the same.
      walled: this.wallpaper || !th.wall ? 1 : 0,
      ...{ ink, c1, c2, c3, bg: bg.slice(0, 3), me1: me1.slice(0, 3), them: them.slice(0, 3) },
      dark: th.dark ? 1 : 0,
    });
    gl.bindBuffer(gl.ARRAY_BUFFER, this.square);
    draw(gl, this.past, gl.TRIANGLE_STRIP, 4, { corner: 2 });
    gl.disable(gl.SCISSOR_TEST);
  }

  end(): void {
    const { gl } = this;
    gl.deleteProgram(this.past.program);
    gl.deleteBuffer(this.square);
    for (const picture of [this.noise, this.sentence, this.wallpaper]) gl.deleteTexture(picture);
  }
}
