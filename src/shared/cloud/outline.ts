/**
 * The notice outline: a small copy of a payload, without photo, key or preview, from which a phone words its
 * notice while the program sleeps.
 */
import { type Fields, fields } from '../values.ts';

/** The most of a sealed message, in characters, that the cloud puts into a phone's notice. */
export const NOTE_MAX = 3000;

const cut = (value: unknown, most: number): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).slice(0, most) : '';

export function outline(payload: unknown): Fields | null {
  const p = fields(payload);
  if (!p) return null;
  switch (p.t) {
    case 'g': {
      const inner = outline(p.p);
      return inner && { t: 'g', op: p.op, gid: p.gid, p: inner };
    }
    case 'msg':
      return { t: 'msg', text: cut(p.text, 600) };
    case 'media': {
      const { kind, name, once } = fields(p.media) ?? {};
      return { t: 'media', media: { kind: cut(kind, 10), name: cut(name, 80), once: Boolean(once) } };
    }
    case 'poll':
      return { t: 'poll', poll: { q: cut(fields(p.poll)?.q, 200) } };
    case 'loc':
      return { t: 'loc', live: Boolean(p.live), name: cut(p.name, 80) };
    case 'file':
      return { t: 'file', file: { name: cut(fields(p.file)?.name, 80) } };
    case 'wink':
      return { t: 'wink', wink: cut(p.wink, 20) };
    case 'hello':
      return { t: 'hello', name: cut(p.name, 60) };
    default:
      return { t: cut(p.t, 20) };
  }
}
