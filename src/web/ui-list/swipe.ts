/** Sliding a row of the conversations aside with a finger, to the buttons that lie beneath it. */
import type { Route } from '../../shared/contract/ids.ts';
import { rtl } from '../../shared/i18n/index.ts';
import { App, el, haptic, hit, html, type Markup, qs, qsa, swallowTap } from '../ui/index.ts';

/** How far a row opens: two buttons. */
const BTN_W = 156;
/** The finger's way until it is clear that it slides, or that it scrolls. */
const SLIDES = 12;
const SCROLLS = 10;
/** Let go beyond this, a row opens. */
const FAR = 70;
/** An open row gives way more slowly, and then no further. */
const GIVES = 0.3;
const MOST = BTN_W + 40;

/** The row is back in its place; its buttons go. */
const CLOSE_MS = 300;
/** An opened row has come to rest: the list may be drawn again. */
const REST_MS = 350;

/** The start and the end of a line, which change places in languages written from the right. */
type Side = 's' | 'e';

/** What a finger makes of a row. Lengths go by the screen: to the right is above 0, in every language. */
export type Slide =
  | { is: 'undecided' }
  /** It scrolls the list. */
  | { is: 'over' }
  | {
      is: 'sliding';
      /** Where the row stands. */
      x: number;
      /** Where it comes to rest when let go. */
      rest: number;
      /** Where buttons lie bare. */
      side: Side;
    };

/** `from` is where the row stood; the finger has gone `dx` and `dy` since, and may be `sliding` already. */
export function slide(from: number, dx: number, dy: number, toLeft: boolean, sliding = false): Slide {
  if (!sliding) {
    if (Math.abs(dy) > SCROLLS && Math.abs(dy) > Math.abs(dx)) return { is: 'over' };
    if (Math.abs(dx) < SLIDES) return { is: 'undecided' };
  }
  const way = from + dx;
  const sign = Math.sign(way);
  const far = Math.abs(way);
  return {
    is: 'sliding',
    x: sign * Math.min(MOST, Math.min(far, BTN_W) + GIVES * Math.max(0, far - BTN_W)),
    rest: far > FAR ? sign * BTN_W : 0,
    side: way > 0 === toLeft ? 'e' : 's',
  };
}

interface SwipeOptions {
  /** Whether rows slide now. */
  may(): boolean;
  /** The buttons beneath a row. */
  buttons(route: Route): Record<Side, Markup>;
  /** One of them was pressed. */
  press(route: Route, button: HTMLElement): void;
  /** Draws the list, which had to wait for a row. */
  redraw(): void;
}

export interface Swipe {
  /** A row slides or has just come to rest, and nothing may be drawn anew: `redraw` comes afterwards. */
  busy(): boolean;
  /** Closes the row that stands open; false when none does. */
  close(): boolean;
  /** To be called after each drawing: what is the open row now takes its place. */
  drawn(): void;
}

/** The finger on the list. Rows are known by their route: outside its touch they may be drawn anew at any time. */
interface Finger {
  id: number;
  /** Null once it does something else than to slide a row. */
  route: Route | null;
  x: number;
  y: number;
  from: number;
  slid?: Extract<Slide, { is: 'sliding' }>;
}

/** The one row that stands open. */
interface Open {
  route: Route;
  x: number;
  side: Side;
}

export function enableSwipe(list: HTMLElement, { may, buttons, press, redraw }: SwipeOptions): Swipe {
  let open: Open | undefined;
  let finger: Finger | undefined;
  let resting: ReturnType<typeof setTimeout> | undefined;
  let waiting = false;
  let drawing = 0;

  /** Puts a row where it belongs, its buttons beneath it; gives its line, or null when it is not listed. */
  const place = (route: Route, x: number): HTMLElement | null => {
    const row = qs(`.slide > [data-route="${route}"]`, list);
    const line = row?.parentElement;
    if (!row || !line) return null;
    if (!line.classList.contains('open')) {
      line.classList.add('open');
      const { s, e } = buttons(route);
      row.before(el(html`<div class="slide-b s">${s}</div>`), el(html`<div class="slide-b e">${e}</div>`));
    }
    row.style.transform = x ? `translateX(${x}px)` : '';
    return line;
  };
  /** The row comes to rest. Only buttons that lie bare can be reached by keyboard and screen reader. */
  const rest = (line: HTMLElement, bare?: Side) => {
    line.classList.remove('drag');
    for (const beneath of qsa('.slide-b', line)) beneath.inert = !(bare && beneath.classList.contains(bare));
  };
  const stand = ({ route, x, side }: Open): boolean => {
    const line = place(route, x);
    if (line) rest(line, side);
    return line !== null;
  };
  const shut = (route: Route) => {
    const line = place(route, 0);
    if (!line) return;
    rest(line);
    setTimeout(() => {
      // It may be on its way again.
      if ((line.lastElementChild as HTMLElement).style.transform) return;
      line.classList.remove('open');
      for (const beneath of qsa('.slide-b', line)) beneath.remove();
    }, CLOSE_MS);
  };
  const close = () => {
    const was = open;
    open = undefined;
    if (was) shut(was.route);
    return was !== undefined;
  };

  const move = (event: PointerEvent) => {
    if (!finger?.route || event.pointerId !== finger.id) return;
    const { x, y, from, route, slid } = finger;
    const next = slide(from, event.clientX - x, event.clientY - y, rtl, slid !== undefined);
    if (next.is === 'undecided') return;
    // A held row has opened its menu by now.
    if (next.is === 'over' || (!slid && App.hasLayers())) {
      finger.route = null;
      return;
    }
    const line = place(route, next.x);
    if (!slid) line?.classList.add('drag');
    finger.slid = next;
  };
  const lift = (event: PointerEvent) => {
    if (!finger || event.pointerId !== finger.id) return;
    const { route, slid } = finger;
    finger = undefined;
    for (const [name, listener] of listeners) removeEventListener(name, listener);
    if (!route || !slid) return;
    resting = setTimeout(() => {
      resting = undefined;
      if (waiting) redraw();
    }, REST_MS);
    swallowTap();
    open = slid.rest ? { route, x: slid.rest, side: slid.side } : undefined;
    if (open) {
      stand(open);
      haptic('selection');
    } else shut(route);
  };
  const listeners = [
    ['pointermove', move],
    ['pointerup', lift],
    ['pointercancel', lift],
  ] as const;

  list.addEventListener('pointerdown', (event) => {
    if (event.pointerType === 'mouse' || !event.isPrimary) return;
    const beneath = hit(event, '.slide-b');
    const route = (hit(event, '.slide > [data-route]')?.dataset.route ?? null) as Route | null;
    if (!beneath && open && open.route !== route) {
      close();
      if (route) swallowTap();
    }
    const { pointerId: id, clientX: x, clientY: y } = event;
    finger = { id, x, y, route: may() ? route : null, from: open?.route === route ? (open?.x ?? 0) : 0 };
    for (const [name, listener] of listeners) addEventListener(name, listener);
  });
  // A browser takes a quick slide for one that still rolls on, and the next tap for its end.
  list.addEventListener('touchmove', (event) => finger?.slid && event.cancelable && event.preventDefault(), {
    passive: false,
  });
  list.addEventListener('click', (event) => {
    const button = hit(event, '.slide-b button');
    const route = open?.route;
    if (!button || !route) return;
    close();
    press(route, button);
  });
  list.addEventListener('scroll', () => drawing || close(), { passive: true });

  return {
    busy() {
      waiting = finger?.slid !== undefined || resting !== undefined;
      return waiting;
    },
    close,
    drawn() {
      if (!open) return;
      if (!stand(open)) open = undefined;
      // The browser may scroll by itself, to hold what is being read where it was.
      drawing++;
      requestAnimationFrame(() => requestAnimationFrame(() => drawing--));
    },
  };
}
