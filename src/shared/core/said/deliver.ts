/** From a conversation to the other side, and to the account's other devices. */
import type { Mid, Route } from '../../contract/ids.ts';
import type { ContentPayload, EffectPayload, ThemePayload } from '../../contract/payloads.ts';
import type { OutCard } from '../../contract/records.ts';
import { gidOfRoute, idOfRoute } from '../base/clean.ts';
import type { Cx } from '../base/context.ts';
import { contactByRoute } from './list.ts';
import { keep, sendTo } from './outbox.ts';

type Spoken = ContentPayload | EffectPayload | ThemePayload;

/**
 * Whom a conversation writes to: its contact, or the group's other members. Null when nothing may be said
 * there: an unknown or blocked contact, an unknown or ended group. What was said before can still be taken back.
 */
export function readersOf(cx: Cx, route: Route, takingBack = false): OutCard[] | null {
  const contact = contactByRoute(cx, route);
  if (contact) return contact.blocked && !takingBack ? null : [contact];
  const gid = gidOfRoute(route);
  const group = gid && cx.state.groups.get(gid);
  return group && (!group.ended || takingBack)
    ? group.members.filter((member) => member.id !== cx.client.id)
    : null;
}

/** Queues a payload for each reader. With `mid` the cloud's answer marks that message sent or failed. */
export function tell(cx: Cx, route: Route, to: readonly OutCard[], p: Spoken, mid: Mid | null): void {
  const gid = gidOfRoute(route);
  const about = mid ? route : null;
  for (const card of to) {
    if (gid) sendTo(cx, card, { t: 'g', op: 'post', gid, p }, about, mid, { group: true });
    else sendTo(cx, card, p, about, mid);
  }
}

/** Queues the copy from which the account's other devices repeat it. */
export function copyToOwn(cx: Cx, route: Route, p: Spoken): void {
  const to = idOfRoute(route);
  const gid = gidOfRoute(route);
  if (to) keep(cx, { t: 'out', to, p });
  else if (gid) keep(cx, { t: 'gout', gid, p });
}
