/** What the graphics chip holds of an element that turns to dust, and how it draws one frame of it. */
import { smooth } from '../../renderer/curves.ts';
import type { Copy } from './copy.ts';
import { GRAIN_FRAGMENT, GRAIN_VERTEX, PICTURE_FRAGMENT, PICTURE_VERTEX } from './dust-shaders.ts';
import { FLOATS } from './grains.ts';
import type { Theme } from './theme.ts';
import { draw, program, texture, unitSquare } from './webgl.ts';

/** In seconds after its first frame: the picture fades out. */
const BODY_FADE = [0.06, 0.5] as const;

/** One element's grains and picture. */
export interface Load {
  readonly grains: WebGLBuffer | null;
  readonly picture: WebGLTexture | null;
  readonly count: number;
  /** Between grains, in the page's pixels. */
  readonly step: number;
  /** Where the picture lies from the layer's corner. */
  readonly rect: readonly [x: number, y: number, width: number, height: number];
  readonly th: Theme;
}

export class DustDrawing {
  private readonly grain;
  private readonly picture;
  private readonly square;

  /** Throws where the chip can't do it. */
  constructor(
    private readonly gl: WebGLRenderingContext,
    private readonly dpr: number,
  ) {
    this.grain = program(gl, GRAIN_VERTEX, GRAIN_FRAGMENT);
    this.picture = program(gl, PICTURE_VERTEX, PICTURE_FRAGMENT);
    this.square = unitSquare(gl);
  }

  load(copy: Copy, grains: Float32Array, step: number, rect: Load['rect'], th: Theme): Load {
    const { gl } = this;
    const buffer = gl.createBuffer();
    gl.bindBuffer(gl.ARRAY_BUFFER, buffer);
    gl.bufferData(gl.ARRAY_BUFFER, grains, gl.STATIC_DRAW);
    const picture = texture(gl);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, copy.canvas);
    return { grains: buffer, picture, count: grains.length / FLOATS, step, rect, th };
  }

  unload({ grains, picture }: Load): void {
    this.gl.deleteBuffer(grains);
    this.gl.deleteTexture(picture);
  }

  clear(): void {
    const { gl } = this;
    gl.viewport(0, 0, gl.canvas.width, gl.canvas.height);
    gl.clearColor(0, 0, 0, 0);
    gl.clear(gl.COLOR_BUFFER_BIT);
    gl.enable(gl.BLEND);
    gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
  }

  /** `seconds` after its first frame; `shift` pixels further up than where it was copied. */
  draw(load: Load, seconds: number, shift: number): void {
    this.drawPicture(load, seconds, shift);
    this.drawGrains(load, seconds, shift);
  }

  private drawPicture({ picture, rect }: Load, seconds: number, shift: number): void {
    const { gl } = this;
    const opacity = 1 - smooth(...BODY_FADE, seconds);
    if (opacity <= 0) return;
    const [x, y, width, height] = rect;
    this.picture.set({
      rect: [x, y - shift, width, height],
      view: this.view(),
      opacity,
    });
    gl.bindTexture(gl.TEXTURE_2D, picture);
    gl.bindBuffer(gl.ARRAY_BUFFER, this.square);
    draw(gl, this.picture, gl.TRIANGLE_STRIP, 4, { corner: 2 });
  }

  private drawGrains({ grains, count, step, rect, th }: Load, seconds: number, shift: number): void {
    const { gl, dpr } = this;
    const [x, y, width, height] = rect;
    const { dust, glintA, glintB } = th;
    this.grain.set({
      ...{ seconds, shift, ratio: dpr, size: 1.3 * step },
      ...{ view: this.view(), centre: [x + width / 2, y + height / 2] },
      ...{ dust, glintA, glintB },
    });
    gl.bindBuffer(gl.ARRAY_BUFFER, grains);
    draw(gl, this.grain, gl.POINTS, count, { place: 2, colour: 4, own: 3 });
  }

  /** The layer's size in the page's pixels. */
  private view(): readonly [width: number, height: number] {
    const { width, height } = this.gl.canvas;
    return [width / this.dpr, height / this.dpr];
  }

  end(): void {
    this.gl.deleteProgram(this.grain.program);
    this.gl.deleteProgram(this.picture.program);
    this.gl.deleteBuffer(this.square);
  }
}
