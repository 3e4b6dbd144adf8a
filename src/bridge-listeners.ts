import type { BridgeDoor } from './shared/contract/bridge.ts';

export const text = (value: unknown): string => (value === undefined || value === null ? '' : String(value));
export const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Hears a channel of the program for the page's own listeners; one that fails keeps nothing from the others. */
export function listenersOf<E extends object>(
  door: BridgeDoor['ipcRenderer'],
  channel: string,
  first?: (event: E) => void,
): (listener: (event: E) => void) => void {
  const listeners = first ? [first] : [];
  door.on(channel, (_event, message) => {
    if (!isObject(message)) return;
    for (const listener of listeners)
      try {
        listener(message as E);
      } catch {
        // The others hear it all the same.
      }
  });
  return (listener) => {
    if (typeof listener === 'function') listeners.push(listener);
  };
}
