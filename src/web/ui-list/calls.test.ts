import { expect, it } from 'vitest';
import { contact } from '../../../test/support/stand-in.ts';
import type { CallRow } from '../../shared/contract/snapshots.ts';
import { icon } from '../ui/index.ts';
import { callRowHTML, callShown } from './calls.ts';

const { route, name, face } = contact('Ines Duarte');
const row = (more: Partial<CallRow>): CallRow => ({
  ...{
    id: 'call-1' as CallRow['id'],
    cid: '1',
    route,
    name,
    face,
    at: Date.now(),
    read: true,
    blocked: false,
  },
  ...{ dir: 'in', video: false, dur: 65, result: 'answered' },
  ...more,
});
/** What can be seen. */
const words = (markup: string) =>
  markup
    .replace(/^.*?eyes-only/, '')
    .replace(/^[^>]*>|<[^>]*>/g, '')
    .replaceAll('\u00a0', ' ');

it.each<[CallRow['dir'], CallRow['result'], string, string]>([
  ['in', 'answered', 'Incoming', 'in'],
  ['in', 'missed', 'Missed', 'missed'],
  ['in', 'busy', 'Missed', 'missed'],
  ['in', 'declined', 'Incoming', 'in'],
  ['in', 'cancelled', 'Incoming', 'in'],
  ['in', 'failed', 'Incoming', 'in'],
  ['in', 'elsewhere', 'Incoming', 'in'],
  ['out', 'answered', 'Outgoing', 'out'],
  ['out', 'noanswer', 'Outgoing', 'out'],
  ['out', 'busy', 'Outgoing', 'out'],
  ['out', 'declined', 'Outgoing', 'out'],
  ['out', 'cancelled', 'Outgoing', 'out'],
  ['out', 'failed', 'Outgoing', 'out'],
])('a call that went %s and was %s reads "%s"', (dir, result, word, look) => {
  const drawn = String(callRowHTML(callShown(row({ dir, result }))));
  const drawing = { in: 'phoneIn', out: 'phoneOut', missed: 'phoneMissed' } as const;
  expect(drawn).toContain(`dir-${look}`);
  expect(drawn).toContain(String(icon(drawing[look as 'in'])));
  // Whoever hears it learns as much.
  expect(drawn.split('eyes-only')[0]).toContain(word);
  expect(drawn.includes('call-row missed')).toBe(look === 'missed');
  expect(words(drawn)).toMatch(
    new RegExp(`${word} · Today, [^·]+${result === 'answered' ? ' · 1:05' : ''}$`),
  );
});

it('says how long somebody talked, also for hours, and nothing when nobody did', () => {
  const said = (dur: number) => words(String(callRowHTML(callShown(row({ dur }))))).split(' · ')[2];
  expect([0, 65, 7200].map(said)).toEqual([undefined, '1:05', '120:00']);
});
