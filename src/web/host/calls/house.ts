/**
 * All parts of the host together, as the calls and the bridges use them. Each is made by the function of its own
 * module, takes what it needs as options, and alone writes its own state. Where a part is given `core`, that answers
 * null before an account runs and after it ended.
 */
import type { Account } from '../account/account.ts';
import type { DeleteAccount } from '../account/deletion.ts';
import type { Idle } from '../account/idle.ts';
import type { OpenUrl } from '../account/links.ts';
import type { Lock } from '../account/lock.ts';
import type { SeedKeeper } from '../account/seed.ts';
import type { Cards } from '../device/cards.ts';
import type { Drafts } from '../device/drafts.ts';
import type { Emit } from '../device/events.ts';
import type { Faces } from '../device/faces.ts';
import type { Files } from '../device/files.ts';
import type { Kind } from '../device/kinds.ts';
import type { MediaFiles } from '../device/media.ts';
import type { Phone } from '../device/phone.ts';
import type { Places } from '../device/places.ts';
import type { Preferences } from '../device/prefs.ts';
import type { Tabs } from '../device/tabs.ts';
import type { TextStore } from '../device/text-store.ts';
import type { Attention } from '../notices/attention.ts';
import type { Push } from '../notices/push.ts';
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
  notices: Push;
  /** What this device keeps whoever is signed in. */
  settings: TextStore;
  tabs: Tabs;
  openUrl: OpenUrl;
  /** Opens an address outside the page. */
  openOut(url: string): void;
}
