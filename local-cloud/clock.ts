/** The cloud's clock, in ms. Tests move it ahead to let things expire. */
export class Clock {
  #shift = 0;

  now(): number {
    return Date.now() + this.#shift;
  }

  shift(ms: number): void {
    this.#shift += ms;
  }
}
