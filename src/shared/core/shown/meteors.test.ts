import { describe, expect, it } from 'vitest';
import type { MediaId } from '../../contract/ids.ts';
import type { Contact } from '../../contract/records.ts';
import { person, type TestCore, testCore } from '../base/testing.ts';
import {
  deleteMeteor,
  dropMeteor,
  ingestMeteor,
  keepMyMeteor,
  meteorFile,
  meteorSeen,
  meteorSnap,
  meteorViewer,
  postMeteor,
  replyMeteor,
} from './meteors.ts';

const HOUR = 3_600_000;
const ID = 'b'.repeat(32) as MediaId;
const media = { id: ID, key: 'k', n: 'n', kind: 'video', dur: 300, thumb: 'data:image/svg+xml,x' };
const contactOf = (core: TestCore, n: number) => core.cx.state.contacts.get(person(n)) as Contact;

describe('own meteors', () => {
  it('go to accepted contacts and to the own devices, and are taken back everywhere', async () => {
    const dropped: string[] = [];
    const core = testCore({
      client: { upload: async () => ({ id: ID, key: 'k', n: 'n', expires: 9 }) },
      hooks: { dropMedia: (id) => void dropped.push(id) },
    });
    core.contact(1);
    core.contact(2, { pending: true });
    core.contact(3, { blocked: true });
    const draft = { bytes: new Uint8Array(3), mime: 'image/png', kind: 'image', caption: ' hi ' } as const;
    await expect(postMeteor(core.cx, { ...draft, kind: 'audio' as 'image' })).rejects.toThrow('kind');
    const { id } = await postMeteor(core.cx, draft);
    expect(core.queued()).toMatchObject([
      { t: 'meteorMine', m: { id, until: core.time.device + 24 * HOUR } },
      { t: 'meteor', id, caption: 'hi' },
    ]);
    expect(JSON.stringify(core.queued())).not.toContain('blob:');
    meteorViewer(core.cx, id, person(1), 5);
    meteorViewer(core.cx, id, person(1), 9);
    expect(meteorSnap(core.cx).mine).toMatchObject([{ id, viewers: [{ uid: person(1), at: 5 }] }]);
    expect([deleteMeteor(core.cx, id), deleteMeteor(core.cx, id)]).toEqual([true, false]);
    expect(core.cx.state.outbox.slice(2)).toMatchObject([
      { payload: { t: 'meteorDel' } },
      { payload: { t: 'meteorDelMine' } },
      { kind: 'forget', id: ID },
    ]);
    expect(dropped).toEqual([ID]);
  });

  it('from another device live one day from when the cloud took them', () => {
    const core = testCore();
    const now = core.time.device;
    const m = { id: 'a', at: now, until: now + 99 * HOUR, media };
    keepMyMeteor(core.cx, { ...m, id: 'old' }, now - 30 * HOUR);
    keepMyMeteor(core.cx, { ...m, media: { id: 'x' } }, now);
    keepMyMeteor(core.cx, m, now - HOUR);
    keepMyMeteor(core.cx, m, now);
    expect(core.cx.state.myMeteors).toMatchObject([{ id: 'a', until: now + 23 * HOUR }]);
  });
});

describe("contacts' meteors", () => {
  it('arrive clean and once, dated by the cloud when their clock is ahead', () => {
    const core = testCore();
    core.contact(1);
    const now = core.time.device;
    const p = { id: 'a', at: now + HOUR, media, caption: 'x'.repeat(400) };
    ingestMeteor(core.cx, contactOf(core, 1), p, now - 1);
    ingestMeteor(core.cx, contactOf(core, 1), p, now);
    ingestMeteor(core.cx, contactOf(core, 1), { ...p, id: 'late' }, now - 24 * HOUR);
    ingestMeteor(core.cx, contactOf(core, 1), { id: 'b' }, now);
    const [found, ...more] = core.cx.state.meteors.get(person(1)) ?? [];
    expect(more).toEqual([]);
    expect(found).toMatchObject({ at: now - 1, seen: false, media: { dur: 130, thumb: null } });
    expect(found?.caption).toHaveLength(300);
    expect(core.events.map(({ name }) => name)).toEqual(['meteor']);
    dropMeteor(core.cx, person(1), 'a');
    expect(core.cx.state.meteors.size).toBe(0);
  });

  it('unseen ones come first; seeing one is told to its poster only with read receipts on', () => {
    const core = testCore();
    const now = core.time.device;
    for (const [n, at] of [
      [1, now - HOUR],
      [2, now],
    ] as const) {
      core.contact(n);
      ingestMeteor(core.cx, contactOf(core, n), { id: 'a', at, media }, now, true);
    }
    const order = () => meteorSnap(core.cx).others.map(({ uid }) => uid);
    expect(order()).toEqual([person(2), person(1)]);
    core.cx.state.me.rr = false;
    meteorSeen(core.cx, person(2), 'a');
    expect(order()).toEqual([person(1), person(2)]);
    core.cx.state.me.rr = true;
    meteorSeen(core.cx, person(1), 'a');
    expect(core.queued().map(({ t }) => t)).toEqual(['meteorSeenSelf', 'meteorSeenSelf', 'meteorSeen']);
    expect(replyMeteor(core.cx, person(1), 'a', 'wow')).toMatchObject({
      re: { mid: 'meteor-a', k: 'meteor' },
    });
    expect(replyMeteor(core.cx, person(1), 'gone', 'wow')).toBeNull();
  });

  it('bring their file down when asked, and anew when the stored copy did not open', async () => {
    let answer: () => Promise<Uint8Array> = async () => new Uint8Array(1);
    let downloads = 0;
    const core = testCore({
      client: {
        download: () => {
          downloads++;
          return answer();
        },
      },
    });
    core.contact(1);
    ingestMeteor(core.cx, contactOf(core, 1), { id: 'a', media }, core.time.device);
    const file = (fresh = false) => meteorFile(core.cx, person(1), 'a', { fresh });
    expect([await file(), await file(), downloads]).toEqual(['blob:saved', 'blob:saved', 1]);
    answer = () => Promise.reject({ expired: true });
    expect(await file(true)).toEqual({ expired: true });
    answer = () => Promise.reject({ status: 500 });
    expect(await file(true)).toBeNull();
  });
});
