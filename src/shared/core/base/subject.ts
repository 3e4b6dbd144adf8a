import type { Route } from '../../contract/ids.ts';
import { fields, str } from '../../values.ts';
import { readRoute } from './clean.ts';

/** The conversation that a copy in the account's own log is about. */
export function subjectOf(copy: unknown): Route | null {
  const p = fields(copy);
  if (p?.t === 'out') return readRoute(`c:${str(p.to)}`);
  if (p?.t === 'gout') return readRoute(`g:${str(p.gid)}`);
  return readRoute(p?.route);
}
