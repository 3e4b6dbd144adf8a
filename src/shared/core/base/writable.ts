/**
 * Some records of the account have one module each that changes them, in `records`. Everybody else reads them: a
 * change elsewhere does not compile. Tests and the demonstration set the stage through `writable` as well.
 */
import type { CoreState, Cx } from './context.ts';

export type Writable<T> = T extends string | number | boolean
  ? T
  : T extends ReadonlyMap<infer K, infer V>
    ? Map<K, Writable<V>>
    : T extends readonly [unknown, ...unknown[]]
      ? T
      : T extends readonly (infer E)[]
        ? Writable<E>[]
        : T extends object
          ? { -readonly [K in keyof T]: Writable<T[K]> }
          : T;

type Records = Writable<Pick<CoreState, 'contacts' | 'groups' | 'meteors' | 'myMeteors' | 'outbox'>>;

export type OpenState = Omit<CoreState, keyof Records> & Records;

export const writable = ({ state }: Pick<Cx, 'state'>): OpenState => state as unknown as OpenState;

/** The records as the device kept them. */
export function remember(state: CoreState, kept: Pick<CoreState, keyof Records>): void {
  Object.assign(state, kept);
}

/** A record has changed: the device stores it, and the screens are told. */
export function written(cx: Cx): void {
  cx.saveLocal();
  cx.changed();
}
