/** What the screens' snapshot costs after one new message, in an account with many long conversations. */
import { ready } from '../src/shared/cloud/primitives.ts';
import type { AccountId } from '../src/shared/contract/ids.ts';
import { ingest } from '../src/shared/core/arriving/ingest.ts';
import { contactRoute } from '../src/shared/core/base/clean.ts';
import { boxOf, testCore } from '../src/shared/core/base/testing.ts';
import { snapshot } from '../src/shared/core/shown/snapshots.ts';
import { median } from './figure.ts';

const CONTACTS = 300;
const ROUNDS = 200;

/**
 * A number as 64 hexadecimal digits: 255 becomes 62 zeros and "ff". Different numbers give
 * different ids.
 */
const idOf = (n: number) => n.toString(16).padStart(64, '0') as AccountId;

/**
 * Fills an account, then times only the snapshot that follows each new message; taking the message
 * in happens before the clock starts.
 */
function afterOneMessage(messages: number): number {
  const { cx, time } = testCore();
  cx.state.me.name = 'Me';
  // An hour back. The messages follow at steps of a millisecond, 5 seconds for 5,000 of them, so
  // they all lie before the new ones.
  const at = time.device - 3_600_000;
  for (let n = 0; n < CONTACTS; n++) {
    const id = idOf(n);
    const people = { addedAt: 1, pending: false, blocked: false, online: true, last: 0 };
    cx.state.contacts.set(id, { id, box: boxOf(1), name: `Person ${n}`, ...people });
    cx.state.convs.conv(contactRoute(id)).replace(
      Array.from({ length: messages }, (_, i) => ({
        id: `${i}`,
        at: at + i,
        born: at,
        mine: i % 2 === 0,
        read: i < messages / 2,
        name: 'Somebody',
        kind: 'msg',
        text: 'What was said',
        style: null,
      })),
    );
  }
  // Not timed: what has to be built the very first time falls here and not into the first round.
  snapshot(cx);
  const times = Array.from({ length: ROUNDS }, (_, i) => {
    const payload = { t: 'msg', text: 'Something new', mid: `new ${i}` };
    // 7 and 300 share no divisor, so the 200 rounds reach 200 different contacts: round 42 goes to
    // 294, round 43 to 301 % 300 = 1.
    const from = idOf((i * 7) % CONTACTS);
    ingest(cx, { seq: i, at: time.device, dir: 'in', from, fromBox: boxOf(1), payload }, false);
    const start = performance.now();
    snapshot(cx);
    return performance.now() - start;
  });
  return median(times);
}

/**
 * Both sizes, 300,000 and 1,500,000 messages, have the same limit, so a cost that grows with the
 * length of the conversations shows in the second.
 */
export async function run() {
  await ready();
  return [1000, 5000].map((messages) => ({
    what: `snapshot after one new message, ${CONTACTS} contacts of ${messages} messages each`,
    measured: afterOneMessage(messages),
    limit: 5,
    unit: 'ms',
  }));
}
