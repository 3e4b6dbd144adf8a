/** Shared screens in calls. */
import { App } from '../../ui/index.ts';
import type { Cx } from '../base/context.ts';
import type { CallState } from '../base/state.ts';
import { CallShare, type Hands } from './share.ts';

/** With `switched` off there are only the hooks for pictures of a call that nobody holds. */
export function startSharing(cx: Cx, hands: Hands, switched: boolean): void {
  const all = new WeakMap<CallState, CallShare>();
  const current = () => cx.K && all.get(cx.K);
  const share = (call: CallState): CallShare => {
    const made = new CallShare(cx, hands, call, switched);
    all.set(call, made);
    return made;
  };
  cx.share = share;
  const { K } = cx;
  // It came while somebody called already.
  if (K?.eng && (K.eng.native || K.eng.pc)) K.share = share(K);

  App.on('ink', (event) => current()?.overlay(event));
  if (globalThis.XAVO_DEMO_FX)
    Object.assign(App.call ?? {}, {
      demo: {
        screen: (on: boolean) => current()?.theirs(on, false),
        ink: (message: unknown) => current()?.hear(JSON.stringify(message)),
        open: () => current()?.opened(true),
        sent: () => current()?.sent ?? [],
      },
    });
}
