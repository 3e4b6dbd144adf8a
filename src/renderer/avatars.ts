/** The built-in profile pictures, drawn on a square of 96 units, in the order of the chooser. */
import type { TextKey } from '../shared/i18n/index.ts';
import { bg } from './drawing.ts';
import { logoShapes } from './logo.ts';
import { html, type Markup } from './markup.ts';

export const AVATAR_NAMES = {
  xavo: 'Xavo',
  pato: 'Duckling',
  bola: 'Football',
  violao: 'Guitar',
  girassol: 'Sunflower',
  gato: 'Cat',
  foguete: 'Rocket',
  praia: 'Beach',
  cafe: 'Coffee',
  cachorro: 'Dog',
  xadrez: 'Chess',
  skate: 'Skateboard',
} as const satisfies Record<string, TextKey>;

export type AvatarId = keyof typeof AVATAR_NAMES;

const xavo = (id: string): Markup =>
  html`${bg(id, '#e9f8ff', '#9fd6f5')}<g transform="translate(16 12)">${logoShapes()}</g>`;

/** Looked up with ids that came from elsewhere. */
export const AVATARS: ReadonlyMap<string, (id: string) => Markup> = new Map(
  Object.keys(AVATAR_NAMES).map((id) => [id, xavo]),
);
