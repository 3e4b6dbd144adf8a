import { expect, it } from 'vitest';
import { orderCodecs } from '../engines/codecs.ts';
import { readSignal } from './signals.ts';

const cid = 'c1';
const sdp = { type: 'offer', sdp: 'v=0' };
const line = { c: 'candidate', m: '0', i: 0 };

it.each([
  [null, null],
  ['offer', null],
  [{ kind: 'end' }, null],
  [{ kind: 'end', cid: '' }, null],
  [{ kind: 'end', cid: 'x'.repeat(49) }, null],
  [{ kind: 'constructor', cid }, null],
  [
    { kind: 'ring', cid, v: { valueOf: 1, toString: 1 } },
    { kind: 'ring', cid, v: 1 },
  ],
  [
    { kind: 'ring', cid, v: '2' },
    { kind: 'ring', cid, v: 2 },
  ],
  [
    { kind: 'end', cid, route: 'c:me' },
    { kind: 'end', cid },
  ],
  [{ kind: 'offer', cid, sdp: { type: 'answer', sdp: 'v=0' } }, null],
  [{ kind: 'offer', cid, sdp: { type: 'offer', sdp: { toString: 1 } } }, null],
  [
    { kind: 'offer', cid, sdp },
    { kind: 'offer', cid, v: 1, audioOnly: false, sdp },
  ],
  [
    { kind: 'offer', cid, v: '2', audioOnly: 1, again: 1, sdp },
    { kind: 'offer', cid, v: 2, audioOnly: true, again: true, sdp },
  ],
  [
    { kind: 'decline', cid, why: '<b>' },
    { kind: 'decline', cid },
  ],
  [
    { kind: 'cam', cid },
    { kind: 'cam', cid, on: true },
  ],
  [
    { kind: 'ice', cid, c: 'x' },
    { kind: 'ice', cid, c: [] },
  ],
  [
    { kind: 'ice', cid, c: [null, 'x', { c: 1 }, { c: 'x'.repeat(600) }, { c: 'a', m: 1, i: 0.5 }, line] },
    { kind: 'ice', cid, c: [{ c: 'a' }, line] },
  ],
  [
    { kind: 'ice', cid, c: Array(41).fill(line) },
    { kind: 'ice', cid, c: Array(40).fill(line) },
  ],
])('reads %j as %j', (said, read) => {
  expect(readSignal(said)).toEqual(read);
});

it('prefers what phones read in a chip of their own', () => {
  const codec = (mimeType: string, sdpFmtpLine = '') => ({ mimeType, sdpFmtpLine });
  const h264 = (profile: string, mode: number) =>
    codec('video/H264', `packetization-mode=${mode};profile-level-id=${profile}`);
  const [best, older] = [h264('42e01f', 1), h264('42e01f', 0)];
  const codecs = [
    codec('video/rtx'),
    codec('video/VP9'),
    codec('video/VP8'),
    older,
    best,
    codec('video/AV1'),
  ];
  expect(orderCodecs(codecs)).toEqual([4, 3, 2, 1, 5, 0].map((i) => codecs[i]));
  expect(orderCodecs([codec('video/VP8')])).toBeNull();
});
