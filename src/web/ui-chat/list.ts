/**
 * The message list. Elements keep their identity: each stands under its key with the signature it was built
 * from, is built again only when that changes, and is never moved otherwise. A playing clip, an open menu and
 * the reader's place depend on it.
 */
import { plural } from '../../shared/i18n/index.ts';
import { App, el, html, qs, tr } from '../ui/index.ts';
import { C, chatEl, msgsEl, openContact } from './conversation.ts';
import { hug } from './hug.ts';
import { type Item, items } from './items.ts';
import { msgNode } from './lines.ts';
import { canFarewell, farewell, keepZoneOnTop, settleFirst, showOutlines, syncZone } from './past.ts';
import { floatDays, noteBottom, paintDown, scrollBottom, stayAtBottom } from './scroll.ts';

/** The unread line comes to stand this far below the top of the conversation. */
const UNREAD_PX = 80;

export function paintMessages(): void {
  const { state, order } = C;
  const list = msgsEl();
  const box = qs('#msgsIn');
  if (!state || !list || !box) return;

  const first = C.firstPaint;
  const wasBottom = first || C.atBottom;
  const place = list.scrollTop;
  // The scroll height is a rounded number, and what is rounded away would add up.
  const height = box.getBoundingClientRect().height;

  const wanted = items(state.messages, {
    unreadFrom: C.unreadFrom,
    now: Date.now(),
    dark: App.dark,
    face: Boolean(App.S?.me.face),
  });
  const going = dropMissing(wanted);
  const came = build(wanted, box);
  hug(came.built);
  C.order = wanted.map(({ key }) => key);
  keepZoneOnTop(box);

  if (first) {
    C.firstPaint = false;
    const outlines = showOutlines(box);
    placeFirst(list);
    settleFirst(outlines);
  } else {
    if (came.mine) scrollBottom();
    else if (wasBottom && came.theirs) scrollBottom(true);
    else if (came.above || order[0] !== C.order[0])
      list.scrollTop = place + box.getBoundingClientRect().height - height;
    else if (came.theirs) {
      C.newBelow += came.theirs;
      paintDown();
    } else if (wasBottom) stayAtBottom();
    syncZone();
  }
  farewell(going);
  App.chat?.player?.repaint?.();
  floatDays(false);
}

/** Takes away what is no longer there, and answers what stays for a farewell. */
function dropMissing(wanted: readonly Item[]): HTMLElement[] {
  const keys = new Set(wanted.map(({ key }) => key));
  const going: HTMLElement[] = [];
  for (const [key, node] of C.nodes) {
    if (keys.has(key)) continue;
    C.nodes.delete(key);
    C.sigs.delete(key);
    // A label goes the way of the messages it stood for.
    const expired = node.dataset.id === undefined ? C.expiring.size > 0 : C.expiring.has(node.dataset.id);
    if (expired && canFarewell() && !C.firstPaint) {
      node.classList.add('leaving');
      going.push(node);
    } else node.remove();
  }
  C.expiring.clear();
  return going;
}

interface Came {
  built: HTMLElement[];
  /** Messages that joined at the end or in between, by whose they are. */
  mine: number;
  theirs: number;
  /** Older messages were loaded. */
  above: boolean;
}

/** Builds what is new or changed and puts it into its place. */
function build(wanted: readonly Item[], box: HTMLElement): Came {
  const came: Came = { built: [], mine: 0, theirs: 0, above: false };
  // What stands above every message that was there before has been loaded, not sent.
  const known = wanted.findIndex(({ kind, key }) => kind === 'message' && C.nodes.has(key));
  let next: Element | null = qs('#cTyping', box);
  for (let i = wanted.length - 1; i >= 0; i--) {
    const item = wanted[i] as Item;
    const old = C.nodes.get(item.key);
    let node = old;
    if (!node || C.sigs.get(item.key) !== item.sig) {
      const arrived = !old && !C.firstPaint && item.kind === 'message' && i > known;
      node = draw(item, arrived);
      old?.replaceWith(node);
      C.nodes.set(item.key, node);
      C.sigs.set(item.key, item.sig);
      came.built.push(node);
      if (arrived) came[item.message.mine ? 'mine' : 'theirs']++;
      else if (!old && item.kind === 'message') came.above = true;
    }
    if (!standsBefore(node, next, box)) box.insertBefore(node, next);
    next = node;
  }
  return came;
}

function draw(item: Item, arrived: boolean): HTMLElement {
  switch (item.kind) {
    case 'day':
      return el(html`<div class="day">${item.text}</div>`);
    case 'unread':
      return el(
        html`<div class="unread-sep">${plural('{n} unread message', '{n} unread messages', item.count).replace('{n}', String(item.count))}</div>`,
      );
    case 'message':
      return msgNode(item.message, item.join, arrived);
  }
}

/** Elements on their way out keep their places among the others. */
function standsBefore(node: Element, next: Element | null, box: Element): boolean {
  if (node.parentNode !== box) return false;
  let after = node.nextElementSibling;
  while (after && after !== next && after.classList.contains('leaving')) after = after.nextElementSibling;
  return after === next;
}

/** An opening begins at the first unread message, else at the newest one. */
function placeFirst(list: HTMLElement): void {
  const line = C.nodes.get('unread');
  const host = chatEl();
  if (!line || !host || C.focus) {
    scrollBottom();
    return;
  }
  list.scrollTop = line.getBoundingClientRect().top - host.getBoundingClientRect().top - UNREAD_PX;
  noteBottom();
}

/** The other side is typing. Only between two people. */
export function paintTyping(): void {
  const box = qs('#msgsIn');
  if (!box) return;
  const contact = openContact();
  const shown =
    contact !== null &&
    !contact.blocked &&
    !contact.pending &&
    (contact.typing || C.typingUntil > Date.now());
  const node = qs('#cTyping', box);
  if (shown === Boolean(node)) return;
  if (node) {
    node.remove();
    return;
  }
  box.append(
    el(
      html`<div class="typing-b" id="cTyping" role="img" aria-label="${tr('typing...')}"><i></i><i></i><i></i></div>`,
    ),
  );
  if (C.atBottom) scrollBottom(true);
}
