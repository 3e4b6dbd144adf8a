/** Runs before the messenger's page in the desktop program's window and gives it `XavoDesktop`. */
import { isObject, listenersOf, text } from './bridge-listeners.ts';
import type { BridgeDoor } from './shared/contract/bridge.ts';
import type { LegacyLock, ShellEvent, StartRecord, XavoDesktop } from './shared/contract/shell.ts';

declare const require: (name: 'electron') => BridgeDoor;
const { contextBridge, ipcRenderer } = require('electron');

function ask(channel: string, ...args: string[]): unknown {
  try {
    return ipcRenderer.sendSync(channel, ...args);
  } catch {
    return null;
  }
}

async function confirm(channel: string, asked: unknown): Promise<boolean> {
  try {
    return Boolean(await ipcRenderer.invoke(channel, text(asked)));
  } catch {
    return false;
  }
}

async function fetchRecord<T extends object>(channel: string, otherwise: T, ...args: unknown[]): Promise<T> {
  try {
    const answer = await ipcRenderer.invoke(channel, ...args);
    return isObject(answer) ? (answer as T) : otherwise;
  } catch {
    return otherwise;
  }
}

const info = (ask('desktop:info') ?? {}) as Partial<StartRecord>;
let openAtLogin = Boolean(info.openAtLogin);
let update = info.update || null;
const hear = listenersOf<ShellEvent>(ipcRenderer, 'desktop:event', (event) => {
  if (event.type === 'openAtLogin') openAtLogin = Boolean(event.on);
  if (event.type === 'update') update = event.version || null;
});

// An earlier version kept these two itself; its people are not asked again.
try {
  if (info.lang && !localStorage.getItem('xavo-lang')) localStorage.setItem('xavo-lang', info.lang);
  if (info.hadAccount && !localStorage.getItem('xavo-terms')) localStorage.setItem('xavo-terms', '1');
} catch {
  // The page starts as a new one.
}

function legacyLock({ lock }: Partial<StartRecord>): LegacyLock | null {
  if (!lock) return null;
  const minutes = Number(lock.minutes);
  return { on: Boolean(lock.on), minutes: minutes > 0 ? minutes : 5 };
}

const desktop: XavoDesktop = {
  platform: text(info.platform),
  version: text(info.version),
  cloud: text(info.cloud),
  installId: text(info.installId),
  legacyLock: legacyLock(info),
  bio: text(info.bio),
  seed: () => text(ask('desktop:seed')),
  media: (id) => text(ask('desktop:media', text(id))),
  legacyPw: (password) => confirm('desktop:legacyPw', password),
  biometric: (reason) => confirm('desktop:bio', reason),
  screens: () => fetchRecord('desktop:screens', { list: [] }),
  askMedia: (kinds) => fetchRecord('desktop:askMedia', {}, Array.isArray(kinds) ? kinds.map(text) : []),
  openAtLogin: () => openAtLogin,
  update: () => update,
  post(type, data) {
    try {
      ipcRenderer.send('desktop:post', text(type), isObject(data) ? data : {});
    } catch {
      // What can't be sent is lost; the page goes on.
    }
  },
  on: hear,
};
contextBridge.exposeInMainWorld('XavoDesktop', desktop);

// Said once the page is really going, its last words would not get out before the program has ended.
ipcRenderer.on('desktop:leave', () => dispatchEvent(new Event('pagehide')));
