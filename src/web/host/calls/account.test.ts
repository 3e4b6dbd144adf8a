import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { accountCalls } from './account.ts';
import type { House } from './house.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  [1_000, ['no more notices', 'signed out']],
  [5_000, ['signed out', 'no more notices']],
])('a sign-out that the cloud answers after %i ms', async (ms, order) => {
  const done: string[] = [];
  const house = {
    account: { core: { handOver: async () => true }, signOut: () => done.push('signed out') },
    places: { endAll() {} },
    notices: {
      async remove() {
        await new Promise((answer) => setTimeout(answer, ms));
        done.push('no more notices');
      },
    },
    ...{ emit() {}, lock: {} },
  } as unknown as House;
  void accountCalls(house).signOut();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(done).toEqual(order);
});
