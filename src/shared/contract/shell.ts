/** The bridge between the messenger page and the desktop shell: one way each, by name, and a few questions. */
import type { LookMode, ScreenSource } from './host.ts';
import type { AccountId, MediaId } from './ids.ts';

export type ShellPlatform = 'mac' | 'windows' | 'linux';

/** An earlier version's lock, until the page has taken it over. */
export interface LegacyLock {
  on: boolean;
  minutes: number;
}

export interface StartRecord {
  platform: ShellPlatform;
  version: string;
  cloud: string;
  installId: string;
  lang: string;
  hadAccount: boolean;
  lock: LegacyLock | null;
  openAtLogin: boolean;
  update: string | null;
  bio: '' | 'touch';
}

/** What the page tells the shell; nothing is answered. */
interface ShellPosts {
  seed: { hex: string };
  account: { id: AccountId | '' };
  lang: { lang: string };
  lockMoved: Record<string, never>;
  dropMedia: { id: MediaId };
  state: { n: number; status: string; name: string };
  attention: { kind: 'nudge' | 'msg' | 'call' };
  open: { url: string };
  show: Record<string, never>;
  protect: { on: boolean };
  screenPick: Record<string, unknown>;
  inkOverlay: Record<string, unknown>;
  inkDraw: Record<string, unknown>;
  inkIn: Record<string, unknown>;
  inkColor: Record<string, unknown>;
  call: { on: boolean; video: boolean };
  theme: { dark: boolean; color: string; mode: LookMode };
  music: { on: boolean };
  openAtLogin: { on: boolean };
  checkUpdates: Record<string, never>;
}
export type ShellPost = keyof ShellPosts;

/** What the shell tells the page. */
export type ShellEvent =
  | { type: 'idle'; seconds: number }
  | { type: 'sleep' }
  | { type: 'wake' }
  | { type: 'music'; text: string }
  | { type: 'status'; status: string }
  | { type: 'menu'; action: string }
  | { type: 'open-url'; url: string }
  | { type: 'update'; version: string | null }
  | { type: 'openAtLogin'; on: boolean }
  | { type: 'ink-draw'; on: boolean }
  | { type: 'ink-out'; m: unknown; burned: unknown }
  | { type: 'ink-stop' };

/** The page global `XavoDesktop`. */
export interface XavoDesktop {
  readonly platform: string;
  readonly version: string;
  readonly cloud: string;
  readonly installId: string;
  readonly legacyLock: LegacyLock | null;
  readonly bio: string;
  seed(): string;
  media(id: string): string;
  legacyPw(password: string): Promise<boolean>;
  biometric(reason: string): Promise<boolean>;
  screens(): Promise<{ access?: string; list: ScreenSource[] }>;
  askMedia(kinds: ('microphone' | 'camera')[]): Promise<{ microphone?: boolean; camera?: boolean }>;
  openAtLogin(): boolean;
  update(): string | null;
  post<T extends ShellPost>(type: T, data?: ShellPosts[T]): void;
  on(listener: (event: ShellEvent) => void): void;
}
