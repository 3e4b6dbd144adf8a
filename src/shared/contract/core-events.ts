import type { AccountId, Mid, Route } from './ids.ts';
import type { HeardSignal } from './payloads.ts';
import type { ContactSnap, GroupSnap, MessageView } from './snapshots.ts';

/** What the core tells the page host. */
export interface CoreEvents {
  change: Record<string, never>;
  storage: { ok: false };
  expired: { route: Route; ids: Mid[] };
  cloud: { online: boolean };
  mine: { payload: unknown };
  deleted: Record<string, never>;
  message: { route: Route; message: MessageView; name: string; muted: boolean };
  request:
    | { route: Route; message: MessageView; name: string; muted: boolean; contact?: undefined }
    | { contact: ContactSnap; route?: undefined };
  friend: { contact: ContactSnap };
  typing: { route: Route };
  rtc: { route: Route; data: HeardSignal; name: string; face: string | null };
  online: { route: Route; contact: ContactSnap };
  joined: { group: GroupSnap };
  meteor: { uid: AccountId; name: string };
}
