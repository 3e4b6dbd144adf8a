/**
 * Groups and events. No server knows them: the one who creates a group is its host, keeps the list of members
 * and tells it to all of them.
 */
import type { AddResult } from '../../contract/host.ts';
import type { AccountId, Gid, Route } from '../../contract/ids.ts';
import type { EventPlan, GroupPayload, Rsvp } from '../../contract/payloads.ts';
import type { Contact, Group } from '../../contract/records.ts';
import { t } from '../../i18n/index.ts';
import { clean, groupRoute, moment, randomHex, uuid } from '../base/clean.ts';
import { MEMBERS } from '../base/constants.ts';
import type { Cx } from '../base/context.ts';
import { groupLink, parseGroupLink } from '../kept/links.ts';
import { contactByRoute } from '../said/list.ts';
import { sendTo } from '../said/outbox.ts';
import { type NoteVars, noteText, noteVars, system } from '../said/system.ts';
import { profileBody } from './profile.ts';

interface NewGroup {
  name?: string;
  kind?: 'group' | 'event';
  isPublic?: boolean;
  about?: string;
  event?: Partial<EventPlan> | null;
  routes?: readonly Route[];
}

export const isRsvp = (value: unknown): value is Rsvp =>
  value === 'going' || value === 'maybe' || value === 'no';

export function eventPlan(value: { when?: unknown; place?: unknown }): EventPlan {
  return { when: moment(value.when), place: clean(value.place, 120) };
}

/** The group, when it is here and this account is its host. */
export function hosted(cx: Cx, gid: Gid): Group | null {
  const group = cx.state.groups.get(gid);
  return group?.host === cx.client.id ? group : null;
}

/** Adds a contact who is not in it yet; members past the limit would never see the group. */
function addMember(group: Group, contact: Contact | null): boolean {
  if (!contact || contact.blocked || group.members.length >= MEMBERS) return false;
  if (group.members.some(({ id }) => id === contact.id)) return false;
  group.members.push({ id: contact.id, box: contact.box, name: contact.name, rsvp: '' });
  return true;
}

export function groupCreate(cx: Cx, wanted: NewGroup): Group {
  const { id, box } = cx.client;
  const { name } = cx.state.me;
  const isEvent = wanted.kind === 'event';
  const group: Group = {
    gid: uuid() as Gid,
    name: clean(wanted.name, 50) || t(isEvent ? 'Event' : 'Group'),
    kind: isEvent ? 'event' : 'group',
    public: !!wanted.isPublic,
    about: clean(wanted.about, 300),
    event: isEvent && wanted.event ? eventPlan(wanted.event) : null,
    host: id,
    hostName: name,
    createdAt: cx.device(),
    ended: false,
    members: [{ id, box, name, rsvp: isEvent ? 'going' : '' }],
  };
  for (const route of wanted.routes ?? []) addMember(group, contactByRoute(cx, route));
  cx.state.groups.set(group.gid, group);
  system(cx, groupRoute(group.gid), isEvent ? 'Event created by you.' : 'Group created by you.');
  broadcastMeta(cx, group);
  return group;
}

function groupMeta(group: Group): GroupPayload {
  const { gid, name, kind, about, event, host, hostName } = group;
  const members = group.members.map((member) => ({ ...member, rsvp: member.rsvp || ('' as const) }));
  return {
    t: 'g',
    op: 'meta',
    gid,
    name,
    kind,
    public: !!group.public,
    about,
    event,
    host,
    hostName,
    members,
    ended: !!group.ended,
  };
}

function sendToMembers(cx: Cx, group: Group, payload: GroupPayload): void {
  for (const member of group.members) if (member.id !== cx.client.id) sendTo(cx, member, payload);
}

/** Tells the members how the group is now; the account's own devices learn it from its state in the cloud. */
export function broadcastMeta(cx: Cx, group: Group): void {
  sendToMembers(cx, group, groupMeta(group));
  cx.saveState();
  cx.changed();
}

/** A note here and at every member. Its id is the same everywhere, however often the note arrives. */
export function groupSystemAll(
  cx: Cx,
  group: Group,
  key: string,
  vars: NoteVars,
  mid: string = randomHex(16),
): void {
  system(cx, groupRoute(group.gid), key, vars, mid);
  const words = noteVars(vars);
  sendToMembers(cx, group, {
    t: 'g',
    op: 'sys',
    gid: group.gid,
    text: noteText(key, words),
    key,
    vars: words,
    mid,
  });
}

export function groupEdit(
  cx: Cx,
  gid: Gid,
  change: { name?: string; about?: string; event?: Partial<EventPlan> | null },
): boolean {
  const group = hosted(cx, gid);
  if (!group || group.ended) return false;
  group.name = clean(change.name, 50) || group.name;
  if (change.about !== undefined) group.about = clean(change.about, 300);
  if (change.event && group.kind === 'event') group.event = eventPlan(change.event);
  broadcastMeta(cx, group);
  return true;
}

export function groupAdd(cx: Cx, gid: Gid, routes: readonly Route[]): void {
  const group = hosted(cx, gid);
  if (!group) return;
  for (const route of routes) {
    const contact = contactByRoute(cx, route);
    if (contact && addMember(group, contact))
      groupSystemAll(cx, group, '{name} joined.', { name: contact.name });
  }
  broadcastMeta(cx, group);
}

export function groupRemove(cx: Cx, gid: Gid, id: AccountId): boolean {
  const group = hosted(cx, gid);
  const member = group?.members.find((one) => one.id === id);
  if (!group || !member || id === cx.client.id) return false;
  group.members = group.members.filter((one) => one !== member);
  groupSystemAll(cx, group, '{name} left.', { name: member.name });
  // A list without them tells them that they are out.
  sendTo(cx, member, groupMeta(group));
  broadcastMeta(cx, group);
  return true;
}

export function rsvp(cx: Cx, gid: Gid, value: Rsvp): void {
  const group = cx.state.groups.get(gid);
  if (group?.kind !== 'event' || !isRsvp(value)) return;
  const me = group.members.find(({ id }) => id === cx.client.id);
  if (me) me.rsvp = value;
  if (group.host === cx.client.id) {
    broadcastMeta(cx, group);
    return;
  }
  tellHost(cx, group, { t: 'g', op: 'rsvp', gid, v: value });
  cx.saveState();
  cx.changed();
}

function tellHost(cx: Cx, group: Group, payload: GroupPayload): void {
  const host = group.members.find(({ id }) => id === group.host);
  if (host) sendTo(cx, host, payload);
}

/** For the host this ends the group. */
export function groupLeave(cx: Cx, gid: Gid): void {
  const group = cx.state.groups.get(gid);
  if (!group) return;
  if (group.host === cx.client.id) {
    group.ended = true;
    broadcastMeta(cx, group);
  } else tellHost(cx, group, { t: 'g', op: 'leave', gid });
  cx.state.chats.delete(groupRoute(gid));
  dropGroup(cx, gid);
}

/** The group is no longer mine. What was said in it stays on the device until its life is over. */
export function dropGroup(cx: Cx, gid: Gid): void {
  cx.state.groups.delete(gid);
  cx.state.left.set(groupRoute(gid), cx.now());
  cx.saveState();
  cx.changed();
}

/** Asks the host of a public group to be let in; the group shows up with the host's answer. */
export function joinGroupLink(cx: Cx, text: string): AddResult {
  const link = parseGroupLink(text);
  if (!link) return { error: t('Invalid QR.') };
  const { gid, host } = link;
  if (host.id === cx.client.id) return { error: t('That group is yours.') };
  if (cx.state.groups.has(gid)) return { ok: true, group: true, already: true };
  sendTo(cx, host, { t: 'g', op: 'join', gid, ...profileBody(cx), box: cx.client.box }, null, null, {
    always: true,
  });
  return { ok: true, group: true };
}

interface PublicGroup extends Pick<Group, 'gid' | 'name' | 'kind' | 'about' | 'event'> {
  members: number;
  link: string | null;
}

export function publicGroups(cx: Cx): PublicGroup[] {
  return [...cx.state.groups.values()]
    .filter((group) => group.public && !group.ended && group.host === cx.client.id)
    .map((group) => ({
      gid: group.gid,
      name: group.name,
      kind: group.kind,
      about: group.about,
      event: group.event,
      members: group.members.length,
      link: groupLink(cx, group),
    }));
}
