/** Which conversations the list shows, in which order, and what its chips and badges count. */
import type { Draft, StateSnapshot } from '../../shared/contract/host.ts';
import type { Route } from '../../shared/contract/ids.ts';
import type { ContactSnap, GroupSnap } from '../../shared/contract/snapshots.ts';
import { searched } from '../ui/index.ts';

export type Filter = 'all' | 'unread' | 'groups' | 'arch';

export type ChatEntry = {
  route: Route;
  name: string;
  /** The time shown and sorted by. */
  at: number;
  pin: number;
  mute: number;
  arch: boolean;
  unread: number;
  /** Marked as unread by hand. */
  marked: boolean;
  draft: Draft | null;
} & ({ kind: 'c'; c: ContactSnap } | { kind: 'g'; g: GroupSnap });

type Lists = Pick<StateSnapshot, 'contacts' | 'groups' | 'drafts'>;

/** The list's entries in order, archived ones included. */
export function chatItems({ contacts, groups, drafts }: Lists): ChatEntry[] {
  const common = (snap: ContactSnap | GroupSnap, since: number) => {
    const draft = drafts[snap.route]?.text ? (drafts[snap.route] ?? null) : null;
    const { route, name, pin, mute, arch, unread, markedUnread: marked, preview, last } = snap;
    return {
      route,
      name,
      pin,
      mute,
      arch,
      unread,
      marked,
      draft,
      at: preview?.at || draft?.at || last || since || 0,
    };
  };
  const entries: ChatEntry[] = [];
  for (const c of contacts) {
    if (c.pending) continue;
    const entry = common(c, c.addedAt);
    // Others stay with the contacts until something is said.
    if (!(c.preview || entry.draft || c.pin || c.markedUnread)) continue;
    entries.push({ ...entry, kind: 'c', c, unread: c.blocked ? 0 : c.unread });
  }
  for (const g of groups) entries.push({ ...common(g, g.createdAt), kind: 'g', g });
  return entries.sort((a, b) => b.pin - a.pin || b.at - a.at);
}

export const isUnread = ({ unread, marked }: ChatEntry): boolean => unread > 0 || marked;

/** The entries under a chip whose name holds the query; a contact's phrase counts as well. */
export function filtered(entries: readonly ChatEntry[], filter: Filter, query = ''): ChatEntry[] {
  const found = searched(query);
  return entries.filter(
    (entry) =>
      entry.arch === (filter === 'arch') &&
      (filter !== 'unread' || isUnread(entry)) &&
      (filter !== 'groups' || entry.kind === 'g') &&
      found(entry.name, entry.kind === 'c' ? entry.c.psm : ''),
  );
}

/** What the badge of the Chats tab counts. */
export const unreadChats = (entries: readonly ChatEntry[]): number =>
  entries.filter((entry) => !entry.arch && !entry.mute && isUnread(entry)).length;
