import type { Page } from 'playwright-core';
import { afterAll, afterEach, expect } from 'vitest';
import { closeBrowser } from './browser.ts';

/** For a file of tests: after each one its page closes, without an error; after the last one the browser. */
export function tidy(page: () => Page & { errors(): string[] }): void {
  afterEach(async () => {
    expect(page().errors()).toEqual([]);
    await page().context().close();
  });
  afterAll(closeBrowser);
}
