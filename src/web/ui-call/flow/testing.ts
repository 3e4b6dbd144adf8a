/** A call without a browser: an engine that does as the test says, and a note of everything that left. */
import type { CallArg, CallName } from '../../../shared/contract/host.ts';
import type { Route } from '../../../shared/contract/ids.ts';
import type { CallSignal, HeardSignal } from '../../../shared/contract/payloads.ts';
import type { ContactSnap } from '../../../shared/contract/snapshots.ts';
import { type Cx, context } from '../base/context.ts';
import type { CallEngine, EngineEvents } from '../base/engine.ts';
import { hear } from './hear.ts';

export const ROUTE = 'c:ines' as Route;

type Script = Partial<Record<keyof CallEngine, unknown>>;

interface Options {
  engine?: Script;
  contact?: Partial<ContactSnap> | null;
  proto?: number;
  random?: number;
  /** Gets every signal that leaves. */
  line?: (signal: CallSignal) => void;
}

export interface TestCall {
  cx: Cx;
  /** What left, newest last. */
  sent: CallSignal[];
  /** What the list of calls was told. */
  logged: CallArg<'logCall'>[];
  /** What the screen said, without repeats. */
  said: (string | null)[];
  /** Calls of the view and the engine, by name. */
  did: string[];
  engines: (EngineEvents & { closed: boolean })[];
  /** The newest engine, as the one that speaks. */
  readonly engine: EngineEvents;
  hear(signal: object, more?: { route?: Route; busy?: true }): void;
}

export function testCall(options: Options = {}): TestCall {
  const { contact = {}, proto = 2, random = 0.5, line } = options;
  const test: Omit<TestCall, 'cx' | 'hear' | 'engine'> = {
    sent: [],
    logged: [],
    said: [],
    did: [],
    engines: [],
  };
  const did = (name: string) => () => void test.did.push(name);
  const answers: Partial<Record<CallName, (argument: never) => unknown>> = {
    rtc({ data }: CallArg<'rtc'>) {
      test.sent.push(data);
      line?.(data);
    },
    logCall: (entry: CallArg<'logCall'>) => test.logged.push(entry),
  };
  const cx = context({
    api: async (name, ...args) => (answers[name]?.(args[0] as never) ?? null) as never,
    now: () => Date.now(),
    random: () => random,
    proto,
    contact: () => contact && ({ name: 'Ines', blocked: false, pending: false, ...contact } as ContactSnap),
    view: {
      quiet: did('quiet'),
      open: (call) => test.said.push(call.status),
      draw({ status }) {
        if (status !== test.said.at(-1)) test.said.push(status);
      },
      talk: did('talk'),
      mine: did('mine'),
      theirs: did('theirs'),
      stopped: did('stopped'),
      full: did('full'),
      close: did('close'),
      missed: did('missed'),
      toast: (text) => test.did.push(text),
    },
    engine(_, events) {
      const own = { ...events, closed: false };
      test.engines.push(own);
      return {
        native: false,
        media: async (camera: boolean) => ({ ok: true, video: camera }),
        open: async () => true,
        offer: async () => events.ice(null),
        answer: async () => events.ice(null),
        remote: async () => {},
        local: async () => ({ type: 'offer', sdp: 'mine' }),
        addIce: (list: unknown[]) => test.did.push(`took ${list.length}`),
        hasVideo: () => true,
        bye: did('bye'),
        close() {
          own.closed = true;
        },
        ...options.engine,
      } as unknown as CallEngine;
    },
  });
  return {
    ...test,
    cx,
    get engine() {
      return test.engines.at(-1) as EngineEvents;
    },
    hear(signal, { route = ROUTE, busy } = {}) {
      hear(cx, {
        route,
        data: { cid: cx.K?.cid, ...signal } as unknown as HeardSignal,
        ...(busy && { busy }),
      });
    },
  };
}

export const OFFER = {
  kind: 'offer',
  cid: 'theirs',
  v: 2,
  audioOnly: true,
  sdp: { type: 'offer', sdp: 'o' },
};
export const ANSWER = { kind: 'answer', v: 2, sdp: { type: 'answer', sdp: 'a' } };
