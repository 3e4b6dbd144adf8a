/** Two people who know each other and have their conversation open, in the built messenger. */

import type { BrowserContextOptions, Page } from 'playwright-core';
import { press } from './browser.ts';
import type { Messenger } from './messenger.ts';

export interface Person {
  page: Page;
  errors: string[];
}

/** From the welcome to the list: three taps and a name. */
export async function signUp(page: Page, name: string): Promise<void> {
  await press(page, 'Get started');
  await press(page, 'I agree, continue');
  await page.getByPlaceholder('Your name').fill(name);
  await press(page, 'Continue');
  await page.waitForSelector('.welcome', { state: 'detached' });
}

/** Somebody new. */
export async function begin(
  messenger: Messenger,
  name: string,
  context: BrowserContextOptions = {},
  fragment = '',
): Promise<Person> {
  const person = await messenger.open({ viewport: { width: 390, height: 844 }, ...context }, fragment);
  await signUp(person.page, name);
  return person;
}

/** The address of an invitation that is being shown. */
export const invitation = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    await xavo.call('inviteShown', {});
    return (await xavo.call('state'))?.invite?.url ?? '';
  });

export async function write(page: Page, text: string): Promise<void> {
  await page.locator('#cInput').click();
  await page.keyboard.insertText(text);
  await press(page, 'Send');
}

export async function pair(
  messenger: Messenger,
  context: BrowserContextOptions = {},
): Promise<[Person, Person]> {
  const ana = await begin(messenger, 'Ana', context);
  const ben = await begin(messenger, 'Ben', context);
  await ben.page.goto(await invitation(ana.page));
  await write(ben.page, 'Hello Ana');
  await ana.page.locator('#tabChats .row-n').filter({ hasText: 'Ben' }).click();
  await ana.page.locator('#msgs').getByText('Hello Ana').waitFor();
  return [ana, ben];
}
