/** Chromium as a child process, spoken to over a pipe. A debugging port would hand the account to every program. */
import { type ChildProcess, spawn } from 'node:child_process';
import type { Writable } from 'node:stream';
import type { ProtocolMapping } from 'devtools-protocol/types/protocol-mapping.d.ts';
import { NO_THROTTLING } from '../throttling.ts';

type Commands = ProtocolMapping.Commands;
type Params<M extends keyof Commands> = Commands[M]['paramsType'][0];
type ChromiumEvents = ProtocolMapping.Events;
export type EventOf<M extends keyof ChromiumEvents> = ChromiumEvents[M][0];

interface Answer {
  id?: number;
  method?: keyof ChromiumEvents;
  params?: unknown;
  result?: unknown;
  error?: { message: string };
  sessionId?: string;
}

interface BrowserOptions {
  path: string;
  /** Where it keeps its profile. */
  profile: string;
  switches?: readonly string[];
}

export class Connection {
  readonly #options: BrowserOptions;
  readonly #process: ChildProcess;
  readonly #waiting = new Map<number, (answer: Answer) => void>();
  readonly #listeners = new Map<string, (params: never, session: string) => void>();
  /** Those that hand a new window over to the running program. */
  readonly #commands = new Set<ChildProcess>();
  #closing = false;
  #asked = 0;
  #rest = '';
  readonly ended: Promise<void>;

  constructor(options: BrowserOptions) {
    this.#options = options;
    this.#process = this.#start(['--remote-debugging-pipe', '--no-startup-window'], [3, 4]);
    this.ended = new Promise((resolve) => {
      this.#process.once('exit', () => resolve());
      this.#process.once('error', () => resolve());
    });
    void this.ended.then(() => {
      this.#closing = true;
      // One that came too late would go on as a browser of its own, with a window that leads nowhere.
      for (const command of this.#commands) command.kill('SIGKILL');
      for (const answer of this.#waiting.values()) answer({ error: { message: 'Chromium has ended' } });
      this.#waiting.clear();
    });
    // Written to while it ends, the pipe breaks: the end is told by `ended`.
    this.#pipe.on('error', () => {});
    const answers = this.#process.stdio[4] as NodeJS.ReadableStream;
    answers.setEncoding('utf8').on('data', (part: string) => this.#read(part));
  }

  get #pipe(): Writable {
    return this.#process.stdio[3] as Writable;
  }

  #start(args: string[], pipes: number[] = []): ChildProcess {
    const { path, profile, switches = [] } = this.#options;
    const all = [
      `--user-data-dir=${profile}`,
      '--no-first-run',
      '--no-default-browser-check',
      // Else a yellow bar warns of the other switches, on top of the messenger.
      '--test-type',
      // It asks for the page before the shell can answer.
      `--disable-features=ServiceWorkerAutoPreload,${NO_THROTTLING.feature}`,
      // The program has its own choice of screens; this is a part of the names that Chromium gives them.
      '--auto-select-desktop-capture-source=creen',
      ...NO_THROTTLING.switches.map((name) => `--${name}`),
      // Chromium's sandbox refuses to run for root.
      ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
      ...switches,
      ...args,
    ];
    return spawn(path, all, {
      stdio: ['ignore', 'ignore', 'ignore', ...pipes.map(() => 'pipe' as const)],
      // A terminal's Ctrl+C is for the program, which then closes Chromium in order.
      detached: process.platform !== 'win32',
    });
  }

  /** A second command line with the same profile opens a window in the running program and ends. */
  openWindow(address: string): void {
    if (this.#closing) return;
    const command = this.#start([`--app=${address}`]);
    this.#commands.add(command);
    for (const end of ['exit', 'error']) command.once(end, () => this.#commands.delete(command));
  }

  /** In order: killed, Chromium would lose what the page stored last. */
  async close(): Promise<void> {
    this.#closing = true;
    await this.send('Browser.close').catch(() => {});
    await this.ended;
  }

  #read(part: string): void {
    const messages = (this.#rest + part).split('\0');
    this.#rest = messages.pop() ?? '';
    for (const text of messages) {
      const message = JSON.parse(text) as Answer;
      if (message.id !== undefined) {
        const answer = this.#waiting.get(message.id);
        this.#waiting.delete(message.id);
        answer?.(message);
      } else this.#listeners.get(message.method ?? '')?.(message.params as never, message.sessionId ?? '');
    }
  }

  on<M extends keyof ChromiumEvents>(
    method: M,
    listener: (params: EventOf<M>, session: string) => void,
  ): void {
    this.#listeners.set(method, listener);
  }

  send<M extends keyof Commands>(
    method: M,
    params?: Params<M>,
    session?: string,
  ): Promise<Commands[M]['returnType']> {
    const id = ++this.#asked;
    return new Promise((resolve, reject) => {
      this.#waiting.set(id, ({ result, error }) => {
        if (error) reject(new Error(`${method}: ${error.message}`));
        else resolve(result as Commands[M]['returnType']);
      });
      this.#pipe.write(`${JSON.stringify({ id, method, params, sessionId: session })}\0`);
    });
  }
}
