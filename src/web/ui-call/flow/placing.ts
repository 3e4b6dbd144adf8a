/** Calling somebody: from the tap until they answer. */
import type { Route } from '../../../shared/contract/ids.ts';
import { tr } from '../../ui/index.ts';
import { type Cx, reachable, send, speaks2 } from '../base/context.ts';
import type { SignalOf } from '../base/signals.ts';
import { type CallState, newCall, still } from '../base/state.ts';
import { describe, engage, failed, limit, prepare } from './begin.ts';
import { close, end } from './ending.ts';
import { enough, flushIce, takeIce } from './ice.ts';

const AGAIN_MS = 4000;
const RING_FOR = 45_000;
/** A call during another one is refused at once: a later "busy" is that of a device that was asleep. */
const BUSY_MS = 3500;

function newCid(cx: Cx): string {
  return cx.now().toString(36) + cx.random().toString(36).slice(2, 8);
}

export async function start(cx: Cx, route: Route, audioOnly = false): Promise<void> {
  cx.view.quiet();
  // Made small, one that is over still says why beside the button that calls again.
  if (cx.K?.phase === 'ended') close(cx, cx.K);
  if (cx.K) {
    if (cx.K.min) cx.view.full(cx.K);
    return;
  }
  if (!reachable(cx, route)) return;
  const call = newCall({ route, cid: newCid(cx), dir: 'out', audioOnly, startedAt: cx.now() });
  call.status = tr('Calling...');
  cx.K = call;
  cx.view.open(call);
  const eng = engage(cx, call);
  if (!(await prepare(cx, call, eng))) return;

  let sdp = await eng
    .offer()
    .then(() => enough(cx, call, eng))
    .then(() => describe(call, eng))
    .catch(() => null);
  if (!still(call, eng, 'out')) return;
  if (!sdp) {
    failed(cx, call);
    return;
  }
  const { cid } = call;
  const offer = { cid, kind: 'offer', v: cx.proto, audioOnly, sdp } as const;
  send(cx, route, offer);
  call.sentAt = cx.now();
  cx.view.draw(call);

  // A phone whose app is only now opening finds the call this way, with all candidates found since.
  call.timers.every('resend', AGAIN_MS, async () => {
    sdp = (await eng.local().catch(() => null)) ?? sdp;
    if (still(call, eng, 'out') && sdp) send(cx, route, { ...offer, sdp, again: true });
  });
  call.timers.after('limit', RING_FOR, () =>
    end(cx, call, { result: 'noanswer', text: tr('No one answered.'), tell: 'end', after: 2000 }),
  );
}

/** Their device rings. */
export function rings(cx: Cx, call: CallState, { v }: SignalOf<'ring'>): void {
  if (call.phase !== 'out' || !speaks2(cx, v)) return;
  call.peerV2 = true;
  call.status = tr('Ringing...');
  cx.view.draw(call);
  flushIce(cx, call);
}

export async function answered(
  cx: Cx,
  call: CallState,
  { v, sdp, by = '' }: SignalOf<'answer'>,
): Promise<void> {
  const { eng } = call;
  // Only the first of their devices gets the call.
  if (call.phase !== 'out' || !eng || !call.sentAt) return;
  call.timers.stop('resend');
  call.phase = 'connecting';
  call.status = tr('Connecting...');
  call.peerV2 = speaks2(cx, v);
  call.partner = by;
  cx.view.draw(call);
  limit(cx, call);
  const applied = await eng.remote(sdp).then(
    () => true,
    () => false,
  );
  if (!still(call, eng, 'connecting', 'talking')) return;
  if (!applied) return failed(cx, call);
  call.remoteSet = true;
  takeIce(call);
  flushIce(cx, call);
}

export function declined(cx: Cx, call: CallState, { why }: SignalOf<'decline'>): void {
  if (call.phase !== 'out' || (why === 'busy' && cx.now() - call.sentAt > BUSY_MS)) return;
  const name = cx.contact(call.route)?.name || tr('Contact');
  const text = {
    dnd: tr('{name} is Busy right now and will see that you called.', { name }),
    busy: tr('They are on another call.'),
    '': tr('The call was declined.'),
  }[why ?? ''];
  end(cx, call, { result: why ? 'busy' : 'declined', text, after: why === 'dnd' ? 3000 : 2200 });
}
