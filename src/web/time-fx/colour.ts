/** Reads what computed styles say. */

/** Red, green, blue and alpha from 0 to 1, not premultiplied. Mixed colours may reach a little beyond. */
export type Colour = readonly [r: number, g: number, b: number, a: number];

const numbers = (list: string) =>
  list
    .split(/[\s,/]+/)
    .filter(Boolean)
    .map((part) => Number.parseFloat(part) || 0);

/** Reads a colour in the forms that computed styles have; null for any other. */
export function cssColor(text: string): Colour | null {
  const mixed = /\bcolor\(srgb\s([^)]*)\)/.exec(text)?.[1];
  if (mixed !== undefined) {
    const [r = 0, g = 0, b = 0, a = 1] = numbers(mixed);
    return [r, g, b, a];
  }
  const plain = /\brgba?\(([^)]*)\)/.exec(text)?.[1];
  if (plain !== undefined) {
    const [r = 0, g = 0, b = 0, a = 1] = numbers(plain);
    return [r / 255, g / 255, b / 255, a];
  }
  const hex = /#([\da-f]{6})/i.exec(text)?.[1];
  if (hex === undefined) return null;
  const at = (from: number) => Number.parseInt(hex.slice(from, from + 2), 16) / 255;
  return [at(0), at(2), at(4), 1];
}

/** Whether anything painted in that colour could be seen. */
export const isSeen = (text: string): boolean => (cssColor(text)?.[3] ?? 0) > 0.01;

/** The parts of a list between the commas that stand in no brackets. */
export function split(list: string): string[] {
  const parts = [''];
  let depth = 0;
  for (const letter of list) {
    if (letter === '(') depth++;
    else if (letter === ')') depth--;
    if (letter === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += letter;
  }
  return parts.map((part) => part.trim());
}
