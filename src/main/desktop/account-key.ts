/**
 * The account's access code, the only copy on this computer. It lies in the system's protected storage where there
 * is one, else in a file that only its owner can read.
 */
import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { ProtectedStorage } from '../platform/platform.ts';
import { replaceFile } from './files.ts';

const HEX64 = /^[0-9a-f]{64}$/;
const NAME = 'account.key';
/** One that was set aside carries the time after its name. */
const ASIDE = /^account\.key\.\d+$/;
const AGAIN_MS = 30_000;

export class AccountKey {
  readonly #folder: string;
  readonly #path: string;
  readonly #storage: ProtectedStorage;
  /** What the page said last: it holds whatever became of the file. Empty after a sign-out. */
  #posted: string | undefined;
  #again: ReturnType<typeof setTimeout> | undefined;

  constructor(folder: string, storage: ProtectedStorage) {
    this.#folder = folder;
    this.#path = join(folder, NAME);
    this.#storage = storage;
  }

  /** 64 hex digits, or nothing. */
  read(): string {
    return this.#posted ?? this.#stored(this.#path);
  }

  write(hex: string): void {
    if (hex !== '' && !HEX64.test(hex)) return;
    // A sign-out that could not remove the file yet comes before the next account.
    this.close();
    const known = hex || this.read();
    this.#posted = hex;
    this.#save();
    if (hex === '' || this.#stored(this.#path) === hex) this.#dropAside(known);
  }

  /** Whatever could not be written yet gets its last chance. */
  close(): void {
    if (this.#again) this.#save();
    clearTimeout(this.#again);
  }

  #stored(path: string): string {
    try {
      const bytes = readFileSync(path);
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
    if (existsSync(this.#path) && this.#stored(this.#path) !== hex)
      renameSync(this.#path, `${this.#path}.${Date.now()}`);
  }

  /** The account came back, or was signed out: a copy set aside earlier must not outlive it. */
  #dropAside(hex: string): void {
    if (!hex) return;
    try {
      for (const name of readdirSync(this.#folder)) {
        const path = join(this.#folder, name);
        if (ASIDE.test(name) && this.#stored(path) === hex) rmSync(path, { force: true });
      }
    } catch {
      // The next write tries again.
    }
  }
}
