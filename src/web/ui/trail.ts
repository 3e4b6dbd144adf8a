/**
 * The page's entries in the browser's history: one for the open conversation on a narrow window, one for each
 * layer, so that the back button closes them one by one.
 *
 * A step back that the page takes ends only after the turn, and an entry pushed before its notice would be left
 * above the place where the step lands. So nothing here steps or pushes on the spot: callers say which entries
 * should stand, and `settle` brings the history there, with closings of one turn gathered into one step.
 */
import type { Route } from '../../shared/contract/ids.ts';

export type TrailEntry =
  { readonly xavoChat: Route } | { readonly xavoLayer: number } | { readonly xavoStep: number };

/** Where in the page's own line of entries a history state stands. */
const PLACE = 'xavoAt';

const entries: TrailEntry[] = [];
/** The place under the first of our entries, and the place where the history stands. */
let base = 0;
let here = 0;
/** Entries that the browser refused (a sandboxed page): they must not be stepped back over. */
let refused = 0;
/**
 * A step of the page's own is under way, and the next notice is its. That may take seconds on a busy device: given up
 * meanwhile it would count as the person's, and close what they have just opened.
 */
let busy = false;
let goBack: () => boolean = () => false;

/** Undefined for an entry that the page did not make. */
const placeOf = (state: unknown): number | undefined => {
  const place = typeof state === 'object' && state !== null ? Reflect.get(state, PLACE) : undefined;
  return typeof place === 'number' ? place : undefined;
};

/** Gives the entry where the history stands its place, and keeps no fragment in its address. */
function mark(place: number): void {
  try {
    history.replaceState({ ...history.state, [PLACE]: place }, '', location.pathname + location.search);
  } catch {
    // A sandboxed page has one entry and no way back.
  }
}

/** `back` closes one thing for the person's own step back, or nothing: then the entry it used up returns. */
export function startTrail(back: () => boolean): void {
  goBack = back;
  base = here = placeOf(history.state) ?? 0;
  mark(here);
  addEventListener('popstate', ({ state }) => {
    const place = placeOf(state);
    if (place !== undefined) arrived(place);
    else strayed();
  });
}

/**
 * Something was written into the address of the open page: the browser went on to an entry of its own. What it says
 * is read by whom it concerns ("hashchange"); here it is left again.
 */
function strayed(): void {
  here++;
  mark(here);
  settle();
}

export function pushEntry(entry: TrailEntry): void {
  entries.push(entry);
  settle();
}

/** An entry that is not on the trail any more is ignored. */
export function dropEntry(entry: TrailEntry): void {
  const index = entries.indexOf(entry);
  if (index < 0) return;
  entries.splice(index, 1);
  refused = Math.min(refused, entries.length);
  queueMicrotask(settle);
}

function arrived(place: number): void {
  const steps = busy ? 0 : here - place;
  here = place;
  base = Math.min(base, place);
  busy = true;
  for (let i = 0; i < steps && goBack(); i++);
  busy = false;
  settle();
}

function settle(): void {
  if (busy) return;
  const wanted = base + entries.length - refused;
  while (here < wanted) {
    try {
      history.pushState({ ...entries[here - base], [PLACE]: here + 1 }, '');
      here++;
    } catch {
      refused += wanted - here;
      return;
    }
  }
  // Also after the browser's forward button: there is nothing to reopen.
  if (here > wanted) {
    busy = true;
    try {
      history.go(wanted - here);
    } catch {
      busy = false;
      base += here - wanted;
    }
  }
}
