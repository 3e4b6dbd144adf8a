import { describe, expect, it } from 'vitest';
import type { Route } from '../../contract/ids.ts';
import { testCore } from '../base/testing.ts';
import { callFrom, callLog, callsSeen, type EndedCall, logCall } from './calls.ts';

const call = (more: Partial<EndedCall> = {}): EndedCall => ({
  cid: 'one',
  dir: 'in',
  video: false,
  dur: 10,
  result: 'answered',
  at: 1,
  ...more,
});

describe('calls', () => {
  it.each([
    ['a missed one', { result: 'missed' }, { read: false, mine: false }],
    ['one while busy', { result: 'busy' }, { read: false }],
    ['an outgoing one without answer', { dir: 'out', result: 'noanswer' }, { read: true, mine: true }],
    ['a very long one', { dur: 90_000.4 }, { call: { dur: 86_400 } }],
    ['a duration below nothing', { dur: -5 }, { call: { dur: 0 } }],
  ] as const)('%s', (_name, ended, entry) => {
    const core = testCore();
    expect(logCall(core.cx, core.contact(1), call(ended))).toMatchObject(entry);
    expect(core.queued()).toMatchObject([{ t: 'call', e: { id: 'call-one' } }]);
  });

  it('the first entry of a call stays; strangers, groups and unknown results are refused', () => {
    const core = testCore();
    const route = core.contact(1);
    logCall(core.cx, route, call());
    expect(callFrom(core.cx, route, { id: 'call-one', dir: 'in', result: 'elsewhere' })).toBeNull();
    expect(callFrom(core.cx, route, { id: 'one', dir: 'in', result: 'missed' })).toBeNull();
    expect(callFrom(core.cx, route, { id: 'call-2', result: 'missed' }, 1)).toBeNull();
    expect(logCall(core.cx, route, call({ cid: '3', result: 'toString' as 'missed' }))).toBeNull();
    expect(logCall(core.cx, 'g:team' as Route, call())).toBeNull();
    expect(callLog(core.cx)).toMatchObject([{ id: 'call-one', result: 'answered' }]);
  });

  it.each([
    ['missed', 'answered', 'answered', true],
    ['declined', 'missed', 'declined', true],
    ['missed', 'busy', 'busy', false],
  ] as const)('that end as %s here and %s there are %s on both', (here, there, result, read) => {
    const devices = [here, there].map((own) => {
      const core = testCore();
      const route = core.contact(1);
      logCall(core.cx, route, call({ result: own, dur: own === 'answered' ? 7 : 0 }));
      return { ...core, route };
    });
    const copies = devices.flatMap(({ queued }) => queued());
    for (const { cx, route } of devices)
      for (const copy of copies) if (copy.t === 'call') callFrom(cx, route, copy.e);
    const [one, other] = devices.map(({ cx }) => callLog(cx));
    expect(one).toEqual(other);
    expect(one).toMatchObject([{ result, read, dur: result === 'answered' ? 7 : 0 }]);
  });

  it('held here, after another device has told that it was missed', () => {
    const core = testCore();
    const route = core.contact(1);
    callFrom(core.cx, route, { id: 'call-one', dir: 'in', result: 'missed' });
    expect(logCall(core.cx, route, call())).toMatchObject({
      read: true,
      call: { result: 'answered', dur: 10 },
    });
    expect(core.queued()).toMatchObject([{ t: 'call', e: { id: 'call-one', result: 'answered' } }]);
    expect(callLog(core.cx).length).toBe(1);
  });

  it('the list shows the latest 150 of all contacts by their present names, until they are seen', () => {
    const core = testCore();
    const routes = [core.contact(1), core.contact(2)] as const;
    for (let n = 1; n <= 200; n++)
      logCall(core.cx, routes[n % 2 ? 0 : 1], call({ cid: `${n}`, at: n, result: 'missed' }));
    const rows = callLog(core.cx);
    expect([rows.length, rows[0]?.at, rows.at(-1)?.at]).toEqual([150, 200, 51]);
    for (const contact of core.cx.state.contacts.values()) contact.name = 'Ann';
    expect(callLog(core.cx)[0]).toMatchObject({ name: 'Ann', read: false, face: null, blocked: false });
    expect([callsSeen(core.cx), callsSeen(core.cx)]).toEqual([200, 0]);
    expect(callLog(core.cx)[0]?.read).toBe(true);
  });
});
