/** What the message list shows, in order, and from what each of its elements was built. */
import type { Mid } from '../../shared/contract/ids.ts';
import type { MessageView } from '../../shared/contract/snapshots.ts';
import { dayKey, fmtDay } from '../ui/index.ts';
import { type Join, messageKey } from './conversation.ts';

/** An element is built again when its signature changes, and never otherwise. */
interface Kept {
  readonly key: string;
  readonly sig: string;
}
export type Item = Kept &
  (
    | { readonly kind: 'day'; readonly text: string }
    | { readonly kind: 'unread'; readonly count: number }
    | { readonly kind: 'message'; readonly message: MessageView; readonly join: Join }
  );

/** What the lines show besides their messages. */
export interface Around {
  readonly unreadFrom: Mid | null;
  readonly now: number;
  readonly dark: boolean;
  /** I have a picture: polls show it. */
  readonly face: boolean;
}

const BUBBLES: ReadonlySet<string> = new Set(['msg', 'media', 'loc', 'file', 'poll', 'contact']);
/** Bubbles of one author that are further apart stand in runs of their own. */
const RUN_MS = 180_000;

export const inUnread = (message: MessageView): boolean => !message.mine && message.kind !== 'sys';

export function items(messages: readonly MessageView[], around: Around): Item[] {
  const list: Item[] = [];
  // The day of the message before, as a span: asking the calendar for each message would be the dearest step.
  let from = 0;
  let to = 0;
  const sameDay = (at: number) => at >= from && at < to;

  for (let i = 0; i < messages.length; i++) {
    const message = messages[i] as MessageView;
    let before = messages[i - 1];
    if (!before || !sameDay(message.at)) {
      const day = new Date(message.at);
      from = new Date(day.getFullYear(), day.getMonth(), day.getDate()).getTime();
      to = new Date(day.getFullYear(), day.getMonth(), day.getDate() + 1).getTime();
      before = undefined;
      const text = fmtDay(message.at);
      list.push({ kind: 'day', key: `d-${dayKey(message.at)}`, sig: `d${text}`, text });
    }
    if (message.id === around.unreadFrom) {
      const count = messages.slice(i).filter(inUnread).length;
      list.push({ kind: 'unread', key: 'unread', sig: `u${count}`, count });
    }
    const after = messages[i + 1];
    const join = {
      first: !before || !together(before, message),
      tail: !after || !sameDay(after.at) || !together(message, after),
    };
    list.push({
      kind: 'message',
      key: messageKey(message.id),
      sig: sigOf(message, join, around),
      message,
      join,
    });
  }
  return list;
}

function together(earlier: MessageView, later: MessageView): boolean {
  return (
    BUBBLES.has(earlier.kind) &&
    BUBBLES.has(later.kind) &&
    later.at - earlier.at <= RUN_MS &&
    (earlier.mine ? later.mine : !later.mine && author(earlier) === author(later))
  );
}

const author = (message: MessageView) => message.from || message.name;

/** Everything that a message's line shows, as one text. */
export function sigOf(message: MessageView, join: Join, { now, dark, face }: Around): string {
  const { re } = message;
  const media = message.kind === 'media' ? message.media : undefined;
  const loc = message.kind === 'loc' ? message.loc : undefined;
  const live = loc?.live ? loc : undefined;
  const poll = message.kind === 'poll' ? message.poll : undefined;
  return JSON.stringify([
    message.kind,
    'text' in message ? message.text : null,
    message.deleted,
    message.editedAt,
    message.sent,
    message.delivered,
    message.seen,
    message.played,
    message.pending,
    message.failed,
    message.reactions,
    re?.mid,
    re?.gone,
    media?.state,
    media && Boolean(media.local),
    media?.opened,
    media?.heard,
    // A step for every 5 %.
    media?.progress && Math.round(media.progress * 20),
    media && (media.thumb?.length ?? 0),
    loc?.at,
    live && !live.stopped && live.until > 0 ? now > live.until : null,
    live && Math.floor((now - live.at) / 60_000),
    message.kind === 'file' ? message.file?.state : null,
    poll,
    message.kind === 'contact' ? message.card : null,
    poll && face ? 1 : 0,
    join.first,
    join.tail,
    message.name,
    dark,
  ]);
}
