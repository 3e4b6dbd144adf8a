/**
 * Notices while the page is closed: registers this device with the cloud, and keeps the cloud told of what it
 * needs to decide whether to send one.
 */
import { unb64url } from '../../../shared/cloud/bytes.ts';
import type { Prefs, PushState } from '../../../shared/contract/host.ts';
import type { Core } from '../../../shared/core/core.ts';
import { lang } from '../../../shared/i18n/index.ts';
import type { Kind } from '../device/kinds.ts';
import type { Phone } from '../device/phone.ts';

interface PushOptions {
  kind: Pick<Kind, 'desktop' | 'cloud'>;
  phone: Phone;
  core(): Pick<Core, 'me' | 'started' | 'mutes' | 'request' | 'registerPush'> | null;
  /** This device's label. */
  device: string;
  prefs(): Readonly<Prefs>;
  silenced(): boolean;
  push(): void;
}

export interface Push {
  pushState(): PushState;
  enablePush(): Promise<PushState>;
  /** At the account's start, last: the state of this host, and a phone's token that came too early. */
  start(): void;
  /** The phone's events "push-token" and "push-status". */
  token(event: { token?: unknown; env?: unknown }): void;
  status(event: { permission?: unknown }): void;
  /** Tell the cloud what changed: `busySync` before each state push, the others every 5 s and when they change. */
  busySync(): void;
  quietSync(): void;
  syncMutes(): void;
  /** Before a sign-out: this device gets no notices any more. Never fails. */
  remove(): Promise<void>;
}

const ASK_MS = 60_000;
/** A worker that never registered would be waited for without end. */
const WORKER_MS = 10_000;

type Account = NonNullable<ReturnType<PushOptions['core']>>;

/** Tells the cloud a setting when it differs from what was told last; a failure is made up for later. */
function teller(path: string): { tell(core: Account, setting: unknown): void; forget(): void } {
  let told = '';
  return {
    tell(core, setting) {
      const text = JSON.stringify(setting);
      if (text === told) return;
      told = text;
      core.request('POST', path, setting).catch(() => {
        if (told === text) told = '';
      });
    },
    forget() {
      told = '';
    },
  };
}

const hasPush = (): boolean => 'serviceWorker' in navigator && 'PushManager' in window;
const canNotify = (): boolean => typeof Notification !== 'undefined';

function worker(): Promise<ServiceWorkerRegistration> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('no worker')), WORKER_MS);
    void navigator.serviceWorker.ready.then((registration) => {
      clearTimeout(timer);
      resolve(registration);
    });
  });
}

export function createPush(options: PushOptions): Push {
  const { phone, core, device, prefs, silenced, push } = options;
  const { desktop, cloud } = options.kind;
  const busy = teller('/v1/push/busy');
  const quiet = teller('/v1/push/quiet');
  const mutes = teller('/v1/push/mute');
  let state: PushState = desktop
    ? { permission: 'granted', registered: true, supported: true, desktop: true }
    : { permission: 'default', registered: false, supported: false };
  /** A phone's token that came before the account. */
  let early: Parameters<Push['token']>[0] | null = null;

  function set(change: Partial<PushState>): PushState {
    state = { ...state, ...change };
    push();
    return { ...state };
  }

  function quietSync(): void {
    const account = core();
    if (!account || desktop) return;
    const { muteUntil, msgTone, ringTone } = prefs();
    const until = silenced() ? muteUntil : 0;
    quiet.tell(account, { device, until, sound: msgTone !== 'none', ring: ringTone !== 'none' });
  }

  function syncMutes(): void {
    const account = core();
    if (account) mutes.tell(account, { mutes: account.mutes() });
  }

  async function subscription(): Promise<PushSubscription | null> {
    const { pushManager } = await worker();
    const known = await pushManager.getSubscription();
    if (known) return known;
    const answer = await fetch(`${cloud}/v1/push/vapid`);
    const { key } = answer.ok ? ((await answer.json()) as { key?: unknown }) : {};
    if (typeof key !== 'string' || !key) return null;
    return pushManager.subscribe({ userVisibleOnly: true, applicationServerKey: unb64url(key) });
  }

  async function webPushEnable(ask: boolean): Promise<PushState> {
    if (phone.here) {
      const { permission } = await phone.ask('push', { request: ask }, ASK_MS);
      return set(typeof permission === 'string' ? { permission, supported: true } : {});
    }
    if (desktop) return { ...state };
    if (!hasPush() || !canNotify()) return set({ supported: false });
    try {
      const now = Notification.permission;
      const permission = now === 'default' && ask ? await Notification.requestPermission() : now;
      set({ supported: true, permission });
      const account = core();
      if (permission !== 'granted' || !account) return { ...state };
      const sub = await subscription();
      if (!sub || account !== core()) return set({});
      const registered = await account.registerPush({ kind: 'web', sub: sub.toJSON(), device, lang });
      quiet.forget();
      syncMutes();
      return set({ registered });
    } catch {
      return set({ registered: false });
    }
  }

  async function registerPhone({ token, env }: Parameters<Push['token']>[0]): Promise<void> {
    const account = core();
    if (!account) return;
    const target = { kind: 'apns', token, env: env === 'sandbox' ? env : 'production', device, lang };
    const registered = await account.registerPush(target);
    syncMutes();
    // The settings of silence always follow a registration.
    quiet.forget();
    quietSync();
    set({ registered });
  }

  return {
    pushState: () => ({ ...state }),
    enablePush: () => webPushEnable(true),
    quietSync,
    syncMutes,

    start() {
      if (phone.here) {
        if (early) void registerPhone(early);
        early = null;
        phone.post('push', { request: false });
      } else if (!desktop) {
        const permission = canNotify() ? Notification.permission : 'default';
        if (permission === 'granted') void webPushEnable(false);
        else set({ supported: hasPush(), permission });
      }
    },

    token(event) {
      if (typeof event.token !== 'string' || !event.token) return;
      set({ permission: 'granted', supported: true });
      if (core()) void registerPhone(event);
      else early = event;
    },

    status({ permission }) {
      set({ supported: true, ...(typeof permission === 'string' && permission && { permission }) });
    },

    busySync() {
      const account = core();
      if (account?.started) busy.tell(account, { on: account.me.status === 'busy' });
    },

    async remove() {
      await core()
        ?.request('DELETE', '/v1/push', { device })
        .catch(() => {});
    },
  };
}
