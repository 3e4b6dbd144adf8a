/** What the effects around a message's 48 hours offer the conversation. They are drawn elsewhere, or not at all. */
import type { Markup } from '../../renderer/markup.ts';
import type { Ghost } from '../../shared/contract/records.ts';

/** Lets elements of one conversation go as dust. */
export interface Leaving {
  /** The elements stay for `hold` ms, then leave one after the other; `done` follows the last. */
  run(elements: readonly HTMLElement[], options?: { hold?: number; done?: () => void }): void;
  reset(): void;
}

/** What lies above the oldest message once others have expired. */
export interface PastZone {
  readonly el: HTMLElement;
  layout(): void;
  measure(): void;
  retheme(): void;
  destroy(): void;
}

/** What gives when the top of the list is pulled. */
export interface Edge {
  destroy(): void;
}

export interface TimeFX {
  reduced(): boolean;
  readonly Leaving: new (scroller: HTMLElement, host: HTMLElement) => Leaving;
  readonly PastZone: new (options: { scroller: HTMLElement; seed: string; phrase: string }) => PastZone;
  readonly Edge: new (scroller: HTMLElement, inner: HTMLElement, active: () => boolean) => Edge;
  ghostHTML(ghost: Ghost): Markup;
}
