/** What the core hands to the screens: fresh records, and its own messages to be read only. */
import type { AccountId, Gid, Mid, Route } from './ids.ts';
import type { EventPlan, MediaKind, Rsvp, ShownStatus, ThemeId } from './payloads.ts';
import type { CallRecord, Ghost, Message, MessageKind, PlaceRecord } from './records.ts';

// A branded text counts as an object to the compiler: it stays as it is.
type DeepReadonly<T> = T extends string
  ? T
  : T extends (infer U)[]
    ? readonly DeepReadonly<U>[]
    : T extends object
      ? { readonly [K in keyof T]: DeepReadonly<T[K]> }
      : T;

/** A message record in the hands of a screen. It changes in place: compare what is drawn, never records. */
export type MessageView = DeepReadonly<Message>;
export type MessageViewOf<K extends MessageKind> = Extract<MessageView, { kind: K }>;

/** A conversation's last item as the lists show it. */
export interface Preview {
  id: Mid;
  at: number;
  kind: MessageKind;
  mine: boolean;
  name: string;
  deleted: boolean;
  text: string;
  media: MediaKind | '';
  once: boolean;
  dur: number;
  wink: string;
  live: boolean;
  call: Readonly<CallRecord> | null;
  sent: boolean;
  delivered: boolean;
  seen: boolean;
  played: boolean;
  pending: boolean;
  failed: boolean;
}

/** A conversation's settings as the screens read them. */
export interface ChatMeta {
  pin: number;
  /** The end of the silence while it lies ahead, else 0. */
  mute: number;
  arch: boolean;
  markedUnread: boolean;
  fav: number;
  theme: ThemeId | '';
}

export interface ContactSnap extends ChatMeta {
  route: Route;
  uid: AccountId;
  name: string;
  psm: string;
  music: string;
  status: ShownStatus;
  face: string | null;
  unread: number;
  typing: boolean;
  last: number;
  lastSeen: number;
  blocked: boolean;
  pending: boolean;
  preview: Preview | null;
  addedAt: number;
  v: number;
}

export interface MemberSnap {
  uid: AccountId;
  name: string;
  rsvp: Rsvp | '';
  face: string | null;
  online: boolean;
}

export interface GroupSnap extends ChatMeta {
  gid: Gid;
  route: Route;
  name: string;
  kind: 'group' | 'event';
  public: boolean;
  about: string;
  event: EventPlan | null;
  /** I am the host. */
  host: boolean;
  hostId: AccountId;
  hostName: string;
  members: MemberSnap[];
  unread: number;
  online: number;
  hostOnline: boolean;
  ended: boolean;
  link: string | null;
  preview: Preview | null;
  last: number;
  createdAt: number;
}

export interface Invitation {
  link: string;
  code: string;
  url: string;
}

export interface Privacy {
  readReceipts: boolean;
  lastSeen: boolean;
  life: 24 | 48;
}

export interface CallRow extends CallRecord {
  id: Mid;
  route: Route;
  at: number;
  read: boolean;
  name: string;
  face: string | null;
  blocked: boolean;
}

export interface MeteorItem {
  id: string;
  at: number;
  until: number;
  kind: 'image' | 'video';
  thumb: string | null;
  dur: number;
  w: number;
  h: number;
  caption: string;
}

export interface MeteorViewer {
  uid: AccountId;
  at: number;
  name: string;
  face: string | null;
}

export interface MeteorSnap {
  mine: (MeteorItem & { viewers: MeteorViewer[] })[];
  others: {
    uid: AccountId;
    route: Route;
    name: string;
    face: string | null;
    items: (MeteorItem & { seen: boolean })[];
    seen: boolean;
    last: number;
  }[];
}

/** The whole account. */
export interface CoreSnapshot {
  contacts: ContactSnap[];
  groups: GroupSnap[];
  invite: Invitation | null;
  privacy: Privacy;
  outbox: number;
  calls: CallRow[];
  meteors: MeteorSnap;
}

interface ChatBase {
  route: Route;
  messages: readonly MessageView[];
  more: boolean;
  total: number;
  past: boolean;
  ghosts: Ghost[];
  life: number;
  now: number;
  theme: ThemeId | '';
}

export interface ContactChat extends ChatBase {
  contact: ContactSnap | null;
  group?: undefined;
  theirLocation: PlaceRecord | null;
}

export interface GroupChat extends ChatBase {
  group: GroupSnap | null;
  /** What the head of the conversation shows. */
  contact: { name: string; status: ShownStatus; psm: string; face: null } | null;
  theirLocation?: undefined;
}

/** One open conversation. */
export type ChatRecord = ContactChat | GroupChat;

export interface SearchHit {
  route: Route;
  id: Mid;
  at: number;
  text: string;
  mine: boolean;
  name: string;
}
