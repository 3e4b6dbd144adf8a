/**
 * The account's state in the cloud: profile, people, groups and conversation settings, sealed, shared by the
 * account's devices. What a device wrote or merged before is known by the digest of its sealed text and has nothing
 * new to it.
 */
import { utf8 } from '../../cloud/bytes.ts';
import { sha256hex } from '../../cloud/primitives.ts';
import type { Group, StateBody } from '../../contract/records.ts';
import { lifeHours, settleFloor } from '../base/clock.ts';
import type { Cx } from '../base/context.ts';
import { mergeState } from './merge.ts';

const DIGESTS = 8;
const WRITE_MS = 1200;

export function stateBody(cx: Cx): StateBody {
  const { me, contacts, groups, chats, times } = cx.state;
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
          silence: c.silence,
          pending: !!c.pending,
          ticket: c.ticket ?? null,
          fromGroup: c.fromGroup ?? null,
          told: c.told ?? 0,
        },
      ]),
    ),
    groups: Object.fromEntries(groups),
    chats: Object.fromEntries(chats),
    times: Object.fromEntries(times),
  };
}

const digestOf = (body: StateBody): Promise<string> => sha256hex(utf8(JSON.stringify(body)));

/** Reads and writes the account's state in the cloud. */
export class CloudState {
  readonly #cx: Cx;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #reading: Promise<void> | undefined;
  #last: Promise<unknown> = Promise.resolve();
  #edits = 0;
  /** No live connection tells of other devices' changes; at the start there is none yet. */
  #away = true;
  /** The cloud's text may have changed unseen: nothing is written before it was read again. */
  stale = true;
  /**
   * What the cloud has, as a digest. Reading the log's history touches the state without changing it in the
   * end, and a needless write could undo what another device is just changing.
   */
  #shared = '';

  constructor(
    cx: Cx,
    /** What a merge asks for: others were told what was no longer true, and people or groups may be new here. */
    readonly ask: { group(group: Group): void; profile(): void; merged(): void },
  ) {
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

  /** Without the live connection each use reads the text again. */
  connected(on: boolean): void {
    this.#away = !on;
    this.stale ||= !on;
  }

  /** Reads the cloud's state and then writes ours when that is due. */
  reload(): Promise<void> {
    this.stale = true;
    return this.settle();
  }

  /** Does what is due, one exchange after another; a failure leaves it due. */
  settle(): Promise<void> {
    const run = this.#last.then(() => this.#exchange()).catch(() => {});
    this.#last = run;
    return run;
  }

  /** Reads the cloud's state if it may have changed unseen. Whoever asks meanwhile waits for the same reading. */
  fresh(): Promise<void> {
    this.#reading ??= this.#read().finally(() => {
      this.#reading = undefined;
    });
    return this.#reading;
  }

  get due(): boolean {
    return this.#cx.state.owed || !this.#cx.run.known;
  }

  close(): void {
    clearTimeout(this.#timer);
  }

  async #read(): Promise<void> {
    const { client, run } = this.#cx;
    while (this.stale && !run.stopped) {
      // A change told of from here on may not be in the answer, and is read after it.
      this.stale = false;
      try {
        const { state, digest } = await client.getState();
        if (!run.stopped) await this.#take(state, digest);
      } catch (error) {
        this.stale = true;
        throw error;
      }
    }
    this.stale = this.#away;
  }

  async #take(body: unknown, digest: string | null): Promise<void> {
    const cx = this.#cx;
    settleFloor(cx);
    cx.run.known = true;
    if (body === null || body === undefined) {
      this.#shared = '';
      cx.state.owed ||= cx.state.me.name !== '';
      return;
    }
    const seen = !!digest && cx.state.body.includes(digest);
    if (digest) this.#note(digest, true);
    if (seen) return;
    const { groups, profile } = mergeState(cx, body);
    groups.forEach(this.ask.group);
    if (profile) this.ask.profile();
    this.ask.merged();
    // A write under way does not have this yet.
    this.#edits++;
    cx.saveLocal();
    cx.changed();
    // What is owed may be only here, as someone added offline: it is still to be written.
    this.#shared = cx.state.owed ? '' : await digestOf(stateBody(cx));
  }

  async #exchange(): Promise<void> {
    await this.fresh();
    const cx = this.#cx;
    if (!cx.state.owed || cx.run.stopped) return;
    const edits = this.#edits;
    const body = stateBody(cx);
    const content = await digestOf(body);
    if (content !== this.#shared) {
      let sent = '';
      await cx.client.putState(body, (digest) => {
        sent = digest;
        this.#note(digest);
      });
      this.#note(sent, true);
    }
    this.#shared = content;
    if (edits === this.#edits) cx.state.owed = false;
    cx.saveLocal();
  }

  /**
   * Remembers a text as one of ours. The one that the cloud `has` stands first and stays, however many tries
   * to replace it fail.
   */
  #note(digest: string, has = false): void {
    const { state } = this.#cx;
    if (has && state.body[0] === digest) return;
    const others = state.body.filter((known) => known !== digest);
    others.splice(has ? 0 : 1, 0, digest);
    state.body = others.slice(0, DIGESTS);
    this.#cx.saveLocal();
  }
}
