/** What a person agrees to, and where it can be read. */
import type { XavoDesktop } from '../../shared/contract/shell.ts';
import { lang } from '../../shared/i18n/index.ts';
import { api, haptic, hit, html, isKept, keep, type Markup, part, sheet, tr } from '../ui/index.ts';

export type LegalPage = 'terms' | 'privacy' | 'support';

const TOLD_IN: readonly string[] = ['pt', 'en', 'es', 'it'];
const KEY = 'xavo-terms';

/** The cloud's page of that kind, in the reader's language where it has one. */
function legalAddress(page: LegalPage): string {
  const { XAVO_CLOUD, XavoDesktop } = globalThis as { XAVO_CLOUD?: unknown; XavoDesktop?: XavoDesktop };
  const cloud = String(XAVO_CLOUD || XavoDesktop?.cloud || location.origin).replace(/\/+$/, '');
  return `${cloud}/${TOLD_IN.includes(lang) ? lang : 'en'}/${page}/`;
}

export function openLegal(page: LegalPage): void {
  const address = legalAddress(page);
  if (address.startsWith('https:')) void api('openLink', address);
  // The host opens nothing that isn't secured; a cloud on one's own machine has no certificate.
  else open(address, '_blank', 'noopener');
}

export function legalLink(page: LegalPage, words: string): Markup {
  return html`<a href="${legalAddress(page)}" data-legal="${page}">${words}</a>`;
}

/** Links made by `legalLink` below this element open their page outside the program. */
export function followLegal(node: HTMLElement): void {
  node.addEventListener('click', (event) => {
    const link = hit(event, '[data-legal]');
    if (!link) return;
    event.preventDefault();
    openLegal(link.dataset.legal as LegalPage);
  });
}

export const termsAccepted = (): boolean => isKept(KEY);

/** Asks once for the terms; false when the sheet is closed in any other way. */
export function termsSheet(): Promise<boolean> {
  return new Promise((resolve) => {
    const { node, body, close } = sheet({
      title: tr('Before you start'),
      cls: 'terms',
      body: html`<p>${tr('Xavo has zero tolerance for offensive, abusive, sexual, violent or illegal content, and for harassment, threats, spam or anything involving minors.')}</p><p>${tr('Anyone can be blocked and reported: touch and hold the conversation, or use their name at the top of the conversation. The Xavo team reviews reports within 24 hours, removes the content and closes the accounts of anyone who breaks the terms.')}</p><p>${legalLink('terms', tr('Read the Terms of Use'))} · ${legalLink('privacy', tr('Privacy Policy'))}</p><button type="button" class="btn main">${tr('I agree, continue')}</button>`,
      onClose: () => resolve(false),
    });
    followLegal(node);
    part(body, '.btn').addEventListener('click', () => {
      keep(KEY);
      haptic('success');
      resolve(true);
      close();
    });
  });
}
