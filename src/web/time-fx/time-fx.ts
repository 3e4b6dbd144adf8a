/** The effects around a message's 48 hours, for the conversation: it asks `App.timeFx` for them. */
import { App } from '../ui/index.ts';
import { Edge } from './edge.ts';
import { ghostHTML } from './ghosts.ts';
import { Leaving } from './leaving.ts';
import { PastZone } from './past-zone.ts';
import { reduced } from './source.ts';

export function startTimeFx(): void {
  App.timeFx = { reduced, Leaving, PastZone, Edge, ghostHTML };
  App.fire('time-fx', {});
}
