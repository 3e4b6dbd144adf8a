/** How a grain flies: each frame follows from the seconds since the first one alone. Lengths are the page's pixels. */

export const GRAIN_VERTEX = `
attribute vec2 place;
attribute vec4 colour;
attribute vec3 own; // seed, seconds until it lets go, size

uniform float seconds;
uniform float shift;
uniform float ratio;
uniform float size;
uniform vec2 view;
uniform vec2 centre;
uniform vec3 dust;
uniform vec3 glintA;
uniform vec3 glintB;

varying vec4 tint;
varying float sparkle;

const float TURN = 6.2831853;

void main() {
  float seed = own.x;
  float age = max(0.0, seconds - own.y);
  float k = age / mix(2.2, 3.6, fract(7.31 * seed));
  if (k >= 1.0) {
    gl_Position = vec4(2.0, 2.0, 0.0, 1.0);
    gl_PointSize = 0.0;
    tint = vec4(0.0);
    sparkle = 0.0;
    return;
  }
  float e = smoothstep(0.0, 1.0, k);
  float loose = smoothstep(0.0, 0.25, age);
  float awake = smoothstep(0.0, 0.8, age);
  vec2 p = place;

  // rises
  float lift = fract(13.17 * seed);
  p.y -= mix(5.0, 40.0, lift * lift) * age + 4.0 * age * age;

  // drifts and wavers
  p.x += (fract(3.7 * seed) - 0.5) * 30.0 * age;
  p.x += 9.0 * sin(age * mix(0.9, 2.2, fract(5.3 * seed)) + TURN * seed) * awake;
  p.y += 5.0 * cos(age * mix(0.7, 1.6, fract(2.9 * seed)) + 3.1 * seed) * awake;

  // opens out
  p += (place - centre) * vec2(0.16, 0.3) * age * (0.5 + fract(4.1 * seed));

  // swirls
  vec2 q = 0.015 * place;
  float t = 0.5 * seconds;
  p += 12.0 * e * vec2(sin(2.3 * q.y + t + TURN * seed), cos(2.1 * q.x - 0.8 * t + 4.0 * seed));

  p.y -= shift;
  gl_Position = vec4(2.0 * p.x / view.x - 1.0, 1.0 - 2.0 * p.y / view.y, 0.0, 1.0);

  // a few sparkle
  float glint = step(0.955, fract(91.7 * seed));
  sparkle = glint * loose;
  gl_PointSize = max(1.0, size * own.z * mix(1.0, 0.6, e) * mix(1.0, 0.82, loose) * mix(1.0, 1.5, glint) * ratio);

  vec3 c = mix(colour.rgb, dust, (0.12 + 0.45 * e) * loose);
  vec3 light = fract(17.3 * seed) < 0.55 ? glintA : glintB;
  c = mix(c, light, glint * smoothstep(0.0, 0.35, k));
  float alpha = colour.a * smoothstep(0.0, 0.16, seconds) * (1.0 - smoothstep(0.3, 1.0, k))
    * mix(1.0, 0.85, loose) * mix(1.0, 1.3, sparkle);
  tint = vec4(c * alpha, alpha);
}`;

/** Plain grains are soft dots, sparkling ones have a small bright core. */
export const GRAIN_FRAGMENT = `
precision mediump float;
varying vec4 tint;
varying float sparkle;

void main() {
  float r = 2.0 * length(gl_PointCoord - 0.5);
  float cover = 1.0 - smoothstep(mix(0.45, 0.2, sparkle), 1.0, r);
  cover += 0.5 * sparkle * (1.0 - smoothstep(0.0, 0.35, r));
  gl_FragColor = tint * cover;
}`;

/** The copy of the element, in its place until the grains are there. */
export const PICTURE_VERTEX = `
attribute vec2 corner;
uniform vec4 rect;
uniform vec2 view;
varying vec2 at;

void main() {
  at = corner;
  vec2 p = rect.xy + corner * rect.zw;
  gl_Position = vec4(2.0 * p.x / view.x - 1.0, 1.0 - 2.0 * p.y / view.y, 0.0, 1.0);
}`;

export const PICTURE_FRAGMENT = `
precision mediump float;
uniform sampler2D picture;
uniform float opacity;
varying vec2 at;

void main() {
  gl_FragColor = texture2D(picture, at) * opacity;
}`;
