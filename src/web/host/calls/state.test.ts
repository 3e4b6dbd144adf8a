import { expect, it } from 'vitest';
import type { ContactSnap, GroupSnap } from '../../../shared/contract/snapshots.ts';
import { messageLimit, unreadCount } from './state.ts';

it.each([
  [undefined, 300],
  [0, 300],
  [Number.NaN, 300],
  [10, 60],
  [1200, 1200],
  [10_000, 5000],
])('watches, asked for %s messages, %i of them', (asked, limit) => {
  expect(messageLimit(asked)).toBe(limit);
});

it('counts what is unread from people and groups that may call for attention', () => {
  const contact = (unread: number, more = {}) => ({ unread, mute: 0, ...more }) as ContactSnap;
  const contacts = [
    contact(3),
    contact(10, { mute: 1 }),
    contact(20, { pending: true }),
    contact(40, { blocked: true }),
  ];
  const groups = [
    { unread: 2, mute: 0 },
    { unread: 80, mute: 1 },
  ] as GroupSnap[];
  expect(unreadCount({ contacts, groups })).toBe(5);
});
