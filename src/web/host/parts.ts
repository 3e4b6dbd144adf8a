/**
 * The host's parts as they see one another. Each part is made by the function beside its options, takes what it
 * needs from them, and alone writes its own state. `core` answers null before an account runs and after it ended.
 */
import type { Bytes } from '../../shared/cloud/bytes.ts';
import type {
  AddResult,
  ApiResult,
  CallAnswer,
  CallArg,
  DeviceChoice,
  Draft,
  LiveShare,
  LockSnapshot,
  NearbyPlace,
  Point,
  Position,
  Prefs,
  PrefsPatch,
  PushState,
} from '../../shared/contract/host.ts';
import type { MediaId, Mid, Route } from '../../shared/contract/ids.ts';
import type { ContactCard } from '../../shared/contract/payloads.ts';
import type { Core } from '../../shared/core/core.ts';
import type { Emit } from './events.ts';
import type { Kind } from './kinds.ts';
import type { Phone } from './phone.ts';

// text-store.ts: textStore(() => localStorage), textStore(() => sessionStorage)

/** One of the page's two small stores. Nothing here throws: a store that can't be used holds nothing. */
export interface TextStore {
  get(key: string): string | null;
  /** Whether the text was written. */
  set(key: string, text: string): boolean;
  remove(key: string): void;
  /** Tells when another tab changed that text. */
  follow(key: string, changed: () => void): void;
  /** Nothing is written any more before the page loads again. */
  close(): void;
  /** Removes everything. */
  clear(): void;
}

// database.ts: openDatabase()

/** The page's object database. It is the core's `store` hook as it stands. */
export interface Database {
  get(key: string): Promise<unknown>;
  /** True only when the value has really been written. */
  set(key: string, value: unknown): Promise<boolean>;
  /** The value under a key; the given one becomes it when there is none. Undefined when neither can be had. */
  settle(key: string, value: unknown): Promise<unknown>;
  media: {
    get(id: string): Promise<Blob | undefined>;
    set(id: string, bytes: Blob): Promise<boolean>;
    delete(id: string): Promise<boolean>;
    ids(): Promise<string[]>;
  };
  /** Nothing is read or written any more; then the whole database goes. */
  delete(): Promise<void>;
}

// install.ts: createInstallId({ kind, lasting })

export interface InstallOptions {
  kind: Pick<Kind, 'desktop'>;
  lasting: TextStore;
}
/** 32 hex digits, the same at every start. */
export type InstallId = () => string;

// seed.ts: createSeedKeeper({ kind, database, lasting, visit })

export interface SeedOptions {
  kind: Pick<Kind, 'desktop'>;
  database: Pick<Database, 'get' | 'settle'>;
  lasting: TextStore;
  visit: TextStore;
}
export interface SavedSeed {
  seed: Bytes;
  /** Stored for good, not for this visit of the browser's tab only. */
  keep: boolean;
}
export interface SeedKeeper {
  /** Something is stored, whether it can be opened or not. */
  saved(): boolean;
  read(): Promise<SavedSeed | null>;
  /** False when it could not be stored: the account then lasts until the page closes. */
  save(seed: Bytes, keep: boolean): Promise<boolean>;
  /** Sign-out; a `save` under way stores nothing any more. Tells the desktop program too. */
  forget(): void;
  /** Tells when another tab signed this account out, or put another one in its place. */
  follow(gone: () => void): void;
}

// media.ts: createMedia({ kind, database, lasting })

export interface MediaOptions {
  kind: Pick<Kind, 'desktop'>;
  database: Pick<Database, 'media'>;
  lasting: TextStore;
}
export interface MediaFiles {
  /** Removes what is too old, now and every ten minutes. */
  start(): void;
  keepMedia(id: MediaId, bytes: Uint8Array, mime: string): Promise<string>;
  haveMedia(id: MediaId): Promise<string | null>;
  dropMedia(id: MediaId): void;
  tempUrl(bytes: Uint8Array, mime: string): string;
  /** Forgets only the address, so that a fresh copy gets a new one (`meteorFile` with `fresh`). */
  forgetUrl(id: MediaId): void;
}

// prefs.ts: createPreferences({ kind, lasting, core, push, quietSync })

export interface PreferencesOptions {
  kind: Pick<Kind, 'desktop'>;
  lasting: TextStore;
  core(): Pick<Core, 'me' | 'setProfile'> | null;
  /** Asks for a fresh state snapshot. */
  push(): void;
  /** Tones or silence changed: the cloud is told. */
  quietSync(): void;
}
export interface Preferences {
  readonly current: Readonly<Prefs>;
  /** A copy, for the calls. */
  prefs(): Prefs;
  setPrefs(patch: PrefsPatch): Prefs;
  setDevices(choice: DeviceChoice): DeviceChoice;
  /** Notices are silenced now. */
  silenced(): boolean;
}

// drafts.ts: createDrafts(lasting)

export interface Drafts {
  all(): Record<string, Draft>;
  setDraft(draft: CallArg<'setDraft'>): true;
  /** The message was sent, or its person removed. */
  drop(route: Route): void;
  /** Stores what waits to be stored: the page is about to go ("pagehide"). */
  saveNow(): void;
  /** Sign-out: nothing is stored any more, also what waited. */
  forget(): void;
}

// lock.ts: createLock({...})

export interface LockOptions {
  kind: Pick<Kind, 'desktop' | 'biometry'>;
  phone: Phone;
  lasting: TextStore;
  core(): Pick<Core, 'code'> | null;
  emit: Emit;
  push(): void;
  /** The lock was opened: counts as a use that needs no test (`Idle.unlocked`). */
  opened(): void;
}
export interface Lock {
  readonly locked: boolean;
  lockInfo(): LockSnapshot;
  /** Closes the lock when it is on and open and `idle` ms without use are enough (`Idle`'s `lock`). */
  idle(idle: number): void;
  /** The start found no account it can open: a closed lock would cover the welcome screen for ever. */
  welcome(): void;
  /**
   * A new or restored account begins without a password. `stored`: its code is really kept, so the old record,
   * which may still guard an older code, goes. Call it right after `SeedKeeper.save`, not for a saved account.
   */
  renew(stored: boolean): void;
  /** The account's code is kept after all, and so is its password. */
  keep(): void;
  /** Sign-out. */
  forget(): void;
  createPassword(arg: CallArg<'createPassword'>): Promise<CallAnswer<'createPassword'>>;
  unlock(password: string): Promise<CallAnswer<'unlock'>>;
  unlockBio(): Promise<CallAnswer<'unlockBio'>>;
  setBio(arg: CallArg<'setBio'>): Promise<CallAnswer<'setBio'>>;
  setLock(arg: CallArg<'setLock'>): CallAnswer<'setLock'>;
  lockNow(): LockSnapshot;
  codeNoticeSeen(): true;
  accountCode(arg: CallArg<'accountCode'>): Promise<CallAnswer<'accountCode'>>;
}

// deletion.ts: createDeletion({...}), the call `deleteAccount`

export interface DeletionOptions {
  core(): Pick<Core, 'code' | 'deleteAll' | 'stop'> | null;
  database: Pick<Database, 'delete'>;
  lasting: TextStore;
  visit: TextStore;
  notices: Pick<Push, 'remove' | 'start'>;
  /** The quiet sign-out; it also calls `forget` of the parts. */
  signOut(): void;
}
export type DeleteAccount = (arg: CallArg<'deleteAccount'>) => Promise<CallAnswer<'deleteAccount'>>;

// places.ts: createPlaces({...})

export interface PlacesOptions {
  kind: Pick<Kind, 'can'>;
  phone: Phone;
  lasting: TextStore;
  core(): Pick<Core, 'where' | 'sendLocation' | 'liveMessage' | 'findMsg'> | null;
  push(): void;
  openOut(url: string): void;
  /** The public map's address; OpenStreetMap's when absent. */
  map?: string;
}
export interface Places {
  lives(): LiveShare[];
  locate(): Promise<Position>;
  placeName(point: Point): Promise<CallAnswer<'placeName'>>;
  nearby(point: Point): Promise<NearbyPlace[]>;
  approxWhere(): Promise<CallAnswer<'approxWhere'>>;
  openMap(point: Point): void;
  liveStart(arg: CallArg<'liveStart'>): Promise<CallAnswer<'liveStart'>>;
  liveStop(arg: CallArg<'liveStop'>): boolean;
  /**
   * Ends the live location of a message that is about to be deleted or hidden; without `id` every one of the
   * conversation. Call it first in `unsend`, `hide`, `clearChat` and `removeContact`.
   */
  beforeRemoval(route: Route, id?: Mid): void;
  /** A position, from the phone's event "loc". */
  liveFix(fix: { lat: unknown; lon: unknown; acc?: unknown }): void;
  /** 1.5 s after the account started. */
  liveResume(): void;
  /** Sign-out: nobody is told where this device is any more. */
  forget(): void;
}

// cards.ts: createCards({ kind, phone, download })

export interface CardsOptions {
  kind: Pick<Kind, 'can'>;
  phone: Phone;
  download: Files['download'];
}
export interface Cards {
  pickContact(): Promise<CallAnswer<'pickContact'>>;
  saveContact(card: ContactCard): Promise<ApiResult>;
}

// files.ts: createFiles({ kind, phone, core })

export interface FilesOptions {
  kind: Pick<Kind, 'can'>;
  phone: Phone;
  core(): Pick<Core, 'findMsg' | 'fetchMedia'> | null;
}
export interface Files {
  /** Hands a file out of the messenger: a download, or the phone's share sheet. */
  download(url: string, name?: string): Promise<ApiResult>;
  pickPhoto(): Promise<string | null>;
  pickNative(kind: 'doc' | 'media'): Promise<File[] | null>;
  saveImage(arg: CallArg<'saveImage'>): Promise<ApiResult>;
  saveMedia(arg: CallArg<'saveMedia'>): Promise<ApiResult>;
  copyImage(data: string): Promise<ApiResult>;
}

// faces.ts: createFaces({ kind, lasting, core })

export interface FacesOptions {
  kind: Pick<Kind, 'pageVersion'>;
  lasting: TextStore;
  core(): Pick<Core, 'me' | 'started' | 'setProfile' | 'tellProfile'> | null;
}
export interface Faces {
  setFace(arg: CallArg<'setFace'>): Promise<boolean>;
  /** 4 s after the account started. */
  fitFace(): Promise<void>;
}

// push.ts: createPush({...})

export interface PushOptions {
  kind: Pick<Kind, 'desktop' | 'cloud'>;
  phone: Phone;
  core(): Pick<Core, 'me' | 'started' | 'mutes' | 'request' | 'registerPush'> | null;
  /** This device's label. */
  device: string;
  prefs(): Readonly<Prefs>;
  silenced(): boolean;
  push(): void;
}
export interface Push {
  pushState(): PushState;
  enablePush(): Promise<PushState>;
  /** At the account's start, last: the state of this host, and a phone's token that came too early. */
  start(): void;
  /** The phone's events "push-token" and "push-status". */
  token(event: { token?: unknown; env?: unknown }): void;
  status(event: { permission?: unknown }): void;
  /** Tell the cloud what changed: `busySync` before each state push, the others every 5 s and when they change. */
  busySync(): void;
  quietSync(): void;
  syncMutes(): void;
  /** Sign-out, unless quiet: this device gets no notices any more. Call it before the core stops; never fails. */
  remove(): Promise<void>;
}

// service.ts: startService({ kind, emit }) registers the web app's worker; only browsers have one

export interface ServiceOptions {
  kind: Pick<Kind, 'phone' | 'desktop'>;
  emit: Emit;
}

// links.ts: createOpenUrl({ core, emit, wait })

export interface LinksOptions {
  core(): { addFromText(text: string): AddResult } | null;
  emit: Emit;
  /** No account runs yet: the link waits for it. */
  wait(url: string): void;
}
export type OpenUrl = (url: string) => void;
