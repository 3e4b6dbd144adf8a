/**
 * Takes the interface's drawings out of the installed icon set and writes them down as one table, with the
 * set's licence, so that a build needs nothing but the source. Run it after changing a name:
 * `npx tsx tools/icons.ts`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

/** Name in the interface: drawing of the set. A drawing that ends in `-fill` is the filled style. */
const SET: Readonly<Record<string, string>> = {
  faceid: 'user-focus',
  meteors: 'meteor',
  meteorsOn: 'meteor-fill',
  calls: 'phone',
  callsOn: 'phone-fill',
  phoneIn: 'phone-incoming',
  phoneOut: 'phone-outgoing',
  phoneMissed: 'phone-x',
  meteorPlus: '',
  cameraPlus: 'camera-plus',
  videoCam: 'video-camera',
  eyeSeen: 'eye',
  chats: 'chats-circle',
  chatsOn: 'chats-circle-fill',
  people: 'address-book',
  peopleOn: 'address-book-fill',
  me: 'user-circle',
  meOn: 'user-circle-fill',
  search: 'magnifying-glass',
  compose: 'pencil-simple-line',
  plus: 'plus',
  plusCircle: 'plus',
  back: 'caret-left',
  chev: 'caret-right',
  down: 'caret-down',
  x: 'x',
  camera: 'camera',
  mic: 'microphone',
  micFill: 'microphone-fill',
  send: 'arrow-up',
  photo: 'image',
  video: 'video-camera',
  file: 'file-text',
  pin: 'map-pin',
  pinFill: 'map-pin-fill',
  smile: 'smiley',
  nudge: 'hand-waving',
  wink: 'sparkle',
  phone: 'phone',
  phoneFill: 'phone-fill',
  hangup: 'phone-fill',
  info: 'info',
  more: 'dots-three-circle',
  check: 'check',
  tick1: 'check',
  tick2: 'checks',
  clock: 'clock',
  timer: 'hourglass-medium',
  alert: 'warning-circle',
  trash: 'trash',
  reply: 'arrow-bend-up-left',
  copy: 'copy',
  edit: 'pencil-simple',
  forward: 'arrow-bend-up-right',
  pinChat: 'push-pin',
  mute: 'bell-slash',
  bell: 'bell',
  archive: 'archive',
  block: 'prohibit',
  flag: 'flag',
  qr: 'qr-code',
  scan: 'scan',
  share: 'export',
  download: 'download-simple',
  lock: 'lock-simple',
  key: 'key',
  shield: 'shield-check',
  globe: 'globe',
  palette: 'palette',
  text: 'text-aa',
  sound: 'speaker-high',
  undo: 'arrow-u-up-left',
  vibrate: 'vibrate',
  headset: 'headset',
  moon: 'moon',
  logout: 'sign-out',
  userPlus: 'user-plus',
  users: 'users-three',
  calendar: 'calendar-dots',
  play: 'play',
  pause: 'pause',
  once: '',
  link: 'link',
  micOff: 'microphone-slash',
  videoOff: 'video-camera-slash',
  flip: 'camera-rotate',
  minimize: 'arrows-in-simple',
  speaker: 'speaker-high',
  arrowDown: 'arrow-down',
  heart: 'heart',
  sparkle: 'sparkle',
  user: 'user',
  help: 'question',
  doc: 'file-text',
  screen: 'monitor-arrow-up',
  screenOff: 'x-square',
  devices: 'devices',
  status: 'circle-half',
  emoji: 'smiley',
  map: 'map-trifold',
  poll: '',
  contact: '',
  live: '',
  locate: '',
  target: '',
  eye: 'eye',
  eyeOff: 'eye-slash',
  refresh: 'arrows-clockwise',
};

/** The set has no drawing for these: 24 by 24, strokes 1.9 wide unless the drawing says otherwise. */
const OWN: Readonly<Record<string, string>> = {
  meteorPlus:
    '<circle cx="9.2" cy="14.8" r="6.4"/><path d="M9.2 12v5.6M6.4 14.8H12M13.9 10.1l6.7-6.7M10.9 6.6l2.6-2.6M17.4 13.1l2.6-2.6M14.6 5.2l1.4-1.4"/>',
  once: '<g stroke-width="2.1"><circle cx="12" cy="12" r="9" stroke-dasharray="3.4 2.2"/><path d="M10.4 8.6 12.8 7v10"/></g>',
  poll: '<path stroke-width="3.2" d="M5 6.5h8.5M5 12h14M5 17.5h5.5"/>',
  contact:
    '<rect x="4.5" y="3.5" width="14" height="17" rx="3"/><circle cx="11.5" cy="10" r="2.7"/><path d="M7 17a4.7 4.7 0 0 1 9 0M18.5 8H21M18.5 12H21M18.5 16H21"/>',
  live: '<circle cx="12" cy="12" r="2.3" fill="currentColor" stroke="none"/><path d="M8.25 8.25a5.3 5.3 0 0 0 0 7.5M15.75 8.25a5.3 5.3 0 0 1 0 7.5M5.5 5.5a9.2 9.2 0 0 0 0 13M18.5 5.5a9.2 9.2 0 0 1 0 13"/>',
  locate: '<path fill="currentColor" fill-opacity=".15" d="M20.2 3.8 3.9 10.5 11 13l2.5 7.1z"/>',
  target:
    '<circle cx="12" cy="12" r="7"/><circle cx="12" cy="12" r="2.2" fill="currentColor" stroke="none"/><path d="M12 5V2.5M12 21.5V19M5 12H2.5M21.5 12H19"/>',
};

/** The set's drawing of a shaking phone as strokes, so that it can be drawn line by line. */
const VIBRATE =
  '<g fill="none" stroke="currentColor" stroke-width="16" stroke-linecap="round" stroke-linejoin="round"><rect x="80" y="40" width="96" height="176" rx="16"/><path d="M208 88v80M240 104v48M48 88v80M16 104v48"/></g>';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const set = join(dirname(createRequire(import.meta.url).resolve('@phosphor-icons/core')), '..');

function drawing(name: string, picture: string): string {
  const own = OWN[name];
  if (own)
    return `<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.9" stroke-linecap="round" stroke-linejoin="round" style="fill:none" aria-hidden="true">${own}</svg>`;
  const style = picture.endsWith('-fill') ? 'fill' : 'regular';
  const source = readFileSync(join(set, 'assets', style, `${picture}.svg`), 'utf8');
  let shapes = source.slice(source.indexOf('>') + 1, source.lastIndexOf('</svg>'));
  if (name === 'vibrate') shapes = VIBRATE;
  if (name === 'hangup') shapes = `<g transform="rotate(135 128 128)">${shapes}</g>`;
  return `<svg viewBox="0 0 256 256" fill="currentColor" aria-hidden="true">${shapes}</svg>`;
}

const first = new Map<string, string>();
const rows = Object.entries(SET).map(([name, picture]) => {
  const markup = drawing(name, picture);
  const twin = first.get(markup);
  first.set(markup, twin ?? name);
  return { name, markup, twin };
});
const licence = readFileSync(join(set, 'LICENSE'), 'utf8').trim();

writeFileSync(
  join(root, 'src/web/ui/icons.generated.ts'),
  `/*! Icons: Phosphor Icons

${licence} */
// Written by tools/icons.ts.

const drawings = {
${rows
  .filter((row) => !row.twin)
  .map((row) => `  ${row.name}: '${row.markup}',`)
  .join('\n')}
};

/** Every drawing by its name; some pictures serve under two names. */
export const DRAWINGS = {
${rows.map((row) => `  ${row.name}: drawings.${row.twin ?? row.name},`).join('\n')}
};
`,
);
console.log(`${rows.length} icons, ${first.size} drawings`);
