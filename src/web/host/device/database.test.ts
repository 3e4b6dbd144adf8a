import { IDBFactory, IDBKeyRange } from 'fake-indexeddb';
import { expect, it } from 'vitest';
import { openDatabase } from './database.ts';

// Ranges are the page's own globals.
Object.assign(globalThis, { IDBKeyRange });
const factory = new IDBFactory();
const open = () => openDatabase(() => factory);

it('says that a value is stored only when it is', async () => {
  const database = open();
  expect(await database.set('cache', { cursor: 1 })).toBe(true);
  // A function can't be stored: the write fails as on a full device.
  expect(await database.set('cache', () => {})).toBe(false);
  expect(await database.setAll({ cache: { cursor: 2 }, conv: () => {} })).toBe(false);
  expect(await database.get('cache')).toEqual({ cursor: 1 });
  expect(await database.setAll({ cache: { cursor: 2 }, conv: [] })).toBe(true);
  expect(await database.getAll('c')).toEqual({ cache: { cursor: 2 }, conv: [] });
  await database.setAll({ conv: undefined });
  expect(await database.getAll('c')).toEqual({ cache: { cursor: 2 } });

  const none = openDatabase(() => {
    throw new Error('private window');
  });
  expect(await none.set('cache', 1)).toBe(false);
  expect(await none.get('cache')).toBeUndefined();
});

it('settles one value for two tabs that make one at once', async () => {
  const [one, other] = await Promise.all([open().settle('key', 'mine'), open().settle('key', 'yours')]);
  expect(one).toBe(other);
});

it('goes while another tab has it open, and is not written again', async () => {
  const [here, there] = [open(), open()];
  await there.set('cache', 1);
  await here.delete();
  expect(await here.set('cache', 2)).toBe(false);
  expect(await there.set('cache', 2)).toBe(false);
  expect(await factory.databases()).toEqual([]);
});
