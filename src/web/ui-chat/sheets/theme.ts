/** Choosing the theme of a conversation, which everyone in it then sees. */
import type { Route } from '../../../shared/contract/ids.ts';
import { THEMES, type ThemeId } from '../../../shared/contract/payloads.ts';
import { App, api, choiceRow, hearCells, html, sheet, showChoice, tr } from '../../ui/index.ts';
import { parts } from '../open/conversation.ts';
import { themeName } from '../open/themes.ts';

const CHOICES = ['', ...(Object.keys(THEMES) as ThemeId[])] as const;

export function themeSheet(route: Route): void {
  const now = (App.contact(route) ?? App.group(route))?.theme ?? '';
  const { body, close } = sheet({
    title: tr('Theme'),
    body: html`<p class="hint mid">${
      App.group(route) ? tr('Everyone in the group sees the new theme.') : tr('You both see the new theme.')
    }</p>${choiceRow(
      'theme',
      tr('Theme'),
      CHOICES.map((value) => ({
        value,
        label: html`<span class="pv wall">${value && html`<i></i><i class="mine"></i><i class="s"></i>`}</span>${themeName(value)}`,
        more: html`${value && html` data-ctheme="${value}"`}`,
      })),
      'themes',
      'pick',
    )}`,
  });
  showChoice(body, now);
  hearCells(body, {
    final: true,
    pick(_, theme) {
      close();
      if (theme !== now) void api('setChatTheme', { route, theme }).then(parts.refresh);
    },
  });
}
