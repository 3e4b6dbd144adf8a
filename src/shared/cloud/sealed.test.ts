import nacl from 'tweetnacl';
import { beforeAll, expect, test } from 'vitest';
import type { Envelope, LogEntry } from '../contract/cloud.ts';
import type { BoxKey } from '../contract/ids.ts';
import { account, b64, ready, unb64 } from './index.ts';
import { boxKey } from './keys.ts';
import { outline } from './outline.ts';
import { envelope, openEntry, openJSON, sealJSON } from './sealed.ts';

beforeAll(ready);

const ana = () => account(new Uint8Array(32).fill(1));
const bia = () => account(new Uint8Array(32).fill(2));
const PAYLOAD = { t: 'msg', text: 'Olá 👋' };

/** An envelope as another program writes it. */
function foreign(payload: string, from = ana(), to = bia()): Envelope {
  const nonce = nacl.randomBytes(24);
  const box = nacl.box(Buffer.from(payload), nonce, to.boxPub, from.boxSecret);
  const signature = nacl.sign.detached(Buffer.concat([nonce, box]), from.signSecret);
  return { v: 1, fb: b64(from.boxPub), n: b64(nonce), b: b64(box), s: b64(signature) };
}

const entry = (data: string): LogEntry => ({ seq: 7, at: 1000, kind: 'in', sender: ana().id, data });

test('another library opens our envelopes, and we open its', () => {
  const letter = JSON.parse(envelope(ana(), boxKey(bia()), PAYLOAD)) as Envelope;
  expect(Object.keys(letter)).toEqual(['v', 'fb', 'n', 'b', 's']);
  const [nonce, box] = [unb64(letter.n), unb64(letter.b)];
  const signed = Buffer.concat([nonce, box]);
  expect(nacl.sign.detached.verify(signed, unb64(letter.s), Buffer.from(ana().id, 'hex'))).toBe(true);
  const opened = nacl.box.open(box, nonce, unb64(letter.fb), bia().boxSecret);
  expect(JSON.parse(Buffer.from(opened ?? []).toString())).toEqual(PAYLOAD);

  expect(openEntry(bia(), entry(JSON.stringify(foreign(JSON.stringify(PAYLOAD)))))).toEqual({
    seq: 7,
    at: 1000,
    dir: 'in',
    from: ana().id,
    fromBox: boxKey(ana()),
    payload: PAYLOAD,
  });
});

test('what is not wholly in order does not open', () => {
  const good = foreign(JSON.stringify(PAYLOAD));
  const other = foreign(JSON.stringify(PAYLOAD), account(new Uint8Array(32).fill(3)));
  const opens = (part: Partial<LogEntry>) =>
    openEntry(bia(), { ...entry(JSON.stringify(good)), ...part }) !== null;
  expect(opens({})).toBe(true);
  for (const part of [
    { data: 'no JSON' },
    { data: 'null' },
    { data: JSON.stringify({ ...good, n: other.n }) },
    { data: JSON.stringify({ ...good, fb: other.fb }) },
    { data: JSON.stringify({ ...good, s: '%' }) },
    { data: JSON.stringify(other) },
    { data: JSON.stringify(foreign('no JSON')) },
    { kind: 'self' as const },
    // Other spellings of the sender's key: the same person must not arrive as a stranger.
    { sender: ana().id.toUpperCase() as LogEntry['sender'] },
    { sender: `${ana().id}0` as LogEntry['sender'] },
  ])
    expect(opens(part), JSON.stringify(part)).toBe(false);
});

test('own data opens with the own key only', () => {
  const sealed = sealJSON(PAYLOAD, ana().key);
  expect(nacl.secretbox.open(unb64(sealed.b), unb64(sealed.n), ana().key)).not.toBeNull();
  expect(openJSON(sealed, ana().key)).toEqual(PAYLOAD);
  expect(openJSON(sealed, bia().key)).toBeNull();
  expect(openJSON({ ...sealed, b: 'AAAA' }, ana().key)).toBeNull();
});

test('a box key that is none fails as a fault of its own', () => {
  for (const box of ['demo', '', 'AAAA', b64(new Uint8Array(32))])
    expect(() => envelope(ana(), box as BoxKey, PAYLOAD)).toThrow(
      expect.objectContaining({ reason: 'sealing' }),
    );
});

test('a notice outline holds words, but no pictures and no keys', () => {
  const media = { id: 'x', key: 'secret', kind: 'image', name: 'a'.repeat(90), thumb: 'data:', once: true };
  expect(outline({ t: 'g', op: 'post', gid: 'G', p: { t: 'media', media } })).toEqual({
    t: 'g',
    op: 'post',
    gid: 'G',
    p: { t: 'media', media: { kind: 'image', name: 'a'.repeat(80), once: true } },
  });
  expect(outline({ t: 'g', op: 'leave', gid: 'G' })).toBeNull();
  expect(outline({ t: 'msg', text: 'a'.repeat(4000) })).toEqual({ t: 'msg', text: 'a'.repeat(600) });
  expect(outline({ t: 'hello', face: 'data:' })).toEqual({ t: 'hello', name: '' });
  expect(outline({ t: 'contact', card: { name: 'Ana' } })).toEqual({ t: 'contact' });
  expect(outline('text')).toBeNull();
});
