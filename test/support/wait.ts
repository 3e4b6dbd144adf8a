/** Waiting in tests for what other processes, pages and timers do. */

export const pause = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms));

/** Asks until the answer is as wanted, and gives it; the failure shows what was waited for. */
export async function until<T>(
  ask: () => T | Promise<T>,
  wanted: (answer: T) => unknown = Boolean,
  ms = 90_000,
): Promise<T> {
  const end = Date.now() + ms;
  for (;;) {
    const answer = await ask();
    if (wanted(answer)) return answer;
    if (Date.now() > end) throw new Error(`never came true: ${ask} ${wanted}\n${JSON.stringify(answer)}`);
    await pause(15);
  }
}
