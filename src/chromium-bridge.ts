/**
 * Stands before the other bridge scripts where the program runs on Chromium, and gives them what Electron would:
 * a way to the program. Pages find nothing of it.
 */
import type { BridgeDoor } from './shared/contract/bridge.ts';

/** Names that only this page's script and the program know. */
declare const names: { binding: string; event: string; ask: string };

/** What the program says: a message on a channel, or the answer to a question. */
type Incoming = { channel: string; message: unknown } | { answer: number; value?: unknown; failed?: boolean };

const globals = globalThis as unknown as Record<string, (text: string) => void>;
const post = globals[names.binding] as (text: string) => void;
delete globals[names.binding];
const tell = (message: object): void => post(JSON.stringify(message));

const listeners = new Map<string, Set<(event: unknown, ...args: unknown[]) => void>>();
const waiting = new Map<number, { resolve(value: unknown): void; reject(reason: Error): void }>();
let asked = 0;

addEventListener(names.event, (event) => {
  const incoming = (event as CustomEvent<Incoming>).detail;
  if ('channel' in incoming) {
    for (const listener of listeners.get(incoming.channel) ?? []) listener({}, incoming.message);
    return;
  }
  const question = waiting.get(incoming.answer);
  waiting.delete(incoming.answer);
  if (incoming.failed) question?.reject(new Error('the program could not answer'));
  else question?.resolve(incoming.value);
});

function ask(channel: string, ...args: unknown[]): unknown {
  const request = new XMLHttpRequest();
  request.open('POST', names.ask, false);
  request.send(JSON.stringify({ channel, args }));
  return (JSON.parse(request.responseText) as { value?: unknown }).value;
}

export const ipcRenderer: BridgeDoor['ipcRenderer'] = {
  sendSync: ask,
  // Told by the other way, it could arrive after a question that was asked later.
  send: ask,
  invoke: (channel, ...args) =>
    new Promise((resolve, reject) => {
      waiting.set(++asked, { resolve, reject });
      tell({ channel, args, question: asked });
    }),
  on: (channel, listener) => listeners.set(channel, (listeners.get(channel) ?? new Set()).add(listener)),
};

export const contextBridge: BridgeDoor['contextBridge'] = {
  exposeInMainWorld: (name, api) =>
    void Object.defineProperty(globalThis, name, { value: Object.freeze(api) }),
};

// The program chooses the screen. Without one Chromium would wait for a choice that nobody can make.
const { mediaDevices } = navigator;
const capture = mediaDevices.getDisplayMedia.bind(mediaDevices);
mediaDevices.getDisplayMedia = async (wish) => {
  if (await ipcRenderer.invoke('chromium:capture')) return capture(wish);
  throw new DOMException('no screen was chosen', 'NotAllowedError');
};

// What Electron learns from the system, this page tells.
addEventListener('focus', () => tell({ focus: true }));
addEventListener('blur', () => tell({ focus: false }));
matchMedia('(prefers-color-scheme: dark)').addEventListener('change', ({ matches }) =>
  tell({ dark: matches }),
);
let used = 0;
for (const input of ['pointermove', 'pointerdown', 'keydown', 'wheel'])
  addEventListener(
    input,
    () => {
      if (Date.now() - used < 1000) return;
      used = Date.now();
      tell({ used: true });
    },
    { capture: true, passive: true },
  );

// The program is asked whether the window may close.
addEventListener('beforeunload', (event) => event.preventDefault());
// Chromium shows no menus of the program: their keys are the only way to what stands there, as to "Quit".
// Its own keys do not belong into a program's window: reloading would look like a wish to close.
const BROWSER_KEYS = /^(F5|F12|Ctrl\+(R|P|S|U|Shift\+[RIJC]))$/;
addEventListener(
  'keydown',
  (event) => {
    const { key, altKey, shiftKey } = event;
    const command = (event.ctrlKey || event.metaKey) && !altKey && key.length === 1;
    const pressed = `${command ? 'Ctrl+' : ''}${command && shiftKey ? 'Shift+' : ''}${command ? key.toUpperCase() : key}`;
    if (BROWSER_KEYS.test(pressed) || (command && ask('chromium:key', pressed))) event.preventDefault();
  },
  true,
);
// The same holds for its menu, unless there is something to copy or a place to write.
addEventListener('contextmenu', (event) => {
  const { target } = event;
  const writes =
    target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea'));
  if (!writes && getSelection()?.isCollapsed !== false) event.preventDefault();
});
