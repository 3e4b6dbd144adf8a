/** One call, from the tap or the first signal until its screen has left. */
import type { Route } from '../../../shared/contract/ids.ts';
import type { CallResult, Candidate } from '../../../shared/contract/payloads.ts';
import type { CallEngine, Facing } from './engine.ts';
import type { ScreenShare, Sharing } from './sharing.ts';
import type { SignalOf } from './signals.ts';
import { Timers } from './timers.ts';

/** Calling, ringing here, answered but not connected, talking, over (the screen still says why). */
type Phase = 'out' | 'in' | 'connecting' | 'talking' | 'ended';

/** What is told when a call begins. */
interface Beginning {
  readonly route: Route;
  readonly cid: string;
  /** "out" for the caller. */
  readonly dir: 'out' | 'in';
  /** A voice call, as offered. */
  readonly audioOnly: boolean;
  readonly startedAt: number;
  /** Which of my devices this is, for a call that rings on all of them. */
  readonly by?: string;
}

export interface CallState extends Beginning {
  readonly timers: Timers;
  phase: Phase;
  /** What the screen says of the call; null while it tells the time instead. */
  status: string | null;
  /** A video call answered with the voice only: my camera stays off, their picture still comes. */
  voiceOnly: boolean;
  /** What is answered while it rings here: each repeat takes its place. */
  offer: SignalOf<'offer'> | null;
  /** When my first offer left, and when the talk began; 0 before. */
  sentAt: number;
  since: number;
  /** When the other side last said anything. */
  heardAt: number;
  result: CallResult | null;
  /** The list of calls has its entry, or must not have one from this device. */
  logged: boolean;
  /** Another device of mine answered too. */
  taken: boolean;
  /** It answers itself: nothing rings. */
  silent: boolean;

  eng: CallEngine | null;
  servers: Promise<RTCIceServer[]> | null;
  /** One of them relays: its candidates are the ones that surely reach the other side. */
  turn: boolean;
  peerV2: boolean;
  /** Which of their devices answered first, where it says so: the others are not heard. */
  partner: string;
  /** My description has left: what is found from now on follows it. */
  described: boolean;
  /** Their description is applied: the engine takes their candidates. */
  remoteSet: boolean;
  /** Candidates of mine that wait to leave, and of theirs that wait for their description. */
  iceOut: Candidate[];
  iceIn: Candidate[];
  /** My candidates that reach beyond this network, since my last description; `at` is when the last one came. */
  far: { direct: number; relay: number; at: number };
  gatherDone: boolean;

  /** The engine's last word on the connection. */
  conn: string;
  /** When the connection was lost; 0 while it stands. */
  lostAt: number;
  /** Number and time of my last re-offer. */
  gen: number;
  restartAt: number;
  restarting: boolean;
  triedAgain: boolean;
  /** Their re-offers, answered one after another. */
  chain: Promise<void>;

  muted: boolean;
  camOff: boolean;
  /** The sound comes from the phone's loudspeaker. */
  speaker: boolean;
  facing: Facing;
  /** The phone app is out of sight, where its camera pauses. */
  away: boolean;
  /** Their last word on their picture; null before there was one. */
  remoteCam: boolean | null;

  /** The call's screen, made small or not, and whether my picture is the big one. */
  node: HTMLElement | null;
  min: boolean;
  swapped: boolean;

  /** Where screens can be shared. */
  share: ScreenShare | null;
  sharing: Sharing | null;
  /** Their screen comes in place of their camera. */
  remoteScreen: boolean;
  drawing: boolean;
}

export function newCall(beginning: Beginning): CallState {
  return {
    ...beginning,
    timers: new Timers(),
    phase: beginning.dir,
    status: null,
    voiceOnly: false,
    offer: null,
    sentAt: 0,
    since: 0,
    heardAt: beginning.startedAt,
    result: null,
    logged: false,
    taken: false,
    silent: false,
    eng: null,
    servers: null,
    turn: false,
    peerV2: false,
    partner: '',
    described: false,
    remoteSet: false,
    iceOut: [],
    iceIn: [],
    far: { direct: 0, relay: 0, at: 0 },
    gatherDone: false,
    conn: '',
    lostAt: 0,
    gen: 0,
    restartAt: 0,
    restarting: false,
    triedAgain: false,
    chain: Promise.resolve(),
    muted: false,
    camOff: false,
    speaker: false,
    facing: 'user',
    away: false,
    remoteCam: null,
    node: null,
    min: false,
    swapped: false,
    share: null,
    sharing: null,
    remoteScreen: false,
    drawing: false,
  };
}

/** A call in which my camera has a part. */
export const filmed = ({ audioOnly, voiceOnly }: CallState): boolean => !audioOnly && !voiceOnly;

/**
 * Another device of mine answered at the same moment, and the caller takes one of us. Until it is this one, nothing is
 * said that could end or disturb the other's talk.
 */
export const isSpare = ({ taken, phase }: CallState): boolean => taken && phase === 'connecting';

/**
 * Whether a step that waited still belongs to the call: it has the same engine, and a phase in which the step makes
 * sense. Asked after every wait and in every timer.
 */
export const still = (call: CallState, eng: CallEngine | null, ...phases: Phase[]): boolean =>
  call.eng === eng && phases.includes(call.phase);
