/** The quote of the message answered: enough to show it where the message itself is not loaded. */
import type { Mid, Route } from '../../contract/ids.ts';
import type { Quote } from '../../contract/payloads.ts';
import type { Message } from '../../contract/records.ts';
import { fields, num } from '../../values.ts';
import { amount, bornOf, clean, cleanText } from '../base/clean.ts';
import { gone } from '../base/clock.ts';
import type { Cx } from '../base/context.ts';
import { LONGEST } from './descriptor.ts';
import { findMsg } from './list.ts';

const WORDS_OUT = 160;
const WORDS_IN = 200;

/** The quote of a message of the conversation, for an answer to it. */
export function replyRef(cx: Cx, route: Route, mid: Mid): Quote | null {
  const message = findMsg(cx, route, mid);
  if (!message || message.deleted) return null;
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
      return cleanText(message.text, WORDS_OUT);
    case 'poll':
      return cleanText(message.poll?.q, WORDS_OUT);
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
 * A quote that arrived. With a route it was written by somebody else, whose "mine" is turned to this side; the
 * account's own copies come without one.
 */
export function readRe(cx: Cx, value: unknown, route?: Route | null): Quote | null {
  const re = fields(value);
  const mid = clean(re?.mid, 64);
  if (!re || !mid) return null;
  const quote: Quote = {
    mid,
    n: clean(re.n, 60),
    mine: route ? mineHere(cx, route, mid, !!re.mine) : !!re.mine,
    k: clean(re.k, 10),
    t: cleanText(re.t, WORDS_IN),
    d: amount(re.d, LONGEST),
    once: !!re.once,
  };
  const at = num(re.at);
  if (at <= 0) return quote;
  quote.at = at;
  return gone(cx, at) ? { ...quote, k: '', t: '', d: 0, gone: true } : quote;
}

function mineHere(cx: Cx, route: Route, mid: Mid, theirs: boolean): boolean {
  return findMsg(cx, route, mid)?.mine ?? (route.startsWith('c:') && !theirs);
}
