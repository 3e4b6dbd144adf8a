/** The calls of the cloud: what each takes, does and answers. */
import { appendFileSync } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { join } from 'node:path';
import type { PresenceAnswer } from '../src/shared/contract/cloud.ts';
import type { AccountId, MediaId } from '../src/shared/contract/ids.ts';
import type { Accounts } from './accounts.ts';
import type { Clock } from './clock.ts';
import { type Body, Refusal, splitUrl } from './http.ts';
import type { Links } from './links.ts';
import type { Media } from './media.ts';
import type { Notices } from './notices.ts';
import type { Presence } from './presence.ts';
import type { Push } from './push.ts';
import { isAccountId, readFields } from './readers.ts';
import type { Settings } from './settings.ts';
import { deviceName, requestSigner } from './signature.ts';
import type { Sockets } from './sockets.ts';

/** The largest media, and the 16 bytes that sealing adds. */
export const MEDIA_LIMIT = 99_614_720 + 16;
const STATE_LIMIT = 128 * 1024 * 1024;
/** For all else: no device writes more than 1 MB to another. */
const BODY_LIMIT = 2 * 1024 * 1024;

export interface Services {
  clock: Clock;
  accounts: Accounts;
  media: Media;
  links: Links;
  presence: Presence;
  push: Push;
  notices: Notices;
  sockets: Sockets;
  settings(): Settings;
  data: string | undefined;
}

interface Call {
  /** What the path names: an account, a media or a link. */
  name: string;
  query: URLSearchParams;
  request: IncomingMessage;
  body: Buffer;
}

interface SignedCall extends Call {
  id: AccountId;
  device: string;
}

/** A JSON answer, or sealed bytes as they came. */
type Answer = object | Buffer;
type Run<C> = (cloud: Services, call: C) => Answer | Promise<Answer>;
type Route = { name?: RegExp } & ({ open: Run<Call> } | { signed: Run<SignedCall> });

const ACCOUNT = /^[0-9a-f]{64}$/;
const RANDOM = /^[0-9a-f]{32}$/;

const now = ({ clock }: Services, more: object = {}): object => ({ ...more, now: clock.now() });
const text = (value: unknown): string => (typeof value === 'string' ? value : '');

function whole(value: string | null, otherwise: number): number {
  const number = Number(value ?? Number.NaN);
  return Number.isFinite(number) ? Math.max(0, Math.floor(number)) : otherwise;
}

function presenceOf(cloud: Services, ids: readonly AccountId[]): Record<AccountId, PresenceAnswer> {
  return Object.fromEntries(ids.map((id) => [id, cloud.presence.of(id)]));
}

/** By method and path; what follows the last slash of "/v1/send/" and its like is the call's `name`. */
const ROUTES: Record<string, Route> = {
  'GET /v1/state': { signed: (cloud, { id }) => now(cloud, cloud.accounts.state(id)) },
  'PUT /v1/state': {
    signed: (cloud, { id, body }) => {
      const v = cloud.accounts.putState(id, body.toString());
      cloud.sockets.tell(id, { type: 'state' });
      return now(cloud, { v });
    },
  },
  'POST /v1/send/': {
    name: ACCOUNT,
    signed: (cloud, { id, name, query, body }) => {
      const to = name as AccountId;
      cloud.accounts.add(to, 'in', id, body.toString(), query.get('keep') === '1');
      cloud.sockets.tell(to, { type: 'log' });
      return now(cloud);
    },
  },
  'POST /v1/live/': {
    name: ACCOUNT,
    signed: (cloud, { id, name, body }) => {
      cloud.sockets.tell(name as AccountId, { type: 'live', sender: id, data: body.toString() });
      return now(cloud);
    },
  },
  'POST /v1/log': {
    signed: (cloud, { id, body }) => {
      cloud.accounts.add(id, 'self', id, body.toString(), false);
      cloud.sockets.tell(id, { type: 'log' });
      return now(cloud);
    },
  },
  'GET /v1/log': {
    signed: (cloud, { id, query }) => {
      const { entries, cut } = cloud.accounts.entries(
        id,
        whole(query.get('since'), 0),
        whole(query.get('limit'), 500),
      );
      // Fewer than asked for mean that there are no more: the account has to hear that there are.
      if (cut) cloud.sockets.tell(id, { type: 'log' });
      return now(cloud, { entries });
    },
  },
  'POST /v1/mine': {
    signed: (cloud, { id, device, body }) => {
      cloud.sockets.tell(id, { type: 'mine', device, data: body.toString() });
      return now(cloud);
    },
  },
  'GET /v1/presence': {
    signed: (cloud, { query }) =>
      presenceOf(cloud, (query.get('ids') ?? '').split(',').filter(isAccountId).slice(0, 40)),
  },
  'POST /v1/watch': {
    signed: (cloud, { id, body }) => {
      const { ids } = readFields(body);
      const watched = Array.isArray(ids) ? ids.filter(isAccountId).slice(0, 300) : [];
      cloud.presence.watch(id, watched);
      return presenceOf(cloud, watched);
    },
  },
  'PUT /v1/media/': {
    name: RANDOM,
    signed: async (cloud, { id, name, request, body }) => {
      const media = name as MediaId;
      if ((cloud.media.owner(media) ?? id) !== id) throw new Refusal(409, 'that id is taken');
      const proof = text(request.headers['x-xavo-consume']);
      return now(cloud, { expires: await cloud.media.put(media, id, body, proof) });
    },
  },
  'GET /v1/media/': {
    name: RANDOM,
    open: async (cloud, { name }) => {
      const bytes = await cloud.media.get(name as MediaId);
      if (!bytes) throw new Refusal(404, 'expired');
      return bytes;
    },
  },
  'DELETE /v1/media/': {
    name: RANDOM,
    signed: async (cloud, { id, name, body }) => {
      const media = name as MediaId;
      if (!cloud.media.owner(media)) throw new Refusal(404, 'expired');
      if (!cloud.media.mayForget(media, id, text(readFields(body).ck))) throw new Refusal(403, 'not yours');
      await cloud.media.forget(media);
      return now(cloud);
    },
  },
  'POST /v1/report': {
    signed: (cloud, { id, body }) => {
      const report = JSON.stringify({ ...readFields(body), at: cloud.clock.now(), by: id });
      if (cloud.data) appendFileSync(join(cloud.data, 'reports.jsonl'), `${report}\n`, { mode: 0o600 });
      return now(cloud);
    },
  },
  'PUT /v1/link/': {
    name: RANDOM,
    signed: async (cloud, { name, body }) => {
      await cloud.links.put(name, body.toString());
      return now(cloud);
    },
  },
  'GET /v1/link/': {
    name: RANDOM,
    open: async (cloud, { name }) => {
      const blob = await cloud.links.take(name);
      if (blob === undefined) throw new Refusal(404, 'expired');
      return now(cloud, { blob });
    },
  },
  'GET /v1/where': { open: (cloud) => now(cloud, cloud.settings().where) },
  'POST /v1/hidden': {
    signed: (cloud, { id, body }) => {
      const { on, ls } = readFields(body);
      cloud.presence.hide(id, on === true, ls === false);
      return now(cloud);
    },
  },
  'DELETE /v1/account': {
    signed: async (cloud, { id, device, body }) => {
      const forever = readFields(body).forever === true;
      cloud.accounts.wipe(id, forever);
      cloud.push.forget(id);
      await cloud.media.forgetAll(id);
      if (forever) {
        cloud.sockets.tell(id, { type: 'deleted' }, device);
        cloud.presence.connection(id);
      }
      return now(cloud);
    },
  },
  'POST /v1/push': {
    signed: (cloud, { id, device, body }) => {
      const target = readFields(body);
      const { targets } = cloud.push.of(id);
      cloud.push.set(id, { targets: { ...targets, [text(target.device) || device]: target } });
      return now(cloud);
    },
  },
  'DELETE /v1/push': {
    signed: (cloud, { id, device, body }) => {
      cloud.push.leave(id, text(readFields(body).device) || device);
      return now(cloud);
    },
  },
  'POST /v1/push/quiet': {
    signed: (cloud, { id, device, body }) => {
      const settings = readFields(body);
      const { quiet } = cloud.push.of(id);
      cloud.push.set(id, { quiet: { ...quiet, [text(settings.device) || device]: settings } });
      return now(cloud);
    },
  },
  'POST /v1/push/mute': {
    signed: (cloud, { id, body }) => {
      const { mutes } = readFields(body);
      cloud.push.set(id, { mutes: typeof mutes === 'object' && mutes ? { ...mutes } : {} });
      return now(cloud);
    },
  },
  'POST /v1/push/busy': {
    signed: (cloud, { id, body }) => {
      cloud.push.set(id, { busy: readFields(body).on === true });
      return now(cloud);
    },
  },
  'GET /v1/push/vapid': { open: (cloud) => now(cloud, { key: cloud.push.serverKey() }) },
  'POST /v1/ice': { signed: (cloud) => now(cloud, { iceServers: [] }) },
  'POST /v1/hello': {
    open: (cloud, { body }) => {
      const { notice, release } = cloud.settings();
      return now(cloud, { notice: cloud.notices.give(readFields(body).id, notice), release });
    },
  },
  'GET /v1/version': { open: (cloud) => now(cloud, cloud.settings().release) },
};

function find(method: string, path: string): { route: Route; name: string } | null {
  const whole = Object.hasOwn(ROUTES, `${method} ${path}`) ? ROUTES[`${method} ${path}`] : undefined;
  if (whole && !whole.name) return { route: whole, name: '' };
  const cut = path.lastIndexOf('/') + 1;
  const key = `${method} ${path.slice(0, cut)}`;
  const named = Object.hasOwn(ROUTES, key) ? ROUTES[key] : undefined;
  const name = path.slice(cut);
  return named?.name?.test(name) ? { route: named, name } : null;
}

export function bodyLimit(path: string): number {
  if (path.startsWith('/v1/media/')) return MEDIA_LIMIT;
  return path === '/v1/state' ? STATE_LIMIT : BODY_LIMIT;
}

/** Answers one call; what it refuses is thrown as a `Refusal`. */
export async function answerCall(cloud: Services, request: IncomingMessage, body: Body): Promise<Answer> {
  const { method = 'GET', url = '/', headers } = request;
  const { path, query } = splitUrl(url);
  const found = find(method, path);
  if (!found) throw new Refusal(404, 'no such call');
  const call: Call = { name: found.name, query, request, body: body.bytes };
  if ('open' in found.route) return found.route.open(cloud, call);
  const id = requestSigner(method, url, headers, body.digest);
  if (!id) throw new Refusal(401, 'wrong signature');
  if (cloud.accounts.isClosed(id)) throw new Refusal(410, 'this account was deleted');
  return found.route.signed(cloud, { ...call, id, device: deviceName(headers) });
}
