import { expect, it } from 'vitest';
import type { Route } from '../../../shared/contract/ids.ts';
import type { MessageView } from '../../../shared/contract/snapshots.ts';
import { type Notice, noticeDelay, noticeWords } from './notices.ts';

const HOUR = 3_600_000;
const person = 'c:ann' as Route;
const lake = 'g:lake' as Route;
const said = (message: object): Notice => ({
  route: person,
  name: 'Ann',
  message: { id: '1', at: 0, ...message } as MessageView,
});
const file = (kind: string) => said({ kind: 'media', media: { kind, name: 'tax.pdf' } });

it.each<[title: string, body: string, notice: Notice, preview?: boolean]>([
  ['Ann', 'so bold :)', said({ kind: 'msg', text: 'so **bold** :)' })],
  ['Ann', 'sent a photo.', file('image')],
  ['Ann', 'sent a voice message.', file('audio')],
  ['Ann', 'sent the file "tax.pdf".', file('file')],
  ['Ann', 'is sharing their live location.', said({ kind: 'loc', loc: { live: true } })],
  ['Ann', 'sent a location.', said({ kind: 'loc', loc: {} })],
  ['Ann', 'created a poll: Lunch?', said({ kind: 'poll', poll: { q: 'Lunch?' } })],
  ['Ann in Lake weekend:', 'hi', { ...said({ kind: 'msg', text: 'hi' }), route: lake }],
  ['Ann', 'New message on Xavo', said({ kind: 'msg', text: 'hi' }), false],
  ['New message request', 'Bo', { title: 'New message request', text: 'Bo' }, false],
  ['Xavo', '', {}],
])('says "%s" and "%s"', (title, body, notice, preview = true) => {
  const groupName = (route: Route) => (route === lake ? 'Lake weekend' : '');
  expect(noticeWords(notice, { preview, groupName })).toEqual({ title, body });
});

it('goes when its message has expired, never at once', () => {
  const now = 100 * HOUR;
  const delays = [undefined, now - 47 * HOUR, now - 60 * HOUR, now + HOUR].map((at) => noticeDelay(at, now));
  expect(delays).toEqual([48 * HOUR, HOUR, 1000, 48 * HOUR]);
});
