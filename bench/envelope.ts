/** What reading an entry of the log costs, against the bare library calls on the same bytes. */
import sodium from 'libsodium-wrappers';
import { account, b64, ready, unb64 } from '../src/shared/cloud/index.ts';
import { envelope, openEntry } from '../src/shared/cloud/sealed.ts';
import type { Envelope, LogEntry } from '../src/shared/contract/cloud.ts';
import type { BoxKey } from '../src/shared/contract/ids.ts';
import { type Figure, median } from './figure.ts';

const ROUNDS = 40;
/**
 * One call is too short to time well, so each sample is the mean of 50: a batch of 10 ms gives 0.2
 * ms a call.
 */
const EACH = 50;

export async function run(): Promise<Figure[]> {
  await ready();
  const from = account(new Uint8Array(32).fill(1));
  const to = account(new Uint8Array(32).fill(2));
  const data = envelope(from, b64(to.boxPub) as BoxKey, { t: 'msg', text: 'x'.repeat(400) });
  const entry: LogEntry = { seq: 1, at: 1, kind: 'in', sender: from.id, data };
  // Parsing and decoding happen here, outside the clock. The bare side gets finished bytes, while
  // openEntry() starts from the text and pays for both within its share.
  const letter = JSON.parse(data) as Envelope;
  const [nonce, box, signature] = [letter.n, letter.b, letter.s].map(unb64) as [
    Uint8Array,
    Uint8Array,
    Uint8Array,
  ];
  // The signature is checked over the nonce followed by the box, so the order matters.
  const signed = Buffer.concat([nonce, box]);
  // A libsodium signing key is 64 bytes long, the seed first and the public key in the second
  // half.
  const pub = from.signSecret.slice(32);

  const time = (work: () => unknown) => {
    const start = performance.now();
    for (let i = 0; i < EACH; i++) work();
    return (performance.now() - start) / EACH;
  };
  const ours: number[] = [];
  const bare: number[] = [];
  // By turns, so that both meet the same moments of the machine.
  for (let i = 0; i < ROUNDS; i++) {
    ours.push(time(() => openEntry(to, entry)));
    bare.push(
      time(() => {
        sodium.crypto_sign_verify_detached(signature, signed, pub);
        sodium.crypto_box_open_easy(box, nonce, from.boxPub, to.boxSecret);
      }),
    );
  }
  // The result is a ratio, which holds across machines: 0.26 ms against 0.2 ms would be just at
  // the limit.
  return [
    {
      what: 'open and verify an envelope, against the bare library calls',
      measured: median(ours) / median(bare),
      limit: 1.3,
      unit: 'times',
    },
  ];
}
