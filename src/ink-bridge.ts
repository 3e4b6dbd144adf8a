/** Runs before the page of the two windows over a shared screen and gives it `XavoInkHost`. */
import { isObject, listenersOf, text } from './bridge-listeners.ts';
import type { BridgeDoor } from './shared/contract/bridge.ts';
import type { InkEvent, XavoInkHost } from './shared/contract/ink.ts';

declare const require: (name: 'electron') => BridgeDoor;
const { contextBridge, ipcRenderer } = require('electron');

const host: XavoInkHost = {
  post: (type, data) => ipcRenderer.send('ink:post', text(type), isObject(data) ? data : {}),
  on: listenersOf<InkEvent>(ipcRenderer, 'ink:event'),
};
contextBridge.exposeInMainWorld('XavoInkHost', host);
