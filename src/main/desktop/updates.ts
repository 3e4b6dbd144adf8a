/** New versions and the maker's notices: what is known, and what the small window shows of it. */
import type { CheckState, Notice, Release, UpdateView } from '../../shared/contract/update.ts';
import { fields, num, str } from '../../shared/values.ts';
import type { Clock } from './clock.ts';
import type { Preferences } from './preferences.ts';
import { newer, type Releases } from './releases.ts';
import type { UpdateWindow } from './update-window.ts';

const FIRST_MS = 20_000;
const TICK_MS = 30 * 60_000;
/** Every so many pings one is part of a check. */
const CHECK_TICKS = 12;
const ACCOUNT_MS = 3_000;
const LATER_MS = 24 * 3_600_000;
/** An answer that came sooner would only flicker. */
const CHECKING_MS = 800;
const NEXT_NOTICE_MS = 600;

interface UpdatesOptions {
  /** The version that runs. */
  version: string;
  clock: Clock;
  prefs: Preferences;
  releases: Pick<Releases, 'newest' | 'address'>;
  window: Pick<UpdateWindow, 'show' | 'send' | 'fit' | 'close'>;
  hello(): Promise<unknown>;
  /** The page is told of a newer version, or that there is none. */
  tell(version: string | null): void;
  openOut(address: string): void;
}

export class Updates {
  readonly #options: UpdatesOptions;
  #found: Release | null = null;
  #view: UpdateView | null = null;
  readonly #notices: Notice[] = [];
  /** Counts the checks by hand: only the last one answers. */
  #asked = 0;

  constructor(options: UpdatesOptions) {
    this.#options = options;
  }

  /** The newer version, if one was found. */
  get version(): string | null {
    return this.#found?.version ?? null;
  }

  start(): void {
    const { clock, hello } = this.#options;
    let ticks = 0;
    const tick = (): void => {
      clock.after(TICK_MS, tick);
      void (++ticks % CHECK_TICKS === 0 ? this.check() : hello());
    };
    clock.after(FIRST_MS, () => void this.check());
    clock.after(TICK_MS, tick);
  }

  /** Another account is in use from now on. */
  account(): void {
    const { clock, hello } = this.#options;
    clock.after(ACCOUNT_MS, () => void hello());
  }

  async check(): Promise<void> {
    const { releases, version, prefs, clock } = this.#options;
    const release = await releases.newest();
    if (!release) return;
    const isNewer = newer(release.version, version);
    this.#set(isNewer ? release : null);
    const later = num(fields(prefs.get('updateLater'))?.[release.version]);
    if (isNewer && prefs.get('updateSkipped') !== release.version && later <= clock.now())
      this.#show('found', true);
  }

  async checkByHand(): Promise<void> {
    const { releases, version, clock, window } = this.#options;
    const asked = ++this.#asked;
    this.#show('checking', false);
    const shown = new Promise<void>((resolve) => clock.after(CHECKING_MS, resolve));
    const [release] = await Promise.all([releases.newest(), shown]);
    if (asked !== this.#asked || this.#view?.mode !== 'update') return;
    const isNewer = release !== null && newer(release.version, version);
    if (release) this.#set(isNewer ? release : null);
    this.#view = this.#updateView(isNewer ? 'found' : release ? 'current' : 'failed');
    window.send(this.#view);
  }

  #set(release: Release | null): void {
    this.#found = release;
    this.#options.tell(this.version);
  }

  #updateView(state: CheckState): UpdateView {
    return { mode: 'update', state, release: this.#found, mine: this.#options.version };
  }

  #show(state: CheckState, quietly: boolean): void {
    // Nobody may have read it yet.
    if (this.#view?.mode === 'notice') this.#notices.unshift(this.#view.notice);
    this.#view = this.#updateView(state);
    this.#options.window.show(this.#view, quietly);
  }

  /** A notice as it came. It waits while the window shows something else. */
  notice(said: unknown): void {
    const notice = readNotice(said);
    if (!notice) return;
    this.#notices.push(notice);
    this.#nextNotice();
  }

  #nextNotice(): void {
    const notice = this.#view ? undefined : this.#notices.shift();
    if (!notice) return;
    this.#view = { mode: 'notice', notice };
    this.#options.window.show(this.#view, true);
  }

  closed(): void {
    this.#view = null;
    this.#options.clock.after(NEXT_NOTICE_MS, () => this.#nextNotice());
  }

  /** What the window's page asks. */
  answer(name: string, argument: unknown): unknown {
    const { window } = this.#options;
    if (name === 'updateState') return this.#view;
    if (name === 'checkUpdates') void this.checkByHand();
    else if (name === 'updateFit') window.fit(argument);
    else if (name === 'updateAct') this.#act(String(argument));
    else if (name === 'win' && argument === 'close') window.close();
    return null;
  }

  #act(what: string): void {
    const { prefs, clock, releases, window, openOut } = this.#options;
    if (what === 'retry') {
      void this.checkByHand();
      return;
    }
    const view = this.#view;
    const release = view?.mode === 'update' ? view.release : null;
    if (release && what === 'download') openOut(releases.address(release));
    if (release && what === 'later')
      prefs.set({ updateLater: { [release.version]: clock.now() + LATER_MS } });
    if (release && what === 'skip') prefs.set({ updateSkipped: release.version });
    if (view?.mode === 'notice' && what === 'noticeGo' && view.notice.url) openOut(view.notice.url);
    window.close();
  }
}

function readNotice(value: unknown): Notice | null {
  const { id, kind, title, body, button, url } = fields(value) ?? {};
  if (!str(title).trim()) return null;
  return {
    id: String(id ?? ''),
    kind: str(kind) || 'info',
    title: str(title).slice(0, 120),
    body: str(body).slice(0, 2_000),
    button: str(button).slice(0, 40),
    url: str(url).startsWith('https://') ? str(url) : '',
  };
}
