import { IDBFactory } from 'fake-indexeddb';
import { expect, it, vi } from 'vitest';
import type { AccountId } from '../../../shared/contract/ids.ts';
import { openDatabase } from '../device/database.ts';
import { sweepLeftovers } from './leftovers.ts';

const HOUR = 3_600_000;
const id = (letter: string) => letter.repeat(64) as AccountId;

it('removes what signed-out accounts left, once none of their messages would be left', async () => {
  const factory = new IDBFactory();
  const database = openDatabase(() => factory);
  const used = (hours: number, more = {}) => ({
    clock: { skew: HOUR, floor: Date.now() + HOUR - hours * HOUR },
    ...more,
  });
  const accounts: [letter: string, record: object | null][] = [
    ['a', used(60)],
    ['b', used(47)],
    ['c', used(49)],
    ['d', used(49, { owed: true })],
    ['e', null],
  ];
  await database.set('device-key', 1);
  for (const [letter, record] of accounts) {
    if (record) await database.set(`cache-${id(letter)}`, record);
    await database.set(`conv-${id(letter)}-c:friend`, []);
    await database.set(`wait-${id(letter)}-c:friend|m`, {});
    await database.set(`face-${id(letter)}-friend`, 'a picture');
  }
  sweepLeftovers({ database, own: () => id('a') });
  const left = async () => (await database.keys()).map((key) => key.slice(0, 7));
  await vi.waitFor(async () =>
    expect(await left()).toEqual([
      ...['cache-a', 'cache-b', 'cache-d', 'conv-aa', 'conv-bb', 'device-'],
      ...['face-aa', 'face-bb', 'face-dd', 'wait-aa', 'wait-bb'],
    ]),
  );
});
