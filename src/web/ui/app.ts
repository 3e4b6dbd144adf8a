/**
 * `App`, the object that all screens share: the last snapshot of the account, what is shown now, and the bus on
 * which the host's events and the screens' own travel. The screens never touch the account; they ask the host
 * by name through `api`.
 */
import type {
  BootRecord,
  CallAnswer,
  CallArg,
  CallName,
  HostListener,
  Prefs,
  StateSnapshot,
  XavoDoor,
} from '../../shared/contract/host.ts';
import type { Route } from '../../shared/contract/ids.ts';
import type { ContactSnap, GroupSnap } from '../../shared/contract/snapshots.ts';
import type { AppEntries, AppEventName, AppEvents, OpenOptions, TabName } from './events.ts';

type Listener<N extends AppEventName> = (payload: AppEvents[N]) => unknown;

const listeners = new Map<string, Listener<never>[]>();
let door: XavoDoor | undefined;

interface AppShape extends AppEntries {
  /** The last snapshot of the account; null until the first. */
  S: StateSnapshot | null;
  /** The conversation open now. */
  route: Route | null;
  tab: TabName;
  boot: Partial<BootRecord>;
  /** The device's preferences as they stood at start; `S.me` holds them later. */
  prefs: Partial<Prefs>;
  booted: boolean;
  /** The lock screen covers the page. Its owner keeps it. */
  locked: boolean;
  dark: boolean;
  native: boolean;
  desktop: boolean;
  /** The main pointer is a finger. */
  touch: boolean;
  /** List and conversation stand side by side. Ask at each use: windows change. */
  wide(): boolean;

  on<N extends AppEventName>(name: N, listener: Listener<N>): void;
  fire<N extends AppEventName>(name: N, payload: AppEvents[N]): void;

  contact(route: Route | null | undefined): ContactSnap | null;
  group(route: Route | null | undefined): GroupSnap | null;
  titleOf(route: Route | null | undefined): string;

  // Navigation and layers, given by the frame's start.
  setTab(tab: TabName): void;
  openChat(route: Route | null | undefined, options?: OpenOptions): void;
  closeChat(): void;
  closeTop(): boolean;
  hasLayers(): boolean;
}

export const App: AppShape = {
  S: null,
  route: null,
  tab: 'chats',
  boot: {},
  prefs: {},
  booted: false,
  locked: false,
  dark: false,
  native: false,
  desktop: false,
  touch: false,
  wide: () => matchMedia('(min-width: 768px)').matches,

  on(name, listener) {
    const list = listeners.get(name);
    if (list) list.push(listener);
    else listeners.set(name, [listener]);
  },

  fire(name, payload) {
    // Walked as it stands: a listener added by another one still hears this event.
    for (const listener of listeners.get(name) ?? []) {
      try {
        (listener as Listener<typeof name>)(payload);
      } catch (error) {
        console.error(error);
      }
    }
  },

  contact: (route) => App.S?.contacts.find((contact) => contact.route === route) ?? null,
  group: (route) => App.S?.groups.find((group) => `g:${group.gid}` === route) ?? null,
  titleOf: (route) => App.contact(route)?.name ?? App.group(route)?.name ?? '',

  setTab() {},
  openChat() {},
  closeChat() {},
  closeTop: () => false,
  hasLayers: () => false,
};

/** Gives the screens their door to the account; from here on `hear` is told its events. */
export function connect(host: XavoDoor, hear: HostListener): void {
  door = host;
  App.native = host.native;
  App.desktop = host.desktop;
  App.touch = matchMedia('(pointer: coarse)').matches;
  host.on(hear);
}

/**
 * Asks the host. Never rejects; null when the call needs an account and there is none. A call that was refused
 * or failed answers a record with `error` in place of its own answer: test what was done with `done`.
 */
export function api<N extends CallName>(
  name: N,
  ...args: CallArg<N> extends void ? [] : [CallArg<N>]
): Promise<CallAnswer<N> | null> {
  return door ? door.call(name, ...args) : Promise.resolve(null);
}

/** Whether a call did what it was asked: it answered true, or a record that says so and names no error. */
export function done(answer: unknown): boolean {
  if (typeof answer !== 'object' || answer === null) return answer === true;
  return 'ok' in answer && answer.ok === true && !('error' in answer && answer.error);
}
