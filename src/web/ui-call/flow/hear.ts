/** Whatever comes from outside during a call, and what of it is for this call. */
import type { HostEvents } from '../../../shared/contract/host.ts';
import { tr } from '../../ui/index.ts';
import type { Cx } from '../base/context.ts';
import { readSignal, type Signal, type SignalOf } from '../base/signals.ts';
import { type CallState, filmed, isSpare } from '../base/state.ts';
import { incoming, taken } from './answering.ts';
import { end, quit, theyEnded } from './ending.ts';
import { takeIce } from './ice.ts';
import { answered, declined, rings } from './placing.ts';
import { connection, reanswered, reoffered, restart } from './recovery.ts';
import { tellCam } from './talk.ts';

type ForTheCall = Exclude<Signal['kind'], 'offer'>;

const HEARD: { [N in ForTheCall]: (cx: Cx, call: CallState, signal: SignalOf<N>) => unknown } = {
  taken,
  ring: rings,
  answer: answered,
  decline: declined,
  end: theyEnded,
  ice: (cx, call, { c }) => cx.proto >= 2 && takeIce(call, c),
  reoffer: (cx, call, signal) => call.peerV2 && reoffered(cx, call, signal),
  reanswer: (_, call, signal) => reanswered(call, signal),
  restart: (cx, call) => call.dir === 'out' && call.phase !== 'out' && restart(cx, call),
  cam(cx, call, { on }) {
    // It is said again and again, and buttons that were put aside stay there.
    if (call.remoteCam === on) return;
    call.remoteCam = on;
    cx.view.theirs(call);
  },
  screen: (_, call, { on, burned }) => call.share?.signal(on, burned === true),
};

export function hear(cx: Cx, { route, data, busy }: HostEvents['rtc']): void {
  const signal = readSignal(data);
  const { K } = cx;
  if (K && K.cid === signal?.cid && K.route === route) K.heardAt = cx.now();
  if (signal?.kind === 'offer') incoming(cx, route, signal, busy === true);
  else if (signal && K && K.phase !== 'ended' && K.cid === signal.cid && K.route === route) {
    // Another of their devices answered as well, and gives up by now.
    if (K.partner && signal.by && signal.by !== K.partner) return;
    (HEARD[signal.kind] as (cx: Cx, call: CallState, signal: Signal) => unknown)(cx, K, signal);
  }
  // Short as they are, they can overtake the offer of their call, which would then ring for nobody.
  else if (signal?.kind === 'end' || signal?.kind === 'taken') cx.done.add(signal.cid);
}

/** The page closes, or the account leaves it: the other side must not wait for a call that nobody holds any more. */
export function leave(cx: Cx): void {
  if (cx.K && !isSpare(cx.K)) quit(cx, cx.K);
}

/** The page came into view, or left it: the phone app's camera pauses meanwhile, and its call may have ended. */
export async function visible(cx: Cx, on: boolean): Promise<void> {
  const { K } = cx;
  const eng = K?.eng;
  if (!K || !eng?.native) return;
  if (K.phase === 'talking' && filmed(K) && K.away === on) {
    K.away = !on;
    tellCam(cx, K);
  }
  const now = on ? await eng.sync() : null;
  if (!now || K.eng !== eng) return;
  if (!now.active) end(cx, K, { text: tr('Call ended.'), after: 900 });
  else if (now.state && now.state !== K.conn) connection(cx, K, now.state);
}
