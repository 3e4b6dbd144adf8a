/** What the kit asks of its page's host: the messenger's own door, or the bridge of a desktop window. */
import type { HostCalls, LockSnapshot } from '../../shared/contract/host.ts';

export type WindowAction = 'min' | 'max' | 'close';

interface Calls extends Pick<HostCalls, 'openLink' | 'lockInfo' | 'unlock' | 'block' | 'report'> {
  win: [WindowAction, void];
}

interface Door {
  call(name: string, arg?: unknown): Promise<unknown>;
  on?(listener: (name: string, payload: unknown) => void): void;
}

/** Looked up at each use: the messenger's host makes its door after the kit has started. */
const door = () => (globalThis as { xavo?: Door }).xavo;

/** The host's answer; undefined when it fails or when the page has no host. */
export async function ask<N extends keyof Calls>(
  name: N,
  ...arg: Calls[N][0] extends void ? [] : [Calls[N][0]]
): Promise<Calls[N][1] | undefined> {
  try {
    return (await door()?.call(name, ...arg)) as Calls[N][1] | undefined;
  } catch {
    return undefined;
  }
}

export function onLock(listener: (lock: LockSnapshot) => void): void {
  door()?.on?.((name, payload) => {
    if (name === 'lock') listener(payload as LockSnapshot);
  });
}
