/** The protocol between a device and the cloud, which carries sealed data and can read none of it. */
import type { AccountId, BoxKey, MediaId } from './ids.ts';

/** What others need to write to an account. */
export interface Card {
  id: AccountId;
  box: BoxKey;
  name: string;
}

/** A value sealed under the account's own key: nonce and secret box, both standard base64. */
export interface SealedJson {
  n: string;
  b: string;
}

/** What one account sends another: sealed to the recipient's box key, nonce and box signed by the sender. */
export interface Envelope {
  v: 1;
  /** The sender's box key. */
  fb: string;
  n: string;
  b: string;
  s: string;
}

export interface LogEntry {
  seq: number;
  /** The cloud's clock when it took the entry. */
  at: number;
  kind: 'in' | 'self';
  sender: AccountId;
  data: string;
}

export interface PresenceAnswer {
  online: boolean;
  last: number;
}

export type Frame =
  | { type: 'live'; sender: AccountId; data: string }
  | { type: 'mine'; device: string; data: string }
  | { type: 'log' }
  | { type: 'state' }
  | ({ type: 'presence'; id: AccountId } & PresenceAnswer)
  | { type: 'deleted' };

export interface StateAnswer {
  state?: string;
  v: number;
}

export interface WhereAnswer {
  lat: number;
  lon: number;
  city: string;
  region: string;
  country: string;
}

/** An opened entry of the account's log. */
export type OpenedEntry =
  | { seq: number; at: number; dir: 'in'; from: AccountId; fromBox: BoxKey; payload: unknown }
  | { seq: number; at: number; dir: 'self'; payload: unknown };

/** What the live connection tells the core. */
export type ClientEvent =
  | { type: 'open' }
  | { type: 'close' }
  | ({ type: 'live' } & Extract<OpenedEntry, { dir: 'in' }>)
  | { type: 'mine'; payload: unknown }
  | Exclude<Frame, { type: 'live' | 'mine' }>;

/** What is in a file. A Blob's bytes lie outside the page's memory until somebody reads them. */
export type Contents = Uint8Array | Blob;

export interface UploadOptions {
  /** Whoever opened it can end it with `ck`. */
  once?: boolean;
  /** Gets what goes up: a chosen file may be moved or changed as soon as it was read. */
  read?: (file: Contents) => void;
  /** The upload ends when this answers false. */
  progress?: (part: number) => unknown;
}

export interface UploadResult {
  id: MediaId;
  key: string;
  n: string;
  expires: number;
  ck?: string;
}

/**
 * Why a call failed. "refused": the cloud answered, `status` tells how. "network" and "timeout": no answer, try
 * again later. "sealing": the value can't be sealed to that key or opened with it, and never will be.
 */
export type CloudFault = 'network' | 'timeout' | 'refused' | 'sealing';

/** What every failed call of the cloud client carries. */
export interface CloudFailure {
  message: string;
  reason: CloudFault;
  /** Only when the cloud answered. */
  status?: number;
  /** A media file that the cloud no longer has. */
  expired?: true;
}
