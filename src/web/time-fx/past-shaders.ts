/** The past as a pane of tinted glass with something slowly moving in it. Places are the zone's own pixels, down from its top. */
import { NS } from './noise.ts';
import { SHAPES } from './shapes.ts';

export const PAST_VERTEX = `
attribute vec2 corner;
uniform vec4 band;
uniform vec2 size;
varying vec2 p;

void main() {
  p = band.xy + corner * band.zw;
  gl_Position = vec4(2.0 * p.x / size.x - 1.0, 1.0 - 2.0 * p.y / size.y, 0.0, 1.0);
}`;

/** `high` reads the wallpaper in several places and splits outlines and light into their colours. */
export const pastFragment = (high: boolean): string => `
#define HI ${high ? 1 : 0}
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif

uniform vec2 size;
uniform sampler2D noise;
uniform sampler2D sentence;
uniform sampler2D wallpaper;
uniform float walled;
uniform float sc;
uniform vec2 tile;
uniform vec2 wallOff;
uniform vec4 ink;
uniform float time;
uniform float depth;
uniform float dark;
uniform float textA;
uniform vec3 bg;
uniform vec3 me1;
uniform vec3 them;
uniform vec3 c1;
uniform vec3 c2;
uniform vec3 c3;
uniform vec4 shapes[${SHAPES}];
uniform vec4 meta[${SHAPES}];
uniform vec4 textRect;
varying vec2 p;

float N(vec2 q) {
  return texture2D(noise, q / ${NS}.0).r;
}

float fbm(vec2 q) {
  float sum = 0.5 * N(q) + 0.27 * N(2.03 * q + 17.1) + 0.14 * N(4.07 * q + 31.7);
#if HI
  return sum + 0.09 * N(8.13 * q + 53.3);
#else
  return sum + 0.045;
#endif
}

// the distance to a rounded rectangle around the origin
float box(vec2 at, vec2 b, float r) {
  vec2 q = abs(at) - b + r;
  return length(max(q, 0.0)) + min(0.0, max(q.x, q.y)) - r;
}

float wall(vec2 at, float blur) {
  float bias = log2(max(1.0, blur * sc));
#if HI
  vec2 o = vec2(0.5, 0.34) * blur;
  vec2 u = vec2(-o.y, o.x);
  return 0.36 * texture2D(wallpaper, at / tile, bias).a
    + 0.16 * texture2D(wallpaper, (at + o) / tile, bias).a
    + 0.16 * texture2D(wallpaper, (at - o) / tile, bias).a
    + 0.16 * texture2D(wallpaper, (at + u) / tile, bias).a
    + 0.16 * texture2D(wallpaper, (at - u) / tile, bias).a;
#else
  return texture2D(wallpaper, at / tile, bias).a;
#endif
}

// sharp at 0, with a thin glow at 0.5 and a wider one at 1
float letters(vec2 uv, float focus) {
  vec4 t = texture2D(sentence, uv);
  return mix(mix(t.g, t.b, smoothstep(0.0, 0.5, focus)), t.a, smoothstep(0.5, 1.0, focus));
}

void main() {
  // 0 at the oldest message, 1 at the zone's top
  float d = clamp(1.0 - p.y / size.y, 0.0, 1.0);
  float dd = d * d * (3.0 - 2.0 * d);
  float t = time;
  float live = 0.72 + 0.28 * depth;

  // the flow, which bends all that is seen through the glass
  vec2 P = p / 105.0;
  float tm = 0.045 * t;
  vec2 w1 = vec2(fbm(P + vec2(0.0, tm)), fbm(P + vec2(5.2, 1.3 - 0.8 * tm)));
  vec2 w2 = vec2(
    fbm(P + 2.2 * w1 + vec2(1.7, 9.2) + 0.6 * tm),
    fbm(P + 2.2 * w1 + vec2(8.3, 2.8) - 0.5 * tm));
  vec2 w = 2.4 * (w2 - 0.38);
  vec2 pw = p + w * 48.0 * pow(dd, 1.15) * live;

  // outlines
  float blur = mix(14.0, 36.0, pow(dd, 1.05));
  float split = mix(0.25, 7.5, pow(dd, 1.3)) * live;
  vec2 a = normalize(vec2(1.0, 0.42));
  vec3 colour = vec3(0.0);
  vec3 cover = vec3(0.0);
  for (int i = 0; i < ${SHAPES}; i++) {
    vec4 shape = shapes[i];
    if (shape.z <= 0.0) break;
    vec2 b = 0.5 * shape.zw;
    vec2 dp = pw - shape.xy - b;
    vec2 reach = b + 2.2 * blur + split;
    if (abs(dp.x) > reach.x || abs(dp.y) > reach.y) continue;
    float r = min(meta[i].x, min(b.x, b.y));
#if HI
    vec3 away = vec3(box(dp - a * split, b, r), box(dp, b, r), box(dp + a * split, b, r));
#else
    vec3 away = vec3(box(dp, b, r));
#endif
    vec3 here = (1.0 - smoothstep(-blur, blur, away)) * meta[i].z;
    colour = mix(them, me1, meta[i].y) * here + colour * (1.0 - here);
    cover = here + cover * (1.0 - here);
  }
  float strength = mix(0.46, 0.12, dd) * smoothstep(0.06, 0.34, d);

  // the glass
  vec3 deep = mix(bg * 0.38 + vec3(0.004, 0.004, 0.016), bg * 0.9 + 0.075, 1.0 - dark);
  float frost = smoothstep(0.02, 0.5, d) * mix(0.94, 0.96, dark);

  // the light in it
  vec2 F = P + 2.6 * w2 + vec2(0.3 * tm, -0.2 * tm);
  float fl = fbm(F);
#if HI
  vec2 o2 = vec2(cos(1.3 * tm), sin(1.1 * tm)) * (0.035 + 0.05 * dd);
  vec3 flow = vec3(fbm(F + o2), fl, fbm(F - o2));
#else
  vec3 flow = vec3(fl);
#endif
  vec3 pf = smoothstep(0.35, 0.5, flow);
  float hue = clamp(4.0 * (w2.x - 0.3) + 0.25 * sin(2.1 * tm + 9.0 * w1.y), 0.0, 1.0);
  vec3 pc = mix(c1, c2, smoothstep(0.12, 0.55, hue));
  pc = mix(pc, c3, 0.75 * smoothstep(0.58, 0.95, hue));
  float core = pow(pf.g, 2.4);
  float shade = 0.5 + 0.9 * (fl - 0.5);
  vec2 tq = abs(p - textRect.xy - 0.5 * textRect.zw) - 0.5 * textRect.zw;
  float plasma = smoothstep(0.06, 0.55, d) * live
    * (1.0 - 0.6 * textA * (1.0 - smoothstep(0.0, 70.0, max(tq.x, 1.6 * tq.y))));

  // all together
  vec3 c = deep * (0.85 + 0.3 * shade);
  float alpha = frost;
  if (walled > 0.5) {
    float wr = 24.0 * pow(d, 1.3);
    vec2 wp = pw + wallOff;
#if HI
    vec2 ws = a * split * 0.7;
    vec3 drawn = vec3(wall(wp - ws, wr), wall(wp, wr), wall(wp + ws, wr));
#else
    vec3 drawn = vec3(wall(wp, wr));
#endif
    vec3 wallCol = mix(bg, ink.rgb, clamp(drawn * ink.a * 1.08, 0.0, 1.0));
    c = mix(wallCol, c, frost * mix(0.42, 0.34, dark));
    alpha = max(smoothstep(0.0, 0.1, d), frost);
  }
  vec3 m = cover * strength;
  c = c * (1.0 - m) + colour * mix(vec3(0.72, 0.8, 1.0), vec3(0.96, 0.97, 1.0), 1.0 - dark) * strength;
  alpha = max(alpha, 0.9 * max(m.r, max(m.g, m.b)));
  if (dark > 0.5) {
    c *= 1.0 - (1.0 - pf.g) * 0.22 * plasma;
    c += pc * pf * (0.06 + 0.34 * core) * plasma;
  } else {
    c = mix(c, 1.02 * pc, pf * (0.07 + 0.2 * core) * plasma);
  }
  alpha = clamp(alpha + 0.25 * pf.g * plasma, 0.0, 1.0);

  // the sentence
  if (textA > 0.002 && tq.x < 30.0 && tq.y < 40.0) {
    vec2 lp = p - textRect.xy;
    float wv = 2.4 * sin(0.034 * lp.x + 0.85 * t) + sin(0.083 * lp.x - 1.2 * t + 1.7);
    float wx = 0.8 * sin(0.11 * lp.y + 0.7 * t + 0.02 * lp.x);
    vec2 tp = (lp + vec2(wx, wv) + 3.0 * w) / textRect.zw;
    float fz = 0.5 + 0.5 * sin(0.012 * lp.x - 0.33 * t + 0.8 * sin(0.027 * lp.x + 0.21 * t));
    float focus = clamp(0.26 + 0.56 * fz + 0.12 * sin(0.09 * lp.y + 0.5 * t), 0.0, 1.0);
    vec2 o = vec2(
      (0.7 + 1.7 * focus) * (0.8 + 0.4 * sin(0.6 * t + 0.01 * lp.x)),
      0.25 + 0.3 * sin(0.45 * t)) / textRect.zw;
    vec3 seen = vec3(letters(tp + o, focus), letters(tp, focus), letters(tp - o, focus));
    vec4 texel = texture2D(sentence, tp);
    float rim = clamp(1.8 * (texel.g - texel.b), 0.0, 1.0) * (1.0 - focus);
    float caus = 0.86 + 0.22 * sin(0.05 * lp.x + 0.12 * lp.y + 1.3 * t);
    float top = 1.0 - clamp(tp.y, 0.0, 1.0);
    vec3 night = vec3(0.82, 0.86, 1.0) * (0.7 + 0.3 * top) * caus;
    vec3 day = vec3(0.19, 0.21, 0.39) * (0.92 + 0.16 * top);
    vec3 prism = mix(c1, c3, smoothstep(0.15, 0.95, tp.x + 0.2 * sin(0.3 * t)));
    vec3 lt = mix(day, night, dark) * seen + prism * rim * mix(0.45, 0.85, dark);
    // dark ink out of focus spreads thinner, light ink glows
    float la = clamp(max(seen.r, max(seen.g, seen.b)) * mix(0.9 - 0.3 * focus, 0.8, dark), 0.0, 1.0);
    vec3 halo = mix(vec3(1.0), mix(c2, c1, 0.4) * 0.7, dark);
    float hA = texel.r * mix(0.42, 0.26, dark) * textA;
    c = mix(c, halo, hA);
    c = c * (1.0 - la * textA) + lt * textA;
    alpha = max(alpha, max(la, hA) * textA);
  }

  // nothing shows at the line itself
  alpha *= smoothstep(0.0, 0.11, d);
  gl_FragColor = vec4(c * alpha, alpha);
}`;
