import { IDBFactory, IDBKeyRange } from 'fake-indexeddb';
import { expect, it, vi } from 'vitest';
import type { AccountId } from '../../../shared/contract/ids.ts';
import { openDatabase } from '../device/database.ts';
import { sweepLeftovers } from './leftovers.ts';

// Ranges are the page's own globals.
Object.assign(globalThis, { IDBKeyRange });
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

it('keeps whom only this device knows, and of what waits to be sent only what makes them a contact', async () => {
  const factory = new IDBFactory();
  const database = openDatabase(() => factory);
  const key = (kind: string, rest = '') => `${kind}-${id('a')}${rest}`;
  // Another tab had added them, and closed before this record was written for the last time.
  await database.set(key('cache'), { clock: { skew: 0, floor: Date.now() - 49 * HOUR }, owed: false });
  await database.set(key('owed', '-tab'), {});
  await database.set(key('out', '-1'), { kind: 'send', payload: { t: 'hello' } });
  await database.set(key('out', '-2'), { kind: 'send', payload: { t: 'msg', text: 'hi' } });
  await database.set(key('out', '-3'), { kind: 'keep', payload: { t: 'out', p: { t: 'msg', text: 'hi' } } });
  sweepLeftovers({ database, own: () => undefined });
  await vi.waitFor(async () =>
    expect(await database.keys()).toEqual([key('cache'), key('out', '-1'), key('owed', '-tab')]),
  );
});
