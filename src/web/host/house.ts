/**
 * All parts of the host together, as the calls and the bridges use them. Each is made by the function of its own
 * module, takes what it needs as options, and alone writes its own state. Where a part is given `core`, that answers
 * null before an account runs and after it ended.
 */
import type { Account } from './account.ts';
import type { Attention } from './attention.ts';
import type { Cards } from './cards.ts';
import type { DeleteAccount } from './deletion.ts';
import type { Drafts } from './drafts.ts';
import type { Emit } from './events.ts';
import type { Faces } from './faces.ts';
import type { Files } from './files.ts';
import type { Idle } from './idle.ts';
import type { Kind } from './kinds.ts';
import type { OpenUrl } from './links.ts';
import type { Lock } from './lock.ts';
import type { MediaFiles } from './media.ts';
import type { Phone } from './phone.ts';
import type { Places } from './places.ts';
import type { Preferences } from './prefs.ts';
import type { Push } from './push.ts';
import type { SeedKeeper } from './seed.ts';
import type { State } from './state.ts';
import type { TextStore } from './text-store.ts';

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
  notices: Push;
  /** The page's lasting store of texts. */
  lasting: TextStore;
  openUrl: OpenUrl;
  /** Opens an address outside the page. */
  openOut(url: string): void;
}
