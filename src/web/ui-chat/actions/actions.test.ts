// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { contact, group } from '../../../../test/support/stand-in.ts';
import { message } from '../../../../test/support/talk.ts';
import type { MediaRecord, Message } from '../../../shared/contract/records.ts';
import { App } from '../../ui/index.ts';
import { type Asked, offered } from './actions.ts';
import { mailLink, telLink } from './cards.ts';
import { moved, resting } from './swipe.ts';

beforeEach(() => Object.assign(App, { pickContacts: () => null, reportSheet: () => {} }));
afterEach(() => Object.assign(App, { pickContacts: undefined, reportSheet: undefined }));

const INES = contact('Ines');
const LAKE = group('Lake');
const OLD = Date.now() - 48 * 3_600_000;
const media = (more: Partial<MediaRecord> = {}): Partial<Message> => ({
  kind: 'media',
  media: { kind: 'image', state: 'ok', key: 'k', ...more },
});

const MENUS: [what: string, message: Partial<Message>, chat: Asked['chat'], keys: string][] = [
  ['theirs', {}, INES, 'reply copy forward report delete'],
  ['mine', { mine: true }, INES, 'reply copy edit forward delete'],
  ['mine, past its time', { mine: true, at: OLD }, INES, 'reply copy forward delete'],
  ['theirs in a group', {}, LAKE, 'reply copy forward delete'],
  ['mine in one that has ended', { mine: true }, { ...LAKE, ended: true }, 'copy forward delete'],
  ['mine in one that I have left', { mine: true }, null, 'copy forward delete'],
  ['deleted', { deleted: true }, INES, 'delete'],
  ['of someone blocked', {}, { ...INES, blocked: true }, 'copy forward report delete'],
  ['a request', {}, { ...INES, pending: true }, 'copy forward report delete'],
  ['a photo', media(), INES, 'reply forward save report delete'],
  ['a photo to see once', media({ once: true }), INES, 'reply report delete'],
  ['an expired photo', media({ state: 'expired' }), INES, 'reply forward report delete'],
  ['a nudge', { kind: 'nudge', mine: true }, INES, 'reply delete'],
];
it.each(MENUS)('offers what can be done: %s', (_, more, who, keys) => {
  const asked = {
    message: message(more as Partial<Message & { kind: 'msg' }>),
    chat: who,
    now: Date.now(),
  };
  expect(offered(asked).map(({ key }) => key)).toEqual(keys.split(' '));
});

it.each([
  ['+351 (912) 345-678', 'tel:+351912345678'],
  ['*100#', 'tel:*100%23'],
  ['call me', null],
])('dials %s', (number, link) => expect(telLink(number)).toBe(link));

it('writes to the address on the card and to no other', () => {
  expect(mailLink('a@example.org?bcc=b@example.org&body=x')).toBe(
    'mailto:a@example.org%3Fbcc%3Db@example.org%26body%3Dx',
  );
});

it.each([
  [
    'sideways',
    [
      [1, 1],
      [8, 2],
      [30, 40],
      [70, 60],
      [200, 90],
    ],
    [0, 0, 30, 70, 90],
  ],
  [
    'and back again',
    [
      [12, 0],
      [70, 0],
      [5, 0],
      [-20, 0],
    ],
    [12, 70, 5, 0],
  ],
  [
    'down first',
    [
      [2, 9],
      [80, 9],
    ],
    [0, 0],
  ],
  [
    'the other way',
    [
      [-9, 0],
      [80, 0],
    ],
    [0, 0],
  ],
  [
    'too steep',
    [
      [11, 10],
      [80, 10],
    ],
    [0, 0],
  ],
] as const)('a swipe %s', (_, moves, expected) => {
  let swipe = resting();
  expect(
    moves.map(([on, down]) => {
      swipe = moved(swipe, on, down);
      return swipe.dx;
    }),
  ).toEqual(expected);
});
