/** Bytes and the texts that stand for them. */
import type { Contents } from '../contract/cloud.ts';

/** Bytes in memory of their own, which the platform's functions ask for. */
export type Bytes = Uint8Array<ArrayBuffer>;

export const sizeOf = (file: Contents): number => (file instanceof Blob ? file.size : file.length);
export const bytesIn = async (file: Contents): Promise<Bytes> =>
  file instanceof Blob ? new Uint8Array(await file.arrayBuffer()) : owned(file);

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

export const utf8 = (text: string): Bytes => owned(encoder.encode(text));
/** Fails on bytes that are no UTF-8. */
export const fromUtf8 = (bytes: Uint8Array): string => decoder.decode(bytes);

/** The same bytes; a copy only where they lie in shared memory. */
export function owned(bytes: Uint8Array): Bytes {
  return bytes.buffer instanceof ArrayBuffer ? (bytes as Bytes) : new Uint8Array(bytes);
}

export function concat(first: Uint8Array, second: Uint8Array): Bytes {
  const all = new Uint8Array(first.length + second.length);
  all.set(first);
  all.set(second, first.length);
  return all;
}

export function hex(bytes: Uint8Array): string {
  let text = '';
  for (const byte of bytes) text += byte.toString(16).padStart(2, '0');
  return text;
}

export function unhex(text: string): Bytes {
  const bytes = new Uint8Array(text.length >> 1);
  for (let i = 0; i < bytes.length; i++) bytes[i] = Number.parseInt(text.slice(2 * i, 2 * i + 2), 16);
  return bytes;
}

const SYMBOLS = encoder.encode('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/');
const VALUES = new Uint8Array(128).fill(255);
SYMBOLS.forEach((symbol, value) => {
  VALUES[symbol] = value;
});
const PAD = 61; // =

/*
 * Base64 by hand: `btoa` and `atob` want text in which each character is a byte, which costs a second copy of
 * every megabyte, and Node's own are many times slower than this.
 */
export function b64(bytes: Uint8Array): string {
  const out = new Uint8Array(Math.ceil(bytes.length / 3) * 4).fill(PAD);
  let held = 0;
  let bits = 0;
  let at = 0;
  for (let i = 0; i < bytes.length; i++) {
    held = (held << 8) | (bytes[i] as number);
    for (bits += 8; bits >= 6; ) {
      bits -= 6;
      out[at++] = SYMBOLS[(held >> bits) & 63] as number;
    }
  }
  if (bits > 0) out[at] = SYMBOLS[(held << (6 - bits)) & 63] as number;
  return decoder.decode(out);
}

/** Fails on anything but whole groups of four from the base64 alphabet. */
export function unb64(text: string): Bytes {
  const pad = text.endsWith('==') ? 2 : text.endsWith('=') ? 1 : 0;
  if (text.length % 4 !== 0) throw new Error('not base64');
  const bytes = new Uint8Array((text.length / 4) * 3 - pad);
  const end = text.length - pad;
  let held = 0;
  let bits = 0;
  let at = 0;
  for (let i = 0; i < end; i++) {
    const value = VALUES[text.charCodeAt(i)] ?? 255;
    if (value > 63) throw new Error('not base64');
    held = (held << 6) | value;
    bits += 6;
    if (bits >= 8) {
      bits -= 8;
      bytes[at++] = held >> bits;
    }
  }
  return bytes;
}

export function b64url(bytes: Uint8Array): string {
  return b64(bytes).replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
}

export function unb64url(text: string): Bytes {
  const plain = text.replace(/=+$/, '').replaceAll('-', '+').replaceAll('_', '/');
  return unb64(plain.padEnd(Math.ceil(plain.length / 4) * 4, '='));
}
