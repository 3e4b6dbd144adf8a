/** The emoticons that are things and hands. */
import { both, disc, faint, football, lg, line, oval, rg, shape, turned } from './drawing.ts';
import { HEART_PATH, thing } from './emoticon-parts.ts';
import type { Markup } from './markup.ts';

const SKIN = ['#fff3b8', '#ffd23a', '#f0a700'] as const;
const SKIN_EDGE = '#c98a00';

function thumb(flip: boolean): Markup {
  const hand =
    '<rect x="5" y="28" width="12" height="27" rx="3.6" fill="url(#cuff)" stroke="#1d5fa8" stroke-width="1.4"/>' +
    shape(
      'M18.5 31C24.5 28.5 27.5 23 28 15.5 28.3 11 30 8 33.5 8 38 8 40.3 12.5 39.3 18.5L38 25.5H52C56 25.5 58.5 28 58.5 31 58.5 33.4 57.3 35 55.5 35.6 57.3 36.6 58 38.3 57.6 40.2 57.2 42.3 55.8 43.6 54 43.9 55.3 45 55.8 46.8 55.2 48.6 54.6 50.4 53 51.6 51.3 51.8 51.8 54.6 50 57 46.5 57H31C26 57 23.5 54.5 18.5 53.5Z',
      'url(#hand)',
      SKIN_EDGE,
      1.5,
    ) +
    line('M45 35.6H55M44.5 43.9H53.5M44 51.8H51', SKIN_EDGE, 1.6) +
    oval(32.8, 14.5, 2.3, 4.6, 'url(#gloss)', 'transform="rotate(8 32.8 14.5)"') +
    oval(26, 35, 5, 3, 'url(#gloss)');
  return thing(
    flip ? turned('rotate(180 32 33)', hand) : hand,
    lg('cuff', '#7cc0ff', '#2f7de0') + rg('hand', ...SKIN),
    !flip,
  );
}

const heartColours = ['#ff9db4', '#f0243f', '#a30720'] as const;
const CRACK = 'L27 27.5 36 34.5 28 42 34.5 48.5Z';

const candle = (x: number, colour: string): string =>
  `<rect x="${x - 2}" y="18" width="4" height="14" rx="1.2" fill="${colour}"/>` +
  line(`M${x - 1.4} 23.5L${x + 1.4} 21.5M${x - 1.4} 28.5L${x + 1.4} 26.5`, '#fff', 1.1) +
  shape(
    `M${x} 6.5C${x + 2.2} 10 ${x + 3.2} 11.5 ${x + 3.2} 13.3A3.2 3.2 0 0 1 ${x - 3.2} 13.3C${x - 3.2} 11.5 ${x - 2.2} 10 ${x} 6.5Z`,
    '#ff9a1f',
    '#e06a00',
    0.8,
  ) +
  oval(x, 13.8, 1.3, 1.9, '#fff3a8');

const coin = (x: number, y: number): string =>
  turned(
    `translate(${x} ${y})`,
    disc(0, 0, 17, 'url(#gold)', 'stroke="#a86a00" stroke-width="1.6"'),
    disc(0, 0, 12.6, 'none', 'stroke="#c98a00" stroke-width="1.5"'),
    line('M4.8-4.2C3.4-7-4.8-7-4.8-3.2-4.8 1 5-1.2 5 3.2 5 7.2-3.8 7.2-5.2 4M0-9V9', '#8a5500', 2.5),
    oval(-5, -10, 7, 3.4, 'url(#gloss)', 'transform="rotate(-24 -5 -10)"'),
  );

/** Fingers as strokes over one another: first all edges, then all skins, so that they grow together. */
function fingers(strokes: readonly string[], width: number): string {
  const d = strokes.join('');
  return line(d, SKIN_EDGE, width + 2.8) + line(d, 'url(#skin)', width);
}

/** For strokes: a gradient over a straight one's own box would not be drawn. */
const skin = `<linearGradient id="skin" gradientUnits="userSpaceOnUse" x1="20" y1="6" x2="40" y2="60"><stop offset="0" stop-color="#ffe98a"/><stop offset=".5" stop-color="#ffd23a"/><stop offset="1" stop-color="#f3ad08"/></linearGradient>`;

export const OBJECTS = {
  '(L)': () =>
    thing(
      shape(HEART_PATH, 'url(#heart)', '#8c0519', 1.5) +
        oval(17.5, 20.5, 8, 5.2, 'url(#gloss)', 'transform="rotate(-30 17.5 20.5)"'),
      rg('heart', ...heartColours),
    ),
  '(U)': () =>
    thing(
      turned(
        'translate(4.2 4.5) scale(.87)',
        turned(
          'translate(-2.5 0) rotate(-8 32 56)',
          shape(
            `M32 56C23 48.5 5 38 5 24.5 5 16.5 11 11 18.5 11 24.5 11 29.5 14.5 32 20.5${CRACK}`,
            'url(#heart)',
            '#6e0414',
            1.7,
          ),
          oval(17.5, 20.5, 7.5, 4.8, 'url(#gloss)', 'transform="rotate(-30 17.5 20.5)"'),
        ),
        turned(
          'translate(2.5 0) rotate(8 32 56)',
          shape(
            `M32 56C41 48.5 59 38 59 24.5 59 16.5 53 11 45.5 11 39.5 11 34.5 14.5 32 20.5${CRACK}`,
            'url(#heart)',
            '#6e0414',
            1.7,
          ),
        ),
      ),
      rg('heart', '#f0808f', '#cc1a33', '#7d0618'),
    ),
  '(C)': () =>
    thing(
      line('M46 32C57 29 58.5 45 44 45.5', '#7a4a24', 6.6) +
        line('M46 32C57 29 58.5 45 44 45.5', '#fff', 3.6) +
        shape('M8 27H48V41C48 51.5 40.5 57 28 57S8 51.5 8 41Z', 'url(#cup)', '#7a4a24', 1.8) +
        oval(28, 27, 20, 5.6, '#fff', 'stroke="#7a4a24" stroke-width="1.8"') +
        oval(28, 27.6, 16.4, 3.8, '#5b2d10') +
        oval(23, 26.6, 6, 1.3, '#a8693a', 'opacity=".8"') +
        line(
          'M18 17.5C14.5 13.5 21 11 18 6M28 17.5C24.5 13 31.5 10 28 4M38 17.5C34.5 13.5 41 11 38 6',
          '#9fa8b3',
          2.6,
        ),
      lg('cup', '#fff', '#d9cfc6', false),
    ),
  '(G)': () =>
    thing(
      '<rect x="9" y="30" width="46" height="28" rx="3.5" fill="url(#box)" stroke="#8f0d1c" stroke-width="1.5"/>' +
        '<rect x="27" y="30" width="10" height="28" fill="#ffd21f"/>' +
        '<rect x="6" y="20" width="52" height="12" rx="3.5" fill="url(#lid)" stroke="#8f0d1c" stroke-width="1.5"/>' +
        '<rect x="27" y="20.7" width="10" height="10.6" fill="#ffe05a"/>' +
        both(
          shape(
            'M32 19.5C23 21 11.5 18.5 13.5 10.5 15.5 3.5 28.5 6.5 32 19.5Z',
            'url(#bow)',
            '#b87a00',
            1.4,
          ) + shape('M29 17.5C24.5 17.5 18 15.5 19 12 20.3 9 27 12 29 17.5Z', '#d99600'),
        ) +
        '<rect x="27.5" y="14.5" width="9" height="7.5" rx="2.8" fill="#ffd21f" stroke="#b87a00" stroke-width="1.3"/>',
      lg('box', '#f5404f', '#b8121f') + lg('lid', '#ff7a80', '#dc2433') + lg('bow', '#fff0a0', '#f7bb10'),
    ),
  '(^)': () =>
    thing(
      candle(17, '#3a8fe8') +
        candle(32, '#ff4f9b') +
        candle(47, '#2fb55c') +
        shape('M7 38H57V53C57 56 55 58 52 58H12C9 58 7 56 7 53Z', 'url(#cake)', '#c04a7c', 1.5) +
        line('M8 51H56', '#fff', 2.4) +
        shape(
          'M7 41V36C7 32.5 9.5 30.5 13 30.5H51C54.5 30.5 57 32.5 57 36V41C57 45.5 49.5 45.5 49 41.5 48.5 49 40.5 49 40 42 39.5 46 32.5 46 32 42 31.5 49 23.5 49 23 42 22.5 45.5 15.5 45.5 15 41.5 14.5 45.5 7 45.5 7 41Z',
          '#fff',
          '#d7a0b8',
          1.3,
        ),
      lg('cake', '#ffb0d0', '#f26ba2'),
    ),
  '(8)': () =>
    thing(
      shape('M20 12.5L54 5V16.5L20 24Z', 'url(#ink)', '#2b2383', 1.4) +
        line('M22 15V46M52 9V39.5', '#4a3fc4', 4.4) +
        oval(
          15.5,
          47.5,
          9.2,
          7,
          'url(#ink)',
          'stroke="#2b2383" stroke-width="1.4" transform="rotate(-18 15.5 47.5)"',
        ) +
        oval(
          45.5,
          41.5,
          9.2,
          7,
          'url(#ink)',
          'stroke="#2b2383" stroke-width="1.4" transform="rotate(-18 45.5 41.5)"',
        ) +
        oval(13, 44.8, 4, 2, '#fff', 'opacity=".6" transform="rotate(-18 13 44.8)"') +
        oval(43, 38.8, 4, 2, '#fff', 'opacity=".6" transform="rotate(-18 43 38.8)"'),
      lg('ink', '#8f86ff', '#4033b8'),
    ),
  '(Y)': () => thumb(false),
  '(N)': () => thumb(true),
  '(K)': () =>
    thing(
      shape(
        'M3 30C11 25 18 15 25.5 15 29 15 30.5 17.5 32 17.5S35 15 38.5 15C46 15 53 25 61 30 54 43 44.5 51 32 51S10 43 3 30Z',
        'url(#lips)',
        '#96081c',
        1.6,
      ) +
        shape(
          'M4.5 30.2C15 27 24 30.5 32 29.5S49 27 59.5 30.2C49 35 40 34 32 35S15 35 4.5 30.2Z',
          '#7a0416',
        ) +
        oval(22, 21.5, 5.6, 2.4, '#fff', 'opacity=".65" transform="rotate(-26 22 21.5)"') +
        oval(29, 43, 9.5, 2.8, '#fff', 'opacity=".5"'),
      lg('lips', '#ff6277', '#d00f2c'),
    ),
  '(P)': () =>
    thing(
      shape('M19 19L23 10.5H41L45 19Z', '#8b95a1', '#4a525c', 1.4) +
        '<rect x="4" y="18" width="56" height="37" rx="6.5" fill="url(#body)" stroke="#4a525c" stroke-width="1.6"/>' +
        '<rect x="4.8" y="25" width="54.4" height="4" fill="#5d6671" opacity=".5"/>' +
        disc(31, 37, 14.5, '#3a414a', 'stroke="#dfe5ea" stroke-width="2"') +
        disc(31, 37, 10, 'url(#glass)', 'stroke="#15191e" stroke-width="1.6"') +
        oval(27.5, 32.8, 3.8, 2.4, '#fff', 'opacity=".9" transform="rotate(-30 27.5 32.8)"') +
        '<rect x="47" y="21.5" width="9" height="6.5" rx="1.6" fill="#ffe05a" stroke="#b88a00" stroke-width="1"/>',
      lg('body', '#dbe1e7', '#8f99a5') + rg('glass', '#9fe2ff', '#2f86e0', '#0c2f6e'),
    ),
  '(O)': () =>
    thing(
      disc(32, 32, 25.5, 'url(#dial)', 'stroke="url(#rim)" stroke-width="6"') +
        disc(32, 32, 28.4, 'none', 'stroke="#12478c" stroke-width="1.2"') +
        Array.from({ length: 12 }, (_, i) =>
          turned(
            `rotate(${i * 30} 32 32)`,
            line(i % 3 ? 'M32 12.6V14' : 'M32 12.6V17', '#3b4654', i % 3 ? 1.6 : 2.6),
          ),
        ).join('') +
        // Beneath the hands: over them it would hide the tip of the longer one.
        oval(27, 18.5, 13, 7, 'url(#gloss)') +
        line('M32 32V17.5', '#1c222b', 3) +
        line('M32 32H43', '#1c222b', 3.8) +
        disc(32, 32, 3, '#e0262b'),
      lg('dial', '#fff', '#dbe6f2') + lg('rim', '#6fb9ff', '#1c62c4'),
    ),
  '(I)': () =>
    thing(
      line('M8.5 27H3.5M55.5 27H60.5M12.5 11.5L8.5 7.5M51.5 11.5L55.5 7.5', '#ffb81c', 3.4) +
        shape(
          'M32 5C20.5 5 13 13 13 23 13 30 16.5 34 20 37.5 22.8 40.3 23.8 42.5 24 45.5H40C40.2 42.5 41.2 40.3 44 37.5 47.5 34 51 30 51 23 51 13 43.5 5 32 5Z',
          'url(#bulb)',
          '#d19100',
          1.6,
        ) +
        line('M28 45V32L24.5 25.5 29 28 32 24.5 35 28 39.5 25.5 36 32V45', '#f07800', 2) +
        oval(25, 14, 7, 5, 'url(#gloss)', 'transform="rotate(-28 25 14)"') +
        '<rect x="23" y="45" width="18" height="11.5" rx="3" fill="url(#screw)" stroke="#5b646e" stroke-width="1.3"/>' +
        line('M24 49H40M24 52.8H40', '#5b646e', 1.5) +
        shape('M27.5 56.5H36.5L34.5 60H29.5Z', '#4a525c'),
      rg('bulb', '#fffde0', '#ffe75a', '#ffc21c') + lg('screw', '#e8edf1', '#8f99a5', false),
    ),
  '(B)': () =>
    thing(
      line('M44 28H50C55 28 57 31 57 35V41C57 45.5 54.5 48 50 48H44', '#7a8592', 6.6) +
        line('M44 28H50C55 28 57 31 57 35V41C57 45.5 54.5 48 50 48H44', '#dfe6ec', 3.2) +
        shape('M8 20H45V53C45 56.5 43 58 40 58H13C10 58 8 56.5 8 53Z', 'url(#beer)', '#9c5a00', 1.7) +
        faint(0.55, line('M17.5 32V51M26.5 32V51M35.5 32V51', '#fff3b8', 2.6)) +
        disc(22, 45, 1.6, '#fff', 'opacity=".8"') +
        disc(31, 38, 1.8, '#fff', 'opacity=".8"') +
        disc(30.5, 49, 1.3, '#fff', 'opacity=".8"') +
        shape(
          'M7 24C2.5 21 4 13.5 9.5 13.5 10 7.5 18.5 5.5 22 9.5 25.5 4.5 34 5.5 35.5 10.5 40.5 8.5 46 11.5 45.5 15.5 50 17.5 49.5 24 45 25V25C44 29.5 38 29.5 37 25.5 35 31.5 28 32 26.5 26.5 24 29 19 29 18 25.5 15.5 29 8.5 29 7 24Z',
          'url(#foam)',
          '#b9ab8c',
          1.4,
        ),
      lg('beer', '#ffcf4a', '#ee8e0a') + lg('foam', '#fff', '#ece4d2'),
    ),
  '(D)': () =>
    thing(
      line('M32 37V55', '#8a96a3', 4) +
        oval(32, 56, 13, 3.2, '#c9d2da', 'stroke="#7a8592" stroke-width="1.3"') +
        shape('M5 11H59L34 38Q32 40 30 38Z', '#ffffffbf', '#7a8592', 1.6) +
        shape('M12 17H52L33.3 36.6Q32 37.8 30.7 36.6Z', 'url(#drink)') +
        oval(32, 17, 20, 2.2, '#ffc3d8') +
        line('M30 27L47 3.5', '#a8713a', 2.2) +
        disc(39, 14, 5.6, 'url(#cherry)', 'stroke="#8f0d1c" stroke-width="1.1"') +
        oval(37.2, 11.8, 1.7, 1.1, '#fff', 'opacity=".9"'),
      lg('drink', '#ff8fb8', '#e8327a') + rg('cherry', '#ff8a90', '#e01a2c', '#9c0818'),
    ),
  '(pi)': () =>
    thing(
      shape('M7 17H57L34.5 57Q32 60.5 29.5 57Z', 'url(#cheese)', '#d18400', 1.4) +
        disc(21, 26, 5.6, '#d8321f', 'stroke="#9c1c0e" stroke-width="1.2"') +
        disc(41.5, 27.5, 5.8, '#d8321f', 'stroke="#9c1c0e" stroke-width="1.2"') +
        disc(31.5, 42, 5.2, '#d8321f', 'stroke="#9c1c0e" stroke-width="1.2"') +
        oval(19.6, 24.3, 2, 1.1, '#ff9a88') +
        oval(40, 25.7, 2, 1.1, '#ff9a88') +
        oval(30.2, 40.5, 1.8, 1, '#ff9a88') +
        shape('M27 33C29 28.5 33.5 28.5 36 31 33.5 35 30 35.5 27 33Z', '#3fae4a', '#1f6b2b', 1) +
        shape(
          'M6 20C2 18 2.5 11 7.5 9.5 22 4 42 4 56.5 9.5 61.5 11 62 18 58 20 42 14.5 22 14.5 6 20Z',
          'url(#crust)',
          '#9c5a1c',
          1.5,
        ) +
        faint(0.7, line('M10 12.5C24 8 40 8 54 12.5', '#ffe0a8', 1.8)),
      lg('cheese', '#ffe46a', '#ffb81c') + lg('crust', '#eeb060', '#c47a2c'),
    ),
  '(so)': () =>
    thing(
      football(32, 31.5, 26.5, 'url(#ball)') +
        oval(24, 15, 10, 5, 'url(#gloss)', 'transform="rotate(-24 24 15)"'),
      rg('ball', '#fff', '#f3f6f9', '#b4bfca'),
    ),
  '(ap)': () =>
    thing(
      turned(
        'rotate(35 32 32)',
        both(
          shape('M29 25L4 39.5C2.5 40.5 2.5 44 4.5 43.8L29 38Z', 'url(#wing)', '#5f7186', 1.4) +
            shape('M29.5 51L19 57.5C18 58.3 18 60.5 19.5 60.4L30 58Z', 'url(#wing)', '#5f7186', 1.3) +
            '<rect x="15.5" y="29" width="4.6" height="8.5" rx="2.2" fill="#7d8ea3" stroke="#4a5a6d" stroke-width="1"/>',
        ),
        shape(
          'M32 1.5C35.8 4.5 37.3 9.5 37.3 15V46C37.3 53 34.5 59 32 62.5 29.5 59 26.7 53 26.7 46V15C26.7 9.5 28.2 4.5 32 1.5Z',
          'url(#hull)',
          '#5f7186',
          1.4,
        ),
        shape('M28.3 11.5C29.2 7.5 34.8 7.5 35.7 11.5L34.8 14H29.2Z', '#2f86e0', '#1a559c', 0.8),
        line('M32 50V60', '#2f86e0', 2.4),
      ),
      lg('hull', '#c9d6e4', '#fff', false) + lg('wing', '#fff', '#c3d0de'),
    ),
  '(e)': () =>
    thing(
      '<rect x="4" y="13" width="56" height="42" rx="5" fill="url(#paper)" stroke="#8796a6" stroke-width="1.6"/>' +
        line('M6 52.5L25 34M58 52.5L39 34', '#a9b6c3', 1.8) +
        shape('M5 16.5Q6 13.8 9 13.8H55Q58 13.8 59 16.5L35 37.5Q32 40 29 37.5Z', '#fff', '#8796a6', 1.6) +
        turned('translate(19.2 22.5) scale(.4)', shape(HEART_PATH, 'url(#seal)', '#96081c', 3)),
      lg('paper', '#f6f9fc', '#d3dde7') + rg('seal', '#ff8a98', '#ee2340', '#b00a22'),
    ),
  '(T)': () =>
    thing(
      turned(
        'rotate(-135 32 32)',
        shape(
          'M2.5 33C2.5 20 15 13.5 32 13.5S61.5 20 61.5 33V38C61.5 41 60 42.5 57 42.5H47.5C44.5 42.5 43 41 43 38V32C36 29.5 28 29.5 21 32V38C21 41 19.5 42.5 16.5 42.5H7C4 42.5 2.5 41 2.5 38Z',
          'url(#green)',
          '#14692c',
          1.7,
        ),
        line('M8 38.5H15.5M48.5 38.5H56', '#14692c', 2),
        faint(0.75, line('M24.5 27.5C29.5 26.2 34.5 26.2 39.5 27.5', '#d5ffd9', 2.6)),
      ),
      lg('green', '#23973f', '#6fe07f'),
    ),
  '(mp)': () =>
    thing(
      '<rect x="15" y="3" width="34" height="56" rx="7" fill="url(#case)" stroke="#0d1015" stroke-width="1.5"/>' +
        '<rect x="18.5" y="10.5" width="27" height="38" rx="2" fill="url(#screen)"/>' +
        faint(0.28, shape('M18.5 12.5Q18.5 10.5 20.5 10.5H37L18.5 39Z', '#fff')) +
        line('M28.5 6.8H35.5', '#8d97a3', 2) +
        disc(32, 53.8, 2.7, '#3a414a', 'stroke="#8d97a3" stroke-width="1.1"'),
      lg('case', '#4d5661', '#1a1e24') + lg('screen', '#4fc3ff', '#7d3ff0'),
    ),
  '(~)': () =>
    thing(
      '<rect x="3" y="10" width="58" height="44" rx="4" fill="url(#film)" stroke="#0d1015" stroke-width="1.4"/>' +
        [0, 1, 2, 3, 4]
          .map(
            (i) =>
              `<rect x="${7.2 + i * 10.6}" y="13.3" width="7" height="5.4" rx="1.4" fill="#fff"/><rect x="${7.2 + i * 10.6}" y="45.3" width="7" height="5.4" rx="1.4" fill="#fff"/>`,
          )
          .join('') +
        '<rect x="7" y="22.5" width="23.5" height="19" rx="2" fill="url(#one)"/><rect x="33.5" y="22.5" width="23.5" height="19" rx="2" fill="url(#two)"/>' +
        shape(
          'M7 39.5L14 32 19 36.5 24 30.5 30.5 37.5V39.5Q30.5 41.5 28.5 41.5H9Q7 41.5 7 39.5Z',
          '#1d5fa8',
        ) +
        disc(45.2, 32, 5.2, '#fff0b8'),
      lg('film', '#4d5661', '#1f242b') + lg('one', '#a8e2ff', '#4fa8f0') + lg('two', '#ff9a7a', '#f0508a'),
    ),
  '(mo)': () => thing(coin(40.5, 23) + coin(23, 38.5), rg('gold', '#fff6b8', '#ffd02e', '#e09400')),
  '(um)': () =>
    thing(
      line('M32 7V3.5M32 30V50C32 58.5 44.5 58.5 44.5 50', '#3a2b52', 3.8) +
        shape(
          'M3 35C3 18 15 7 32 7S61 18 61 35C57.5 29.5 50 29.5 46.5 35 43.5 29 35.5 29 32 35 28.5 29 20.5 29 17.5 35 14 29.5 6.5 29.5 3 35Z',
          'url(#canopy)',
          '#4a1d8c',
          1.6,
        ) +
        faint(0.55, line('M17.5 34C18 22 24 12 32 7.5 40 12 46 22 46.5 34M32 34V8', '#4a1d8c', 1.5)) +
        oval(20, 17, 8, 4.6, 'url(#gloss)', 'transform="rotate(-36 20 17)"'),
      rg('canopy', '#d9a8ff', '#9748e8', '#6420b0'),
    ),
  '(h5)': () =>
    thing(
      line('M5 20L2.5 15.5M12.5 11L10.5 6M52 9.5L54.5 5M59 19L62 15.5', '#58a6f5', 2.8) +
        fingers(
          ['M23.5 40L18 20', 'M30 38L28.5 12', 'M37 38L39 13.5', 'M43 41L48.5 22.5', 'M24 50L10.5 38.5'],
          7.4,
        ) +
        shape(
          'M20 36C26 32.5 40 32.5 46.5 38 47.5 50 42 58.5 33 58.5 26 58.5 21.5 53.5 18.5 47Z',
          'url(#skin)',
        ) +
        line('M46.6 40.5C47 51 42 58.8 33 58.8 27 58.8 23 55.5 20 51', SKIN_EDGE, 1.6) +
        line('M26 47C30 42.5 37 42 41.5 43.5M27.5 53C27.5 48.5 30 45.5 33 43.8', SKIN_EDGE, 1.5),
      skin,
    ),
  '(yn)': () =>
    thing(
      fingers(['M24 38L38 9.5'], 8) +
        fingers(['M38 38L26.5 9.5'], 8) +
        shape(
          'M15.5 41C15.5 35 20 32.5 26 33H40C46.5 33 50 36.5 50 42V46C50 54 44 59.5 34 59.5H30C20.5 59.5 15.5 53.5 15.5 46Z',
          'url(#skin)',
          SKIN_EDGE,
          1.5,
        ) +
        shape(
          'M36.5 36C36.5 31.5 50.5 31.5 50.5 37V43.5C50.5 48 37.5 48 36.5 43.5Z',
          'url(#skin)',
          SKIN_EDGE,
          1.4,
        ) +
        shape(
          'M17.5 43C18.5 38.5 25 39 29 40.5L38 43.5C42.5 45.5 40.5 51.5 35.5 50.5L27.5 48.8',
          'url(#skin)',
          SKIN_EDGE,
          1.5,
        ) +
        oval(25.8, 11.2, 1.7, 2.4, '#fff', 'opacity=".7" transform="rotate(-22 25.8 11.2)"'),
      skin,
    ),
  '({)': () =>
    thing(
      shape('M27 59C27 43 33 33 44 33S62 43 62 59Z', 'url(#red)', '#8f1420', 1.5) +
        disc(43.5, 20, 11, 'url(#redhead)', 'stroke="#8f1420" stroke-width="1.5"') +
        shape('M2 59C2 43 9 33 20 33 31 33 37 43 37 59Z', 'url(#blue)', '#1a4f96', 1.5) +
        disc(20.5, 20, 11, 'url(#bluehead)', 'stroke="#1a4f96" stroke-width="1.5"') +
        line('M25 41C33 48 43 48.5 53.5 43.5', '#1a4f96', 10.4) +
        line('M25 41C33 48 43 48.5 53.5 43.5', '#58a6f5', 7.4) +
        oval(17.5, 14, 5.4, 3.2, 'url(#gloss)') +
        oval(40.5, 14, 5.4, 3.2, 'url(#gloss)'),
      lg('blue', '#6cb4ff', '#2a6fd0') +
        rg('bluehead', '#d0eaff', '#58a6f5', '#1f62c0') +
        lg('red', '#ff7a80', '#cf2433') +
        rg('redhead', '#ffd3d3', '#f7606a', '#c01a2a'),
    ),
};
