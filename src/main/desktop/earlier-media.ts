/** Media files that an earlier version kept: shown until their 48 hours have passed. */
import { readdirSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';

const LIFE_MS = 48 * 3_600_000;
const ID = /^[0-9a-f]{16,64}$/;

export class EarlierMedia {
  readonly folder: string;
  /** The page asks for each media while it draws: the folder is read once. */
  #names: string[] | undefined;

  constructor(dataFolder: string) {
    this.folder = join(dataFolder, 'media');
  }

  #list(): string[] {
    try {
      this.#names ??= readdirSync(this.folder);
    } catch {
      this.#names = [];
    }
    return this.#names;
  }

  #of(id: string): string[] {
    return ID.test(id) ? this.#list().filter((name) => name.startsWith(`${id}.`)) : [];
  }

  /** The address of a media's file for the page; empty when there is none. */
  address(id: string): string {
    const [name] = this.#of(id);
    return name ? `xavomedia://m/${encodeURIComponent(name)}` : '';
  }

  drop(id: string): void {
    this.#remove(this.#of(id));
  }

  sweep(now = Date.now()): void {
    this.#names = undefined;
    this.#remove(this.#list().filter((name) => now - this.#changed(name) > LIFE_MS));
  }

  #changed(name: string): number {
    try {
      return statSync(join(this.folder, name)).mtimeMs;
    } catch {
      return Number.POSITIVE_INFINITY;
    }
  }

  #remove(names: string[]): void {
    for (const name of names)
      try {
        rmSync(join(this.folder, name), { force: true });
      } catch {
        // The next sweep tries again.
      }
    if (names.length > 0) this.#names = undefined;
  }
}
