/** System notes: lines in a conversation that nobody wrote. */
import type { Mid, Route } from '../../contract/ids.ts';
import { clean, uuid } from '../base/clean.ts';
import { gone } from '../base/clock.ts';
import { SYS, type SysKey } from '../base/constants.ts';
import type { Cx } from '../base/context.ts';
import { push } from './list.ts';

/** The words that a note's key can hold. */
export interface NoteVars {
  name?: string;
  theme?: string;
}

/** Which note it is, when it is shown, and from when its life counts. */
export interface NoteMark {
  id: Mid;
  at: number;
  born: number;
  /** A copy goes to the account's other devices. */
  unheard?: true;
}

const KEYS: ReadonlySet<unknown> = new Set(SYS);

export const isSysKey = (value: unknown): value is SysKey => KEYS.has(value);

/** The words of a note, cleaned; anything else that came with them is left out. */
export function noteVars(value: { name?: unknown; theme?: unknown }): Record<string, string> {
  const vars: Record<string, string> = {};
  for (const word of ['name', 'theme'] as const)
    if (value[word] !== undefined) vars[word] = clean(value[word]);
  return vars;
}

/** The English text of a note; a word without a value stays as it stands. */
export function noteText(key: string, vars: Readonly<Record<string, string>>): string {
  return key.replace(/\{(\w+)\}/g, (whole, word: string) =>
    Object.hasOwn(vars, word) ? (vars[word] ?? '') : whole,
  );
}

/**
 * Adds a note. Notes keep their key and words, so each reader sees their own language; a text that is no
 * known key is shown as it is. A note that several devices write carries one `id` for all of them, and the times of
 * what it tells.
 */
export function system(
  cx: Cx,
  route: Route,
  key: string,
  words: NoteVars = {},
  { id = uuid(), at = cx.device(), born = cx.now(), unheard }: Partial<NoteMark> = {},
): void {
  if (gone(cx, born)) return;
  const vars = noteVars(words);
  push(cx, route, {
    id,
    at,
    born,
    kind: 'sys',
    text: noteText(key, vars),
    key: isSysKey(key) ? key : null,
    vars,
    mine: false,
    read: true,
    ...(unheard && { unheard }),
  });
}
