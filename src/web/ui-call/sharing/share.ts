/** One call in which a screen can take the place of a camera, and both sides draw on it. */
import type { DeskType } from '../../../shared/contract/host.ts';
import { type Fields, fields } from '../../../shared/values.ts';
import { COLORS } from '../../ink/colours.ts';
import type { InkMessage } from '../../ink/message.ts';
import { App, api, haptic } from '../../ui/index.ts';
import type { Cx, send } from '../base/context.ts';
import type { ScreenShare, Sharing } from '../base/sharing.ts';
import type { CallState, filmed } from '../base/state.ts';
import type { tellCam } from '../flow/talk.ts';
import type { glide, layoutPics, picture, setBare } from '../screen/layout.ts';
import { captureScreen, chooseScreen, put, tune } from './capture.ts';
import { openSurface, paintColors, type Surface } from './surface.ts';
import { type Zoom, zoomable } from './zoom.ts';

/**
 * What the call itself does, handed over when this code has come: modules that both import would become files of
 * their own, which every page fetches.
 */
export interface Hands {
  send: typeof send;
  filmed: typeof filmed;
  tellCam: typeof tellCam;
  glide: typeof glide;
  layoutPics: typeof layoutPics;
  picture: typeof picture;
  setBare: typeof setBare;
}

type ScreenMessage = { t: 'screen'; on: boolean; burned?: boolean };

const halt = (stream: MediaStream): void => {
  for (const track of stream.getTracks()) track.stop();
};

const desk = (type: DeskType, data: Record<string, unknown>): void => void api('desk', { type, data });

export class CallShare implements ScreenShare {
  readonly #cx: Cx;
  readonly #hands: Hands;
  readonly #call: CallState;
  /** Whether screens can be shared; pictures of a call are made without. */
  readonly #switched: boolean;
  #open = false;
  #starting = false;
  /** Their lines are in their picture. */
  #burned = false;
  #color = '';
  #surface: Surface | null = null;
  #zoom: Zoom | null = null;
  /** What was said on the channel, for pictures of a call. */
  readonly sent: object[] = [];

  constructor(cx: Cx, hands: Hands, call: CallState, switched: boolean) {
    this.#cx = cx;
    this.#hands = hands;
    this.#call = call;
    this.#switched = switched;
    const dc = call.eng?.native === false ? call.eng.dc : null;
    if (!dc) return;
    const ours = () => call.eng?.native === false && call.eng.dc === dc;
    dc.addEventListener('open', () => ours() && this.opened(true));
    dc.addEventListener('close', () => ours() && this.opened(false));
    dc.addEventListener('message', ({ data }) => ours() && this.hear(data));
    if (dc.readyState === 'open') this.opened(true);
  }

  // The channel

  opened(on: boolean): void {
    const { sharing, drawing } = this.#call;
    if (!on && drawing) this.#draw(false);
    this.#open = on;
    if (on && sharing) this.#say({ t: 'screen', on: true, burned: sharing.burned });
    this.#cx.view.draw(this.#call);
  }

  #say(message: InkMessage | ScreenMessage): void {
    if (globalThis.XAVO_DEMO_FX) this.sent.push(message);
    const { eng } = this.#call;
    if (!this.#open || eng?.native !== false) return;
    try {
      eng.dc?.send(JSON.stringify(message));
    } catch {
      // A line that is lost on the way ends by itself there.
    }
  }

  hear(text: unknown): void {
    let said: Fields | null = null;
    try {
      said = fields(JSON.parse(String(text)));
    } catch {
      // Nothing of ours.
    }
    if (said?.t === 'screen') this.theirs(said.on !== false, said.burned === true);
    else if (said?.t === 'ink') this.#take(said);
  }

  #take(line: Fields): void {
    const { sharing, remoteScreen } = this.#call;
    if (!sharing && (!remoteScreen || this.#burned)) return;
    this.#ink()?.take(line);
    if (sharing?.overlay) desk('inkIn', line);
  }

  signal(on: boolean, burned: boolean): void {
    if (this.#switched) this.theirs(on, burned);
  }

  // My screen

  get canShare(): boolean {
    const { phase, eng } = this.#call;
    if (
      !this.#switched ||
      phase !== 'talking' ||
      !this.#hands.filmed(this.#call) ||
      !this.#sender ||
      eng?.native
    )
      return false;
    return App.desktop || (!App.touch && 'getDisplayMedia' in navigator.mediaDevices);
  }

  /** What sends my picture. */
  get #sender(): RTCRtpSender | null {
    const { eng } = this.#call;
    const way = eng?.native === false ? eng.way('video') : null;
    return way?.direction.includes('send') ? way.sender : null;
  }

  toggleShare(): void {
    if (this.#call.sharing) this.stop();
    else if (this.canShare && !this.#starting) {
      this.#starting = true;
      void this.#start().finally(() => {
        this.#starting = false;
      });
    }
  }

  async #start(): Promise<void> {
    const call = this.#call;
    const { eng } = call;
    const sender = this.#sender;
    const talks = () => call.eng === eng && call.phase === 'talking';
    const overlay = App.desktop;
    let display = '';
    // In a browser nothing may come between the tap and the browser's own question.
    if (overlay) {
      const screen = await chooseScreen();
      if (!screen || !talks()) return;
      display = screen.display ?? '';
      await api('desk', { type: 'screenPick', data: { id: screen.id } });
    }
    const stream = await captureScreen();
    const [track] = stream?.getVideoTracks() ?? [];
    if (!stream) return;
    if (!track || !sender || !talks()) return halt(stream);
    track.contentHint = 'detail';
    const sent = await put(sender, track);
    // It may have ended by the system's own button meanwhile.
    if (!sent || !talks() || track.readyState === 'ended') {
      halt(stream);
      if (sent && talks()) this.#backToCamera();
      return;
    }
    track.addEventListener('ended', () => call.sharing?.track === track && this.stop());
    tune(sender, true).catch(() => {});
    this.#begin({ stream, track, overlay, burned: overlay && App.S?.platform === 'linux' }, display);
  }

  #begin(sharing: Sharing, display: string): void {
    const call = this.#call;
    const { burned } = sharing;
    call.sharing = sharing;
    this.#color ||= COLORS[0];
    call.node?.classList.add('sharing');
    this.#cx.view.mine(call);
    this.#ink();
    this.#say({ t: 'screen', on: true, burned });
    this.#hands.send(this.#cx, call.route, { cid: call.cid, kind: 'screen', on: true, burned });
    this.#hands.tellCam(this.#cx, call);
    if (sharing.overlay) desk('inkOverlay', { on: true, display, color: this.#color });
    haptic('success');
    this.#paint();
  }

  /** Quietly when the call has ended: nobody has to be told. */
  stop(quiet = false): void {
    const call = this.#call;
    const { sharing } = call;
    if (!sharing) return;
    call.sharing = null;
    if (sharing.overlay) desk('inkOverlay', { on: false });
    halt(sharing.stream);
    call.node?.classList.remove('sharing');
    this.#handOff();
    if (!quiet) {
      this.#say({ t: 'screen', on: false });
      this.#hands.send(this.#cx, call.route, { cid: call.cid, kind: 'screen', on: false });
      this.#backToCamera();
      if (call.swapped) this.#hands.layoutPics(call, false);
      this.#cx.view.mine(call);
      this.#hands.tellCam(this.#cx, call);
    }
    if (!call.remoteScreen) this.#noInk();
    if (!quiet) this.#paint();
  }

  #backToCamera(): void {
    const { eng } = this.#call;
    const sender = this.#sender;
    if (!sender || eng?.native !== false) return;
    const camera = eng.stream?.getVideoTracks().find(({ readyState }) => readyState === 'live');
    void put(sender, camera ?? null);
    tune(sender, false).catch(() => {});
  }

  // Their screen

  theirs(on: boolean, burned: boolean): void {
    const call = this.#call;
    const { node } = call;
    if (!node || call.audioOnly || (call.remoteScreen === on && this.#burned === (on && burned))) return;
    call.remoteScreen = on;
    this.#burned = on && burned;
    node.classList.toggle('their-screen', on);
    const video = this.#hands.picture(call, 'kRemote');
    if (video)
      this.#zoom ??= zoomable(
        video,
        () => call.remoteScreen && !call.drawing && !call.swapped && call.phase === 'talking',
        () => this.#surface?.layer.start(),
      );
    this.#zoom?.reset();
    if (on) {
      this.#color ||= COLORS[1];
      if (call.swapped) this.#hands.layoutPics(call, false);
      this.#makeRoom();
      this.#ink();
    } else if (!call.sharing) {
      this.#handOff();
      this.#noInk();
    }
    this.#cx.view.theirs(call);
    this.#paint();
  }

  /** In an upright window their screen lies in the middle: my picture moves to the top. */
  #makeRoom(): void {
    const pip = this.#hands.picture(this.#call, 'kLocal');
    if (innerHeight <= innerWidth || !pip?.matches('.pip:not(.c-t)')) return;
    const before = pip.getBoundingClientRect();
    pip.classList.add('c-t');
    this.#hands.glide(pip, before, 420);
  }

  swap(): void {
    if (this.#call.drawing && !this.#call.sharing?.overlay) this.#draw(false);
    this.#zoom?.reset();
  }

  end(): void {
    this.stop(true);
    const { node } = this.#call;
    this.#call.remoteScreen = this.#burned = this.#open = false;
    node?.classList.remove('their-screen');
    this.#handOff();
    this.#noInk();
    this.#paintColors();
  }

  // The pen

  get canDraw(): boolean {
    return this.#open && (this.#call.sharing !== null || this.#call.remoteScreen);
  }

  toggleDraw(): void {
    this.#draw(!this.#call.drawing);
  }

  #draw(wanted: boolean): void {
    const call = this.#call;
    const on = wanted && this.canDraw;
    // On the screen itself, which is the desktop program's matter: it tells when the pen is taken.
    if (call.sharing?.overlay) {
      desk('inkDraw', { on });
      return;
    }
    const layer = this.#ink();
    if (on) {
      this.#hands.setBare(call, false);
      this.#zoom?.reset();
      const mine = call.sharing !== null;
      if (call.swapped !== mine) this.#hands.layoutPics(call, mine);
      layer?.setColor(this.#color);
    }
    layer?.input(on);
    this.#inking(on);
    haptic('selection');
  }

  #inking(on: boolean): void {
    this.#call.drawing = on;
    this.#call.node?.classList.toggle('inking', on);
    this.#paint();
  }

  /** What was drawn on is gone. */
  #handOff(): void {
    this.#surface?.layer.input(false);
    this.#call.drawing = false;
    this.#call.node?.classList.remove('inking');
  }

  /** The desktop program's windows over my screen say something. */
  overlay(event: Fields): void {
    if (!this.#call.sharing?.overlay) return;
    if (event.type === 'ink-stop') this.stop();
    else if (event.type === 'ink-draw') this.#inking(event.on === true);
    else if (event.type === 'ink-out' && fields(event.m)) {
      this.#say(event.m as InkMessage);
      this.#ink()?.take(event.m);
    }
  }

  #ink(): Surface['layer'] | undefined {
    this.#surface ??= openSurface(this.#call, this.#hands.picture, (message) => this.#say(message));
    this.#surface?.layer.setColor(this.#color);
    return this.#surface?.layer;
  }

  #noInk(): void {
    this.#surface?.remove();
    this.#surface = null;
  }

  #paint(): void {
    this.#cx.view.draw(this.#call);
    this.#paintColors();
  }

  #paintColors(): void {
    paintColors(this.#call, this.#color, (color) => {
      this.#color = color;
      this.#surface?.layer.setColor(color);
      if (this.#call.sharing?.overlay) desk('inkColor', { color });
      haptic('selection');
      this.#paint();
    });
  }
}
