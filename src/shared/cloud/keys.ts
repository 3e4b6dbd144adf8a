/** The seed, the access code that people write down, and the keys that come from it. */
import type { AccountId, BoxKey } from '../contract/ids.ts';
import { type Bytes, b64, concat, hex, utf8 } from './bytes.ts';
import { LABELS } from './labels.ts';
import { primitives } from './primitives.ts';

/** 32 symbols of 5 bits each; I, O, 0 and 1 are left out since people mistake them. */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const CODE_LENGTH = 52;
const SEED_LENGTH = 32;

export interface AccountKeys {
  seed: Bytes;
  id: AccountId;
  signSecret: Bytes;
  boxPub: Bytes;
  boxSecret: Bytes;
  /** Seals what only the account's own devices read. */
  key: Bytes;
  code: string;
}

export const newSeed = (): Bytes => primitives.random(SEED_LENGTH);

export function codeFromSeed(seed: Uint8Array): string {
  let code = '';
  let held = 0;
  let bits = 0;
  for (const byte of seed) {
    held = (held << 8) | byte;
    for (bits += 8; bits >= 5; ) {
      bits -= 5;
      code += LETTERS[(held >> bits) & 31];
    }
  }
  if (bits > 0) code += LETTERS[(held << (5 - bits)) & 31];
  return code.replace(/.{4}(?=.)/g, '$&-');
}

/** The symbols of an access code, however it was typed, pasted or scanned. */
export const symbolsOf = (text: string): string =>
  text
    .toUpperCase()
    .replace(/^XAVO:\/\/CHAVE\//, '')
    .replace(/[^A-HJ-NP-Z2-9]/g, '');

/** The seed of an access code; null when the text is none. */
export function seedFromCode(text: string | null | undefined): Bytes | null {
  const code = symbolsOf(text ?? '');
  if (code.length !== CODE_LENGTH) return null;
  const seed = new Uint8Array(SEED_LENGTH);
  let held = 0;
  let bits = 0;
  let at = 0;
  for (const letter of code) {
    held = (held << 5) | LETTERS.indexOf(letter);
    bits += 5;
    if (bits < 8 || at === SEED_LENGTH) continue;
    bits -= 8;
    seed[at++] = held >> bits;
  }
  return seed;
}

export function sub(seed: Uint8Array, label: string): Bytes {
  return primitives.sha512(concat(utf8(label), seed)).slice(0, 32);
}

export function account(seed: Uint8Array): AccountKeys {
  const sign = primitives.signKeys(sub(seed, LABELS.sign));
  const boxSecret = sub(seed, LABELS.box);
  return {
    seed: new Uint8Array(seed),
    id: hex(sign.pub) as AccountId,
    signSecret: sign.secret,
    boxPub: primitives.boxPub(boxSecret),
    boxSecret,
    key: sub(seed, LABELS.own),
    code: codeFromSeed(seed),
  };
}

export const boxKey = (keys: AccountKeys): BoxKey => b64(keys.boxPub) as BoxKey;
