/** What taking in the log costs: against the bare opening of its envelopes, as it grows, and in store writes. */
import { type AccountKeys, account, b64, ready } from '../src/shared/cloud/index.ts';
import { envelope, openEntry } from '../src/shared/cloud/sealed.ts';
import type { LogEntry, OpenedEntry } from '../src/shared/contract/cloud.ts';
import type { BoxKey } from '../src/shared/contract/ids.ts';
import { silentClient } from '../src/shared/core/base/silent.ts';
import { Core } from '../src/shared/core/core.ts';
import { type Figure, median } from './figure.ts';

/**
 * The messages are dealt out in turn among so many senders: 5,000 entries make 250 for each of 20
 * conversations.
 */
const PEOPLE = 20;
const ROUNDS = 5;

/**
 * Fixed seeds give the same accounts on every run. The reader has 1 and the senders 2 to 21, so no
 * two share a key.
 */
const seedOf = (n: number) => new Uint8Array(32).fill(n);
const boxOf = (keys: AccountKeys) => b64(keys.boxPub) as BoxKey;

/**
 * Entry i has seq i + 1, without gaps, and pull() below relies on it: the last seq taken in is
 * also the index of the next entry. The times lie 10 ms apart and end just before now.
 */
function logOf(me: AccountKeys, people: readonly AccountKeys[], length: number): LogEntry[] {
  const start = Date.now() - length * 10;
  return Array.from({ length }, (_, i) => {
    const from = people[i % people.length] as AccountKeys;
    const at = start + i * 10;
    const payload = {
      t: 'msg',
      mid: `message ${i}`,
      at,
      text: `What was said, the ${i}th time`,
      style: null,
    };
    return { seq: i + 1, at, kind: 'in', sender: from.id, data: envelope(from, boxOf(me), payload) };
  });
}

/** Reads the whole log on a new device, as the client would bring it. Answers the time and the store's writes. */
async function takeIn(me: AccountKeys, people: readonly AccountKeys[], log: readonly LogEntry[]) {
  const writes: string[] = [];
  // A placeholder until the promise puts its resolve here. That happens at once, as the promise is
  // made, so pull() finds the real one.
  let done = () => {};
  const finished = new Promise<void>((resolve) => {
    done = resolve;
  });
  const core = new Core({
    client: {
      ...silentClient({ id: me.id, box: boxOf(me) }),
      // With since at 500, the slice gives seq 501 to 1,000. A full page says there is more, even
      // when it is the last, so one further pull comes back empty, and that empty pull is what
      // ends the measurement.
      async pull(since, limit = 500) {
        const page = log.slice(since, since + limit);
        if (!page.length) done();
        // An entry that doesn't open is dropped here and shows up later as a total that is too
        // small.
        const items = page.map((entry) => openEntry(me, entry)).filter((item): item is OpenedEntry => !!item);
        return { last: since + page.length, more: page.length === limit, items };
      },
    },
    resting: true,
    hooks: {
      store: {
        get: () => null,
        getAll: () => ({}),
        setAll: (values) => writes.push(...Object.keys(values)) > 0,
      },
      emit() {},
      saveMedia: () => null,
      haveMedia: () => null,
    },
  });
  // The senders are entered as contacts before the start, neither pending nor blocked, so the log
  // comes from people the core already has.
  core.fill(({ contacts }) => {
    for (const keys of people) {
      const about = { name: 'Somebody', addedAt: 1, pending: false, blocked: false, online: false, last: 0 };
      contacts.set(keys.id, { id: keys.id, box: boxOf(keys), ...about });
    }
  });
  const start = performance.now();
  await core.start();
  await finished;
  const ms = performance.now() - start;
  // A run that lost messages would look fast, so the conversations together must hold as many as
  // the log, or the bench fails.
  const total = people.reduce((sum, { id }) => sum + core.chat(`c:${id}` as never).total, 0);
  if (total !== log.length) throw new Error(`took in ${total} of ${log.length}`);
  await core.stop({ discard: true });
  // The writes are counted after the stop, so one that the core makes while stopping is included.
  // Keys other than those of conversations are left out.
  return { ms, writes: writes.filter((key) => key.startsWith('conv-')).length };
}

/**
 * The same openEntry() that pull() uses, with its results thrown away: what remains above it in
 * takeIn() is the cost of the core.
 */
function bare(me: AccountKeys, log: readonly LogEntry[]): number {
  const start = performance.now();
  for (const entry of log) openEntry(me, entry);
  return performance.now() - start;
}
export async function run(): Promise<Figure[]> {
  await ready();
  const me = account(seedOf(1));
  const people = Array.from({ length: PEOPLE }, (_, n) => account(seedOf(n + 2)));
  const log = logOf(me, people, 50_000);
  const short = log.slice(0, 5000);
  // A run whose result is dropped, so that the first measured round doesn't pay for code that has
  // yet to warm up.
  await takeIn(me, people, short);

  const ours: number[] = [];
  const opening: number[] = [];
  // By turns, so that both meet the same moments of the machine.
  for (let i = 0; i < ROUNDS; i++) {
    ours.push((await takeIn(me, people, short)).ms);
    opening.push(bare(me, short));
  }
  // Growth in proportion gives about 1. If the short log takes 400 ms, the long one may take 1.2
  // times 4,000, which is 4,800 ms.
  const long = await takeIn(me, people, log);
  // A single sender puts all 500 messages into one conversation, so more than one write means that
  // it was stored piece by piece.
  const burst = await takeIn(me, people.slice(0, 1), logOf(me, people.slice(0, 1), 500));
  return [
    {
      what: 'take in a log of 5,000 entries, against the bare opening of its envelopes',
      measured: median(ours) / median(opening),
      limit: 1.5,
      unit: 'times',
    },
    {
      what: 'take in a log of 50,000 entries, against ten times one of 5,000',
      measured: long.ms / (10 * median(ours)),
      limit: 1.2,
      unit: 'times',
    },
    {
      what: 'store a burst of 500 messages to one conversation',
      measured: burst.writes,
      limit: 1,
      unit: 'writes',
    },
  ];
}
