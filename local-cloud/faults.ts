/** Test switches: what goes wrong on purpose, and what passed through. */
import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';

export interface Fault {
  /** The start of the path, or a pattern for path and query; every path when absent. */
  path?: string | RegExp;
  method?: string;
  /** The account that a send or a live message goes to. */
  to?: string;
  /** The account that asks. */
  from?: string;
  /**
   * A status to refuse with; "hang" never answers and reads nothing of the body; "cut" ends the connection; a
   * speed reads the body that slowly and then goes on as usual.
   */
  how: number | 'hang' | 'cut' | { bytesPerSecond: number };
  /** How many requests it meets; all when absent. */
  times?: number;
}

export interface Recorded {
  method: string;
  /** Path and query as sent. */
  url: string;
  headers: IncomingHttpHeaders;
  body: Buffer;
}

export class Faults {
  readonly #all = new Set<Fault & { left: number }>();

  /** The result takes the fault back. */
  add(fault: Fault): () => void {
    const kept = { ...fault, left: fault.times ?? Infinity };
    this.#all.add(kept);
    return () => void this.#all.delete(kept);
  }

  meet(request: IncomingMessage): Fault['how'] | undefined {
    const url = request.url ?? '/';
    for (const fault of this.#all) {
      const { path, to } = fault;
      if (fault.left <= 0 || (fault.method && fault.method !== request.method)) continue;
      if (typeof path === 'string' ? !url.startsWith(path) : path && !path.test(url)) continue;
      if (to && !url.startsWith(`/v1/send/${to}`) && !url.startsWith(`/v1/live/${to}`)) continue;
      if (fault.from && request.headers['x-xavo-id'] !== fault.from) continue;
      fault.left -= 1;
      return fault.how;
    }
    return undefined;
  }
}
