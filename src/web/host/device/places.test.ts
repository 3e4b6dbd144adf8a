import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Route } from '../../../shared/contract/ids.ts';
import type { Place } from '../../../shared/contract/payloads.ts';
import type { Core } from '../../../shared/core/core.ts';
import { Phone } from './phone.ts';
import { createPlaces } from './places.ts';
import { memoryStore } from './testing.ts';

const route = `c:${'a'.repeat(64)}` as Route;
const SECOND = 1000;
/** So many metres to the north. */
const north = (metres: number, acc = 0) => ({ lat: metres / 111_194.93, lon: 0, acc });

function device(texts = new Map<string, string>()) {
  const sent: Place[] = [];
  const running = new Map<string, Place>();
  const core = {
    sendLocation(_: Route, place: Place) {
      sent.push(place);
      if (place.stopped) running.delete(place.sid);
      else running.set(place.sid, place);
    },
    liveMessage(_: Route, sid?: string) {
      const loc = sid ? running.get(sid) : [...running.values()][0];
      return loc ? { loc } : null;
    },
    findMsg: (_: Route, sid: string) => ({ kind: 'loc', mine: true, loc: { sid } }),
  } as unknown as Core;
  const asked: string[] = [];
  const bridge = {
    post(name: string, data: Record<string, unknown>) {
      asked.push(name === 'locWatch' ? `watch ${data.on}` : name);
      if (name === 'locate') phone.take({ ask: data.ask, ok: true, ...north(0) });
    },
  };
  const phone = new Phone(bridge);
  const places = createPlaces({
    kind: { can: () => true },
    phone,
    lasting: memoryStore(texts),
    core: () => core,
    push() {},
    openOut() {},
  });
  return { places, sent, asked, running, texts };
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

it('tells a moving position every few seconds and a resting one about once a minute', async () => {
  const { places, sent } = device();
  await places.liveStart({ route, minutes: 30 });
  expect(places.lives()[0]?.until).toBe(Date.now() + 15 * 60 * SECOND);
  for (let i = 1; i <= 4; i++) {
    vi.advanceTimersByTime(3 * SECOND);
    places.liveFix(north(50 * i));
  }
  expect(sent).toHaveLength(3);
  vi.advanceTimersByTime(5 * SECOND);
  places.liveFix(north(208, 10));
  places.liveFix(north(218, 40));
  expect(sent).toHaveLength(3);
  vi.advanceTimersByTime(60 * SECOND);
  expect(sent).toHaveLength(4);
});

it('shares one live location in a conversation, until its end', async () => {
  const { places, sent, asked } = device();
  await places.liveStart({ route, minutes: 60 });
  await places.liveStart({ route, minutes: 5 });
  expect(places.lives()).toHaveLength(1);
  expect(sent.map(({ stopped }) => stopped)).toEqual([false, true, false]);
  vi.advanceTimersByTime(5 * 60 * SECOND + 10 * SECOND);
  expect(places.lives()).toEqual([]);
  expect(sent.at(-1)?.stopped).toBe(true);
  expect(asked.at(-1)).toBe('watch false');
});

it('does not tell where a device woke up after the end of its share', async () => {
  const { places, sent } = device();
  await places.liveStart({ route, minutes: 5 });
  vi.setSystemTime(Date.now() + 3_600 * SECOND);
  places.liveFix(north(9000));
  expect(sent.at(-1)).toMatchObject({ lat: 0, stopped: true });
  expect(places.lives()).toEqual([]);
});

it('goes on after a reload, and ends with its message and at the sign-out', async () => {
  const { places, texts } = device();
  await places.liveStart({ route, minutes: 60 });
  const next = device(texts);
  next.places.liveResume();
  next.places.liveFix(north(1));
  expect(next.sent).toHaveLength(1);
  const sid = next.places.lives()[0]?.sid ?? '';
  next.places.beforeRemoval(route, 'another');
  expect(next.places.lives()).toHaveLength(1);
  next.places.beforeRemoval(route, sid);
  expect(next.sent.at(-1)?.stopped).toBe(true);
  expect(next.asked.at(-1)).toBe('watch false');

  await next.places.liveStart({ route, minutes: 60 });
  next.places.forget();
  expect(next.asked.at(-1)).toBe('watch false');
  expect(texts.size).toBe(0);
});

it('one tab that ends its share leaves the one that another began since', async () => {
  const { places, texts } = device();
  await places.liveStart({ route, minutes: 15 });
  const other = device(texts);
  await other.places.liveStart({ route: `c:${'b'.repeat(64)}` as Route, minutes: 60 });
  places.liveStop({ route });
  expect(device(texts).places.lives()).toEqual([other.places.lives().at(-1)]);
});

it('ends with its conversation also where another device shares it', () => {
  const { places, running, sent } = device();
  running.set('elsewhere', { live: true, sid: 'elsewhere' } as Place);
  places.beforeRemoval(route);
  expect(sent).toEqual([{ live: true, sid: 'elsewhere', stopped: true }]);
});

it('ends when another device ended it', async () => {
  const { places, running, sent, asked } = device();
  await places.liveStart({ route, minutes: 60 });
  running.clear();
  places.liveFix(north(500));
  expect(sent).toHaveLength(1);
  expect(asked.at(-1)).toBe('watch false');
});
