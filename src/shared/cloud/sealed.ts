/** Sealed data: what the account keeps for its own devices, and what one account sends another. */
import type { Envelope, LogEntry, OpenedEntry, SealedJson } from '../contract/cloud.ts';
import type { BoxKey } from '../contract/ids.ts';
import { b64, concat, fromUtf8, unb64, unhex, utf8 } from './bytes.ts';
import { CloudError } from './errors.ts';
import { type AccountKeys, boxKey } from './keys.ts';
import { primitives } from './primitives.ts';

export const NONCE = 24;
/** One text only for each account: another spelling of the same key would pass the signature check too. */
export const ACCOUNT_ID = /^[0-9a-f]{64}$/;

/** Nonce and secret box as they travel, of bytes that need not be text. */
export function sealBytes(bytes: Uint8Array, key: Uint8Array): SealedJson {
  const nonce = primitives.random(NONCE);
  return { n: b64(nonce), b: b64(primitives.secretBox(bytes, nonce, key)) };
}

export function sealJSON(value: unknown, key: Uint8Array): SealedJson {
  return sealBytes(utf8(JSON.stringify(value)), key);
}

/** Null when the box does not open with this key; fails on what is no sealed value at all. */
export function openJSON(sealed: SealedJson, key: Uint8Array): unknown {
  const bytes = primitives.openSecretBox(unb64(sealed.b), unb64(sealed.n), key);
  return bytes === null ? null : (JSON.parse(fromUtf8(bytes)) as unknown);
}

/** Fails as "sealing" when the payload can't be sealed to that box key, now or ever. */
export function envelope(keys: AccountKeys, box: BoxKey, payload: unknown): string {
  try {
    const nonce = primitives.random(NONCE);
    const sealed = primitives.box(utf8(JSON.stringify(payload)), nonce, unb64(box), keys.boxSecret);
    const letter: Envelope = {
      v: 1,
      fb: boxKey(keys),
      n: b64(nonce),
      b: b64(sealed),
      s: b64(primitives.sign(concat(nonce, sealed), keys.signSecret)),
    };
    return JSON.stringify(letter);
  } catch (cause) {
    throw new CloudError('sealing', 'cannot be sealed', { cause });
  }
}

/** The entry with its payload, or null for whatever can't be verified, opened or read. */
export function openEntry(keys: AccountKeys, entry: LogEntry): OpenedEntry | null {
  const { seq, at } = entry;
  try {
    const data = JSON.parse(entry.data) as Envelope;
    if (entry.kind === 'self') {
      const payload = openJSON(data, keys.key);
      return payload === null ? null : { seq, at, dir: 'self', payload };
    }
    if (!ACCOUNT_ID.test(entry.sender)) return null;
    const nonce = unb64(data.n);
    const box = unb64(data.b);
    // An account's id is its signing key, so the id alone tells whether the sender wrote this.
    if (!primitives.verify(unb64(data.s), concat(nonce, box), unhex(entry.sender))) return null;
    const bytes = primitives.openBox(box, nonce, unb64(data.fb), keys.boxSecret);
    if (bytes === null) return null;
    const payload = JSON.parse(fromUtf8(bytes)) as unknown;
    return { seq, at, dir: 'in', from: entry.sender, fromBox: data.fb as BoxKey, payload };
  } catch {
    return null;
  }
}
