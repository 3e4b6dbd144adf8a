/** What the modules of a call share. They are plain functions over it; only tests have more than one. */
import type { Route } from '../../../shared/contract/ids.ts';
import type { CallSignal } from '../../../shared/contract/payloads.ts';
import type { ContactSnap } from '../../../shared/contract/snapshots.ts';
import type { api } from '../../ui/index.ts';
import type { CallEngine, EngineEvents, Kind } from './engine.ts';
import type { ScreenShare } from './sharing.ts';
import type { CallState } from './state.ts';

/** What the flow of a call needs of its screen. */
export interface View {
  /** Whatever sounds or listens in the conversation gives way. */
  quiet(): void;
  /** The call gets its screen. For a call of mine this runs within the tap, which lets the page sound. */
  open(call: CallState): void;
  /** Everything that follows from the state: words, buttons, tones. */
  draw(call: CallState): void;
  /** They talk: the pictures take their places. */
  talk(call: CallState): void;
  /** My picture changed, or theirs. */
  mine(call: CallState): void;
  theirs(call: CallState): void;
  /** My microphone or camera stopped by itself. */
  stopped(call: CallState, kind: Kind): void;
  /** Out of the small view, back over the page. */
  full(call: CallState): void;
  close(call: CallState): void;
  missed(call: CallState): void;
  toast(text: string): void;
}

interface Ports {
  readonly api: typeof api;
  readonly view: View;
  engine(call: CallState, events: EngineEvents): CallEngine;
  contact(route: Route): ContactSnap | null;
  now(): number;
  /** As Math.random. */
  random(): number;
  /** The version of the signals that this page speaks. */
  readonly proto: number;
}

export interface Cx extends Ports {
  /** The call that there is, if any: there is one at a time. */
  K: CallState | null;
  /** Calls that never ring here again. */
  readonly done: Set<string>;
  /** The newest offer rings on the call's own screen, or not at all: the host need not sound for it. */
  rung: boolean;
  /** Made for each call once its connection is open. */
  share?: (call: CallState) => ScreenShare;
}

export const context = (ports: Ports): Cx => ({ ...ports, K: null, done: new Set(), rung: false });

export const speaks2 = (cx: Cx, v: number): boolean => cx.proto >= 2 && v >= 2;

/** Someone to call, or to be called by. */
export function reachable(cx: Cx, route: Route): boolean {
  const contact = cx.contact(route);
  return contact !== null && !contact.blocked && !contact.pending;
}

/** Leaves without waiting: what is lost on the way is made good by the next signal, or by a time limit. */
export function send(cx: Cx, route: Route, data: CallSignal): void {
  const by = cx.K?.cid === data.cid && cx.K.by;
  void cx.api('rtc', { route, data: by ? { ...data, by } : data });
}
