/** The texts by which people find each other: a person's invitation card and the link of a public group. */
import { b64url, fromUtf8, hex, unb64url, unhex, utf8 } from '../../cloud/bytes.ts';
import type { AccountId, BoxKey, Gid } from '../../contract/ids.ts';
import type { Group, OutCard } from '../../contract/records.ts';
import type { Invitation } from '../../contract/snapshots.ts';
import { type Fields, fields } from '../../values.ts';
import { clean, readAccountId, readBoxKey, readGid } from '../base/clean.ts';
import type { Cx } from '../base/context.ts';

const CARD_LINK = 'xavo://amigo/';
export const GROUP_LINK = 'xavo://grupo2/';
/** What earlier versions wrote; their contents can't be used any more. */
export const OLD_LINKS = ['xavo://convite/', 'xavo://grupo/'] as const;

const CARD = /xavo:\/\/amigo\/([A-Za-z0-9_-]+)/;
/** The same card behind the cloud's address; the part after "#" never reaches a server. */
const CARD_PAGE = /\/i\/?#([A-Za-z0-9_-]{20,})/;
const GROUP = /xavo:\/\/grupo2\/([A-Za-z0-9_-]+)/;

const pack = (value: object): string => b64url(utf8(JSON.stringify(value)));
const packId = (id: AccountId): string => b64url(unhex(id));

function unpack(text: string | undefined): Fields | null {
  if (!text) return null;
  try {
    return fields(JSON.parse(fromUtf8(unb64url(text))));
  } catch {
    return null;
  }
}

function unpackId(value: unknown): AccountId | null {
  if (typeof value !== 'string') return null;
  try {
    return readAccountId(hex(unb64url(value)));
  } catch {
    return null;
  }
}

/** My invitation, as a link, a code and an address. */
export function invite(cx: Cx): Invitation {
  const { id, box } = cx.client;
  const ticket = cx.hooks.ticket?.();
  const card = pack({ i: packId(id), b: box, n: cx.state.me.name, ...(ticket ? { t: ticket } : {}) });
  const link = CARD_LINK + card;
  return { link, code: link, url: `${cx.url.replace(/\/+$/, '')}/i/#${card}` };
}

interface InvitationCard {
  id: AccountId;
  box: BoxKey;
  name: string;
  ticket: string | null;
}

/** The invitation in a text. A card whose box key nothing can be sealed for is none. */
export function parseCard(text: string): InvitationCard | null {
  const card = unpack((CARD.exec(text) ?? CARD_PAGE.exec(text))?.[1]);
  const id = unpackId(card?.i);
  const box = readBoxKey(card?.b);
  if (!card || !id || !box) return null;
  return { id, box, name: clean(card.n), ticket: typeof card.t === 'string' ? card.t : null };
}

/** Only a public group has a link, and only its host gives it. */
export function groupLink(cx: Cx, group: Group): string | null {
  const { id, box } = cx.client;
  if (!group.public || group.host !== id) return null;
  return GROUP_LINK + pack({ g: group.gid, n: group.name, i: packId(id), b: box, h: cx.state.me.name });
}

export function parseGroupLink(text: string): { gid: Gid; host: OutCard } | null {
  const link = unpack(GROUP.exec(text)?.[1]);
  const gid = readGid(link?.g);
  const id = unpackId(link?.i);
  const box = readBoxKey(link?.b);
  return gid && id && box ? { gid, host: { id, box } } : null;
}
