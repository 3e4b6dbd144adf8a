/** What carries the voice and the picture of a call: the page's own engine, or the one of the phone app around it. */
import type { Candidate, Description } from '../../../shared/contract/payloads.ts';

export interface Media {
  /** There is at least a microphone. */
  ok: boolean;
  /** My camera's picture goes. */
  video: boolean;
  /** The system refused the camera. */
  denied?: boolean;
  /** The camera that films me, where the engine chose it. */
  facing?: Facing;
}

export type Kind = 'audio' | 'video';

/** What an engine tells; its listener passes over an engine that is no longer the call's. */
export interface EngineEvents {
  /** A way to reach me was found; null when no more will come. */
  ice(candidate: Candidate | null): void;
  /** The standard word for how the connection is. */
  state(state: string): void;
  /** The other side hung up, and said so directly. */
  bye(): void;
  /** Their sound or picture came, went or changed. */
  theirs(): void;
  /** My microphone or camera stopped by itself: it was unplugged, or may not be used any more. */
  stopped(kind: Kind): void;
  /** The phone app moved the sound to its loudspeaker, or away from it. */
  speaker(on: boolean): void;
  /** The phone app ended the call by itself. */
  ended(): void;
}

interface Engine {
  media(camera: boolean): Promise<Media>;
  open(servers: readonly RTCIceServer[], caller: boolean): Promise<boolean>;
  /** Makes my offer; with `restart` it looks for new ways. Fails by throwing, as the next two do. */
  offer(restart?: boolean): Promise<void>;
  /** Takes their offer and makes my answer. */
  answer(theirs: Description): Promise<void>;
  /** Takes their answer. */
  remote(theirs: Description): Promise<void>;
  /** My description with the candidates found so far. */
  local(): Promise<Description | null>;
  addIce(candidates: readonly Candidate[]): void;
  setMuted(on: boolean): void;
  setCam(on: boolean): void;
  /** My camera's picture is live. */
  hasVideo(): boolean;
  /** Their picture comes. */
  seesThem(): boolean;
  bye(): void;
  close(): void;
}

export interface WebEngine extends Engine {
  readonly native: false;
  readonly pc: RTCPeerConnection | null;
  /** My microphone and camera. */
  readonly stream: MediaStream | null;
  /** Their sound and picture. */
  theirs: MediaStream | null;
  /** Carries what belongs to a shared screen; null where none can be shared. */
  readonly dc: RTCDataChannel | null;
  /** The part of the connection that carries sound or pictures, both ways. */
  way(kind: Kind): RTCRtpTransceiver | null;
  /** Takes a microphone or camera in place of the one before it. */
  use(track: MediaStreamTrack): void;
}

export type Facing = 'user' | 'environment';

export interface PhoneEngine extends Engine {
  readonly native: true;
  /** Tells this engine's messages from those of earlier calls. */
  readonly g: number;
  setSpeaker(on: boolean): void;
  /** Turns to the other camera, and tells which; null when it could not. */
  flip(): Promise<Facing | null>;
  /** How the call is after the app was away; null when nothing is known. */
  sync(): Promise<{ active: boolean; state: string } | null>;
  /** A message to the phone app that needs no answer. */
  tell(op: string, more?: Readonly<Record<string, unknown>>): void;
  /** An event of the phone app. */
  hear(event: unknown): void;
}

export type CallEngine = WebEngine | PhoneEngine;
