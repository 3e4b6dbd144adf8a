/** The local cloud in a process of its own, which can be killed in the middle of anything. */
import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Fault, startCloud } from '../../local-cloud/index.ts';
import { pause } from '../support/wait.ts';

/** A fault is taken back by the number it was made under. */
type Order =
  | { do: 'fail'; id: number; fault: Fault }
  | { do: 'heal'; id: number }
  | { do: 'drop' }
  | { do: 'mute'; on: boolean };

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const address = server.address();
  server.close();
  await once(server, 'close');
  return typeof address === 'object' && address ? address.port : freePort();
}

export class CloudProcess {
  readonly #data = mkdtempSync(join(tmpdir(), 'xavo-trial-'));
  #child: ChildProcess | undefined;
  #faults = 0;

  private constructor(readonly port: number) {}

  static async start(): Promise<CloudProcess> {
    const cloud = new CloudProcess(await freePort());
    await cloud.up();
    return cloud;
  }

  get url(): string {
    return `http://localhost:${this.port}`;
  }

  /** The port may be taken for a moment by a connection of the one before. */
  async up(): Promise<void> {
    for (let tries = 0; tries < 20; tries++) {
      const child = fork(fileURLToPath(import.meta.url), [String(this.port), this.#data]);
      const ready = new Promise<boolean>((resolve) => {
        child.once('message', () => resolve(true));
        child.once('exit', () => resolve(false));
      });
      if (await ready) {
        this.#child = child;
        return;
      }
      await pause(300);
    }
    throw new Error('the cloud does not start');
  }

  async kill(): Promise<void> {
    const child = this.#child;
    this.#child = undefined;
    if (!child) return;
    const gone = once(child, 'exit');
    child.kill('SIGKILL');
    await gone;
  }

  #say(order: Order): void {
    if (this.#child?.connected) this.#child.send(order);
  }

  fail(fault: Fault): () => void {
    const id = ++this.#faults;
    this.#say({ do: 'fail', id, fault });
    return () => this.#say({ do: 'heal', id });
  }

  drop(): void {
    this.#say({ do: 'drop' });
  }

  mute(on: boolean): void {
    this.#say({ do: 'mute', on });
  }

  async end(): Promise<void> {
    await this.kill();
    rmSync(this.#data, { recursive: true, force: true });
  }
}

/** What runs in the other process. */
async function serve(port: number, data: string): Promise<void> {
  const cloud = await startCloud({ port, data });
  const faults = new Map<number, () => void>();
  process.on('message', (order: Order) => {
    if (order.do === 'fail') faults.set(order.id, cloud.fail(order.fault));
    else if (order.do === 'heal') faults.get(order.id)?.();
    else if (order.do === 'drop') cloud.drop();
    else cloud.mute(order.on);
  });
  process.on('disconnect', () => process.exit());
  process.send?.('up');
}

if (process.send && process.argv[1] === fileURLToPath(import.meta.url)) {
  const [, , port, data = ''] = process.argv;
  serve(Number(port), data).catch(() => process.exit(1));
}
