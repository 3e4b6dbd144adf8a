/** Readers of unknown values: whatever comes from outside becomes a plain value here, or nothing. */

export type Fields = Readonly<Record<string, unknown>>;

/** The fields of an object; anything else has none. */
export function fields(value: unknown): Fields | null {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Fields) : null;
}

export const list = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** A text, else the empty one. */
export const str = (value: unknown): string => (typeof value === 'string' ? value : '');

/** A finite number, else 0. */
export const num = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : 0;

/** Whether a text shows nothing: it has only blanks, joiners and fillers, or the Braille letter without a dot. */
export const blank = (text: string): boolean => !/[^\s\u2800\p{Default_Ignorable_Code_Point}]/u.test(text);

/** What went wrong, in the words of whatever was thrown. */
export const reasonOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));
