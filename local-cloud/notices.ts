/** Which installation was given which notice: programs and pages show whatever comes, so each comes once. */
import { createHash } from 'node:crypto';
import type { Journal } from './journal.ts';
import type { Fields } from './readers.ts';

const INSTALLATION = /^[0-9a-f]{32}$/;

export class Notices {
  readonly #given = new Set<string>();
  readonly #write: (change: string) => void;

  constructor(journal: Journal) {
    this.#write = journal.part<string>('notice', {
      apply: (change) => void this.#given.add(change),
      snapshot: () => this.#given,
    });
  }

  /** The notice for an installation that has not had it. */
  give(installation: unknown, notice: Fields | undefined): Fields | undefined {
    if (!notice || typeof installation !== 'string' || !INSTALLATION.test(installation)) return notice;
    const name = notice.id || createHash('sha256').update(JSON.stringify(notice)).digest('hex');
    const mark = `${installation} ${name}`;
    if (this.#given.has(mark)) return undefined;
    this.#write(mark);
    return notice;
  }
}
