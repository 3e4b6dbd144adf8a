/**
 * What a call makes of its connection: the first one starts the talk, a lost one is looked for again. The caller
 * makes each new offer, the one called asks for it. A peer of version 1 can do neither: it gets a moment instead.
 */

import { tr } from '../../ui/index.ts';
import { type Cx, send } from '../base/context.ts';
import type { SignalOf } from '../base/signals.ts';
import { type CallState, isSpare, still } from '../base/state.ts';
import { hang } from './ending.ts';
import { enough, gatherAnew, takeIce } from './ice.ts';
import { talk } from './talk.ts';

const FIRST_MS = 2500;
const NEXT_MS = 7000;
const LOST_MS = 30_000;
/** For a peer of version 1, after "disconnected" and after "failed". */
const PATIENCE_MS = 12_000;
const FAILED_MS = 2500;
const GOODBYE_MS = 1500;
const APART_MS = 2000;

/** Every state that the engine reports. */
export function connection(cx: Cx, call: CallState, state: string): void {
  call.conn = state;
  const lost = (state === 'disconnected' || state === 'failed') && !call.timers.has('goodbye');
  if (state === 'connected') {
    call.timers.stop('lost', 'recover', 'goodbye');
    call.lostAt = 0;
    if (call.phase !== 'talking') talk(cx, call);
    call.status = null;
    cx.view.draw(call);
  } else if (lost && call.phase === 'talking') {
    call.lostAt ||= cx.now();
    call.status = tr('Reconnecting...');
    cx.view.draw(call);
    if (call.peerV2) recover(cx, call, state === 'failed');
    else if (state === 'failed' || !call.timers.has('lost'))
      call.timers.after('lost', state === 'failed' ? FAILED_MS : PATIENCE_MS, () => giveUp(cx, call));
  } else if (lost && state === 'failed') neverConnected(cx, call);
}

function neverConnected(cx: Cx, call: CallState): void {
  if (call.phase === 'connecting' && call.peerV2 && !call.triedAgain) {
    call.triedAgain = true;
    again(cx, call);
    return;
  }
  call.result = 'failed';
  goodbye(cx, call, tr('The call could not connect on this network.'), FAILED_MS);
}

/** Says why, and hangs up unless the connection comes in that very moment. */
function goodbye(cx: Cx, call: CallState, why: string, after: number): void {
  call.status = why;
  cx.view.draw(call);
  call.timers.after('goodbye', after, () => hang(cx, call));
}

const giveUp = (cx: Cx, call: CallState): void =>
  goodbye(cx, call, tr('The connection dropped.'), GOODBYE_MS);

function recover(cx: Cx, call: CallState, now: boolean): void {
  if (now) step(cx, call);
  else if (!call.timers.has('recover')) call.timers.after('recover', FIRST_MS, () => step(cx, call));
}

function step(cx: Cx, call: CallState): void {
  call.timers.stop('recover');
  if (call.phase !== 'talking' || call.conn === 'connected') return;
  if (cx.now() - call.lostAt > LOST_MS) {
    giveUp(cx, call);
    return;
  }
  again(cx, call);
  call.timers.after('recover', NEXT_MS, () => step(cx, call));
}

/** The network is back: a call that was dropped does not wait for its next step. */
export function online(cx: Cx): void {
  const { K } = cx;
  if (K?.phase === 'talking' && K.lostAt && K.peerV2) recover(cx, K, true);
}

export function again(cx: Cx, call: CallState): void {
  if (call.dir === 'out') void restart(cx, call);
  else if (!isSpare(call)) send(cx, call.route, { cid: call.cid, kind: 'restart' });
}

/** A new offer of the caller, who looks for new ways with it. */
export async function restart(cx: Cx, call: CallState): Promise<void> {
  const { eng } = call;
  if (!eng || call.restarting || cx.now() - call.restartAt < APART_MS) return;
  call.restarting = true;
  call.restartAt = cx.now();
  try {
    gatherAnew(call);
    await eng.offer(true);
    await enough(cx, call, eng);
    const sdp = await eng.local();
    if (sdp && still(call, eng, 'connecting', 'talking'))
      send(cx, call.route, { cid: call.cid, kind: 'reoffer', n: ++call.gen, sdp });
  } catch {
    // The next step tries again.
  } finally {
    call.restarting = false;
  }
}

/** One after another, whether the one before succeeded or not. */
export function reoffered(cx: Cx, call: CallState, offer: SignalOf<'reoffer'>): void {
  call.chain = call.chain.then(() => reanswer(cx, call, offer)).catch(() => {});
}

async function reanswer(cx: Cx, call: CallState, { n, sdp }: SignalOf<'reoffer'>): Promise<void> {
  const { eng } = call;
  const mine = () => still(call, eng, 'connecting', 'talking');
  if (!eng || call.dir === 'out' || !mine()) return;
  call.remoteSet = false;
  gatherAnew(call);
  try {
    await eng.answer(sdp);
  } finally {
    call.remoteSet = true;
  }
  if (!mine()) return;
  takeIce(call);
  await enough(cx, call, eng);
  const answer = await eng.local();
  if (answer && mine() && !isSpare(call))
    send(cx, call.route, { cid: call.cid, kind: 'reanswer', n, sdp: answer });
}

export async function reanswered(call: CallState, { n, sdp }: SignalOf<'reanswer'>): Promise<void> {
  const { eng } = call;
  if (!eng || n !== call.gen) return;
  await eng.remote(sdp).catch(() => {});
  if (!still(call, eng, 'connecting', 'talking')) return;
  call.remoteSet = true;
  takeIce(call);
}
