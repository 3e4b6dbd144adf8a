/** Which versions there are, by whatever tells of them, and where to get one. */
import type { ShellPlatform } from '../../shared/contract/shell.ts';
import type { Release } from '../../shared/contract/update.ts';
import { fields, str } from '../../shared/values.ts';
import type { AskCloud } from './asking.ts';
import { DOWNLOAD_HOST } from './cloud.ts';

const VERSION = /^\d{1,4}(\.\d{1,4}){1,3}$/;
const DATE = /^\d{4}-\d{2}-\d{2}$/;
const FILE = /^[\w.-]{1,120}$/;
const NOTES = 6_000;

export function readRelease(value: unknown): Release | null {
  const release = fields(value);
  const version = str(release?.version).trim();
  if (!release || !VERSION.test(version)) return null;
  const [date, url] = [str(release.date), str(release.url)];
  const notes = Object.entries(fields(release.notes) ?? {}).filter(([, text]) => typeof text === 'string');
  return {
    version,
    date: DATE.test(date) ? date : '',
    notes: Object.fromEntries(notes.map(([code, text]) => [code, String(text).slice(0, NOTES)])),
    // Nothing else may send people to a program.
    url: `${url}/`.startsWith(`https://${DOWNLOAD_HOST}/`) ? url : '',
  };
}

export function newer(a: string, b: string): boolean {
  const [one, other] = [a, b].map((version) => version.split('.').map(Number));
  for (let place = 0; place < Math.max(one?.length ?? 0, other?.length ?? 0); place++) {
    const difference = (one?.[place] ?? 0) - (other?.[place] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

interface ReleasesOptions {
  cloud: string;
  ask: AskCloud;
  system: ShellPlatform;
  /** The release that the usage ping brings, if any. */
  hello(): Promise<unknown>;
}

export class Releases {
  readonly #options: ReleasesOptions;
  /** The cloud's list of programs to download, as it last came. */
  #files: unknown = null;

  constructor(options: ReleasesOptions) {
    this.#options = options;
  }

  async newest(): Promise<Release | null> {
    const { ask, hello } = this.#options;
    const release = readRelease(await hello()) ?? readRelease(await ask('/v1/version'));
    if (release) {
      // Needed only when somebody presses "Download".
      void this.#fetchFiles();
      return release;
    }
    await this.#fetchFiles();
    const { version, date } = fields(this.#files) ?? {};
    return readRelease({ version, date });
  }

  async #fetchFiles(): Promise<void> {
    this.#files = (await this.#options.ask('/download/latest.json')) ?? this.#files;
  }

  /** Where this computer gets the release. */
  address({ url }: Release): string {
    if (url) return url;
    const { cloud, system } = this.#options;
    const { mac, win, linux } = fields(this.#files) ?? {};
    const packed = !process.env.APPIMAGE && fields(linux)?.deb;
    const entry = { mac, windows: win, linux: packed || linux }[system];
    const file = str(fields(entry)?.file);
    return FILE.test(file) ? `${cloud}/download/${file}` : `${cloud}/#download`;
  }
}
