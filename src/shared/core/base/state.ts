import type { Me } from '../../contract/records.ts';
import type { CoreState, Runtime } from './context.ts';
import { Conversations } from './conversations.ts';

export function freshMe(): Me {
  return {
    name: '',
    psm: '',
    music: '',
    status: 'online',
    face: null,
    avatar: 'xavo',
    font: null,
    rr: true,
    ls: true,
    inviteUntil: 0,
    life: 48,
  };
}

/** An account that has seen nothing yet. */
export function freshState(): CoreState {
  return {
    me: freshMe(),
    contacts: new Map(),
    groups: new Map(),
    convs: new Conversations(),
    chats: new Map(),
    fx: new Map(),
    ghosts: new Map(),
    past: new Set(),
    meteors: new Map(),
    myMeteors: [],
    clock: { skew: 0, floor: 0 },
    cursor: 0,
    outbox: [],
    read: false,
    body: [],
    owed: false,
    times: new Map(),
    told: 0,
    early: [],
    removed: new Map(),
    shares: [],
    left: new Map(),
    typing: new Map(),
    locations: new Map(),
  };
}

export function freshRuntime(resting = false): Runtime {
  return {
    visible: true,
    started: false,
    stopped: false,
    restoring: false,
    known: false,
    measured: undefined,
    syncing: false,
    syncAgain: false,
    behind: false,
    unstored: false,
    news: null,
    autoAway: false,
    presenceReady: false,
    watchedAt: 0,
    focusRoute: null,
    saidAt: 0,
    outbox: { resting, on: false, since: 0, run: 0, again: false, unstored: false },
    fetches: new Map(),
    cut: [],
    receipts: new Map(),
  };
}
