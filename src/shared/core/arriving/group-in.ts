/** What the host and the members of a group write. */
import { hex, utf8 } from '../../cloud/bytes.ts';
import { primitives } from '../../cloud/primitives.ts';
import type { OpenedEntry } from '../../contract/cloud.ts';
import type { AccountId, BoxKey, Gid } from '../../contract/ids.ts';
import type { GroupMember } from '../../contract/payloads.ts';
import type { Contact, Group } from '../../contract/records.ts';
import { t } from '../../i18n/index.ts';
import { type Fields, fields } from '../../values.ts';
import { clean, groupRoute, readAccountId, readGid } from '../base/clean.ts';
import { EFFECTS, MEMBERS } from '../base/constants.ts';
import type { Cx } from '../base/context.ts';
import { broadcastMeta, dropGroup, eventPlan, groupSystemAll, hosted, isRsvp } from '../people/groups.ts';
import { applyProfile } from '../people/profile.ts';
import { applyFx } from '../said/apply.ts';
import { isSysKey, system } from '../said/system.ts';
import { groupSnap } from '../shown/snapshots.ts';
import { incoming } from './incoming.ts';

/** One payload as it arrived: its place in the log, who sent it, with which key, and when the cloud took it. */
interface Arrival {
  seq: number;
  from: AccountId;
  fromBox: BoxKey;
  gid: Gid;
  payload: Fields;
  time: number;
  quiet: boolean;
}

const READERS: ReadonlyMap<unknown, (cx: Cx, arrival: Arrival) => void> = new Map(
  Object.entries({ meta, post, sys, join, rsvp, leave }),
);

export function ingestGroup(
  cx: Cx,
  { seq, from, fromBox, at: time }: Extract<OpenedEntry, { dir: 'in' }>,
  payload: Fields,
  quiet: boolean,
): void {
  const gid = readGid(payload.gid);
  if (gid) READERS.get(payload.op)?.(cx, { seq, from, fromBox, gid, payload, time, quiet });
}

function readMembers(list: unknown[]): GroupMember[] {
  return list.slice(0, MEMBERS).flatMap((value) => {
    const member = fields(value);
    const id = readAccountId(member?.id);
    // Whether something can be sealed for the key shows when it is used; the host vouches for it.
    const box = typeof member?.box === 'string' ? clean(member.box, 80) : '';
    if (!member || !id || !box) return [];
    return [
      {
        id,
        box: box as BoxKey,
        name: clean(member.name) || '?',
        rsvp: isRsvp(member.rsvp) ? member.rsvp : ('' as const),
      },
    ];
  });
}

function meta(cx: Cx, { from, gid, payload, time, quiet }: Arrival): void {
  const { contacts, groups } = cx.state;
  const known = groups.get(gid);
  if ((known && known.host !== from) || !Array.isArray(payload.members)) return;
  const members = readMembers(payload.members);
  if (!members.some(({ id }) => id === cx.client.id)) {
    if (known) dropGroup(cx, gid);
    return;
  }
  const event = fields(payload.event);
  const group: Group = {
    gid,
    name: clean(payload.name, 50) || t('Group'),
    kind: payload.kind === 'event' ? 'event' : 'group',
    public: !!payload.public,
    about: clean(payload.about, 300),
    event: event && eventPlan(event),
    host: from,
    hostName: clean(payload.hostName) || contacts.get(from)?.name || '?',
    createdAt: known?.createdAt ?? time,
    ended: !!payload.ended,
    members,
  };
  groups.set(gid, group);
  const route = groupRoute(gid);
  const isEvent = group.kind === 'event';
  const host = { name: group.hostName };
  if (!known) {
    system(cx, route, isEvent ? "You joined {name}'s event." : "You joined {name}'s group.", host);
    if (!quiet) cx.emit('joined', { group: groupSnap(cx, group) });
  } else if (group.ended) {
    system(cx, route, isEvent ? '{name} ended the event.' : '{name} ended the group.', host);
  }
  cx.saveState();
  cx.changed();
}

function post(cx: Cx, { from, fromBox, gid, payload, time, quiet }: Arrival): void {
  const group = cx.state.groups.get(gid);
  const member = group?.members.find(({ id, box }) => id === from && box === fromBox);
  const said = fields(payload.p);
  if (!member || !said || cx.state.contacts.get(from)?.blocked) return;
  const route = groupRoute(gid);
  if (typeof said.t === 'string' && EFFECTS.has(said.t)) applyFx(cx, route, clean(said.ref, 64), from, said);
  else incoming(cx, route, member.name, said, time, quiet, null, from);
}

function sys(cx: Cx, { from, gid, payload }: Arrival): void {
  if (cx.state.groups.get(gid)?.host !== from) return;
  const key = isSysKey(payload.key) ? payload.key : null;
  const text = key ?? clean(payload.text, 200);
  const id = typeof payload.mid === 'string' && /^[0-9a-f]{32}$/.test(payload.mid) ? payload.mid : undefined;
  if (text) system(cx, groupRoute(gid), text, (key && fields(payload.vars)) ?? {}, id);
}

/**
 * The group whose host a member asks for something. Null when another device of the account has seen to it: doing
 * it again would bring back whom the host has removed since, and throw out whom it has taken back.
 */
function askedFor(cx: Cx, { gid, seq }: Arrival): Group | null {
  const group = hosted(cx, gid);
  if (!group || seq <= (group.asked ?? 0)) return null;
  group.asked = seq;
  return group;
}

/** The same on every device of the host, all of which read the log and write the note. */
function noteId({ from, gid, time }: Arrival): string {
  return hex(primitives.sha512(utf8(`${gid}|${from}|${time}`))).slice(0, 32);
}

function join(cx: Cx, arrival: Arrival): void {
  const { from, fromBox, gid, payload, time } = arrival;
  const { contacts } = cx.state;
  const group = askedFor(cx, arrival);
  if (!group?.public || group.ended || contacts.get(from)?.blocked) return;
  if (!group.members.some(({ id }) => id === from)) {
    // The member after the last would drop the group: their device doesn't look that far.
    if (group.members.length >= MEMBERS) return;
    const name = clean(payload.name) || '?';
    group.members.push({ id: from, box: fromBox, name, rsvp: '' });
    if (!contacts.has(from)) {
      const contact: Contact = {
        online: false,
        last: 0,
        id: from,
        box: fromBox,
        name,
        addedAt: time,
        pending: false,
        blocked: false,
        fromGroup: gid,
      };
      applyProfile(contact, payload);
      contacts.set(from, contact);
    }
    groupSystemAll(cx, group, '{name} joined.', { name }, noteId(arrival));
  }
  broadcastMeta(cx, group);
}

function rsvp(cx: Cx, arrival: Arrival): void {
  const { from, payload } = arrival;
  const group = askedFor(cx, arrival);
  const member = group?.members.find(({ id }) => id === from);
  if (!group || !member || !isRsvp(payload.v)) return;
  member.rsvp = payload.v;
  broadcastMeta(cx, group);
}

function leave(cx: Cx, arrival: Arrival): void {
  const { from } = arrival;
  const group = askedFor(cx, arrival);
  const member = group?.members.find(({ id }) => id === from);
  if (!group || !member) return;
  group.members = group.members.filter((one) => one !== member);
  groupSystemAll(cx, group, '{name} left.', { name: member.name }, noteId(arrival));
  broadcastMeta(cx, group);
}
