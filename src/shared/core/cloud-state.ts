/**
 * The account's state in the cloud: profile, people, groups and conversation settings, sealed, shared by the
 * account's devices. What a device wrote or merged before is known by the digest of its sealed text and never
 * merged again: it would undo what changed here since.
 */
import { utf8 } from '../cloud/bytes.ts';
import { sha256hex } from '../cloud/primitives.ts';
import type { BoxKey, Gid } from '../contract/ids.ts';
import type { Contact, Group, StateBody } from '../contract/records.ts';
import { readChatSettings, readGroup, readMap } from './cache.ts';
import { accountId, fields, pic, readGid, readRoute } from './clean.ts';
import { lifeHours, settleFloor } from './clock.ts';
import { FACE_IN, STATUSES } from './constants.ts';
import type { Cx } from './context.ts';

const FACE_MINE = 400_000;
const DIGESTS = 8;
const WRITE_MS = 1200;

export function stateBody(cx: Cx): StateBody {
  const { me, contacts, groups, chats } = cx.state;
  return {
    v: 2,
    me: {
      name: me.name,
      psm: me.psm,
      status: me.status,
      face: me.face,
      avatar: me.avatar,
      font: me.font,
      musicOn: !!me.musicOn,
      awayUntil: me.awayUntil ?? 0,
      rr: me.rr !== false,
      ls: me.ls !== false,
      inviteUntil: me.inviteUntil || 0,
      life: lifeHours(cx),
    },
    contacts: Object.fromEntries(
      [...contacts].map(([id, c]) => [
        id,
        {
          id,
          box: c.box,
          name: c.name,
          addedAt: c.addedAt,
          psm: c.psm,
          status: c.status,
          face: c.face,
          music: c.music,
          blocked: !!c.blocked,
          pending: !!c.pending,
          ticket: c.ticket ?? null,
          fromGroup: c.fromGroup ?? null,
        },
      ]),
    ),
    groups: Object.fromEntries(groups),
    chats: Object.fromEntries(chats),
  };
}

/** Takes over what another device wrote. Contacts and groups are added and updated, never removed. */
export function mergeState(cx: Cx, value: unknown): void {
  const body = fields(value);
  if (!body) return;
  const { state } = cx;
  const before = lifeHours(cx);
  mergeMe(cx, fields(body.me));

  const contacts = readMap(body.contacts, accountId, (record, id): Contact | null =>
    typeof record.box === 'string' && record.box
      ? ({
          online: false,
          last: 0,
          name: '?',
          addedAt: 0,
          ...state.contacts.get(id),
          ...record,
          box: record.box as BoxKey,
          pending: !!record.pending,
          blocked: !!record.blocked,
          face: pic(record.face, FACE_IN),
          id,
        } as Contact)
      : null,
  );
  for (const [id, contact] of contacts) state.contacts.set(id, contact);

  const groups = readMap(body.groups, readGid, (record, gid: Gid): Group | null =>
    Array.isArray(record.members) ? readGroup({ ...state.groups.get(gid), ...record }, gid) : null,
  );
  for (const [gid, group] of groups) state.groups.set(gid, group);

  if (fields(body.chats)) state.chats = readMap(body.chats, readRoute, readChatSettings);
  if (cx.run.started && lifeHours(cx) !== before) cx.sweep();
}

function mergeMe(cx: Cx, from: Readonly<Record<string, unknown>> | null): void {
  if (!from) return;
  const { me } = cx.state;
  for (const key of ['name', 'psm', 'avatar'] as const)
    if (typeof from[key] === 'string') me[key] = from[key];
  for (const key of ['rr', 'ls', 'musicOn'] as const) if (typeof from[key] === 'boolean') me[key] = from[key];
  for (const key of ['inviteUntil', 'awayUntil'] as const)
    if (typeof from[key] === 'number') me[key] = from[key];
  if (from.font !== undefined) me.font = fields(from.font) as typeof me.font;
  if (from.life === 24 || from.life === 48) me.life = from.life;
  if (from.face === null) me.face = null;
  else me.face = pic(from.face, FACE_MINE) ?? me.face;
  if (typeof from.status === 'string' && STATUSES.has(from.status))
    me.status = from.status as typeof me.status;
}

const digestOf = (body: StateBody): Promise<string> => sha256hex(utf8(JSON.stringify(body)));

/** Reads and writes the account's state in the cloud, one exchange after another. */
export class CloudState {
  readonly #cx: Cx;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #last: Promise<unknown> = Promise.resolve();
  #edits = 0;
  /** The cloud's text may have changed unseen: nothing is written before it was read again. */
  stale = true;
  /**
   * What the cloud has, as a digest. Reading the log's history touches the state without changing it in the
   * end, and a needless write could undo what another device is just changing.
   */
  #shared = '';

  constructor(cx: Cx) {
    this.#cx = cx;
  }

  /** A change is to be written soon. */
  saveSoon(): void {
    this.#edits++;
    this.#cx.state.owed = true;
    this.#cx.saveLocal();
    clearTimeout(this.#timer);
    if (!this.#cx.run.stopped) this.#timer = setTimeout(() => void this.settle(), WRITE_MS);
  }

  /** The live connection was away, so a change by another device may have gone unnoticed. */
  missed(): void {
    this.stale = true;
  }

  /** Reads the cloud's state and then writes ours when that is due. */
  reload(): Promise<void> {
    this.stale = true;
    return this.settle();
  }

  /** Does what is due; a failure leaves it due. */
  settle(): Promise<void> {
    const run = this.#last.then(() => this.#exchange()).catch(() => {});
    this.#last = run;
    return run;
  }

  get due(): boolean {
    return this.#cx.state.owed || !this.#cx.run.known;
  }

  close(): void {
    clearTimeout(this.#timer);
  }

  async #exchange(): Promise<void> {
    const cx = this.#cx;
    if (cx.run.stopped) return;
    if (this.stale) {
      const edits = this.#edits;
      const { state, digest } = await cx.client.getState();
      if (cx.run.stopped) return;
      settleFloor(cx);
      this.stale = false;
      cx.run.known = true;
      if (state === null || state === undefined) {
        this.#shared = '';
        cx.state.owed ||= cx.state.me.name !== '';
      } else if (!digest || !cx.state.body.includes(digest)) {
        mergeState(cx, state);
        // What is owed may be only here, as someone added offline: it is still to be written.
        this.#shared = cx.state.owed ? '' : await digestOf(stateBody(cx));
        if (digest) this.#note(digest);
        // A change made while the answer was on its way is still to be written.
        cx.state.owed ||= edits !== this.#edits;
        cx.saveLocal();
        cx.changed();
      }
    }
    if (!cx.state.owed) return;
    const edits = this.#edits;
    const body = stateBody(cx);
    const content = await digestOf(body);
    if (content !== this.#shared) await cx.client.putState(body, (digest) => this.#note(digest));
    this.#shared = content;
    if (edits === this.#edits) cx.state.owed = false;
    cx.saveLocal();
  }

  #note(digest: string): void {
    const { state } = this.#cx;
    state.body = [...state.body.filter((known) => known !== digest), digest].slice(-DIGESTS);
    this.#cx.saveLocal();
  }
}
