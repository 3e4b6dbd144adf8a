/** Places: one that stays, and one that moves for a while. */
import { isPlace } from '../../../renderer/map-tiles.ts';
import type { PlaceRecord } from '../../../shared/contract/records.ts';
import type { MessageViewOf } from '../../../shared/contract/snapshots.ts';
import { fmtTime, html, icon, type Markup, tr } from '../../ui/index.ts';
import { mapHTML } from './map-picture.ts';
import { metaHTML, stamp } from './meta.ts';
import { plainHTML } from './text.ts';

const WIDTH = 280;
const HEIGHT = 140;
const NEAR = 16;
/** A place known by its town alone. */
const FAR = 11;

export function locHTML(message: MessageViewOf<'loc'>): Markup {
  const { loc } = message;
  if (!loc || !isPlace(loc.lat, loc.lon)) return plainHTML(message, tr('Location'));
  if (loc.live) return liveHTML(message, loc);
  const map = mapHTML(loc.lat, loc.lon, WIDTH, HEIGHT, loc.approx ? FAR : NEAR);
  const title = loc.name || tr(loc.approx ? 'Approximate location' : 'Location');
  return html`<div class="bub loccard" data-map="${loc.lat},${loc.lon}" role="button" tabindex="0">${map}<b dir="auto">${title}</b><span class="t ad" data-at="${stamp(message)}"><bdi>${about(loc)}</bdi></span>${metaHTML(message)}</div>`;
}

function about(loc: Readonly<PlaceRecord>): string {
  if (loc.addr) return loc.addr;
  const town = [loc.city, loc.region, loc.country].filter(Boolean).join(', ');
  if (town) return town;
  return !loc.approx && loc.acc > 0
    ? tr('Accurate to {n} m', { n: Math.max(1, Math.round(loc.acc)) })
    : tr('Open in map');
}

function liveHTML(message: MessageViewOf<'loc'>, loc: Readonly<PlaceRecord>): Markup {
  const now = Date.now();
  const ended = loc.stopped || (loc.until > 0 && loc.until < now);
  const minutes = Math.max(0, Math.floor((now - (loc.at || message.at)) / 60_000));
  const line = ended
    ? tr('Sharing ended')
    : message.mine
      ? tr('Until {time}', { time: fmtTime(loc.until || now) })
      : minutes
        ? tr('Updated {n} min ago', { n: minutes })
        : tr('Updated just now');
  const dot = html`<span class="live-dot${ended ? ' off' : ''}"><i></i><b></b></span>`;
  const stop = message.mine && !ended;
  // With a button of its own inside, the card can't be one.
  return html`<div class="bub loccard live${ended ? ' ended' : ''}" data-map="${loc.lat},${loc.lon}"${!stop && html` role="button" tabindex="0"`}>${mapHTML(loc.lat, loc.lon, WIDTH, HEIGHT, NEAR, dot)}<b>${icon('live', 'sm')}${tr(ended ? 'Live location ended' : 'Live location')}</b><span class="ad in">${line}${metaHTML(message, 'meta in')}</span>${
    stop &&
    html`<button type="button" class="loc-stop" data-livestop="${loc.sid}">${tr('Stop sharing')}</button>`
  }</div>`;
}
