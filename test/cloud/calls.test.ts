import { afterAll, beforeAll, expect, test } from 'vitest';
import { type LocalCloud, startCloud } from '../../local-cloud/index.ts';
import { newDevice, randomId, sha256 } from './device.ts';

let cloud: LocalCloud;
beforeAll(async () => {
  cloud = await startCloud();
});
afterAll(() => cloud.close());

test('a message goes into the log of its recipient, and every device of theirs is told', async () => {
  const ana = newDevice(cloud.url);
  const rui = newDevice(cloud.url);
  const early = await ana.call('POST', `/v1/send/${rui.id}?keep=1`, 'before Rui was ever seen');
  expect(early.status).toBe(200);
  const lines = [await rui.connect(), await rui.connect(), await rui.other('two').connect()];
  await ana.call('POST', `/v1/send/${rui.id}`, '{"sealed":"Olá"}');
  for (const line of lines) await line.next('log');
  await rui.call('POST', '/v1/log', 'own copy');
  for (const line of lines) await line.next('log');

  const { json } = await rui.call('GET', '/v1/log?since=0&limit=500');
  const entries = json.entries as { seq: number; at: number; kind: string; sender: string; data: string }[];
  expect(entries.map(({ kind, sender, data }) => [kind, sender, data])).toEqual([
    ['in', ana.id, 'before Rui was ever seen'],
    ['in', ana.id, '{"sealed":"Olá"}'],
    ['self', rui.id, 'own copy'],
  ]);
  const [first, second, third] = entries.map((entry) => entry.seq) as [number, number, number];
  expect(first < second && second < third).toBe(true);
  const page = await rui.call('GET', `/v1/log?since=${first}&limit=1`);
  expect(page.json.entries).toEqual([entries[1]]);
});

test('a changed digit of the query, another body or another key is refused; a clock days off is not', async () => {
  const ana = newDevice(cloud.url);
  const signed = ana.headers('GET', '/v1/log?since=10&limit=500', '');
  const ask = async (path: string, headers: Record<string, string>, init: RequestInit = {}) =>
    (await fetch(cloud.url + path, { ...init, headers })).status;
  expect(await ask('/v1/log?since=10&limit=500', signed)).toBe(200);
  expect(await ask('/v1/log?since=11&limit=500', signed)).toBe(401);
  expect(await ask('/v1/log?since=10&limit=500', { ...signed, 'X-Xavo-Id': newDevice('').id })).toBe(401);
  expect(await ask('/v1/log', ana.headers('POST', '/v1/log', 'a'), { method: 'POST', body: 'b' })).toBe(401);
  expect(await ask('/v1/state', ana.headers('GET', '/v1/state', '', Date.now() - 9e8))).toBe(200);
});

test('live messages reach open sockets only; own ones carry the name of the device', async () => {
  const ana = newDevice(cloud.url);
  const rui = newDevice(cloud.url, 'Rúben 東京');
  expect((await ana.call('POST', `/v1/live/${rui.id}?ring=voice`, 'nobody there')).status).toBe(200);
  const line = await rui.connect();
  await ana.call('POST', `/v1/live/${rui.id}`, 'ring');
  expect(await line.next('live')).toEqual({ type: 'live', sender: ana.id, data: 'ring' });
  const name = { 'X-Xavo-Device': Buffer.from('Rúben 東京').toString('latin1') };
  await rui.call('POST', '/v1/mine', 'read', name);
  expect(await line.next('mine')).toEqual({ type: 'mine', device: 'Rúben 東京', data: 'read' });
  expect(line.frames).toEqual([]);
});

test('the state comes back as it was put, with a rising version', async () => {
  const ana = newDevice(cloud.url);
  expect((await ana.call('GET', '/v1/state')).json).toEqual({ v: 0, now: expect.any(Number) });
  const line = await ana.connect();
  await ana.call('PUT', '/v1/state', '{"n":"…", "b":"1"}');
  await line.next('state');
  await ana.call('PUT', '/v1/state', '{"n":"…", "b":"2"}');
  expect((await ana.call('GET', '/v1/state')).json).toMatchObject({ state: '{"n":"…", "b":"2"}', v: 2 });
});

test('watchers hear of changes only, and a second watch does not narrow the first', async () => {
  const [ana, rui, eva] = [newDevice(cloud.url), newDevice(cloud.url), newDevice(cloud.url)];
  const line = await ana.connect();
  expect((await ana.call('POST', '/v1/watch', JSON.stringify({ ids: [rui.id] }))).json).toEqual({
    [rui.id]: { online: false, last: 0 },
  });
  await ana.call('POST', '/v1/watch', JSON.stringify({ ids: [eva.id] }));
  const here = await rui.connect();
  expect(await line.next('presence')).toMatchObject({ id: rui.id, online: true });
  const second = await rui.connect();
  second.socket.close();
  await rui.call('POST', '/v1/hidden', '{"on":true,"ls":false}');
  expect(await line.next('presence')).toEqual({ type: 'presence', id: rui.id, online: false, last: 0 });
  here.socket.close();
  const there = await eva.connect();
  expect(await line.next('presence')).toMatchObject({ id: eva.id, online: true });
  there.socket.terminate();
  expect(await line.next('presence')).toMatchObject({ id: eva.id, online: false, last: expect.any(Number) });
  expect(line.frames).toEqual([]);
  const asked = await ana.call('GET', `/v1/presence?ids=${rui.id},${eva.id}`);
  expect(asked.json).toMatchObject({ [rui.id]: { online: false, last: 0 }, [eva.id]: { online: false } });
});

test('media: the proof or the owner may have them forgotten, reading does not', async () => {
  const [ana, rui] = [newDevice(cloud.url), newDevice(cloud.url)];
  const [id, key, bytes] = [randomId(), randomId(), Buffer.from([1, 2, 3])];
  const put = await ana.call('PUT', `/v1/media/${id}?once=1`, bytes, { 'X-Xavo-Consume': sha256(key) });
  expect(Number(put.json.expires) - Number(put.json.now)).toBeCloseTo(48 * 3_600_000, -2);
  expect((await rui.call('PUT', `/v1/media/${id}`, bytes)).status).toBe(409);
  const read = async () => {
    const response = await fetch(`${cloud.url}/v1/media/${id}`);
    return response.ok ? Buffer.from(await response.arrayBuffer()) : response.status;
  };
  expect([await read(), await read()]).toEqual([bytes, bytes]);
  expect((await rui.call('DELETE', `/v1/media/${id}`, '{"ck":""}')).status).toBe(403);
  expect((await rui.call('DELETE', `/v1/media/${id}`, JSON.stringify({ ck: key }))).status).toBe(200);
  expect(await read()).toBe(404);
  expect((await ana.call('DELETE', `/v1/media/${id}`, '{"ck":""}')).status).toBe(404);
});

test('a device link is served once, and not after two minutes', async () => {
  const ana = newDevice(cloud.url);
  const get = async (id: string) => {
    const response = await fetch(`${cloud.url}/v1/link/${id}`);
    return [response.status, ((await response.json()) as { blob?: string }).blob];
  };
  const [used, late] = [randomId(), randomId()];
  await ana.call('PUT', `/v1/link/${used}`, '{"n":"n","b":"b"}');
  await ana.call('PUT', `/v1/link/${late}`, '{"n":"n","b":"b"}');
  expect(await get(used)).toEqual([200, '{"n":"n","b":"b"}']);
  expect(await get(used)).toEqual([404, undefined]);
  cloud.shift(121_000);
  expect(await get(late)).toEqual([404, undefined]);
});
