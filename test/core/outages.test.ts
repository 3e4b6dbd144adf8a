import { expect, it } from 'vitest';
import { pause, until } from '../support/wait.ts';
import { befriend, openCloud, quiet, testAccount } from './support.ts';

const HOUR = 3_600_000;

const cloud = await openCloud();

it('what was said without a connection leaves after a restart, once and in order', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  const back = cloud.fail({ from: ann.core.id, how: 'cut' });
  for (const text of ['one', 'two', 'three']) ann.core.say(ben.route, text, null);
  await pause(100);
  await ann.restart();
  expect(ann.messages(ben.route).map(({ pending }) => pending)).toEqual([true, true, true]);
  back();
  ann.core.setVisible(false);
  ann.core.setVisible(true);
  await until(() => ann.messages(ben.route).every(({ delivered }) => delivered));
  expect(ben.texts(ann.route)).toEqual(['one', 'two', 'three']);
});

it("one person's trouble in the cloud holds nobody else back, and is given up after three days", async () => {
  let ahead = 0;
  const ann = await testAccount(cloud, 'Ann', { clock: () => Date.now() + ahead });
  const [ben, cara] = [await testAccount(cloud, 'Ben'), await testAccount(cloud, 'Cara')];
  await befriend(ann, ben);
  await befriend(ann, cara);
  const flush = () => {
    ann.core.setVisible(false);
    ann.core.setVisible(true);
  };
  const state = (route: typeof ben.route, text: string) => {
    const found = ann.messages(route).find((one) => one.kind === 'msg' && one.text === text);
    return found?.failed ? 'failed' : found?.pending ? 'pending' : 'sent';
  };

  const back = cloud.fail({ to: ben.core.id, how: 500 });
  ann.core.say(ben.route, 'for Ben', null);
  ann.core.say(cara.route, 'for Cara', null);
  await until(() => cara.texts(ann.route).length === 1);
  expect(state(ben.route, 'for Ben')).toBe('pending');
  back();
  flush();
  await until(() => ben.texts(ann.route).length === 1);

  const refuse = cloud.fail({ to: ben.core.id, how: 400, times: 1 });
  ann.core.say(ben.route, 'refused', null);
  await until(() => state(ben.route, 'refused') === 'failed');
  refuse();
  const failed = ann.messages(ben.route).find(({ failed }) => failed);
  expect(ann.core.retry(ben.route, failed?.id ?? '')).toBe(true);
  await until(() => ben.texts(ann.route).includes('refused'));

  await quiet(ann);
  cloud.fail({ to: ben.core.id, how: 503 });
  ann.core.tellProfile();
  await until(() => ann.core.snapshot().outbox === 1);
  ahead = 71 * HOUR;
  flush();
  await pause(200);
  expect(ann.core.snapshot().outbox).toBe(1);
  ahead = 73 * HOUR;
  flush();
  await quiet(ann);
});

it('a junk key is refused for good and holds nobody back', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  await befriend(ann, ben);
  const host = ben.raw();
  const member = (id: string, box: string) => ({ id, box, name: 'x', rsvp: '' });
  const meta = {
    ...{ t: 'g', op: 'meta', gid: 'trap', name: 'Trap', kind: 'group', public: false, about: '' },
    ...{ event: null, host: ben.core.id, hostName: 'Ben', ended: false },
    members: [
      member('ab'.repeat(32), 'junk'),
      member('cd'.repeat(32), 'AAAA'),
      member(ben.core.id, ben.core.card().box),
      member(ann.core.id, ann.core.card().box),
    ],
  };
  await host.send(ann.core.card(), meta as never, {});
  await until(() => ann.core.snapshot().groups.length === 1);
  const route = ann.core.snapshot().groups[0]?.route ?? ben.route;
  ann.core.say(route, 'to the group', null);
  ann.core.say(ben.route, 'behind it', null);
  await until(() => ben.texts(ann.route).includes('behind it'));
  await quiet(ann);
  expect(ann.messages(route).findLast(({ kind }) => kind === 'msg')).toMatchObject({ sent: true });
});

it('"delivered" is only said of what the device could keep', async () => {
  const ann = await testAccount(cloud, 'Ann');
  const ben = await testAccount(cloud, 'Ben');
  const cara = await testAccount(cloud, 'Cara');
  await befriend(ann, ben);
  await befriend(cara, ben);
  await pause(500);
  ben.store.accepts = (key) => !key.endsWith(ann.route);
  ann.core.say(ben.route, 'keep this', null);
  await until(() => ben.heard('storage'));
  cara.core.say(ben.route, 'and this', null);
  await until(() => ben.texts(cara.route).length === 1);
  await pause(300);
  const delivered = (one: typeof ann) => one.messages(ben.route).some((message) => message.delivered);
  expect([delivered(ann), delivered(cara)]).toEqual([false, false]);

  await ben.core.stop();
  ben.store.accepts = () => true;
  await ben.restart({ crash: true });
  await until(() => delivered(ann) && delivered(cara));
  expect([ben.texts(ann.route), ben.texts(cara.route)]).toEqual([['keep this'], ['and this']]);
});
