/** The tones that one can choose, and the sheet on which they are tried. */
import { stopTrying } from '../../renderer/sound.ts';
import type { MsgTone, Prefs, RingTone } from '../../shared/contract/host.ts';
import type { TextKey } from '../../shared/i18n/index.ts';
import {
  App,
  api,
  cellGroup,
  haptic,
  hearCells,
  html,
  listCell,
  qs,
  sheet,
  showCurrent,
  showSwitch,
  switchCell,
  tr,
} from '../ui/index.ts';

type Tones = Readonly<Record<string, TextKey>>;

const MESSAGE: Readonly<Record<MsgTone, TextKey>> = {
  xavo: 'Xavo',
  crystal: 'Crystal',
  bubble: 'Bubble',
  drop: 'Drop',
  bell: 'Bell',
  none: 'None',
};
const RING: Readonly<Record<RingTone, TextKey>> = {
  classic: 'Classic',
  soft: 'Soft',
  marimba: 'Marimba',
  digital: 'Digital',
  none: 'Silent',
};

/** What can have a tone, and how it is called; each is a preference of this device. */
const KINDS = {
  msgTone: { title: 'Message sound', tones: MESSAGE, name: 'message' },
  groupTone: { title: 'Group sound', tones: MESSAGE, name: 'message' },
  ringTone: { title: 'Ringtone', tones: RING, name: 'ring' },
} as const satisfies Record<string, { title: TextKey; tones: Tones; name: 'message' | 'ring' }>;
type ToneKind = keyof typeof KINDS;

/** The tone in use; the first of its list when nothing is known of it. */
function toneOf(kind: ToneKind, me: Pick<Prefs, ToneKind> | undefined): string {
  const ids = Object.keys(KINDS[kind].tones);
  return ids.find((id) => id === me?.[kind]) ?? ids[0] ?? '';
}

export function toneName(kind: ToneKind, me: Pick<Prefs, ToneKind>): string {
  const tones: Tones = KINDS[kind].tones;
  return tr(tones[toneOf(kind, me)] ?? 'None');
}

/** How long after its switch the phone shakes as for a call. */
const SHAKE_MS = 150;

export function toneSheet(kind: ToneKind): void {
  const { title, tones, name } = KINDS[kind];
  const ring = name === 'ring';
  const { body } = sheet({
    title: tr(title),
    right: html`<button type="button" data-close>${tr('OK')}</button>`,
    full: !App.wide(),
    body: html`${
      ring && App.touch && cellGroup([switchCell('vibrate', { label: tr('Vibration'), icon: 'vibrate' })])
    }${cellGroup(
      Object.entries<TextKey>(tones).map(([id, label]) => listCell(id, tr(label))),
      {
        footer: ring
          ? tr('With "Silent", the call shows up on screen without ringing.')
          : tr('Tap to listen.'),
      },
    )}`,
    onClose: stopTrying,
  });
  showCurrent(body, toneOf(kind, App.S?.me));
  const vibrate = qs('label', body);
  if (vibrate) showSwitch(vibrate, App.S?.me.ringVibrate !== false);
  hearCells(body, {
    press(tone) {
      showCurrent(body, tone);
      haptic('selection');
      void api('setPrefs', { [kind]: tone });
      void api('playTone', { name, tone });
    },
    flip(_, on) {
      void api('setPrefs', { ringVibrate: on });
      if (on) setTimeout(haptic, SHAKE_MS, 'ring');
    },
  });
}
