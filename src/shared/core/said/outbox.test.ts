import { beforeEach, expect, it } from 'vitest';
import type { CloudFault } from '../../contract/cloud.ts';
import type { Gid } from '../../contract/ids.ts';
import type { ContactPayload } from '../../contract/payloads.ts';
import { durable, quietOf } from '../base/flags.ts';
import { boxOf, person, type TestCore, testCore } from '../base/testing.ts';
import { groupMeta } from '../kept/told.ts';
import { flush, flushReceipts, keep, rcpt, sendTo } from './outbox.ts';

const msg = (text: string): ContactPayload => ({ t: 'msg', text, style: null, mid: text, at: 1 });

/** What each person's mailbox answers; "hang" waits for `release`. */
let answers: Map<string, CloudFault | number | 'hang'>;
let release: () => void;
let tries: string[];
let test: TestCore;

beforeEach(() => {
  answers = new Map();
  tries = [];
  const meet = async (key: string, label: string) => {
    tries.push(label);
    const answer = answers.get(key);
    if (answer === 'hang')
      await new Promise<void>((resolve) => {
        release = resolve;
      });
    else if (typeof answer === 'number') throw { message: 'no', reason: 'refused', status: answer };
    else if (answer) throw { message: answer, reason: answer };
  };
  test = testCore({
    client: {
      send: (card, payload) => meet(card.id, 'text' in payload ? `${payload.text}` : payload.t),
      keep: (payload) => meet('keep', payload.t),
    },
  });
  for (const n of [1, 2, 3]) test.contact(n);
});

const to = (n: number) => ({ id: person(n), box: boxOf(n) });
const send = (n: number, text: string) => sendTo(test.cx, to(n), msg(text));
const awake = () => {
  test.cx.run.outbox.resting = false;
  return flush(test.cx);
};
const left = () =>
  test.cx.state.outbox.map((item) =>
    item.kind === 'send' && 'text' in item.payload ? item.payload.text : '',
  );

it('holds back a destination that fails, in its order, and sends the others now', async () => {
  answers.set(person(1), 'timeout');
  answers.set(person(2), 503);
  for (const [n, text] of [
    [1, 'a1'],
    [1, 'a2'],
    [2, 'b'],
    [3, 'c'],
  ] as const)
    send(n, text);
  await awake();
  expect([tries, left()]).toEqual([
    ['a1', 'b', 'c'],
    ['a1', 'a2', 'b'],
  ]);
});

it('two unanswered sends in a row end the run; a payload that cannot be sealed does not', async () => {
  answers.set(person(1), 'sealing');
  answers.set(person(2), 'network');
  answers.set('keep', 'network');
  send(1, 'junk');
  send(2, 'b');
  keep(test.cx, { t: 'read', route: test.contact(1), upto: 1, born: 1, own: [] });
  send(3, 'c');
  await awake();
  expect([tries, left()]).toEqual([
    ['junk', 'b', 'read'],
    ['b', '', 'c'],
  ]);
});

it('a run left hanging gives way after 90 seconds, and its late answer still counts', async () => {
  answers.set(person(1), 'hang');
  send(1, 'a');
  send(2, 'b');
  const first = awake();
  await expect.poll(() => tries).toEqual(['a']);
  await flush(test.cx);
  const late = release;
  answers.clear();
  answers.set(person(1), 503);
  test.time.device += 91_000;
  await flush(test.cx);
  expect([tries, left()]).toEqual([['a', 'a', 'b'], ['a']]);
  late();
  await first;
  expect(left()).toEqual([]);
});

it('is on the device before it leaves, and leaves all the same when the device is full', async () => {
  send(1, 'a');
  send(2, 'b');
  test.cx.saveNow = async () => {
    tries.push(`saved ${left().length}`);
    throw new Error('storage');
  };
  await awake();
  expect(tries).toEqual(['saved 2', 'a', 'b']);
});

it('sends what was said then, though the record changed since', async () => {
  const said: unknown[] = [];
  test = testCore({ client: { send: async (_card, payload) => said.push(payload) } });
  const payload = { ...msg('then'), text: 'then' } as ContactPayload & { text: string };
  sendTo(test.cx, to(1), payload);
  payload.text = 'now';
  await awake();
  expect(said).toMatchObject([{ text: 'then' }]);
});

it('tells the profile as it is when it leaves, another device may have changed it', async () => {
  const said: unknown[] = [];
  test = testCore({ client: { send: async (_card, payload) => said.push(payload) } });
  test.cx.state.me.name = 'Old';
  sendTo(test.cx, to(1), { t: 'profile' });
  test.cx.freshState = async () => {
    test.cx.state.me.name = 'New';
  };
  await awake();
  expect(said).toMatchObject([{ t: 'profile', name: 'New', status: 'online' }]);
});

it('says that a group has ended only where it was, not for another tab whose group is not known here yet', async () => {
  const said: unknown[] = [];
  test = testCore({ client: { send: async (_card, payload) => said.push(payload) } });
  for (const gid of ['new', 'over'] as Gid[])
    sendTo(test.cx, to(1), groupMeta(test.cx, { gid, members: [] } as never));
  test.cx.state.times.set('g:over', 1);
  await awake();
  expect(said).toMatchObject([
    { gid: 'new', ended: false },
    { gid: 'over', ended: true },
  ]);
});

it('receipts wait for the page that caused them and go in batches', () => {
  test.cx.run.syncing = true;
  for (let i = 0; i < 1200; i++) rcpt(test.cx, to(1), `m${i}`, 'dlv');
  expect(test.queued()).toEqual([]);
  test.cx.run.syncing = false;
  flushReceipts(test.cx);
  expect(test.queued().map((payload) => 'mids' in payload && payload.mids.length)).toEqual([500, 500, 200]);
});

it.each<[object, boolean, boolean]>([
  [{ t: 'hello' }, true, false],
  [{ t: 'profile' }, true, true],
  [{ t: 'msg' }, false, false],
  [{ t: 'loc', upd: 1 }, false, true],
  [{ t: 'react' }, false, true],
  [{ t: 'g', op: 'join' }, true, true],
  [{ t: 'g', op: 'sys' }, false, true],
  [{ t: 'g', op: 'post', p: { t: 'poll' } }, false, false],
  [{ t: 'g', op: 'post', p: { t: 'theme' } }, false, true],
])('%o is kept: %s, quiet: %s', (payload, kept, quiet) => {
  expect([durable(payload), quietOf(payload)]).toEqual([kept, quiet]);
});
