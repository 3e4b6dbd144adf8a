/** From the loaded page to the first drawn screen. */
import { play } from '../../renderer/sound.ts';
import type { BootRecord, StateSnapshot, XavoDoor } from '../../shared/contract/host.ts';
import type { Splash } from '../launch.ts';
import { closeMenu } from './actions.ts';
import { App, api, connect } from './app.ts';
import { qs } from './dom.ts';
import { type AppEvents, TABS } from './events.ts';
import { buildFrame } from './frame.ts';
import { startGlass } from './glass.ts';
import { watchKeyboard } from './keyboard.ts';
import { closeTop, hasLayers, layersHeld } from './layers.ts';
import { applyScale, applyTheme, lookSig, startLook } from './look.ts';
import { closeChat, openChat, setTab, stepBack } from './navigation.ts';
import { startBanners, toast } from './toasts.ts';
import { startTrail } from './trail.ts';

/** The frame stands and the lock has told how it stands: nothing of the account is drawn before. */
let opened: Promise<BootRecord | null> = Promise.resolve(null);
let open = false;
/** The newest snapshot that came too early. */
let early: StateSnapshot | undefined;
/** The host said that no access code is kept on this device. */
let welcomed = false;
let asked = false;

/**
 * Starts the frame over the host. Call it once the document is ready, and start the screens in the same turn:
 * they hear "boot" and everything that follows.
 */
export async function startFrame(door: XavoDoor): Promise<void> {
  Object.assign(App, { setTab, openChat, closeChat, closeTop, hasLayers });
  startGlass();
  startLook();
  startBanners();
  startTrail(stepBack);
  startEscape();
  listen();
  leaveLaunch();
  connect(door, (name, payload) => {
    if (name === 'state' && !open) early = payload as StateSnapshot;
    else App.fire(name, payload as AppEvents[typeof name]);
  });

  opened = openFrame();
  const boot = await opened;
  if (boot?.hasAccount) {
    const state = await api('state');
    if (state && !App.S) {
      App.fire('state', state);
      App.fire('signed-in', state);
    }
  } else if (welcomed || !(boot?.saved || boot?.demo)) {
    needAccount();
  }
}

async function openFrame(): Promise<BootRecord | null> {
  const answers = [api('boot'), api('lockInfo')] as const;
  const boot = await answers[0];
  // What the host said meanwhile about a waiting device link stays.
  App.boot = { ...boot, restore: boot?.restore ?? App.boot.restore ?? null };
  App.prefs = boot?.prefs ?? {};
  applyTheme();
  applyScale();
  watchKeyboard();
  buildFrame();
  App.booted = true;
  App.fire('boot', boot);

  const lock = await answers[1];
  open = true;
  if (lock?.locked) App.fire('lock', lock);
  if (early) App.fire('state', early);
  return boot;
}

function needAccount(): void {
  if (asked || !App.booted || App.S) return;
  asked = true;
  App.fire('need-account', App.boot);
}

function listen(): void {
  App.on('welcome', ({ restore }) => {
    welcomed = true;
    if (restore) App.boot.restore = restore;
    needAccount();
  });
  App.on('ready', async () => {
    await opened;
    const state = await api('state');
    if (state) App.fire('state', state);
    App.fire('signed-in', state);
  });

  let look: string | undefined;
  App.on('state', (state) => {
    const first = App.S === null;
    App.S = state;
    if (first) {
      applyTheme();
      applyScale();
    } else if (state.me) {
      const now = lookSig(state.me);
      if (now !== look) {
        look = now;
        applyTheme();
        applyScale();
      }
    }
    App.fire('render', state);
  });

  App.on('sound', (sound) => {
    if (typeof sound === 'string') play(sound);
    else if (sound.name === 'ring' && !sound.preview && App.call?.rung) return;
    else play(sound.name, sound.tone, { preview: sound.preview === true });
  });
  App.on('toast', ({ text, kind }) => toast(text, { kind }));
  App.on('menu', ({ action }) => menu(action));
}

/** The desktop program's menu. */
function menu(action: string): void {
  if (!App.S) return;
  const tab = TABS.find((name) => name === action);
  if (tab) setTab(tab);
  else if (action === 'about') setTab('me');
  else if (action === 'invite') App.inviteSheet?.();
  else if (action === 'key') App.showAccessKey?.();
  else if (action === 'group' || action === 'event') App.newGroupSheet?.(action);
}

/** Escape closes one thing: the small menu, else the top layer, else it is left to the screens. */
function startEscape(): void {
  document.addEventListener(
    'keydown',
    (event) => {
      if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
      if (closeMenu() || closeTop() || layersHeld()) event.preventDefault();
    },
    true,
  );
}

/** The latest moment for the launch animation to be told to go, counted from its start. */
const LAUNCH_MS = 860;

function leaveLaunch(): void {
  const node = qs('#splash');
  if (!node) return;
  const splash = Reflect.get(globalThis, 'XavoSplash') as Splash | undefined;
  let told = false;
  const go = () => {
    if (told) return;
    told = true;
    if (splash) {
      splash.go();
      return;
    }
    node.classList.add('out');
    setTimeout(() => node.remove(), 700);
  };
  setTimeout(go, splash ? Math.max(0, LAUNCH_MS - (performance.now() - splash.start)) : LAUNCH_MS);
  for (const event of ['render', 'need-account', 'lock'] as const) App.on(event, go);
}
