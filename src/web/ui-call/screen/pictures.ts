/** What the two pictures of a call show, and that they keep playing. */
import { Devices } from '../../../renderer/devices.ts';
import { App, qs, qsa } from '../../ui/index.ts';
import { type CallState, filmed } from '../base/state.ts';
import { layoutPics, picture, setBare } from './layout.ts';
import { thru } from './place.ts';

const players = ({ node }: CallState): HTMLMediaElement[] =>
  node ? qsa<HTMLMediaElement>('video, audio', node) : [];

const play = (player: HTMLMediaElement): void => void player.play().catch(() => {});

/** A stream attached again starts afresh. */
function attach(player: HTMLMediaElement, stream: MediaStream | null): void {
  if (player.srcObject === stream) player.srcObject = null;
  player.srcObject = stream;
  play(player);
}

/** Some browsers never show a track that came into a stream already playing: the player starts afresh with it. */
function show(player: HTMLMediaElement | null, stream: MediaStream | null, kind: 'audio' | 'video'): void {
  const track = stream?.getTracks().findLast((one) => one.kind === kind);
  if (!player || !track || (player.srcObject === stream && player.dataset.track === track.id)) return;
  player.dataset.track = track.id;
  attach(player, stream);
}

/** Their sound and their picture, or their photo while no picture comes. */
export function paintPic(call: CallState): void {
  const { node, eng } = call;
  if (!node || !eng) return;
  if (!eng.native) {
    const sound = qs<HTMLMediaElement>('#kAudio', node);
    if (sound && !sound.srcObject) void Devices.speaker(sound, App.S?.me.devices);
    show(sound, eng.theirs, 'audio');
  }
  if (call.audioOnly) return;
  if (!eng.native) show(picture(call, 'kRemote'), eng.theirs, 'video');
  if (call.phase !== 'talking') return;
  const comes = call.remoteCam !== false && eng.seesThem();
  node.classList.toggle('no-pic', !comes);
  if (comes) return;
  setBare(call, false);
  if (call.swapped && !call.sharing) layoutPics(call, false);
}

/** My camera, or the screen that I share in its place. */
export function showLocal(call: CallState): void {
  const player = picture(call, 'kLocal');
  const { eng, sharing, facing } = call;
  if (!player || !eng) return;
  if (!eng.native) show(player, sharing?.stream ?? eng.stream, 'video');
  const films = filmed(call) && !call.camOff && eng.hasVideo();
  player.classList.toggle('on', sharing !== null || films);
  player.classList.toggle('screen-pic', sharing !== null);
  player.classList.toggle('back', !sharing && facing === 'environment');
  // Without my picture as the big one the screen would be empty.
  if (call.swapped && !sharing && !films) layoutPics(call, false);
  thru(call);
}

const LOOK_MS = 1200;
const BLACK_MS = 2500;
const PAUSE_MS = 120;

const alive = (call: CallState): boolean => call.node !== null && call.phase !== 'ended';

const live = (stream: MediaStream): MediaStreamTrack[] =>
  stream.getTracks().filter(({ readyState }) => readyState === 'live');

/**
 * The system pauses what plays when it moves the sound elsewhere, gives it to another program, or turns the screen off
 * and on; and now and then a picture that should play stays black.
 */
export function keepPlaying(call: CallState): void {
  const black = new Map<HTMLMediaElement, number>();
  for (const player of players(call))
    player.addEventListener('pause', () =>
      setTimeout(() => {
        if (alive(call) && player.srcObject && player.paused) play(player);
      }, PAUSE_MS),
    );
  call.timers.every('watch', LOOK_MS, () => {
    for (const player of players(call)) {
      const stream = player.srcObject;
      if (!(stream instanceof MediaStream) || player.hidden || live(stream).length === 0) continue;
      if (player.paused) play(player);
      if (player instanceof HTMLAudioElement) continue;
      const shows = live(stream).some(({ kind, enabled, muted }) => kind === 'video' && enabled && !muted);
      const since = black.get(player);
      if (!shows || player.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) black.delete(player);
      else if (since === undefined) black.set(player, performance.now());
      else if (performance.now() - since > BLACK_MS) {
        attach(player, stream);
        black.delete(player);
      }
    }
  });
}

export function resume(call: CallState): void {
  for (const player of players(call)) if (player.srcObject && player.paused) play(player);
}

/** Lets go of the streams: a player holds on to what it shows. */
export function release(node: HTMLElement): void {
  for (const player of qsa<HTMLMediaElement>('video, audio', node)) player.srcObject = null;
}
