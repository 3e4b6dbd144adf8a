/** This device's password, and when the program locks. Shown is always what the host keeps. */
import type { LockSnapshot } from '../../shared/contract/host.ts';
import {
  actCell,
  api,
  cellGroup,
  choiceRow,
  hearCells,
  html,
  item,
  type Markup,
  part,
  qs,
  sheet,
  showChoice,
  showSwitch,
  switchCell,
  sync,
  toast,
  tr,
} from '../ui/index.ts';
import { bioName } from './lock.ts';
import { passwordSheet } from './password.ts';

/** The host also keeps other delays, which older versions offered. */
const MINUTES = [1, 5, 15, 60];

const passwordRow = (has: boolean): Markup =>
  actCell('password', {
    icon: 'key',
    label: has ? tr('Change the password') : tr('Create password'),
    more: tr('Required to see your access key and to unlock Xavo.'),
  });

const lockRows = (bioKind: string): Markup[] => [
  switchCell('lock', { icon: 'lock', label: tr("Lock when I'm away") }),
  ...(bioKind
    ? [
        switchCell('bio', {
          icon: 'faceid',
          label: bioName(bioKind),
          more: tr('To unlock and see your access key without typing the password.'),
        }),
      ]
    : []),
  html`<div class="pick-h" aria-hidden="true">${tr('After how long')}</div>`,
  choiceRow(
    'minutes',
    tr('After how long'),
    MINUTES.map((n) => ({ value: String(n), label: tr('{n} min', { n }) })),
  ),
];

export async function lockSheet(): Promise<void> {
  const first = await api('lockInfo');
  if (!first) return;
  const { body } = sheet({
    title: tr('Password and lock'),
    right: html`<button type="button" data-close>${tr('OK')}</button>`,
    body: html`${cellGroup([], { title: tr("This device's password") })}${cellGroup(lockRows(first.bioKind), {
      title: tr('Lock'),
      footer: tr(
        'After this long without using Xavo, your conversations stay hidden until the password. It also locks when Xavo opens.',
      ),
    })}`,
  });

  function show({ hasPassword, lockOn, bioOn, lockMinutes }: LockSnapshot): void {
    sync(part(body, '.cells'), [item('password', passwordRow, hasPassword)]);
    for (const [name, on] of [
      ['lock', lockOn],
      ['bio', bioOn],
    ] as const) {
      const row = qs(`[data-flip="${name}"]`, body)?.closest('.cell');
      if (row) showSwitch(row, on);
    }
    showChoice(part(body, '.seg'), String(lockMinutes));
  }
  show(first);

  /** Fresh at each use: another window may have changed it. */
  const info = async (): Promise<LockSnapshot> => (await api('lockInfo')) ?? first;
  /** Nothing here works without a password: whoever has none is asked to make one. */
  const guarded = async ({ hasPassword }: LockSnapshot) => hasPassword || (await passwordSheet()) !== null;

  hearCells(body, {
    async press() {
      await passwordSheet({ change: (await info()).hasPassword });
      show(await info());
    },
    async flip(name, on) {
      const now = await info();
      if (!on || (await guarded(now))) {
        const answer = await (name === 'bio'
          ? api('setBio', { on })
          : api('setLock', { on, minutes: now.lockMinutes }));
        if (answer && 'error' in answer && answer.error === 'no_password')
          toast(tr('Create a password first.'), { kind: 'error' });
      }
      show(await info());
    },
    async pick(_, minutes) {
      await api('setLock', { on: (await info()).lockOn, minutes: Number(minutes) });
      show(await info());
    },
  });
}
