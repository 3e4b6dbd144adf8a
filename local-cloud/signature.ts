/** Who sent a request: an account's id is its Ed25519 public key, so its signature can be checked from the id. */
import { createPublicKey, verify } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import type { AccountId } from '../src/shared/contract/ids.ts';
import { isAccountId } from './readers.ts';

/** What stands before the 32 key bytes in the key's DER form. */
const DER_PREFIX = '302a300506032b6570032100';

function signedBy(id: AccountId, text: string, signature: string): boolean {
  if (!/^[0-9a-f]{128}$/.test(signature)) return false;
  try {
    const key = createPublicKey({ key: Buffer.from(DER_PREFIX + id, 'hex'), format: 'der', type: 'spki' });
    return verify(null, Buffer.from(text), key, Buffer.from(signature, 'hex'));
  } catch {
    return false;
  }
}

const one = (value: string | string[] | undefined): string => (typeof value === 'string' ? value : '');

/**
 * The account that signed a request, or null. The time in it is the device's own clock, which may be days off:
 * it is covered by the signature and not judged.
 */
export function requestSigner(
  method: string,
  url: string,
  headers: IncomingHttpHeaders,
  digest: string,
): AccountId | null {
  const id = one(headers['x-xavo-id']);
  const text = `${method} ${url} ${one(headers['x-xavo-ts'])} ${digest}`;
  return isAccountId(id) && signedBy(id, text, one(headers['x-xavo-sig'])) ? id : null;
}

/** The account and device that open a live connection, or null. */
export function socketSigner(query: URLSearchParams): { id: AccountId; device: string } | null {
  const id = query.get('id');
  const device = query.get('device') ?? '';
  const text = `WS ${id} ${query.get('ts')} ${device}`;
  return isAccountId(id) && signedBy(id, text, query.get('sig') ?? '') ? { id, device } : null;
}

/** Header values come as Latin-1; a device name beyond that alphabet travels as UTF-8 bytes. */
export function deviceName(headers: IncomingHttpHeaders): string {
  const value = one(headers['x-xavo-device']);
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(Buffer.from(value, 'latin1'));
  } catch {
    return value;
  }
}
