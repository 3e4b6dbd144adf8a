/** The host's events on their way to the screens. What is sent before anybody listens waits. */
import type { HostEventName, HostEvents, HostListener } from '../../../shared/contract/host.ts';

export type Emit = <N extends HostEventName>(name: N, payload: HostEvents[N]) => void;

export interface Events {
  emit: Emit;
  listen(listener: HostListener): void;
}

export function createEvents(): Events {
  const listeners: HostListener[] = [];
  const waiting: ((listener: HostListener) => void)[] = [];

  const deliver = (tell: (listener: HostListener) => void): void => {
    for (const listener of [...listeners]) {
      try {
        tell(listener);
      } catch (error) {
        console.error(error);
      }
    }
  };

  return {
    emit(name, payload) {
      const tell = (listener: HostListener) => listener(name, payload);
      if (listeners.length > 0) deliver(tell);
      else waiting.push(tell);
    },
    listen(listener) {
      listeners.push(listener);
      const missed = waiting.splice(0);
      if (missed.length > 0) setTimeout(() => missed.forEach(deliver), 0);
    },
  };
}
