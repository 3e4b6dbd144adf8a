/** Contact cards: from the phone's or the browser's address book, and out as vCard files. */
import type { ApiResult, CallAnswer } from '../../../shared/contract/host.ts';
import type { ContactCard, LabelledValue } from '../../../shared/contract/payloads.ts';
import type { Files } from './files.ts';
import type { Kind } from './kinds.ts';
import type { Phone } from './phone.ts';

interface CardsOptions {
  kind: Pick<Kind, 'can'>;
  phone: Phone;
  download: Files['download'];
}

export interface Cards {
  pickContact(): Promise<CallAnswer<'pickContact'>>;
  saveContact(card: ContactCard): Promise<ApiResult>;
}

const ASK_MS = 30 * 60_000;
const LET_GO_MS = 60_000;

/** The contact picker that some phones' browsers offer. */
interface ContactPicker {
  select(
    properties: ('name' | 'tel' | 'email')[],
    options: { multiple: boolean },
  ): Promise<{ name?: string[]; tel?: string[]; email?: string[] }[]>;
}

const escaped = (value: string | undefined): string =>
  (value ?? '').replaceAll('\\', '\\\\').replaceAll('\n', '\\n').replace(/[,;]/g, '\\$&');

export function vCard({ name, org, phones = [], emails = [] }: Partial<ContactCard>): string {
  const type = (label: string | undefined) => (/mobile|cel|móvil/i.test(label ?? '') ? 'CELL' : 'VOICE');
  return [
    'BEGIN:VCARD',
    'VERSION:3.0',
    `FN:${escaped(name)}`,
    `N:${escaped(name)};;;;`,
    ...(org ? [`ORG:${escaped(org)}`] : []),
    ...phones.map(({ l, v }) => `TEL;TYPE=${type(l)}:${escaped(v)}`),
    ...emails.map(({ v }) => `EMAIL;TYPE=INTERNET:${escaped(v)}`),
    'END:VCARD',
  ].join('\r\n');
}

export const cardFileName = (name: string | undefined): string =>
  `${(name || 'contact').replace(/[\\/:*?"<>|\u0000-\u001f]/g, '-').slice(0, 80) || 'contact'}.vcf`;

const unlabelled = (values: string[] = []): LabelledValue[] => values.map((v) => ({ l: '', v }));

export function createCards({ kind, phone, download }: CardsOptions): Cards {
  return {
    async pickContact() {
      if (kind.can('contacts')) {
        const { ok, card } = await phone.ask('pickContact', {}, ASK_MS);
        return ok && card ? { ok: true, card: card as Partial<ContactCard> } : { ok: false, cancelled: true };
      }
      const { contacts } = navigator as { contacts?: ContactPicker };
      if (!contacts) return { ok: false, unsupported: true };
      const chosen = await contacts.select(['name', 'tel', 'email'], { multiple: false }).catch(() => []);
      const [one] = chosen;
      if (!one) return { ok: false, cancelled: true };
      const card = { name: one.name?.[0] ?? '', phones: unlabelled(one.tel), emails: unlabelled(one.email) };
      return { ok: true, card };
    },

    async saveContact(card) {
      if (!card) return { ok: false };
      if (kind.can('contacts')) return (await phone.ask('saveContact', { card }, ASK_MS)) as { ok?: boolean };
      const url = URL.createObjectURL(new Blob([vCard(card)], { type: 'text/vcard' }));
      setTimeout(() => URL.revokeObjectURL(url), LET_GO_MS);
      return download(url, cardFileName(card.name));
    },
  };
}
