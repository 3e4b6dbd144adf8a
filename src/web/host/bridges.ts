/** What the phone app and the desktop program tell the page, and what follows. */
import type { AccountId } from '../../shared/contract/ids.ts';
import type { ShellEvent } from '../../shared/contract/shell.ts';
import { contactRoute, readRoute } from '../../shared/core/base/clean.ts';
import { STATUSES } from '../../shared/core/base/constants.ts';
import type { House } from './calls/house.ts';
import type { PhoneEvents } from './device/phone.ts';

export function phoneEvents(house: House): PhoneEvents {
  const { emit, notices, idle, places, openUrl } = house;
  return {
    'push-token': (event) => notices.token(event),
    'push-status': (event) => notices.status(event),
    'open-url': ({ url }) => openUrl(String(url ?? '')),
    'notification-open': ({ route, from }) =>
      emit('open', { route: readRoute(route) ?? readRoute(from ? contactRoute(from as AccountId) : null) }),
    'text-scale': ({ scale }) => {
      if (Number(scale)) emit('system-text', { scale: Number(scale) });
    },
    active: () => idle.active(),
    inactive: () => idle.inactive(),
    screenshot: () => emit('screenshot', {}),
    'media-resume': () => emit('media-resume', {}),
    rtc: (event) => emit('nrtc', event),
    voice: (event) => emit('nvoice', event),
    loc: ({ lat, lon, acc }) => places.liveFix({ lat, lon, acc }),
  };
}

const MUSIC = 120;

export function shellEvents(house: House): (event: ShellEvent) => void {
  const { account, emit, state, idle, preferences, openUrl } = house;

  function music(text: string): void {
    const core = account.core;
    const playing = String(text ?? '').slice(0, MUSIC);
    if (!core || !preferences.current.musicOn || playing === core.me.music) return;
    core.setProfile({ music: playing, musicOn: true });
    state.push();
  }

  function choose(status: string): void {
    if (!account.core || !STATUSES.has(status)) return;
    account.core.setProfile({ status });
    state.push();
  }

  return (event) => {
    switch (event.type) {
      case 'idle':
        return idle.idleFor(Number(event.seconds));
      case 'sleep':
        return idle.sleep();
      case 'wake':
        return idle.wake();
      case 'music':
        return music(event.text);
      case 'status':
        return choose(event.status);
      case 'menu':
        return emit('menu', { action: String(event.action) });
      case 'open-url':
        return openUrl(String(event.url ?? ''));
      case 'update':
        return state.push();
      case 'ink-draw':
      case 'ink-out':
      case 'ink-stop':
        return emit('ink', { ...event });
      case 'openAtLogin':
        // The bridge keeps the value.
        return;
      default:
        event satisfies never;
    }
  };
}
