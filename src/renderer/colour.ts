/** A lighter (k up to 1) or darker (k down to -1) form of a colour written as "#" and six hex digits. */
export function shade(colour: string, k: number): string {
  let out = '#';
  for (let at = 1; at < 7; at += 2) {
    const v = Number.parseInt(colour.slice(at, at + 2), 16);
    const moved = Math.round(k < 0 ? v + v * k : v + (255 - v) * k);
    out += Math.min(255, Math.max(0, moved)).toString(16).padStart(2, '0');
  }
  return out;
}
