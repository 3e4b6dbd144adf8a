/** What the account tells others of itself and of the groups that it hosts. */
import type { GroupPayload, ProfileBody, ShownStatus } from '../../contract/payloads.ts';
import type { Group } from '../../contract/records.ts';
import { PROTOCOL } from '../base/constants.ts';
import type { Cx } from '../base/context.ts';

export function shownStatus(cx: Cx): ShownStatus {
  const { status } = cx.state.me;
  if (status === 'invisible') return 'offline';
  return status === 'online' && cx.run.autoAway ? 'away' : status;
}

export function profileBody(cx: Cx): ProfileBody {
  const { me } = cx.state;
  return {
    name: me.name,
    status: shownStatus(cx),
    psm: me.psm || '',
    music: me.musicOn ? me.music || '' : '',
    face: me.face || null,
    v: PROTOCOL,
  };
}

export function groupMeta(group: Group): GroupPayload {
  const { gid, name, kind, about, event, host, hostName } = group;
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
    members: group.members.map(({ id, box, name: called, rsvp }) => ({
      id,
      box,
      name: called,
      rsvp: rsvp || '',
    })),
    ended: !!group.ended,
  };
}
