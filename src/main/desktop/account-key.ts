/**
 * The account's access code, the only copy on this computer. It lies in the system's protected storage where there
 * is one, else in a file that only its owner can read.
 */
import { existsSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { ProtectedStorage } from '../platform/platform.ts';
import { replaceFile } from './files.ts';

const HEX64 = /^[0-9a-f]{64}$/;
const AGAIN_MS = 30_000;

export class AccountKey {
  readonly #path: string;
  readonly #storage: ProtectedStorage;
  /** What the page said last: it holds whatever became of the file. Empty after a sign-out. */
  #posted: string | undefined;
  #again: ReturnType<typeof setTimeout> | undefined;

  constructor(folder: string, storage: ProtectedStorage) {
    this.#path = join(folder, 'account.key');
    this.#storage = storage;
  }

  /** 64 hex digits, or nothing. */
  read(): string {
    return this.#posted ?? this.#stored();
  }

  write(hex: string): void {
    if (hex !== '' && !HEX64.test(hex)) return;
    // A sign-out that could not remove the file yet comes before the next account.
    this.close();
    this.#posted = hex;
    this.#save();
  }

  /** Whatever could not be written yet gets its last chance. */
  close(): void {
    if (this.#again) this.#save();
    clearTimeout(this.#again);
  }

  #stored(): string {
    try {
      const bytes = readFileSync(this.#path);
      const hex: unknown =
        bytes[0] === '{'.charCodeAt(0)
          ? (JSON.parse(bytes.toString()) as { plain?: unknown }).plain
          : this.#storage.open(bytes);
      return typeof hex === 'string' && HEX64.test(hex) ? hex : '';
    } catch {
      return '';
    }
  }

  #save(): void {
    clearTimeout(this.#again);
    this.#again = undefined;
    const hex = this.#posted ?? '';
    try {
      if (hex === '') rmSync(this.#path, { force: true });
      else {
        this.#keepOther(hex);
        replaceFile(
          this.#path,
          this.#storage.available() ? this.#storage.seal(hex) : JSON.stringify({ plain: hex }),
        );
      }
    } catch {
      this.#again = setTimeout(() => this.#save(), AGAIN_MS).unref();
    }
  }

  /**
   * Only a sign-out gives an account up. A keyring that was locked when the page asked hides one, and what stands
   * here then may be opened later.
   */
  #keepOther(hex: string): void {
    if (existsSync(this.#path) && this.#stored() !== hex)
      renameSync(this.#path, `${this.#path}.${Date.now()}`);
  }
}
