import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { ProtocolMapping } from 'devtools-protocol/types/protocol-mapping.d.ts';
import type { Bounds } from '../bounds.ts';
import { Events } from '../events.ts';
import type { Display } from '../platform.ts';
import type { ShellWindow, WindowEvents, WindowOptions, WindowState } from '../window.ts';
import { HOME, originOf, toPage, toShell } from './addresses.ts';
import type { Connection, EventOf } from './connection.ts';

type Commands = ProtocolMapping.Commands;

/** Where a page puts questions that hold it. */
const ASK = '/.ask';
const START = '/.window/';
const SMALL: Partial<Bounds> = { x: 0, y: 0, width: 500, height: 300 };
/** Chromium does not tell when a window was moved. */
const LOOK_MS = 1000;
/** The system takes a moment to put a window away; asked meanwhile, Chromium still tells how it was. */
const SETTLE_MS = 2000;

/** What a page of ours says besides its messages. */
interface Notice {
  focus?: boolean;
  dark?: boolean;
  used?: boolean;
}

/** A question that is answered later. */
export interface PageQuestion {
  channel: string;
  args: unknown[];
  question: number;
}

export interface WindowHouse {
  connection: Connection;
  journal(what: string, ...details: unknown[]): void;
  asked(from: ChromiumWindow, question: PageQuestion): void;
  notice(notice: Notice): void;
  /** The look that the program asked for, if any. */
  look(): 'light' | 'dark' | null;
}

class Later<T> {
  resolve: (value: T) => void = () => {};
  readonly promise = new Promise<T>((resolve) => {
    this.resolve = resolve;
  });
}

let opened = 0;

/**
 * A window of Chromium without its bars. It begins with a request that waits: until it is answered nothing of the
 * page has run, so the bridge is there first, and a window can be prepared before it is known what for.
 */
export class ChromiumWindow extends Events<WindowEvents> implements ShellWindow {
  readonly #house: WindowHouse;
  readonly #start = `${HOME}${START}${++opened}`;
  readonly #names = { binding: randomUUID(), event: randomUUID(), ask: ASK };
  readonly #attached = new Later<void>();
  #prepared: Promise<unknown> = Promise.resolve();
  readonly #address = new Later<string>();
  #session = '';
  /** Chromium's id of the page and of its top frame. */
  target = '';
  #window = 0;
  #context = 0;
  #options: WindowOptions | undefined;
  #state: WindowState = 'normal';
  /** When the program last changed it. */
  #became = 0;
  #bounds: Bounds = { x: 0, y: 0, width: 0, height: 0 };
  #focused = false;
  /** Where the page wants to go by itself: that is no wish to close. */
  #going: string | undefined;
  #closed = false;
  #crashed = false;
  mayClose = (): boolean => true;

  constructor(house: WindowHouse) {
    super();
    this.#house = house;
    house.connection.openWindow(this.#start);
    const timer = setInterval(() => void this.#look(), LOOK_MS);
    this.on('closed', () => clearInterval(timer));
  }

  /** Chromium shows the window; its page waits. */
  async attach({ sessionId, targetInfo }: EventOf<'Target.attachedToTarget'>): Promise<boolean> {
    if (this.target || targetInfo.url !== this.#start) return false;
    this.#session = sessionId;
    this.target = targetInfo.targetId;
    // Sent in one go: the answers come only when the page's process is there.
    const ready = [this.#send('Page.enable'), this.#send('Runtime.enable'), this.#send('Inspector.enable')];
    void this.#send('Runtime.runIfWaitingForDebugger');
    await Promise.all(ready);
    const { windowId } = await this.#house.connection.send('Browser.getWindowForTarget', {
      targetId: this.target,
    });
    this.#window = windowId;
    this.#attached.resolve();
    return true;
  }

  async displays(): Promise<Display[]> {
    await this.#attached.promise;
    const { screenInfos } = await this.#send('Emulation.getScreenInfos');
    return screenInfos
      .sort((a, b) => Number(b.isPrimary) - Number(a.isPrimary))
      .map((info) => ({
        id: info.id,
        bounds: { x: info.left, y: info.top, width: info.width, height: info.height },
        work: { x: info.availLeft, y: info.availTop, width: info.availWidth, height: info.availHeight },
      }));
  }

  async systemIsDark(): Promise<boolean> {
    await this.#attached.promise;
    const expression = "matchMedia('(prefers-color-scheme: dark)').matches";
    return (await this.#send('Runtime.evaluate', { expression })).result.value === true;
  }

  /** What the window is for. Its page waits for `load`. */
  open(options: WindowOptions): void {
    this.#options = options;
    const { width, height, place, background, hidden, bridge, home } = options;
    const own = readFileSync(join(dirname(bridge), 'chromium-bridge.js'), 'utf8');
    const source = bridgeScript(originOf(home), this.#names, own, readFileSync(bridge, 'utf8'));
    this.#prepared = this.#attached.promise.then(() =>
      Promise.all([
        this.#send('Runtime.addBinding', { name: this.#names.binding }),
        this.#send('Page.addScriptToEvaluateOnNewDocument', { source }),
      ]),
    );
    this.follow();
    this.setBackground(background);
    if (options.transparent) this.#house.journal('overlay', options);
    this.setBounds({ ...place, width, height });
    if (hidden) this.#become('minimized');
  }

  // What Chromium asks and tells

  /** The first request of the window: answered with the way to its page. */
  startsAt(url: string): Promise<string> | null {
    return url === this.#start ? this.#address.promise : null;
  }

  /** Whether the page puts a question there. */
  asks(url: string): boolean {
    return url === originOf(this.#options?.home ?? HOME) + ASK;
  }

  goesTo(url: string): boolean {
    const address = toShell(url);
    if (address.startsWith(this.#options?.home ?? HOME)) return true;
    this.emit('away', address);
    return false;
  }

  owns(session: string): boolean {
    return session !== '' && session === this.#session;
  }

  hear<M extends keyof Handled>(method: M, params: EventOf<M>): void {
    (this.#handlers[method] as (params: EventOf<M>) => void)(params);
  }

  readonly #handlers: Handled = {
    'Runtime.executionContextCreated': ({ context }) => {
      const { frameId, isDefault } = context.auxData as { frameId?: string; isDefault?: boolean };
      if (frameId === this.target && isDefault) this.#context = context.id;
    },
    'Runtime.bindingCalled': ({ payload, executionContextId }) => {
      // Frames within the page have the binding too, and nothing to say.
      if (executionContextId !== this.#context) return;
      const message = JSON.parse(payload) as PageQuestion | Notice;
      if ('channel' in message) return this.#house.asked(this, message);
      if (message.focus !== undefined) this.#focus(message.focus);
      this.#house.notice(message);
    },
    'Page.frameNavigated': ({ frame }) => {
      if (frame.id === this.target) this.emit('loading');
    },
    'Page.frameRequestedNavigation': ({ frameId, disposition, url }) => {
      if (frameId === this.target && disposition === 'currentTab') this.#going = url;
    },
    'Page.windowOpen': ({ url }) => this.emit('away', url),
    'Page.loadEventFired': () => {
      // A page that nobody has touched is closed without being asked.
      void this.#send('Runtime.evaluate', { expression: '0', userGesture: true }).catch(() => {});
      this.emit('ready');
      this.emit('loaded');
    },
    'Inspector.targetCrashed': () => {
      this.#crashed = true;
      this.emit('crashed');
    },
    'Page.javascriptDialogOpening': ({ type }) => {
      if (type !== 'beforeunload') return;
      const accept = this.#going ? this.goesTo(this.#going) : this.#closed || this.mayClose();
      this.#going = undefined;
      void this.#send('Page.handleJavaScriptDialog', { accept }).catch(() => {});
    },
  };

  ended(): void {
    this.#closed = true;
    this.emit('closed');
  }

  #focus(on: boolean): void {
    this.#focused = on;
    if (on) this.emit('focus');
  }

  async #look(): Promise<void> {
    if (!this.#window || this.#closed || this.#options?.transparent || Date.now() - this.#became < SETTLE_MS)
      return;
    const { connection } = this.#house;
    const was = this.#state;
    const found = await connection
      .send('Browser.getWindowBounds', { windowId: this.#window })
      .catch(() => null);
    // Meanwhile the program may have put it away or brought it back.
    if (!found || this.#state !== was) return;
    const { left = 0, top = 0, width = 0, height = 0, windowState = 'normal' } = found.bounds;
    this.#state = windowState;
    if (was === 'fullscreen' && windowState !== was) this.emit('leftFullScreen');
    const before = this.#bounds;
    if (windowState === 'minimized') return;
    this.#bounds = { x: left, y: top, width, height };
    if (JSON.stringify(before) !== JSON.stringify(this.#bounds)) this.emit('bounds');
  }

  // What the program asks

  #send<M extends keyof Commands>(
    method: M,
    params?: Commands[M]['paramsType'][0],
  ): Promise<Commands[M]['returnType']> {
    return this.#house.connection.send(method, params, this.#session);
  }

  /** Asks for something that may come too late: the window is gone or not there yet. */
  #wish(wish: () => Promise<unknown>): void {
    void this.#attached.promise.then(wish).catch(() => {});
  }

  /** Runs code in the page as if the person had just clicked there: the hand of tests. */
  evaluate(expression: string): Promise<EvaluateAnswer> {
    return this.#send('Runtime.evaluate', {
      expression,
      awaitPromise: true,
      returnByValue: true,
      userGesture: true,
    });
  }

  /** As if its process had run out of memory, for tests too. */
  crash(): void {
    this.#wish(() => this.#send('Page.crash'));
  }

  load(address: string): void {
    const url = toPage(address);
    if (this.#crashed) this.#wish(() => this.#send('Page.navigate', { url }));
    else void this.#prepared.then(() => this.#address.resolve(url));
    this.#crashed = false;
  }
  send(channel: string, message: unknown): void {
    this.#tell({ channel, message });
  }
  answer(question: number, answer: { value?: unknown; failed?: boolean }): void {
    this.#tell({ answer: question, ...answer });
  }
  #tell(detail: object): void {
    const event = JSON.stringify(this.#names.event);
    const expression = `void dispatchEvent(new CustomEvent(${event}, { detail: ${toPage(JSON.stringify(detail))} }))`;
    this.#wish(() => this.#send('Runtime.evaluate', { expression }));
  }

  /** Takes the look that the program asks for. */
  follow(): void {
    const value = this.#house.look();
    const features = value ? [{ name: 'prefers-color-scheme', value }] : [];
    this.#wish(() => this.#send('Emulation.setEmulatedMedia', { features }));
  }

  #become(windowState: WindowState): void {
    this.#state = windowState;
    this.#became = Date.now();
    this.#wish(() =>
      this.#house.connection.send('Browser.setWindowBounds', {
        windowId: this.#window,
        bounds: { windowState },
      }),
    );
  }

  show(quietly = false): void {
    if (this.#state === 'minimized') this.#become('normal');
    if (!quietly) this.raise();
  }
  /** A window of Chromium can't vanish. Put away, its page knows as well that nobody looks. */
  hide(): void {
    this.#become('minimized');
  }
  leaveFullScreen(): void {
    this.#become('normal');
    this.emit('leftFullScreen');
  }
  raise(): void {
    this.#wish(() => this.#send('Page.bringToFront'));
  }
  destroy(): void {
    this.#closed = true;
    this.#wish(() => this.#house.connection.send('Target.closeTarget', { targetId: this.target }));
  }

  state(): WindowState {
    return this.#state;
  }
  visible(): boolean {
    return this.#state !== 'minimized';
  }
  focused(): boolean {
    return this.#focused;
  }
  bounds(): Bounds {
    return this.#bounds;
  }
  setBounds(bounds: Partial<Bounds>): void {
    if (this.#options?.transparent) {
      // It would cover what it should lie over: it stays small, and says where it belongs.
      this.#bounds = { ...this.#bounds, ...bounds };
      this.#house.journal('bounds', this.#bounds);
    }
    const { x: left, y: top, width, height } = this.#options?.transparent ? SMALL : bounds;
    this.#wish(() =>
      this.#house.connection.send('Browser.setWindowBounds', {
        windowId: this.#window,
        bounds: { left, top, width, height },
      }),
    );
  }
  setContentSize(width: number, height: number): void {
    this.#wish(() =>
      this.#house.connection.send('Browser.setContentsSize', { windowId: this.#window, width, height }),
    );
  }
  setBackground(colour: string): void {
    const [r = 255, g = 255, b = 255] = (colour.match(/[\da-f]{2}/gi) ?? []).map((pair) =>
      parseInt(pair, 16),
    );
    this.#wish(() => this.#send('Emulation.setDefaultBackgroundColorOverride', { color: { r, g, b } }));
  }

  // What Chromium can't do

  flash(on: boolean): void {
    this.#house.journal('flash', on);
  }
  guard(on: boolean): void {
    this.#house.journal('guard', on);
  }
  stayOnTop(level: string, above = 0): void {
    this.#house.journal('stayOnTop', level, above);
  }
  onEveryWorkspace(): void {
    this.#house.journal('onEveryWorkspace');
  }
  letMouseThrough(on: boolean): void {
    this.#house.journal('letMouseThrough', on);
  }
}

type EvaluateAnswer = Commands['Runtime.evaluate']['returnType'];

export const HANDLED = [
  'Runtime.executionContextCreated',
  'Runtime.bindingCalled',
  'Page.frameNavigated',
  'Page.frameRequestedNavigation',
  'Page.windowOpen',
  'Page.loadEventFired',
  'Page.javascriptDialogOpening',
  'Inspector.targetCrashed',
] as const;
type Handled = { [M in (typeof HANDLED)[number]]: (params: EventOf<M>) => void };

/** Both scripts are modules with `exports` and `require`, as Electron runs them; frames get neither. */
function bridgeScript(origin: string, names: object, own: string, bridge: string): string {
  return `if (top === window && location.origin === ${JSON.stringify(origin)}) (() => {
const door = { exports: {} };
((names, module, exports) => {${own}
})(${JSON.stringify(names)}, door, door.exports);
((require, module, exports) => {${bridge}
})(() => door.exports, { exports: {} }, {});
})();`;
}
