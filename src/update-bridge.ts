/** Runs before the page of the window for new versions and notices, and gives it `xavo`. */
import { listenersOf, text } from './bridge-listeners.ts';
import type { BridgeDoor } from './shared/contract/bridge.ts';
import type { UpdateDoor } from './shared/contract/update.ts';

declare const require: (name: 'electron') => BridgeDoor;
declare const process: { platform: string };
const { contextBridge, ipcRenderer, webUtils } = require('electron');

/** Empty where the platform can't tell. */
function ask(question: () => unknown): string {
  try {
    return text(question());
  } catch {
    return '';
  }
}

const listen = listenersOf<[name: string, payload: unknown]>(ipcRenderer, 'event');
const door: UpdateDoor = {
  call: (name, ...args) => ipcRenderer.invoke('call', text(name), args),
  on: (listener) => listen(([name, payload]) => listener(name, payload)),
  pathFor: (file) => ask(() => webUtils?.getPathForFile(file)),
  platform: ask(() => process.platform),
  lang: ask(() => ipcRenderer.sendSync('lang')),
};
contextBridge.exposeInMainWorld('xavo', door);
