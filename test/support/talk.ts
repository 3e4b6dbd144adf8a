/** Invented messages, and a stand-in host that keeps one conversation and tells the screens of its changes. */
import type { ChatState } from '../../src/shared/contract/host.ts';
import type { Route } from '../../src/shared/contract/ids.ts';
import type { Message, MessageKind, MessageOf } from '../../src/shared/contract/records.ts';
import type { ContactSnap, GroupSnap } from '../../src/shared/contract/snapshots.ts';
import { me, type StandIn, snapshot, standIn } from './stand-in.ts';

let count = 0;

/** A message of theirs that was read, unless told otherwise. */
export function message<K extends MessageKind = 'msg'>(
  more: Partial<MessageOf<K>> & { kind?: K } = {},
): MessageOf<K> {
  const id = `m${++count}`;
  const at = more.at ?? Date.now();
  return {
    id,
    at,
    born: at,
    mine: false,
    read: true,
    kind: 'msg',
    text: id,
    style: null,
    ...more,
  } as MessageOf<K>;
}

interface Talk extends StandIn {
  /** The whole conversation, oldest first: change it, then `tell`. */
  messages: Message[];
  route: Route;
  /** Says what the conversation looks like now, with these fields changed. */
  tell(more?: Partial<ChatState>): void;
}

/** The conversation with `who`; `watch` answers its newest messages. */
export function talk(who: ContactSnap | GroupSnap, messages: Message[], answers = {}): Talk {
  const group = 'gid' in who;
  let limit = 300;
  let extra = {};
  const state = () =>
    ({
      route: who.route,
      ...(group ? { group: who, contact: null } : { contact: who, theirLocation: null }),
      messages: host.messages.slice(-limit),
      more: host.messages.length > limit,
      total: host.messages.length,
      past: false,
      ghosts: [],
      life: 48,
      now: Date.now(),
      theme: '',
      me: { ...me(), devices: {} },
      draft: null,
      canEditWindow: 48 * 3_600_000,
      ...extra,
    }) as ChatState;
  const host: Talk = Object.assign(
    standIn({
      state: snapshot(group ? { groups: [who] } : { contacts: [who] }),
      watch: (asked: { route: Route | null; limit?: number }) => {
        limit = asked.limit ?? 300;
        return asked.route === who.route ? state() : null;
      },
      ...answers,
    }),
    {
      messages,
      route: who.route,
      tell(more: Partial<ChatState> = {}) {
        extra = { ...extra, ...more };
        host.send('chat', state());
      },
    },
  );
  return host;
}
