import type { ContactCard, LabelledValue } from '../../contract/payloads.ts';
import { fields, list } from '../../values.ts';
import { clean } from '../base/clean.ts';

const ROWS = 6;

/** A contact card with at least a name, a number or an address, else null. */
export function cleanCard(value: unknown): ContactCard | null {
  const card = fields(value);
  if (!card) return null;
  const phones = rows(card.phones, 40);
  const emails = rows(card.emails, 120);
  const name = clean(card.name, 100) || phones[0]?.v || emails[0]?.v;
  return name ? { name, org: clean(card.org, 100), phones, emails } : null;
}

function rows(value: unknown, max: number): LabelledValue[] {
  return list(value)
    .slice(0, ROWS)
    .map((entry) => ({ l: clean(fields(entry)?.l, 30), v: clean(fields(entry)?.v, max) }))
    .filter((row) => row.v);
}
