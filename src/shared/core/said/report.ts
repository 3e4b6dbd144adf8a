import type { Route } from '../../contract/ids.ts';
import type { Message } from '../../contract/records.ts';
import { clean } from '../base/clean.ts';
import type { Cx } from '../base/context.ts';
import { contactByRoute } from './list.ts';

const MESSAGES = 5;

/** Reports a contact to the service, with their last messages when the person wants to show them. */
export async function report(
  cx: Cx,
  route: Route,
  { reason, note, withMessages }: { reason: string; note?: string; withMessages?: boolean },
): Promise<{ ok: boolean }> {
  const contact = contactByRoute(cx, route);
  if (!contact) return { ok: false };
  const said = withMessages ? (cx.state.convs.get(route)?.list ?? []).filter(theirWords) : [];
  try {
    await cx.client.report({
      about: contact.id,
      name: clean(contact.name, 80),
      reason: clean(reason, 40),
      note: clean(note, 1000),
      messages: said.slice(-MESSAGES).map((message) => ({
        at: message.at,
        kind: message.kind,
        text: message.kind === 'msg' ? clean(message.text, 1000) : `[${mediaKind(message)}]`,
      })),
    });
    return { ok: true };
  } catch {
    return { ok: false };
  }
}

const theirWords = (message: Message): boolean =>
  !message.mine && !message.deleted && (message.kind === 'msg' || message.kind === 'media');

const mediaKind = (message: Message): string => (message.kind === 'media' && message.media.kind) || 'media';
