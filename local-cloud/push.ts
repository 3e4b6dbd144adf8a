/**
 * What devices register for notices while their page is closed. This cloud records it and sends none: that takes
 * the push services of browsers and phones.
 */
import { createPrivateKey, createPublicKey, generateKeyPairSync, type KeyObject } from 'node:crypto';
import type { AccountId } from '../src/shared/contract/ids.ts';
import type { Journal } from './journal.ts';
import type { Fields } from './readers.ts';

export interface PushRecord {
  /** Device → what it registered. */
  targets: Record<string, Fields>;
  /** Device → when and how it may be disturbed. */
  quiet: Record<string, Fields>;
  mutes: Fields;
  busy: boolean;
}

type Change = { id: AccountId; record: PushRecord | null } | { key: string };

export class Push {
  readonly #all = new Map<AccountId, PushRecord>();
  readonly #write: (change: Change) => void;
  #key: KeyObject | undefined;

  constructor(journal: Journal) {
    this.#write = journal.part<Change>('push', {
      apply: (change) => {
        if ('key' in change) this.#key = createPrivateKey(change.key);
        else if (change.record) this.#all.set(change.id, change.record);
        else this.#all.delete(change.id);
      },
      snapshot: () => [
        ...(this.#key ? [{ key: pem(this.#key) }] : []),
        ...[...this.#all].map(([id, record]) => ({ id, record })),
      ],
    });
  }

  of(id: AccountId): PushRecord {
    return this.#all.get(id) ?? { targets: {}, quiet: {}, mutes: {}, busy: false };
  }

  set(id: AccountId, change: Partial<PushRecord>): void {
    this.#write({ id, record: { ...this.of(id), ...change } });
  }

  leave(id: AccountId, device: string): void {
    const { targets, quiet } = this.of(id);
    const others = (all: Record<string, Fields>) =>
      Object.fromEntries(Object.entries(all).filter(([name]) => name !== device));
    this.set(id, { targets: others(targets), quiet: others(quiet) });
  }

  forget(id: AccountId): void {
    if (this.#all.has(id)) this.#write({ id, record: null });
  }

  /** The key that browsers bind a subscription to: an uncompressed P-256 point in base64url. */
  serverKey(): string {
    if (!this.#key)
      this.#write({ key: pem(generateKeyPairSync('ec', { namedCurve: 'prime256v1' }).privateKey) });
    const { x = '', y = '' } = this.#key ? createPublicKey(this.#key).export({ format: 'jwk' }) : {};
    const point = [Buffer.from([4]), Buffer.from(x, 'base64url'), Buffer.from(y, 'base64url')];
    return Buffer.concat(point).toString('base64url');
  }
}

const pem = (key: KeyObject): string => key.export({ format: 'pem', type: 'pkcs8' }).toString();
