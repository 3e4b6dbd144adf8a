import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { framePage } from '../support/frame-page.ts';
import { tidy } from '../support/tidy.ts';

let page: Page & { errors(): string[] };
tidy(() => page);

const open = async (answers: string) => {
  page = await framePage({
    before: `
      import { deleteAccountFlow } from './src/web/ui-me/delete-account.ts';
      import { enablePush } from './src/web/ui-me/push.ts';
      Object.assign(globalThis, { deleteAccountFlow, enablePush });`,
    door: `stand.standIn(${answers})`,
  });
};

it('deletes an account only with its key, and says when the cloud did not', async () => {
  await open(
    "{ deleteAccount: ({ code }) => ({ ok: false, error: code === 'right' ? undefined : 'code' }) }",
  );
  await page.evaluate('void deleteAccountFlow()');
  await page.getByRole('button', { name: 'Continue' }).click();
  const question = (text: string) => page.locator('.layer.show .dialog').filter({ hasText: text }).last();
  const first = question('This cannot be undone.');
  await first.getByRole('button', { name: 'Delete forever' }).click();
  await first.getByText('Paste your access key.').waitFor();
  await first.getByRole('textbox').fill('wrong');
  await first.getByRole('button', { name: 'Delete forever' }).click();
  const again = question('This is not the access key of this account.');
  expect(await again.getByRole('textbox').inputValue()).toBe('');
  await again.getByRole('textbox').fill('right');
  await again.getByRole('textbox').press('Enter');
  await page.locator('.toast.error').filter({ hasText: "Couldn't delete right now." }).waitFor();
  expect(await page.evaluate("door.calls.filter(([name]) => name === 'deleteAccount').length")).toBe(2);
});

it.each([
  ["{ permission: 'granted', supported: true }", 'Notifications are on.'],
  ["{ permission: 'provisional', supported: true }", 'Notifications are on.'],
  ["{ permission: 'denied', supported: true }", "This browser blocked Xavo's notifications."],
  ['null', "This browser can't notify you while Xavo is closed."],
  ["{ permission: 'default', supported: true }", ''],
])('tells how asking for notices went: %s', async (answer, says) => {
  await open(`{ enablePush: ${answer} }`);
  await page.evaluate('void enablePush()');
  await page.waitForTimeout(100);
  const told = (await page.locator('.toast, .dialog p:not([hidden])').allTextContents()).join();
  expect(says ? told.startsWith(says) : told === '').toBe(true);
});
