import { expect, it, vi } from 'vitest';
import type { Prefs } from '../../../shared/contract/host.ts';
import type { Core } from '../../../shared/core/core.ts';
import { createOpenUrl } from '../account/links.ts';
import { Phone } from '../device/phone.ts';
import { createPush } from './push.ts';

const prefs = { muteUntil: 0, msgTone: 'xavo', ringTone: 'classic' } as Prefs;

function device() {
  const told: [path: string, body: unknown][] = [];
  const scene = { account: true, refuses: false, mutes: {}, prefs, silenced: false };
  const core = {
    started: true,
    me: { status: 'online' },
    mutes: () => scene.mutes,
    async request(_: string, path: string, body: unknown) {
      told.push([path.replace('/v1/push/', ''), body]);
      if (scene.refuses) throw new Error('network');
    },
    async registerPush(target: unknown) {
      told.push(['register', target]);
      return true;
    },
  } as unknown as Core;
  const push = createPush({
    kind: { desktop: null, cloud: '' },
    phone: new Phone({ post() {} }),
    core: () => (scene.account ? core : null),
    device: 'iPhone #1234',
    prefs: () => scene.prefs,
    silenced: () => scene.silenced,
    push() {},
  });
  return { push, told, scene };
}

it('tells the cloud a setting once, and again after a failure', async () => {
  const { push, told, scene } = device();
  scene.refuses = true;
  push.quietSync();
  await Promise.resolve();
  scene.refuses = false;
  for (let i = 0; i < 3; i++) push.quietSync();
  scene.prefs = { ...prefs, muteUntil: -1, msgTone: 'none' };
  scene.silenced = true;
  push.quietSync();
  const open = { device: 'iPhone #1234', until: 0, sound: true, ring: true };
  expect(told).toEqual([
    ['quiet', open],
    ['quiet', open],
    ['quiet', { ...open, until: -1, sound: false }],
  ]);
});

it('registers a phone whose token came before the account, and then how quiet it is', async () => {
  const { push, told, scene } = device();
  scene.account = false;
  push.token({ token: 'abc', env: 'anything' });
  expect(told).toEqual([]);
  scene.account = true;
  push.start();
  await vi.waitFor(() => expect(push.pushState().registered).toBe(true));
  expect(told.map(([what]) => what)).toEqual(['register', 'mute', 'quiet']);
  expect(told[0]?.[1]).toMatchObject({ kind: 'apns', token: 'abc', env: 'production' });
});

it('gives up on a browser whose worker never came', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('window', { PushManager: {} });
  vi.stubGlobal('navigator', { serviceWorker: { ready: new Promise(() => {}) } });
  vi.stubGlobal('Notification', { permission: 'granted' });
  const push = createPush({
    kind: { desktop: null, cloud: '' },
    phone: new Phone(null),
    core: () => ({}) as Core,
    device: '',
    prefs: () => prefs,
    silenced: () => false,
    push() {},
  });
  const enabled = push.enablePush();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await enabled).toEqual({ permission: 'granted', supported: true, registered: false });
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const LINK = `https://cloud.example/web/#link=${'0a'.repeat(16)}.key`;

it.each([
  ['xavo://amigo/card', ['added']],
  ['xavo://grupo2/card', ['added']],
  ['https://cloud.example/i/#card', ['added']],
  ['https://cloud.example/i#card', ['added']],
  [LINK, ['toast']],
  ['https://cloud.example/', []],
])('opens %s', (url, expected) => {
  const events: string[] = [];
  const account = { addFromText: () => ({ error: 'any' }) };
  createOpenUrl({
    core: () => account,
    emit: (name) => events.push(name),
    locked: () => false,
    wait() {},
    restore() {},
  })(url);
  expect(events).toEqual(expected);
});
