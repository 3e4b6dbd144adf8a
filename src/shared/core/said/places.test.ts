import { describe, expect, it } from 'vitest';
import type { LivePayload } from '../../contract/payloads.ts';
import type { MessageOf } from '../../contract/records.ts';
import { testCore } from '../base/testing.ts';
import { hide } from './effects.ts';
import { readPlace } from './place.ts';
import { liveMessage, sendApproxLocation, sendLocation } from './places.ts';

const share = (lat: number, more = {}) => ({ lat, lon: 2, live: true, until: 9e12, sid: 's1', ...more });

function sharing() {
  const live: LivePayload[] = [];
  const core = testCore({ client: { live: async (_card, payload) => live.push(payload) } });
  const route = core.contact(1);
  const list = () => (core.cx.state.convs.get(route)?.list ?? []) as MessageOf<'loc'>[];
  return { core, route, live, list };
}

describe('a live location', () => {
  it('stays one message; its moves go live, once a minute and at the end through the log', () => {
    const { core, route, live, list } = sharing();
    sendLocation(core.cx, route, share(1));
    const [message] = list();
    const first = { mid: message?.id, at: message?.at };
    core.time.device += 60_000;
    sendLocation(core.cx, route, share(2));
    expect(live).toMatchObject([{ t: 'loc', lat: 2, ...first }]);
    core.time.device += 1;
    sendLocation(core.cx, route, share(3));
    core.time.device += 1;
    sendLocation(core.cx, route, share(4, { stopped: true }));
    const queued = core.queued();
    expect(queued.filter((p) => p.t === 'loc')).toMatchObject([
      { lat: 1, ...first },
      { lat: 3, upd: 1, ...first },
      { lat: 4, upd: 1, stopped: true, ...first },
    ]);
    expect(queued[0]).not.toHaveProperty('upd');
    expect(queued.flatMap((p) => (p.t === 'out' && 'upd' in p.p ? [p] : []))).toEqual([]);
    expect(live).toHaveLength(1);
    expect(liveMessage(core.cx, route)).toBeNull();
    // A device that doesn't know yet that the share has ended goes on.
    sendLocation(core.cx, route, share(5));
    expect(list()).toMatchObject([{ loc: { lat: 4, stopped: true } }]);
  });

  it('whose message was deleted is not posted again, by the next position or by the last', () => {
    const { core, route, list } = sharing();
    sendLocation(core.cx, route, share(1));
    expect(liveMessage(core.cx, route, 's1')).toBe(list()[0]);
    hide(core.cx, route, list()[0]?.id ?? '');
    sendLocation(core.cx, route, share(2));
    sendLocation(core.cx, route, share(3, { sid: 's2', stopped: true }));
    expect(list()).toEqual([]);
  });
});

describe('places', () => {
  it.each([
    ['no position', { lat: 1, lon: '2' }, null],
    ['not finite', { lat: Number.NaN, lon: 2 }, null],
    [
      'a picked place',
      { lat: 1, lon: 2, name: ' Café ', addr: 'x'.repeat(200) },
      { name: 'Café', addr: 'x'.repeat(140) },
    ],
    [
      'a city is never live',
      { lat: 1, lon: 2, approx: true, live: true },
      { approx: true, live: false, city: '' },
    ],
  ])('%s', (_name, value, place) => {
    if (place) expect(readPlace(value)).toMatchObject(place);
    else expect(readPlace(value)).toBeNull();
  });

  it('the approximate one fails when the cloud can not tell', async () => {
    const core = testCore({ client: { where: () => Promise.reject(new Error('network')) } });
    expect(await sendApproxLocation(core.cx, core.contact(1))).toEqual({ ok: false });
    expect(core.queued()).toEqual([]);
  });
});
