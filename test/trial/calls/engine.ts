/** Call engines without sound or picture: two are connected once each has the other's latest description. */
import type { CallEngine, EngineEvents } from '../../../src/web/ui-call/base/engine.ts';
import { pause } from '../../support/wait.ts';
import type { Chance } from '../people.ts';
import type { Network } from './cloud.ts';

const LOST_MS = 5000;
const FAILED_MS = 20_000;
const GATHER_MS = 150;

export class Engines {
  readonly all: TrialEngine[] = [];

  constructor(readonly chance: Chance) {}

  make(network: Network, events: EngineEvents): CallEngine {
    const engine = new TrialEngine(this, network, events, this.all.length);
    this.all.push(engine);
    return engine as unknown as CallEngine;
  }

  /** Connections come and go with the networks. */
  check(): void {
    for (const engine of this.all) if (!engine.closed) engine.check();
  }
}

class TrialEngine {
  readonly native = false;
  closed = false;
  /** Microphone and perhaps camera are open. */
  captures = false;
  #camera = false;
  #peer: TrialEngine | null = null;
  /** Descriptions: this engine's number, a point, and how often it has looked for ways. */
  #offered = '';
  #mine = '';
  #theirs = '';
  #looked = 0;
  #state = 'new';
  #lostAt = 0;
  #networks = '';

  constructor(
    readonly engines: Engines,
    readonly network: Network,
    readonly events: EngineEvents,
    readonly n: number,
  ) {}

  async media(camera: boolean): Promise<{ ok: boolean; video: boolean }> {
    const { next } = this.engines.chance;
    // Now and then the system asks the person first.
    await pause(next() < 0.15 ? next() * 8000 : 30);
    const ok = next() > 0.03 && !this.closed;
    this.captures = ok;
    this.#camera = ok && camera;
    return { ok, video: this.#camera };
  }

  open = async (): Promise<boolean> => !this.closed;

  #look(): string {
    if (this.closed) throw new Error('closed');
    setTimeout(() => this.events.ice(null), GATHER_MS);
    return `${this.n}.${++this.#looked}`;
  }

  async offer(): Promise<void> {
    this.#offered = this.#look();
  }

  async answer({ sdp }: { sdp: string }): Promise<void> {
    this.#take(sdp);
    this.#mine = this.#look();
    this.#offered = '';
  }

  async remote({ sdp }: { sdp: string }): Promise<void> {
    if (!this.#offered) throw new Error('nothing was offered');
    this.#take(sdp);
    this.#mine = this.#offered;
    this.#offered = '';
  }

  #take(sdp: string): void {
    if (this.#peer && this.#peer !== this.#other(sdp)) throw new Error('somebody else');
    this.#theirs = sdp;
  }

  #other = (sdp: string): TrialEngine | undefined => this.engines.all[Number.parseInt(sdp, 10)];

  async local(): Promise<{ type: string; sdp: string } | null> {
    if (this.#offered) return { type: 'offer', sdp: this.#offered };
    return this.#mine ? { type: 'answer', sdp: this.#mine } : null;
  }

  check(): void {
    const other = this.#theirs ? this.#other(this.#theirs) : undefined;
    if (!other) return;
    const agreed = this.#theirs === other.#mine && other.#theirs === this.#mine;
    const networks = [this, other].map(({ network }) => `${network.name} ${network.address}`).join();
    const possible = !other.closed && this.network.on && other.network.on;
    if (possible && (agreed || networks === this.#networks)) {
      this.#lostAt = 0;
      if (agreed) this.#networks = networks;
      this.#peer = other;
      this.#become('connected');
      return;
    }
    this.#lostAt ||= Date.now();
    const lost = Date.now() - this.#lostAt;
    if (lost > FAILED_MS) this.#become('failed');
    else if (lost > LOST_MS && this.#state === 'connected') this.#become('disconnected');
  }

  #become(state: string): void {
    if (state === this.#state) return;
    this.#state = state;
    this.events.state(state);
  }

  addIce(): void {}
  setMuted(): void {}
  setCam(): void {}
  hasVideo = (): boolean => this.#camera;
  seesThem = (): boolean => this.#state === 'connected';

  bye(): void {
    const peer = this.#peer;
    if (this.#state === 'connected') setTimeout(() => peer?.closed === false && peer.events.bye(), 20);
  }

  close(): void {
    this.closed = true;
    this.captures = false;
  }
}
