/** Time that passes as fast as things happen, for everything in this process. */

interface Timer {
  at: number;
  every: number | undefined;
  run(): void;
}

const waiting = new Map<number, Timer>();
let [now, count] = [1.8e12, 0];

export function startClock(): void {
  const timer =
    (again: boolean) =>
    (run: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) => {
      const wait = Math.max(1, ms);
      waiting.set(++count, { at: now + wait, every: again ? wait : undefined, run: () => run(...args) });
      return count;
    };
  const clear = (id: number) => void waiting.delete(id);
  Object.assign(globalThis, {
    setTimeout: timer(false),
    setInterval: timer(true),
    clearTimeout: clear,
    clearInterval: clear,
  });
  Date.now = () => now;
}

/** One timer after another, each with all that follows from it. */
export async function pass(ms: number): Promise<void> {
  const end = now + ms;
  for (;;) {
    await new Promise((next) => setImmediate(next));
    let [first, due]: [number, Timer | undefined] = [0, undefined];
    for (const [id, timer] of waiting) if (timer.at < (due?.at ?? Infinity)) [first, due] = [id, timer];
    if (!due || due.at > end) break;
    now = due.at;
    if (due.every) due.at += due.every;
    else waiting.delete(first);
    due.run();
  }
  now = end;
}
