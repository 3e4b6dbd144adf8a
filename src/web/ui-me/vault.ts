/** How a secret looks: what opens the account lies in the night, and carries a key where the invitation smiles. */
import { qrSVG } from '../../renderer/qr.ts';
import { html, icon, type Markup } from '../ui/index.ts';

export const secretCode = (text: string, size: number): Markup => html`${qrSVG(text, size)}${icon('key')}`;

/** A code, or the place where one will stand, and what it is for. */
export const vault = (code: Markup | null, words: string, more?: Markup): Markup =>
  html`<div class="vault"><div class="vault-qr">${code}</div><p>${words}</p>${more}</div>`;

export const warning = (words: string): Markup =>
  html`<p class="warn">${icon('alert', 'sm')}<span>${words}</span></p>`;
