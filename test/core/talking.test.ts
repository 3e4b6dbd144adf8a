import { expect, it } from 'vitest';
import type { ContactPayload } from '../../src/shared/contract/payloads.ts';
import { until } from '../support/wait.ts';
import { befriend, openCloud, quiet, testAccount } from './support.ts';

const cloud = await openCloud();

it('two new accounts meet, and the first text is heard, unread and delivered', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  expect(ann.events.map(({ name }) => name)).toContain('friend');
  expect(ann.heard('request')).toBe(false);

  const said = ben.core.say(ann.route, 'Hello Ann', null);
  await until(() => ben.messages(ann.route).some(({ delivered }) => delivered));
  expect(ann.messages(ben.route)).toMatchObject([
    { id: said?.id, text: 'Hello Ann', read: false, name: 'Ben' },
  ]);
  expect(ann.heard('message')).toBe(true);
  expect(ann.core.snapshot().contacts[0]).toMatchObject({ unread: 1, status: 'online' });
});

it('a long text arrives in order, is seen, and stands on the other device, readable nowhere else', async () => {
  const ann = await testAccount(cloud, 'Ann, the writer');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  const second = await ann.another('two');
  const text = `${'a'.repeat(4000)}${'b'.repeat(4000)}${'c'.repeat(2000)}`;
  ann.core.say(ben.route, text, null);

  await until(() => ann.messages(ben.route).every(({ delivered }) => delivered));
  expect(ben.texts(ann.route).map((piece) => [piece[0], piece.length])).toEqual([
    ['a', 4000],
    ['b', 4000],
    ['c', 2000],
  ]);
  ben.core.markRead(ann.route);
  const all = [ann, second];
  await until(() => all.every((one) => one.messages(ben.route).filter(({ seen }) => seen).length === 3));
  expect(second.texts(ben.route)).toEqual(ann.texts(ben.route));
  expect(second.messages(ben.route).every(({ mine, pending }) => mine && !pending)).toBe(true);

  await quiet(ann, ben);
  const carried = cloud.requests.map(({ url, headers, body }) => url + JSON.stringify(headers) + body);
  const leaks = ['aaaaaaaa', 'the writer', '"msg"'].filter((secret) =>
    carried.some((text) => text.includes(secret)),
  );
  expect(leaks).toEqual([]);
});

it('a photo comes by itself and goes when deleted; a view-once photo opens once, on one device', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  const second = await ben.another('two');
  const bytes = crypto.getRandomValues(new Uint8Array(50_000));
  const draft = { bytes, mime: 'image/jpeg', name: 'sea.jpg', dur: 0, w: 4, h: 3, thumb: null };
  const photo = await ann.core.sendMedia(ben.route, { ...draft, kind: 'image' });
  const once = await ann.core.sendMedia(ben.route, { ...draft, kind: 'image', once: true });
  if (!photo || !once) throw new Error('not sent');

  await until(() => ben.files.size === 1 && ben.messages(ann.route).length === 2);
  expect([...ben.files.values()][0]).toEqual(bytes);
  expect(await ben.core.openOnce(ann.route, once.id)).toMatchObject({ data: bytes, kind: 'image' });
  expect(await ben.core.openOnce(ann.route, once.id)).toBeNull();
  const opened = (one: typeof ann, route: typeof ann.route) => {
    const message = one.messages(route).find(({ id }) => id === once.id);
    return message?.kind === 'media' && message.media.opened;
  };
  await until(() => opened(ann, ben.route) && opened(second, ann.route));
  expect(await second.core.openOnce(ann.route, once.id)).toBeNull();
  expect(JSON.stringify([...ben.store.records])).not.toContain(once.kind === 'media' && once.media.key);

  expect(ann.core.unsend(ben.route, photo.id)).toBe(true);
  await until(() => ben.messages(ann.route).some(({ deleted }) => deleted));
  await quiet(ann, ben);
  expect(ben.files.size).toBe(0);
  const deletes = cloud.requests.filter(
    ({ method, url }) => method === 'DELETE' && url.includes('/v1/media/'),
  );
  expect(deletes).toHaveLength(2);
});

it('a file larger than its author says does not come by itself', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  const wire = ann.raw();
  const most = 10_000_000;
  for (const size of [most, most + 1]) {
    const media = {
      ...(await wire.upload(new Uint8Array(size))),
      kind: 'audio',
      mime: 'audio/webm',
      size: 1,
    };
    await wire.send(ben.core.card(), { t: 'media', mid: `${size}`, at: size, media } as ContactPayload);
  }
  const states = () => ben.messages(ann.route).map((one) => one.kind === 'media' && one.media.state);
  await until(() => states().length === 2 && !states().includes('downloading'));
  expect([states(), [...ben.files.values()].map(({ length }) => length)]).toEqual([['ok', 'failed'], [most]]);
  expect(await ben.core.fetchMedia(ann.route, `${most + 1}`)).toMatch(/^blob:/);
});

it('effects that overtake their message wait for it: the newest text stands, with the reaction', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  const wire = ann.raw();
  const card = ben.core.card();
  const at = Date.now();
  const effect = { ref: 'm1', fid: 'f' };
  await wire.send(card, { t: 'edit', text: 'newest', at: at + 2000, ...effect }, {});
  await wire.send(card, { t: 'react', e: '👍', at: at + 1000, ...effect }, {});
  await wire.send(card, { t: 'edit', text: 'older', at: at + 1000, ...effect }, {});
  await wire.send(card, { t: 'msg', text: 'first', style: null, mid: 'm1', at }, {});
  await until(() => ben.messages(ann.route).length);
  expect(ben.messages(ann.route)).toMatchObject([{ text: 'newest', reactions: { [ann.core.id]: '👍' } }]);
});

it('typing, a call and where it was taken reach the devices that are there now', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  const second = await ben.another('two');
  await until(() => cloud.sockets(ben.core.id) === 2);
  await until(() => second.core.snapshot().contacts.some(({ pending }) => !pending));
  ann.core.typingTo(ben.route);
  ann.core.rtc(ben.route, {
    kind: 'offer',
    cid: 'c1',
    v: 2,
    audioOnly: true,
    sdp: { type: 'offer', sdp: '' },
  });
  await until(() => ben.heard('typing') && ben.heard('rtc') && second.heard('rtc'));
  ben.core.rtc(ann.route, { kind: 'answer', cid: 'c1', v: 2, sdp: { type: 'answer', sdp: '' } });
  await until(() => second.heard('mine') && ann.heard('rtc'));
  expect(second.events.find(({ name }) => name === 'mine')?.data).toEqual({
    payload: { t: 'callTaken', route: ann.route, cid: 'c1' },
  });
  expect(ben.heard('mine')).toBe(false);
});
