/** Readers of small values: whatever comes from outside passes through one of these before it is kept. */
import type { AccountId, BoxKey, Gid, MediaId, Route } from '../../contract/ids.ts';
import { type StatusKey, THEMES, type ThemeId } from '../../contract/payloads.ts';
import { plainName } from '../../file-type.ts';
import { blank, num } from '../../values.ts';
import { LIFE, MAX_TEXT, STATUSES } from './constants.ts';
import { drawable } from './picture.ts';

/** Cuts at `max` UTF-16 units, one earlier where the cut would split a character in two. */
export function cut(text: string, max: number): string {
  if (text.length <= max) return text;
  const last = text.charCodeAt(max - 1);
  return text.slice(0, last >= 0xd800 && last <= 0xdbff ? max - 1 : max);
}

/** No script needs more marks on one letter. Thousands would stand far above it, over whatever is there. */
const PILED = /(\p{M}{10})\p{M}+/gu;

/**
 * A short field: no control characters, trimmed, cut. It stands in sentences and addresses of ours: nothing in it turns
 * what follows, and it has no halves of characters. One that would show nothing is empty.
 */
export function clean(value: unknown, max = 60): string {
  const text = cut(
    plainName(asText(value))
      .replace(/[\u0000-\u001f\u007f\p{Surrogate}]/gu, '')
      .replace(PILED, '$1')
      .trim(),
    max,
  );
  return blank(text) ? '' : text;
}

/** The text of a message: line breaks stay, at most three in a row. */
export function cleanText(value: unknown, max = MAX_TEXT): string {
  return cut(
    asText(value)
      .replace(/\r\n?/g, '\n')
      .replace(/[\u0000-\u0008\u000b-\u001f\u007f\u2063]/g, '')
      .replace(/\n{4,}/g, '\n\n\n')
      .replace(PILED, '$1')
      .trim(),
    max,
  );
}

export const isStatus = (value: unknown): value is StatusKey =>
  typeof value === 'string' && STATUSES.has(value);

/** A reaction: short enough to be one emoji, and nothing that means something in markup. */
export function cleanEmoji(value: unknown): string {
  const text = asText(value).replace(/[\u0000-\u001f\u007f<>"'&]/g, '');
  return text.length <= 16 ? text : '';
}

function asText(value: unknown): string {
  if (value === null || value === undefined) return '';
  // An object from outside may lack a usable toString, and its text would mean nothing to anybody.
  return typeof value === 'object' || typeof value === 'function' ? '' : String(value);
}

/** No date lies further from 1970: whoever writes a later moment as one fails. */
const LAST_DATE = 8.64e15;

/** A size, a length or a distance that somebody else states: above 0 and at most `most`, else 0. */
export function amount(value: unknown, most: number): number {
  const stated = num(value);
  return stated > 0 && stated <= most ? stated : 0;
}

/** A moment in ms that can be written as a date, else 0. */
export const moment = (value: unknown): number => amount(value, LAST_DATE);

const DATA_IMG = /^data:image\/(?:jpeg|png|webp);base64,[A-Za-z0-9+/]+={0,2}$/;

/** The account's own picture as a data address shorter than `max`, else null. Another device may have kept it large. */
export function ownPic(value: unknown, max: number): string | null {
  return typeof value === 'string' && value.length < max && DATA_IMG.test(value) ? value : null;
}

/** A picture from outside. */
export function pic(value: unknown, max: number): string | null {
  const picture = ownPic(value, max);
  return picture && drawable(picture) ? picture : null;
}

export function themeOf(value: unknown): ThemeId | '' {
  return typeof value === 'string' && Object.hasOwn(THEMES, value) ? (value as ThemeId) : '';
}

/** A message's own life: at least an hour, shorter than the longest; anything else counts as none. */
export function lifeIn(value: unknown): number {
  const life = typeof value === 'number' && Number.isFinite(value) ? Math.round(value) : 0;
  return life >= 3_600_000 && life < LIFE ? life : 0;
}

export function bornOf(message: { born?: number; at?: number }): number {
  return Number(message.born || message.at || 0);
}

export function uuid(): string {
  return crypto.randomUUID?.() ?? randomHex(16);
}

export function randomHex(bytes: number): string {
  const random = crypto.getRandomValues(new Uint8Array(bytes));
  return Array.from(random, (b) => b.toString(16).padStart(2, '0')).join('');
}

export const readAccountId = (value: unknown): AccountId | null =>
  typeof value === 'string' && /^[0-9a-f]{64}$/.test(value) ? (value as AccountId) : null;

export const readMediaId = (value: unknown): MediaId | null =>
  typeof value === 'string' && /^[0-9a-f]{32}$/.test(value) ? (value as MediaId) : null;

/** Standard base64 of 32 bytes: anything else can't be sealed for. */
export const readBoxKey = (value: unknown): BoxKey | null =>
  typeof value === 'string' && /^[A-Za-z0-9+/]{42}[AEIMQUYcgkosw048]=$/.test(value)
    ? (value as BoxKey)
    : null;

const ROUTE = /^[cg]:[0-9a-zA-Z_-]{1,80}$/;

export const readRoute = (value: unknown): Route | null =>
  typeof value === 'string' && ROUTE.test(value) ? (value as Route) : null;

/** A group's id from outside; it must make a valid route. */
export function readGid(value: unknown): Gid | null {
  const gid = clean(value, 40);
  return ROUTE.test(`g:${gid}`) ? (gid as Gid) : null;
}

export const contactRoute = (id: AccountId): Route => `c:${id}` as Route;
export const groupRoute = (gid: Gid): Route => `g:${gid}` as Route;
/** The account behind a contact's route, else null. */
export const idOfRoute = (route: Route): AccountId | null =>
  route.startsWith('c:') ? (route.slice(2) as AccountId) : null;
export const gidOfRoute = (route: Route): Gid | null =>
  route.startsWith('g:') ? (route.slice(2) as Gid) : null;
