/** WebGL as the effects use it: flat, see-through layers that come and go. */

/**
 * Browsers keep about sixteen contexts and take the oldest away beyond that, so each is given back with
 * `release` once it is no longer needed.
 */
export function context(canvas: HTMLCanvasElement): WebGLRenderingContext | null {
  const options: WebGLContextAttributes = {
    alpha: true,
    premultipliedAlpha: true,
    antialias: false,
    depth: false,
    stencil: false,
    preserveDrawingBuffer: false,
    powerPreference: 'low-power',
  };
  try {
    const gl = canvas.getContext('webgl', options) ?? canvas.getContext('experimental-webgl', options);
    return gl as WebGLRenderingContext | null;
  } catch {
    return null;
  }
}

export function release(gl: WebGLRenderingContext): void {
  gl.getExtension('WEBGL_lose_context')?.loseContext();
}

let works: boolean | undefined;

/** Whether this page can have a context at all: tried once. */
export function supported(): boolean {
  if (works === undefined) {
    const gl = context(document.createElement('canvas'));
    works = gl !== null;
    if (gl) release(gl);
  }
  return works;
}

export interface Program {
  readonly program: WebGLProgram;
  /** Where its uniforms and attributes are, arrays under their bare names. */
  readonly at: Readonly<Record<string, WebGLUniformLocation | number | null>>;
  /** Sets uniforms by their names. A texture is named by the unit that it is bound to. */
  set(values: Readonly<Record<string, number | readonly number[] | Float32Array>>): void;
}

function shader(gl: WebGLRenderingContext, type: number, text: string): WebGLShader {
  const made = gl.createShader(type);
  if (!made) throw new Error('shader');
  gl.shaderSource(made, text);
  gl.compileShader(made);
  if (gl.getShaderParameter(made, gl.COMPILE_STATUS)) return made;
  const log = gl.getShaderInfoLog(made);
  gl.deleteShader(made);
  throw new Error(log || 'shader');
}

/** Throws with the compiler's words where the texts make no program. */
export function program(gl: WebGLRenderingContext, vertex: string, fragment: string): Program {
  const made = gl.createProgram();
  const parts = [shader(gl, gl.VERTEX_SHADER, vertex), shader(gl, gl.FRAGMENT_SHADER, fragment)];
  for (const part of parts) gl.attachShader(made, part);
  gl.linkProgram(made);
  // They live on for as long as the program does.
  for (const part of parts) gl.deleteShader(part);
  if (!gl.getProgramParameter(made, gl.LINK_STATUS)) throw new Error(gl.getProgramInfoLog(made) || 'link');

  const at: Record<string, WebGLUniformLocation | number | null> = {};
  const setters: Record<string, (value: Float32List) => void> = {};
  for (let i = 0; i < gl.getProgramParameter(made, gl.ACTIVE_UNIFORMS); i++) {
    const info = gl.getActiveUniform(made, i);
    if (!info) continue;
    const name = info.name.replace(/\[0\]$/, '');
    const place = gl.getUniformLocation(made, name);
    at[name] = place;
    setters[name] = setter(gl, info.type, place);
  }
  for (let i = 0; i < gl.getProgramParameter(made, gl.ACTIVE_ATTRIBUTES); i++) {
    const name = gl.getActiveAttrib(made, i)?.name;
    if (name) at[name] = gl.getAttribLocation(made, name);
  }
  return {
    program: made,
    at,
    set(values) {
      gl.useProgram(made);
      for (const [name, value] of Object.entries(values))
        setters[name]?.(typeof value === 'number' ? [value] : (value as Float32List));
    },
  };
}

function setter(gl: WebGLRenderingContext, type: number, place: WebGLUniformLocation | null) {
  switch (type) {
    case gl.FLOAT_VEC2:
      return (value: Float32List) => gl.uniform2fv(place, value);
    case gl.FLOAT_VEC3:
      return (value: Float32List) => gl.uniform3fv(place, value);
    case gl.FLOAT_VEC4:
      return (value: Float32List) => gl.uniform4fv(place, value);
    case gl.SAMPLER_2D:
      return (value: Float32List) => gl.uniform1i(place, value[0] ?? 0);
    default:
      return (value: Float32List) => gl.uniform1fv(place, value);
  }
}

/** Draws `count` corners from the bound buffer, in which each holds so many numbers for these attributes in turn. */
export function draw(
  gl: WebGLRenderingContext,
  { at }: Program,
  mode: number,
  count: number,
  attributes: Readonly<Record<string, number>>,
): void {
  const stride = 4 * Object.values(attributes).reduce((sum, size) => sum + size, 0);
  let offset = 0;
  for (const [name, size] of Object.entries(attributes)) {
    gl.enableVertexAttribArray(at[name] as number);
    gl.vertexAttribPointer(at[name] as number, size, gl.FLOAT, false, stride, offset);
    offset += 4 * size;
  }
  gl.drawArrays(mode, 0, count);
  // One that stays on refuses every later drawing once its buffer is gone.
  for (const name of Object.keys(attributes)) gl.disableVertexAttribArray(at[name] as number);
}

/** A buffer with the corners of the unit square, in the order of a strip. */
export function unitSquare(gl: WebGLRenderingContext): WebGLBuffer | null {
  const buffer = gl.createBuffer();
  gl.bindBuffer(gl.ARRAY_BUFFER, buffer);
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([0, 0, 1, 0, 0, 1, 1, 1]), gl.STATIC_DRAW);
  return buffer;
}

/** A new texture, bound and set to smooth its pixels; its edges last unless it repeats. */
export function texture(gl: WebGLRenderingContext, repeats = false): WebGLTexture | null {
  const made = gl.createTexture();
  gl.bindTexture(gl.TEXTURE_2D, made);
  for (const side of [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T])
    gl.texParameteri(gl.TEXTURE_2D, side, repeats ? gl.REPEAT : gl.CLAMP_TO_EDGE);
  for (const size of [gl.TEXTURE_MIN_FILTER, gl.TEXTURE_MAG_FILTER])
    gl.texParameteri(gl.TEXTURE_2D, size, gl.LINEAR);
  return made;
}
