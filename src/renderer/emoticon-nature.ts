/** The emoticons of sky, weather, plants and a turtle. */
import { corners, disc, faint, lg, line, oval, rg, shape, turned } from './drawing.ts';
import { thing } from './emoticon-parts.ts';

const drop = (x: number, y: number): string =>
  shape(`M${x} ${y}c1.6 3 3 4.4 3 6.2a3 3 0 0 1-6 0c0-1.8 1.4-3.2 3-6.2Z`, 'url(#drop)', '#1e7fd0', 0.8);

const CLOUD = 'M5 0C-1.5 0-2.5-8.5 4-9.5 4-15.5 12-17 14-12 19.5-14 23-9 21-6.5 25.5-6 25 0 20.5 0Z';

/** A cloud whose flat foot is 24 units wide and ends at (x, y). */
const cloud = (x: number, y: number, s: number): string =>
  turned(`translate(${x} ${y}) scale(${s})`, shape(CLOUD, 'url(#cloud)', '#93a7bb', 1.3));

const petals = (n: number, x: number, y: number, r: number, size: number): string =>
  Array.from({ length: n }, (_, i) => {
    const turn = (i / n) * 2 * Math.PI;
    return disc(
      Number((x + r * Math.sin(turn)).toFixed(1)),
      Number((y - r * Math.cos(turn)).toFixed(1)),
      size,
      'url(#petal)',
      'stroke="#a30f22" stroke-width="1.2"',
    );
  }).join('');

const RINGS = ['#ff3b4a', '#ff9a1f', '#ffd21f', '#45c35a', '#3a8fe8', '#7a4be0'];

export const NATURE = {
  '(*)': () =>
    thing(
      shape(corners(32, 33.5, 5, 28, 12.5), 'url(#star)', '#d98200', 2.6) +
        faint(0.5, shape('M32 8.5L37.5 24 32 33.5 26.5 24Z', '#fff')) +
        faint(0.28, shape('M8 26L24.5 25.5 32 33.5 22 35.5Z', '#fff')),
      rg('star', '#fff6b0', '#ffd21f', '#ff9a0a'),
    ),
  '(#)': () =>
    thing(
      Array.from({ length: 12 }, (_, i) =>
        turned(`rotate(${i * 30} 32 32)`, shape('M32 2L36.4 14.5H27.6Z', '#ff9d1c', '#e87800', 1)),
      ).join('') +
        disc(32, 32, 15, 'url(#sun)', 'stroke="#e89400" stroke-width="1.4"') +
        oval(28.5, 24.5, 8, 4.4, 'url(#gloss)'),
      rg('sun', '#fffbd0', '#ffdc3a', '#ffb010'),
      false,
    ),
  '(S)': () =>
    thing(
      shape('M40 5.5A27 27 0 1 0 58.5 41 22 22 0 0 1 40 5.5Z', 'url(#moon)', '#d19a10', 1.6) +
        disc(17, 33, 3.4, '#e0a818', 'opacity=".45"') +
        disc(26, 48, 4, '#e0a818', 'opacity=".45"') +
        disc(24, 20, 2.3, '#e0a818', 'opacity=".45"'),
      rg('moon', '#fffbd6', '#ffe160', '#f5b81c'),
      false,
    ),
  '(F)': () =>
    thing(
      line('M32 34C34 44 31 50 32 60', '#2a8a3a', 4) +
        shape('M32 52C23 53 14 49 11 40 21 38 30 43 32 52Z', 'url(#leaf)', '#1f6b2b', 1.3) +
        shape('M32.5 56C41 56 50 51 53 43 43 41 35 46 32.5 56Z', 'url(#leaf)', '#1f6b2b', 1.3) +
        petals(9, 32, 20, 11.5, 5.8) +
        disc(32, 20, 12, 'url(#petal)') +
        line(
          'M23 22C22 14 30 10 36 13M41 18C43 26 35 31 28 28M28 21C28 16.5 34 15.5 36 19 37.5 23 32 25.5 30.5 22.5',
          '#96101f',
          2.2,
        ),
      rg('petal', '#ff9aa2', '#ee2b3c', '#b80f22') + lg('leaf', '#74d672', '#2c9440'),
    ),
  '(R)': () =>
    thing(
      RINGS.map((colour, i) => {
        const r = Number((27 - i * 3.4).toFixed(1));
        return `<path d="M${(32 - r).toFixed(1)} 48A${r} ${r} 0 0 1 ${(32 + r).toFixed(1)} 48" fill="none" stroke="${colour}" stroke-width="3.6"/>`;
      }).join('') +
        cloud(1.5, 55, 0.96) +
        cloud(39.5, 55, 0.96),
      lg('cloud', '#fff', '#d3e0ec'),
    ),
  '(W)': () =>
    thing(
      line('M22 60C20 44 18 17 32 11.5 42 8 48 14 47.5 23', '#7c7f2e', 4) +
        shape('M21 44C13 45 5.5 50 5 57.5 14 58 21 53 21 44Z', '#8f9438', '#5d611d', 1.3) +
        shape('M39.5 25C42 20.5 53 20.5 55.5 25L52 28.5H43Z', '#7c7f2e', '#5d611d', 1.2) +
        shape(
          'M41 27C34 30 33 40 38.5 46 41 44.5 42.5 42 43 40 43.5 45 45.5 49 48 51 50.5 48.5 52 44.5 52.3 40.5 53.5 43 55 45 57.5 46 62 40 61 30 54 27Z',
          'url(#faded)',
          '#6b3355',
          1.4,
        ) +
        line('M43 39.5C42.5 35 43.5 32 45 29.5M52.3 40C52.3 35.5 51.5 32 50 29.5', '#6b3355', 1.5) +
        shape('M32 53C35 49.5 40 50.5 41 53.5 38 57 33.5 57 32 53Z', '#b0708f', '#6b3355', 1.1),
      lg('faded', '#d3a2bb', '#96597a'),
    ),
  '(li)': () =>
    thing(
      shape('M39.5 3L10.5 36H27.5L20.5 61 53.5 25H35.5L45.5 3Z', 'url(#bolt)', '#d18400', 2) +
        faint(0.6, shape('M38.5 6.5L16.5 32.5 23 32.5 41.5 6.5Z', '#fff')),
      lg('bolt', '#fff08a', '#ffb300'),
    ),
  '(st)': () =>
    thing(
      turned('translate(3 39) scale(2.42)', shape(CLOUD, 'url(#cloud)', '#8093a6', 0.65)) +
        oval(27, 11, 8, 4, 'url(#gloss)') +
        drop(13, 43) +
        drop(23, 50) +
        drop(32.5, 43) +
        drop(42, 50) +
        drop(51, 43),
      lg('cloud', '#fff', '#b9c7d4') + lg('drop', '#9bdcff', '#2f96ec'),
      false,
    ),
  '(tu)': () =>
    thing(
      shape('M53 45C58 44.5 61.5 47 62.5 50.5 59 52 54.5 51.5 51 49Z', 'url(#skin)', '#2d7a2f', 1.3) +
        '<rect x="19" y="44" width="9.5" height="14" rx="4.4" fill="url(#skin)" stroke="#2d7a2f" stroke-width="1.4"/><rect x="42" y="44" width="9.5" height="14" rx="4.4" fill="url(#skin)" stroke="#2d7a2f" stroke-width="1.4"/>' +
        '<rect x="27" y="46" width="8" height="10.5" rx="4" fill="#4a9e44" stroke="#2d7a2f" stroke-width="1.2"/><rect x="35.5" y="46" width="8" height="10.5" rx="4" fill="#4a9e44" stroke="#2d7a2f" stroke-width="1.2"/>' +
        shape(
          'M23 48C18 50 14.5 46 13.5 42 6 43.5 1.5 39 1.5 33 1.5 27 6 23 11.5 23 18 23 21.5 28 21 34 21 38 22 40 26 41Z',
          'url(#skin)',
          '#2d7a2f',
          1.5,
        ) +
        oval(8.8, 31, 2, 2.8, '#17260f') +
        disc(9.5, 30, 0.8, '#fff') +
        line('M4.5 37.5Q7.5 39.5 10.5 38', '#17260f', 1.5) +
        shape(
          'M16.5 46C16.5 26 25 13.5 37 13.5S57.5 26 57.5 46C46 50 28 50 16.5 46Z',
          'url(#shell)',
          '#5d3510',
          1.7,
        ) +
        line(
          'M29 24H45L49.5 35 44 46.5M29 24L24.5 35 30 46.5M24.5 35H49.5M45 24L48 19.5M29 24L26 19.5M24.5 35L17.5 37.5M49.5 35L56.5 37.5',
          '#5d3510',
          1.8,
        ) +
        oval(32, 18.5, 8, 3.4, 'url(#gloss)'),
      rg('shell', '#e8b878', '#b0702e', '#7a4515') + lg('skin', '#9be07a', '#4fae45'),
    ),
};
