/**
 * The few cryptographic operations that everything here is built from. The library behind them is a compiled
 * module that takes a moment to load: `ready()` once, before the program starts.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import type Sodium from 'libsodium-wrappers';
import { type Bytes, hex, owned } from './bytes.ts';

let library: typeof Sodium | undefined;
let loading: Promise<void> | undefined;

export function ready(): Promise<void> {
  loading ??= load().catch((error: unknown) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

async function load(): Promise<void> {
  const { default: sodium } = await import('libsodium-wrappers');
  await sodium.ready;
  library = sodium;
}

function sodium(): typeof Sodium {
  if (!library) throw new Error('the cryptography is not loaded yet: await ready() first');
  return library;
}

/** The bytes that sealing adds. */
export const MAC = 16;

/** The result, or null when the authenticator does not match. A key or nonce of the wrong length is a fault. */
function opened(box: Uint8Array, open: () => Uint8Array): Bytes | null {
  if (box.length < MAC) return null;
  try {
    return owned(open());
  } catch (error) {
    if (error instanceof TypeError || error instanceof RangeError) throw error;
    return null;
  }
}

export const primitives = {
  /** Secure random bytes. */
  random(length: number): Bytes {
    return crypto.getRandomValues(new Uint8Array(length));
  },
  sha512(bytes: Uint8Array): Bytes {
    return owned(sodium().crypto_hash(bytes));
  },
  /** The Ed25519 key pair of a 32-byte seed; the secret half has 64 bytes, the seed and the public key. */
  signKeys(seed: Uint8Array): { pub: Bytes; secret: Bytes } {
    const pair = sodium().crypto_sign_seed_keypair(seed);
    return { pub: owned(pair.publicKey), secret: owned(pair.privateKey) };
  },
  sign(message: Uint8Array, secret: Uint8Array): Bytes {
    return owned(sodium().crypto_sign_detached(message, secret));
  },
  verify(signature: Uint8Array, message: Uint8Array, pub: Uint8Array): boolean {
    return sodium().crypto_sign_verify_detached(signature, message, pub);
  },
  /** The X25519 public key of a 32-byte secret. */
  boxPub(secret: Uint8Array): Bytes {
    return owned(sodium().crypto_scalarmult_base(secret));
  },
  box(message: Uint8Array, nonce: Uint8Array, to: Uint8Array, secret: Uint8Array): Bytes {
    return owned(sodium().crypto_box_easy(message, nonce, to, secret));
  },
  openBox(box: Uint8Array, nonce: Uint8Array, from: Uint8Array, secret: Uint8Array): Bytes | null {
    return opened(box, () => sodium().crypto_box_open_easy(box, nonce, from, secret));
  },
  secretBox(message: Uint8Array, nonce: Uint8Array, key: Uint8Array): Bytes {
    return owned(sodium().crypto_secretbox_easy(message, nonce, key));
  },
  openSecretBox(box: Uint8Array, nonce: Uint8Array, key: Uint8Array): Bytes | null {
    return opened(box, () => sodium().crypto_secretbox_open_easy(box, nonce, key));
  },
};

/** The platform's own digest: it runs beside the page. It exists only over TLS and on this machine itself. */
export async function sha256hex(bytes: Uint8Array): Promise<string> {
  return hex(new Uint8Array(await crypto.subtle.digest('SHA-256', owned(bytes))));
}

/** The same digest at once, for small texts: a page that closes runs nothing that it would have to wait for. */
export const sha256hexNow = (bytes: Uint8Array): string => hex(sha256(bytes));
