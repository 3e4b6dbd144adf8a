/** All parts of the host together, as the calls and the bridges use them. */
import type { Account } from './account.ts';
import type { Attention } from './attention.ts';
import type { Emit } from './events.ts';
import type { Idle } from './idle.ts';
import type { Kind } from './kinds.ts';
import type {
  Cards,
  DeleteAccount,
  Drafts,
  Faces,
  Files,
  Lock,
  MediaFiles,
  OpenUrl,
  Places,
  Preferences,
  Push,
  SeedKeeper,
} from './parts.ts';
import type { Phone } from './phone.ts';
import type { State } from './state.ts';

export interface House {
  kind: Kind;
  phone: Phone;
  emit: Emit;
  account: Account;
  state: State;
  attention: Attention;
  idle: Idle;
  seeds: SeedKeeper;
  preferences: Preferences;
  drafts: Drafts;
  lock: Lock;
  deleteAccount: DeleteAccount;
  media: MediaFiles;
  places: Places;
  files: Files;
  cards: Cards;
  faces: Faces;
  push: Push;
  openUrl: OpenUrl;
  /** Opens an address outside the page. */
  openOut(url: string): void;
}
