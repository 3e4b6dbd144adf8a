/**
 * The records that one module each changes, as that module sees them. Everybody else reads them, and what they can't
 * do doesn't compile. Besides the modules of this room only tests, which set the stage, come in here.
 */
import type { CoreState, Cx } from '../base/context.ts';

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

type Records = Writable<Pick<CoreState, 'outbox'>>;

export const writable = ({ state }: Pick<Cx, 'state'>): Records => state as unknown as Records;
