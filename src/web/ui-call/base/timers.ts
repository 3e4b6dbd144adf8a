/** The timers of one call, by name: one set again takes the place of the old one, and none outlives the call. */
export class Timers {
  readonly #running = new Map<string, ReturnType<typeof setTimeout>>();

  after(name: string, ms: number, run: () => void): void {
    this.stop(name);
    const fire = () => {
      this.#running.delete(name);
      run();
    };
    this.#running.set(name, setTimeout(fire, ms));
  }

  every(name: string, ms: number, run: () => void): void {
    this.stop(name);
    this.#running.set(name, setInterval(run, ms));
  }

  has(name: string): boolean {
    return this.#running.has(name);
  }

  /** Without names: all of them. */
  stop(...names: string[]): void {
    for (const name of names.length > 0 ? names : [...this.#running.keys()]) {
      // The platform has one list of timers: this ends an interval as well.
      clearTimeout(this.#running.get(name));
      this.#running.delete(name);
    }
  }
}
