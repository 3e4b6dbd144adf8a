/**
 * The stack of layers: sheets, action lists, dialogs and whatever a screen puts over the page. Back and Escape
 * close the top one; it holds the keyboard's focus and gives it back.
 */
import { App } from './app.ts';
import { qs, qsa } from './dom.ts';
import { dropEntry, pushEntry, type TrailEntry } from './trail.ts';

export interface Layer {
  readonly node: HTMLElement;
  readonly onClose?: () => void;
  /** Whether something in it would be lost, besides words typed into it. */
  readonly unsent?: () => boolean;
  readonly entry: TrailEntry;
  readonly uncover: () => void;
}

const LEAVE_MS = 380;
const stack: Layer[] = [];
let holds = 0;

/** Something that opens while a call fills the screen goes above the call. */
export function markOverCall(node: Element): void {
  node.classList.toggle('over-call', qs('.call:not(.min)') !== null);
}

/** Puts an element over the page. `onClose` runs once, however the layer closes. */
export function pushLayer(node: HTMLElement, onClose?: () => void, unsent?: () => boolean): Layer {
  markOverCall(node);
  node.classList.add('layer');
  document.body.append(node);
  const entry = { xavoLayer: stack.length + 1 };
  const layer: Layer = { node, onClose, unsent, entry, uncover: cover(node) };
  requestAnimationFrame(() =>
    requestAnimationFrame(() => {
      if (stack.includes(layer)) node.classList.add('show');
    }),
  );
  stack.push(layer);
  pushEntry(layer.entry);
  return layer;
}

/** Closes a layer, wherever it stands in the stack. Closing twice is harmless. */
export function popLayer(layer: Layer): void {
  const index = stack.indexOf(layer);
  if (index < 0) return;
  stack.splice(index, 1);
  layer.node.classList.remove('show');
  setTimeout(() => layer.node.remove(), LEAVE_MS);
  layer.uncover();
  dropEntry(layer.entry);
  try {
    layer.onClose?.();
  } catch (error) {
    console.error(error);
  }
  goOn();
}

export function closeTop(): boolean {
  const top = stack.at(-1);
  if (!top) return false;
  popLayer(top);
  return true;
}

export function hasLayers(): boolean {
  return stack.length > 0;
}

/** What was typed in order to find something is no work, and a slider is moved, not written. */
const TYPED = 'input:not([type="search"], [type="range"]), textarea, [contenteditable="true"]';

function hasWords(node: HTMLElement): boolean {
  return qsa(TYPED, node).some((field) =>
    field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement
      ? field.value.trim() !== field.defaultValue.trim()
      : field.textContent !== '',
  );
}

let waiting: (() => void) | undefined;

/**
 * Closes every layer and then goes elsewhere in the page. While one of them holds unsent work all stay as they
 * are, and `go` waits until that work is sent or given up. The last one to ask is the one that goes.
 */
export function leaveLayers(go: () => void): void {
  waiting = undefined;
  if (layersHeld() || stack.some(({ node, unsent }) => unsent?.() || hasWords(node))) {
    waiting = go;
    return;
  }
  for (const layer of [...stack].reverse()) popLayer(layer);
  go();
}

/** A layer may close only for the next one to take its place, in the same turn. */
function goOn(): void {
  if (waiting) setTimeout(() => waiting && leaveLayers(waiting));
}

/**
 * For a full screen outside the stack whose work must not be lost, such as the photo editor: until the returned
 * function is called, back and Escape close nothing beneath it.
 */
export function holdLayers(): () => void {
  holds++;
  let held = true;
  return () => {
    if (held) holds--;
    held = false;
    goOn();
  };
}

export function layersHeld(): boolean {
  return holds > 0;
}

// How many covers lie over an element. They may be taken off in any order.
const covers = new WeakMap<Element, number>();

/**
 * Gives `node`, a child of the body, the keyboard's focus and puts everything now in the page out of reach. The
 * returned function undoes both; the node is then done with.
 */
export function cover(node: HTMLElement): () => void {
  const before = document.activeElement;
  const beneath = [...document.body.children].filter(
    (child) => child !== node && !child.matches('script, .toasts'),
  );
  for (const child of beneath) {
    covers.set(child, (covers.get(child) ?? 0) + 1);
    child.toggleAttribute('inert', true);
  }
  if (!node.hasAttribute('tabindex')) node.tabIndex = -1;
  node.focus({ preventScroll: true });
  let on = true;
  return () => {
    if (!on) return;
    on = false;
    for (const child of beneath) {
      const left = (covers.get(child) ?? 1) - 1;
      covers.set(child, left);
      child.toggleAttribute('inert', left > 0);
    }
    const lost = node.contains(document.activeElement) || document.activeElement === document.body;
    // It is on its way out of the page, and stays out of reach whatever else is uncovered.
    covers.set(node, (covers.get(node) ?? 0) + 1);
    node.toggleAttribute('inert', true);
    if (lost && before instanceof HTMLElement && mayFocus(before)) before.focus({ preventScroll: true });
  };
}

/** On a touch screen a field that got the focus back would raise the keyboard. */
function mayFocus(element: HTMLElement): boolean {
  return element.isConnected && !(App.touch && element.matches('input, textarea, [contenteditable]'));
}
