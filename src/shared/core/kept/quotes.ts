/** What a quote shows. Its writer may say anything; where the message itself is here, it knows better. */
import type { Quote } from '../../contract/payloads.ts';
import type { Message } from '../../contract/records.ts';
import { bornOf, clean, cleanText } from '../base/clean.ts';
import type { Cx } from '../base/context.ts';

const WORDS = 160;

export function quoteOf(cx: Cx, message: Message): Quote {
  const media = message.kind === 'media' ? message.media : null;
  return {
    mid: message.id,
    n: clean(message.mine ? cx.state.me.name : message.name, 60),
    mine: message.mine,
    k: clean(media?.kind ?? message.kind, 10),
    t: wordsOf(message),
    d: media?.dur || 0,
    once: !!media?.once,
    at: bornOf(message),
  };
}

function wordsOf(message: Message): string {
  switch (message.kind) {
    case 'msg':
      return cleanText(message.text, WORDS);
    case 'poll':
      return cleanText(message.poll?.q, WORDS);
    case 'contact':
      return clean(message.card?.name, 100);
    case 'loc':
      return clean(message.loc?.name, 80);
    case 'media':
      return message.media.kind === 'file' && !message.media.once ? clean(message.media.name, 120) : '';
    case 'nudge':
    case 'wink':
    case 'file':
    case 'call':
    case 'sys':
      return '';
  }
}

/**
 * The quote `re` of a message, which may not be here. It is worked out whenever it is shown: the account's devices
 * learn of messages, answers and edits in different orders.
 */
export function trueQuote(cx: Cx, message: Message | undefined, re: Quote): Quote {
  if (!message || message.deleted) return re;
  const quote = quoteOf(cx, message);
  // An answer goes on quoting the words that it answered, and nobody else has them any more.
  return message.editedAt ? { ...quote, t: re.t } : quote;
}

/** Only who said it remains. */
export function emptyQuote(re: Quote): Quote {
  return { mid: re.mid, n: re.n, mine: !!re.mine, k: '', t: '', d: 0, once: false, gone: true };
}
