/** The records that the screens draw from, and when they are sent: at most one push per 50 ms. */
import type {
  Can,
  ChatState,
  DesktopState,
  Draft,
  LiveShare,
  LockSnapshot,
  MeSnap,
  Prefs,
  PushState,
  StateSnapshot,
} from '../../../shared/contract/host.ts';
import type { Route } from '../../../shared/contract/ids.ts';
import type { ContactSnap, CoreSnapshot, GroupSnap } from '../../../shared/contract/snapshots.ts';
import { EDIT_WINDOW } from '../../../shared/core/base/constants.ts';
import type { Core } from '../../../shared/core/core.ts';
import type { Emit } from '../device/events.ts';
import type { Kind } from '../device/kinds.ts';
import type { Phone } from '../device/phone.ts';
import { ringVibrates } from '../notices/attention.ts';

const PUSH_MS = 50;
const TITLE = 'Xavo Radovoriz';

interface StateOptions {
  kind: Kind;
  phone: Phone;
  /** This device's label. */
  device: string;
  emit: Emit;
  core(): Core | null;
  prefs(): Readonly<Prefs>;
  silenced(): boolean;
  drafts(): Readonly<Record<string, Draft>>;
  lock(): LockSnapshot;
  /** The language chosen on this device, or "auto". */
  lang(): string;
  lives(): LiveShare[];
  pushState(): PushState;
  /** Runs before each push: what the cloud and the phone must know as soon as the screens do. */
  before(core: Core): void;
}

interface Watched {
  route: Route | null;
  limit: number;
}

/** 60 to 5,000 messages; 300 where nothing sensible was asked for. */
export function messageLimit(limit: unknown): number {
  const wanted = Math.floor(Number(limit));
  return wanted ? Math.min(5000, Math.max(60, wanted)) : 300;
}

const silent = ({ mute }: { mute: number }): boolean => mute > 0;

export function unreadCount({ contacts, groups }: { contacts: ContactSnap[]; groups: GroupSnap[] }): number {
  const counted = [
    ...contacts.filter((one) => !one.pending && !one.blocked && !silent(one)),
    ...groups.filter((one) => !silent(one)),
  ];
  return counted.reduce((sum, { unread }) => sum + unread, 0);
}

export class State {
  readonly #options: StateOptions;
  readonly #can: Can;
  #watched: Watched = { route: null, limit: 300 };
  #cloud = false;
  #due: ReturnType<typeof setTimeout> | undefined;
  #badge: number | undefined;
  #shell = '';

  constructor(options: StateOptions) {
    this.#options = options;
    const { can } = options.kind;
    this.#can = {
      contacts: can('contacts') || 'contacts' in navigator,
      pick: can('pick'),
      places: can('places'),
      ringback: can('ringback'),
      rtc: can('rtc'),
      voice: can('voice'),
    };
  }

  /** Whether the live connection stands. */
  set cloud(online: boolean) {
    this.#cloud = online;
  }

  /** The conversation on the screen: each push brings it anew. */
  watch(route: Route | null, limit?: number): Watched {
    this.#watched = { route, limit: messageLimit(limit) };
    return this.#watched;
  }

  get watched(): Readonly<Watched> {
    return this.#watched;
  }

  me(core: Core): MeSnap {
    const { prefs, silenced, lock, lang, device } = this.#options;
    const { me } = core;
    const own = prefs();
    const { hasPassword, lockOn, lockMinutes } = lock();
    return {
      name: me.name,
      psm: me.psm,
      status: me.status === 'online' && core.autoAway ? 'away' : me.status,
      chosen: me.status,
      face: me.face || null,
      avatar: me.avatar || 'xavo',
      font: me.font,
      signedIn: true,
      uid: core.id,
      sounds: own.sounds,
      msgTone: own.msgTone,
      groupTone: own.groupTone,
      ringTone: own.ringTone,
      muteUntil: silenced() ? own.muteUntil : 0,
      haptics: own.haptics,
      ringVibrate: ringVibrates(own),
      autoThemes: own.autoThemes === true,
      preview: own.preview !== false,
      theme: own.theme,
      textScale: own.textScale,
      wallpaper: own.wallpaper,
      bubbles: own.bubbles,
      hasAccount: true,
      hasPassword,
      lockOn,
      lockMinutes,
      devices: own.devices ?? {},
      lang: lang(),
      device,
    };
  }

  list(core: Core, snapshot: CoreSnapshot = core.snapshot()): StateSnapshot {
    const { kind, drafts, lives, pushState } = this.#options;
    return {
      ...snapshot,
      me: this.me(core),
      network: { ready: core.started, cloud: this.#cloud },
      push: pushState(),
      version: kind.version,
      platform: kind.platform,
      native: kind.phone !== null,
      desktop: this.#desktop(),
      drafts: drafts(),
      lives: lives(),
      can: this.#can,
    };
  }

  #desktop(): DesktopState | null {
    const { kind, prefs } = this.#options;
    const { desktop } = kind;
    return (
      desktop && {
        platform: desktop.platform,
        version: desktop.version,
        music: prefs().musicOn === true,
        canMusic: desktop.platform === 'mac',
        openAtLogin: desktop.openAtLogin(),
        update: desktop.update(),
      }
    );
  }

  /** The messages are the core's own records: copying thousands at each push would hold the page up. */
  chat(core: Core, route: Route, limit: number = this.#watched.limit): ChatState {
    const { prefs, drafts } = this.#options;
    const { name, status, face, font } = core.me;
    const known = drafts();
    return {
      ...core.chat(route, { limit }),
      me: { name, status, face: face || null, font, uid: core.id, devices: prefs().devices ?? {} },
      draft: (Object.hasOwn(known, route) && known[route]) || null,
      canEditWindow: EDIT_WINDOW,
    };
  }

  /** The answer of a call that changed what the screens show. */
  shown<T>(answer: T): T {
    this.push();
    return answer;
  }

  push(): void {
    this.#due ??= setTimeout(() => {
      this.#due = undefined;
      const core = this.#options.core();
      if (core) this.#send(core);
    }, PUSH_MS);
  }

  #send(core: Core): void {
    const { emit, before } = this.#options;
    before(core);
    const state = this.list(core);
    emit('state', state);
    const { route, limit } = this.#watched;
    if (route) emit('chat', this.chat(core, route, limit));
    this.#count(unreadCount(state), state.me);
  }

  /** Sign-out: the program's icon shows no number of an account that has gone. */
  forget(): void {
    this.#count(0, { status: 'invisible', name: '' });
  }

  #count(unread: number, { status, name }: Pick<MeSnap, 'status' | 'name'>): void {
    const { kind, phone } = this.#options;
    const title = unread > 0 ? `(${unread}) ${TITLE}` : TITLE;
    if (document.title !== title) document.title = title;
    if (kind.phone) {
      if (unread !== this.#badge) phone.post('badge', { n: unread });
      this.#badge = unread;
    } else if (kind.desktop) {
      const shell = { n: unread, status, name };
      const text = JSON.stringify(shell);
      if (text !== this.#shell) kind.desktop.post('state', shell);
      this.#shell = text;
    } else {
      appBadge(unread);
    }
  }
}

/** Only installed web apps have a badge; others refuse it, some only later. */
function appBadge(unread: number): void {
  try {
    const shown = unread > 0 ? navigator.setAppBadge?.(unread) : navigator.clearAppBadge?.();
    shown?.catch(() => {});
  } catch {
    // As above.
  }
}
