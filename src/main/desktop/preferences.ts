/** The program's own settings. This is their one reader and writer; what it does not know stays in the file. */
import { randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fields } from '../../shared/values.ts';
import type { Bounds } from '../platform/bounds.ts';
import { replaceFile } from './files.ts';

/** What this version writes. An earlier one's settings are read with `get` and may be removed. */
export interface Settings {
  window: Bounds;
  installId: string;
  musicOn: boolean;
  updateLater: Record<string, number>;
  updateSkipped: string;
}
type EarlierSetting = 'lang' | 'shareStats' | 'lockHash' | 'lockSalt' | 'lockOn' | 'lockMinutes';

export class Preferences {
  readonly #path: string;
  readonly #fields: Record<string, unknown>;

  constructor(folder: string) {
    this.#path = join(folder, 'prefs.json');
    this.#fields = read(this.#path);
  }

  get(name: keyof Settings | EarlierSetting): unknown {
    return Object.hasOwn(this.#fields, name) ? this.#fields[name] : undefined;
  }

  set(settings: Partial<Settings>): void {
    Object.assign(this.#fields, settings);
    this.#save();
  }

  remove(...names: EarlierSetting[]): void {
    for (const name of names) delete this.#fields[name];
    this.#save();
  }

  /** Tells this installation from others; made at the first need. */
  installId(): string {
    const known = this.get('installId');
    if (typeof known === 'string' && /^[0-9a-f]{32}$/.test(known)) return known;
    const installId = randomBytes(16).toString('hex');
    this.set({ installId });
    return installId;
  }

  #save(): void {
    try {
      replaceFile(this.#path, JSON.stringify(this.#fields, null, 1));
    } catch {
      // The next change writes it all again.
    }
  }
}

function read(path: string): Record<string, unknown> {
  try {
    return { ...fields(JSON.parse(readFileSync(path, 'utf8'))) };
  } catch {
    return {};
  }
}
