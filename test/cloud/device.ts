/** A device that speaks to the cloud by the protocol alone, signing with the system's own cryptography. */
import { createHash, generateKeyPairSync, randomBytes, sign } from 'node:crypto';
import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { Frame } from '../../src/shared/contract/cloud.ts';

export interface Answer {
  status: number;
  json: Record<string, unknown>;
}

export interface Line {
  socket: WebSocket;
  frames: Frame[];
  /** The next frame of this type, also when it came already and was not taken yet. */
  next<T extends Frame['type']>(type: T): Promise<Extract<Frame, { type: T }>>;
}

export interface Device {
  id: string;
  call(
    method: string,
    path: string,
    body?: string | Buffer,
    headers?: Record<string, string>,
  ): Promise<Answer>;
  headers(method: string, path: string, body: string | Buffer, ts?: number): Record<string, string>;
  connect(): Promise<Line>;
  /** The same account on another device. */
  other(name: string): Device;
}

export const randomId = (): string => randomBytes(16).toString('hex');
export const sha256 = (data: string | Buffer): string => createHash('sha256').update(data).digest('hex');

export function newDevice(url: string, name = 'one'): Device {
  const { publicKey, privateKey } = generateKeyPairSync('ed25519');
  const id = publicKey.export({ format: 'der', type: 'spki' }).subarray(-32).toString('hex');
  const signature = (text: string) => sign(null, Buffer.from(text), privateKey).toString('hex');

  const device = (name: string): Device => ({
    id,
    other: device,
    headers: (method, path, body, ts = Date.now()) => ({
      'X-Xavo-Id': id,
      'X-Xavo-Ts': String(ts),
      'X-Xavo-Sig': signature(`${method} ${path} ${ts} ${sha256(body)}`),
      'X-Xavo-Device': name,
    }),
    async call(method, path, body = '', headers = {}) {
      const response = await fetch(url + path, {
        method,
        headers: { ...this.headers(method, path, body), ...headers },
        body: body.length ? (body as BodyInit) : undefined,
      });
      return { status: response.status, json: (await response.json()) as Answer['json'] };
    },
    async connect() {
      const ts = Date.now();
      const sig = signature(`WS ${id} ${ts} ${name}`);
      const query = `id=${id}&ts=${ts}&device=${encodeURIComponent(name)}&sig=${sig}`;
      const socket = new WebSocket(`${url.replace('http', 'ws')}/v1/ws?${query}`);
      const line = listen(socket);
      await once(socket, 'open');
      return line;
    },
  });
  return device(name);
}

function listen(socket: WebSocket): Line {
  const frames: Frame[] = [];
  let waiting: (() => void)[] = [];
  socket.on('message', (data) => {
    const text = data.toString();
    if (text === 'pong') return;
    frames.push(JSON.parse(text));
    const wake = waiting;
    waiting = [];
    for (const go of wake) go();
  });
  return {
    socket,
    frames,
    async next<T extends Frame['type']>(type: T) {
      for (;;) {
        const at = frames.findIndex((frame) => frame.type === type);
        if (at >= 0) return frames.splice(at, 1)[0] as Extract<Frame, { type: T }>;
        await new Promise<void>((resolve) => waiting.push(resolve));
      }
    },
  };
}
