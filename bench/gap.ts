/** For code in a page: the longest time in which it could do nothing else, in milliseconds, and what came of the work. */
export async function gap<T>(work: () => Promise<T>): Promise<[longest: number, result: T]> {
  const { port1, port2 } = new MessageChannel();
  let last = performance.now();
  let longest = 0;
  port1.onmessage = () => {
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
    port2.postMessage(0);
  };
  port2.postMessage(0);
  const result = await work();
  port1.close();
  return [longest, result];
}
