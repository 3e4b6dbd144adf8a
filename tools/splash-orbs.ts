/**
 * Draws the two orbs of the launch animation: `npx tsx tools/splash-orbs.ts`. Both pictures cover the same square;
 * the small orb rests where its way around the big one, 0.4 of the side wide, ends. Nothing in them may be
 * half clear but their edges: the animation adds three copies up, and a soft glow would turn into a dark ring.
 */
import { fileURLToPath } from 'node:url';
import { browser, closeBrowser } from '../test/support/browser.ts';

const SIDE = 640;

const glass = (id: string, stops: readonly [number, string][]) =>
  `<radialGradient id="${id}" cx="38%" cy="28%" r="78%">${stops.map(([at, colour]) => `<stop offset="${at}" stop-color="${colour}"/>`).join('')}</radialGradient>`;
const fading = (id: string, from: string, to: string, alpha: number) =>
  `<radialGradient id="${id}"><stop stop-color="${from}" stop-opacity="${alpha}"/><stop offset="1" stop-color="${to}" stop-opacity="0"/></radialGradient>`;

const DEFS = `<defs>
${glass('blue', [
  [0, '#c9f6ff'],
  [0.32, '#43c4f2'],
  [0.72, '#0d74ca'],
  [0.93, '#064f9c'],
  [1, '#053f80'],
])}
${glass('amber', [
  [0, '#fff4c0'],
  [0.36, '#ffb63e'],
  [0.78, '#f0700f'],
  [1, '#b94a05'],
])}
${fading('sea', '#8ff0ff', '#5fdcff', 0.75)}${fading('sun', '#ffe08a', '#ffc04a', 0.8)}
<linearGradient id="window" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".96"/><stop offset="1" stop-color="#fff" stop-opacity=".02"/></linearGradient>
<radialGradient id="rim"><stop offset=".9" stop-color="#bfe8ff" stop-opacity="0"/><stop offset=".985" stop-color="#cfeeff" stop-opacity=".5"/><stop offset="1" stop-color="#fff" stop-opacity=".1"/></radialGradient>
<linearGradient id="fade" x2=".4" y2="1"><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#fff"/></linearGradient>
<mask id="low" maskContentUnits="objectBoundingBox"><rect width="1" height="1" fill="url(#fade)"/></mask>
<clipPath id="in-big"><circle cx="445" cy="565" r="300"/></clipPath><clipPath id="in-small"><circle cx="770" cy="262" r="138"/></clipPath>
<filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="5"/></filter></defs>`;

const SMILE = 'M310 640Q445 745 580 640';
const PICTURES = {
  'splash-orb': `<circle cx="445" cy="565" r="300" fill="url(#blue)"/>
<g clip-path="url(#in-big)"><ellipse cx="520" cy="800" rx="250" ry="120" fill="url(#sea)"/></g>
<circle cx="445" cy="565" r="300" fill="url(#rim)" mask="url(#low)"/><ellipse cx="400" cy="412" rx="180" ry="106" fill="url(#window)"/>
<path d="${SMILE}" fill="none" stroke="#04386e" stroke-opacity=".35" stroke-width="46" stroke-linecap="round" transform="translate(0 7)" filter="url(#soft)"/>
<path d="${SMILE}" fill="none" stroke="#fff" stroke-width="45" stroke-linecap="round" opacity=".94"/>`,
  'splash-moon': `<circle cx="770" cy="262" r="138" fill="url(#amber)"/><g clip-path="url(#in-small)"><ellipse cx="806" cy="372" rx="112" ry="54" fill="url(#sun)"/></g>
<circle cx="770" cy="262" r="138" fill="url(#rim)" mask="url(#low)"/><ellipse cx="742" cy="200" rx="80" ry="47" fill="url(#window)"/>`,
};

const page = await (await browser()).newPage({ viewport: { width: SIDE, height: SIDE } });
for (const [name, shapes] of Object.entries(PICTURES)) {
  await page.setContent(
    `<body style="margin:0;background:transparent"><svg width="${SIDE}" height="${SIDE}" viewBox="0 0 1000 1000" style="display:block">${DEFS}<g transform="translate(445 565) scale(.907) translate(-445 -565)">${shapes}</g></svg>`,
  );
  const path = fileURLToPath(new URL(`../src/web/pictures/${name}.png`, import.meta.url));
  await page.screenshot({ path, omitBackground: true });
}
await closeBrowser();
