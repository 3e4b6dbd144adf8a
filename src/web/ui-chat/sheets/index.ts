/** What opens from the head of a conversation, from its composer and from the lists. */
import { App } from '../../ui/index.ts';
import { themeSheet } from './theme.ts';

export function startSheets(): void {
  Object.assign(App, { themeSheet });
}
