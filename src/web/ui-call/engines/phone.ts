/** The phone app's own engine: it holds microphone, camera and connection, and draws both pictures behind the page. */
import type { Candidate, Description } from '../../../shared/contract/payloads.ts';
import { type Fields, fields, str } from '../../../shared/values.ts';
import { api, phone } from '../../ui/index.ts';
import type { EngineEvents, Facing, Media, PhoneEngine } from '../base/engine.ts';
import { readCandidate } from '../base/signals.ts';

const facing = (value: unknown): Facing => (value === 'environment' ? 'environment' : 'user');

export class AppEngine implements PhoneEngine {
  readonly native = true;
  readonly g: number;
  readonly #events: EngineEvents;
  readonly #video: boolean;
  #mine = false;
  #theirs = false;
  #saidBye = false;
  #closed = false;

  /** `video`: the call was offered with pictures. */
  constructor(events: EngineEvents, video: boolean, g: number) {
    this.#events = events;
    this.#video = video;
    this.g = g;
  }

  async #ask(op: string, more: Fields = {}): Promise<Fields> {
    return fields(await api('nrtc', { ...more, op, g: this.g })) ?? {};
  }

  async #must(op: string, more: Fields = {}): Promise<void> {
    if ((await this.#ask(op, more)).ok !== true) throw new Error(`the phone app's engine refused "${op}"`);
  }

  tell(op: string, more: Fields = {}): void {
    try {
      phone()?.post('rtc', { ...more, op, g: this.g });
    } catch {
      // An app that can't take the message does without it.
    }
  }

  async media(camera: boolean): Promise<Media> {
    const answer = await this.#ask('media', { cam: camera, stage: this.#video });
    if (this.#closed) return { ok: false, video: false };
    const ok = answer.ok === true;
    this.#mine = ok && answer.video === true;
    return {
      ok,
      video: this.#mine,
      denied: answer.denied === true,
      ...(answer.facing !== undefined && { facing: facing(answer.facing) }),
    };
  }

  async open(servers: readonly RTCIceServer[], caller: boolean): Promise<boolean> {
    return (await this.#ask('open', { servers, video: this.#video, caller })).ok === true;
  }

  offer(restart = false): Promise<void> {
    return this.#must('offer', { restart });
  }

  answer(sdp: Description): Promise<void> {
    return this.#must('answer', { sdp });
  }

  remote(sdp: Description): Promise<void> {
    return this.#must('remote', { sdp });
  }

  async local(): Promise<Description | null> {
    const answer = await this.#ask('local');
    const mine = answer.ok === true ? fields(answer.sdp) : null;
    const type = mine?.type === 'answer' ? 'answer' : 'offer';
    return mine && typeof mine.sdp === 'string' ? { type, sdp: mine.sdp } : null;
  }

  async flip(): Promise<Facing | null> {
    const answer = await this.#ask('flip');
    return answer.ok === true ? facing(answer.facing) : null;
  }

  async sync(): Promise<{ active: boolean; state: string } | null> {
    const answer = await this.#ask('state');
    return answer.ok === true ? { active: answer.active === true, state: str(answer.state) } : null;
  }

  addIce(c: readonly Candidate[]): void {
    this.tell('ice', { c });
  }

  setMuted(on: boolean): void {
    this.tell('mute', { on });
  }

  setCam(on: boolean): void {
    this.tell('cam', { on });
  }

  setSpeaker(on: boolean): void {
    this.tell('speaker', { on });
  }

  hasVideo(): boolean {
    return this.#mine;
  }

  seesThem(): boolean {
    return this.#theirs;
  }

  bye(): void {
    this.#saidBye = true;
  }

  close(): void {
    this.#closed = true;
    this.tell('close', { bye: this.#saidBye });
  }

  hear(event: unknown): void {
    const told = fields(event);
    if (!told || told.g !== this.g || this.#closed) return;
    const events = this.#events;
    switch (told.ev) {
      case 'ice':
        for (const candidate of readCandidate(told.c)) events.ice(candidate);
        break;
      case 'gathered':
        events.ice(null);
        break;
      case 'state':
        events.state(str(told.state));
        break;
      case 'video':
        this.#theirs = told.on === true;
        events.theirs();
        break;
      case 'bye':
        events.bye();
        break;
      case 'route':
        events.speaker(told.speaker === true);
        break;
      case 'ended':
        events.ended();
        break;
    }
  }
}
