/** The quote of the message answered: enough to show it where the message itself is not loaded. */
import type { Mid, Route } from '../../contract/ids.ts';
import type { Quote } from '../../contract/payloads.ts';
import { fields, num } from '../../values.ts';
import { amount, clean, cleanText } from '../base/clean.ts';
import { gone } from '../base/clock.ts';
import type { Cx } from '../base/context.ts';
import { quoteOf } from '../kept/quotes.ts';
import { LONGEST } from './descriptor.ts';
import { findMsg } from './list.ts';

const WORDS_IN = 200;

/** The quote of a message of the conversation, for an answer to it. */
export function replyRef(cx: Cx, route: Route, mid: Mid): Quote | null {
  const message = findMsg(cx, route, mid);
  return message && !message.deleted ? quoteOf(cx, message) : null;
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
