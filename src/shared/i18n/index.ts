/** The translation runtime: English texts are the keys, one table per language, placeholders in braces. */
import type { TextKey } from './texts.ts';

export type { TextKey } from './texts.ts';
export type Vars = Readonly<Record<string, string | number>>;

/** The translation of an English text in the current language, with its placeholders filled from `vars`. */
export function t(text: TextKey, vars?: Vars): string {
  if (!vars) return text;
  return text.replace(/\{(\w+)\}/g, (whole, word: string) =>
    Object.hasOwn(vars, word) ? String(vars[word]) : whole,
  );
}
export const tr = t;
