import type { Place } from '../../contract/payloads.ts';
import { fields, num } from '../../values.ts';
import { amount, clean, moment } from '../base/clean.ts';

/** In metres: half of the way around the world. */
const FARTHEST = 2e7;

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
    acc: amount(loc.acc, FARTHEST),
    live: !!loc.live && !approx,
    until: moment(loc.until),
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
