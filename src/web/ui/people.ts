/** Whom lists and pickers show: in which order, found by which words, and who can be chosen. */
import type { Route } from '../../shared/contract/ids.ts';
import type { ContactSnap } from '../../shared/contract/snapshots.ts';
import { fold } from '../../shared/i18n/fold.ts';
import { locale } from '../../shared/i18n/index.ts';
import { App } from './app.ts';

let order: Intl.Collator | undefined;

/** In the language's own order; case and accents part nobody. */
export function byName(a: { name: string }, b: { name: string }): number {
  // A change of language loads the page again.
  order ??= new Intl.Collator(locale, { sensitivity: 'base' });
  return order.compare(a.name, b.name);
}

/** Whether someone is there now, as far as I may see: nobody sees a blocked person come and go. */
export const isOnline = ({ status, blocked }: Pick<ContactSnap, 'status' | 'blocked'>): boolean =>
  !blocked && status !== 'offline';

/** Those who are there before the others, both in name order. */
export const onlineFirst = (a: ContactSnap, b: ContactSnap): number =>
  Number(isOnline(b)) - Number(isOnline(a)) || byName(a, b);

/** Everyone who can be written to, called or invited, in name order. */
export function people(exclude: readonly Route[] = []): ContactSnap[] {
  const without = new Set(exclude);
  return (App.S?.contacts ?? [])
    .filter(({ pending, blocked, route }) => !pending && !blocked && !without.has(route))
    .sort(byName);
}

/** People who wrote first and wait for an answer. */
export const requests = (contacts: readonly ContactSnap[]): ContactSnap[] =>
  contacts.filter(({ pending, blocked }) => pending && !blocked);

/** A test for what was typed into a search field: true when one of the texts holds it, accents and case aside. */
export function searched(typed: string): (...texts: string[]) => boolean {
  const wanted = fold(typed.trim());
  return (...texts) => !wanted || texts.some((text) => fold(text).includes(wanted));
}
