/** Events with one payload each, by name. */
export interface Hears<E extends object> {
  on<K extends keyof E>(name: K, listener: (payload: E[K]) => void): void;
}

export class Events<E extends object> implements Hears<E> {
  readonly #listeners = new Map<keyof E, Set<(payload: never) => void>>();

  on<K extends keyof E>(name: K, listener: (payload: E[K]) => void): void {
    const known = this.#listeners.get(name) ?? new Set();
    this.#listeners.set(name, known.add(listener));
  }

  emit<K extends keyof E>(name: K, ...[payload]: E[K] extends void ? [] : [E[K]]): void {
    for (const listener of this.#listeners.get(name) ?? [])
      (listener as (payload: E[K] | undefined) => void)(payload);
  }
}
