import type { Place } from '../../contract/payloads.ts';
import { fields, num } from '../../values.ts';
import { clean } from '../base/clean.ts';

/** A place with a finite position, else null. */
export function readPlace(value: unknown): Place | null {
  const loc = fields(value);
  if (!loc || !Number.isFinite(loc.lat) || !Number.isFinite(loc.lon)) return null;
  const approx = !!loc.approx;
  const name = clean(loc.name, 80);
  const addr = clean(loc.addr, 140);
  return {
    lat: num(loc.lat),
    lon: num(loc.lon),
    acc: num(loc.acc),
    live: !!loc.live && !approx,
    until: num(loc.until),
    sid: clean(loc.sid, 40),
    stopped: !!loc.stopped,
    ...(name && { name }),
    ...(addr && { addr }),
    ...(approx && {
      approx,
      city: clean(loc.city, 60),
      region: clean(loc.region, 60),
      country: clean(loc.country, 60),
    }),
  };
}
