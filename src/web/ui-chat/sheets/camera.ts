/** The camera of a computer: a photo or a short video, which then goes where chosen ones go. */
import { capture, Devices, OneStream, release } from '../../../renderer/devices.ts';
import {
  App,
  api,
  atLock,
  choiceRow,
  el,
  fmtDur,
  hearCells,
  hit,
  html,
  icon,
  part,
  playAgain,
  popLayer,
  pushLayer,
  showChoice,
  sleep,
  tr,
} from '../../ui/index.ts';
import { recordVideo, type VideoRecording } from './video-recording.ts';

const FINE = { width: { ideal: 1920 }, height: { ideal: 1080 } } as const;
const QUALITY = 0.9;
const FLASH_MS = 340;
const CLOCK_MS = 250;

/** The moment in a file's name. */
const stamp = (): string => new Date().toISOString().slice(0, 19).replace(/[T:]/g, '-');

const seesSomething = (stream: MediaStream | null): stream is MediaStream =>
  Boolean(stream?.getVideoTracks().length);

/** A camera with the microphone; alone where there is none. The chosen devices unless one is named. */
async function open(id: string | undefined): Promise<MediaStream | null> {
  const saved = App.chat?.devices?.();
  const video = id ? { ...FINE, deviceId: { exact: id } } : await Devices.video(saved);
  const stream = id
    ? await capture({ video, audio: await Devices.audio(saved) })
    : await Devices.open(saved, { audio: true, video: true });
  if (seesSomething(stream)) return stream;
  release(stream);
  return capture({ video });
}

export function cameraSheet(done: (files: File[]) => void): void {
  const modes = [
    { value: 'photo', label: tr('Photo') },
    { value: 'video', label: tr('Video') },
  ];
  const node = el(
    html`<div class="camera" role="dialog" aria-modal="true" aria-label="${tr('Camera')}"><video class="view" autoplay muted playsinline></video><p role="alert" hidden>${tr("Couldn't use the camera. Check the permission in your settings.")}</p><div class="cam-top"><button type="button" class="hbtn" data-close aria-label="${tr('Close')}">${icon('x')}</button><time hidden>0:00</time><button type="button" class="hbtn" data-turn aria-label="${tr('Switch camera')}">${icon('flip')}</button></div><div class="cam-foot">${choiceRow('mode', tr('Camera'), modes)}<button type="button" class="shutter" disabled></button></div></div>`,
  );
  const view = part(node, 'video') as HTMLVideoElement;
  const failure = part(node, 'p');
  const time = part(node, 'time');
  const turn = part(node, '[data-turn]') as HTMLButtonElement;
  const choice = part(node, '.seg');
  const shutter = part(node, '.shutter') as HTMLButtonElement;

  const devices = new OneStream();
  /** What can be photographed and recorded now. */
  let stream: MediaStream | null = null;
  let cameras: MediaDeviceInfo[] = [];
  let camera = 0;
  let video = false;
  let recording: VideoRecording | null = null;
  let clock: ReturnType<typeof setInterval> | undefined;
  let closed = false;

  function paint(): void {
    shutter.ariaLabel = video ? tr('Record video') : tr('Take photo');
    shutter.classList.toggle('video', video);
    shutter.classList.toggle('rec', recording !== null);
    // Before the first picture has come a photo would be black.
    shutter.disabled = stream === null || view.readyState < HTMLMediaElement.HAVE_CURRENT_DATA;
    choice.inert = recording !== null;
    time.hidden = recording === null;
    turn.style.visibility = cameras.length > 1 ? '' : 'hidden';
    turn.disabled = recording !== null;
  }

  async function start(id?: string): Promise<void> {
    stream = null;
    paint();
    const next = await devices.open(async () => {
      // The system itself has to agree first on some computers.
      await api('askMedia', {});
      return closed ? null : open(id);
    });
    if (next === undefined) return;
    stream = next;
    view.srcObject = next;
    failure.hidden = next !== null;
    paint();
    next?.getVideoTracks()[0]?.addEventListener('ended', () => {
      // Unplugged: what was recorded until now is kept.
      if (recording) recording.stop();
      else if (stream === next) void start();
    });
    if (!next || cameras.length) return;
    cameras = (await Devices.list()).filter(({ kind }) => kind === 'videoinput');
    paint();
  }

  function hand(blob: Blob, word: string, ending: string): void {
    popLayer(layer);
    done([new File([blob], `${word} ${stamp()}.${ending}`, { type: blob.type })]);
  }

  async function takePhoto(): Promise<void> {
    const { videoWidth, videoHeight } = view;
    const canvas = new OffscreenCanvas(videoWidth || 1280, videoHeight || 720);
    canvas.getContext('2d')?.drawImage(view, 0, 0, canvas.width, canvas.height);
    node.inert = true;
    playAgain(node, 'snap');
    const [photo] = await Promise.all([
      canvas.convertToBlob({ type: 'image/jpeg', quality: QUALITY }).catch(() => null),
      sleep(FLASH_MS),
    ]);
    if (closed) return;
    node.inert = false;
    if (photo) hand(photo, tr('Photo'), 'jpg');
  }

  function record(from: MediaStream): void {
    App.chat?.player?.stop();
    recording = recordVideo(from, (blob) => {
      endRecording();
      if (closed) return;
      if (blob) hand(blob, tr('Video'), blob.type.includes('mp4') ? 'mp4' : 'webm');
      else if (App.locked) popLayer(layer);
      else paint();
    });
    if (!recording) return;
    void api('recording', true);
    time.textContent = fmtDur(0);
    clock = setInterval(() => {
      time.textContent = fmtDur(Math.floor((recording?.length ?? 0) / 1000));
    }, CLOCK_MS);
    paint();
  }

  function endRecording(): void {
    clearInterval(clock);
    recording = null;
    void api('recording', false);
  }

  const layer = pushLayer(
    node,
    () => {
      closed = true;
      unlocked();
      recording?.stop();
      devices.stop();
      view.srcObject = null;
    },
    () => recording !== null,
  );
  // With what was recorded until then.
  const unlocked = atLock(() => {
    if (recording) recording.stop();
    else popLayer(layer);
  });

  showChoice(choice, 'photo');
  hearCells(part(node, '.cam-foot'), {
    pick(_, mode) {
      video = mode === 'video';
      paint();
    },
  });
  view.addEventListener('loadeddata', paint);
  shutter.addEventListener('click', () => {
    if (recording) recording.stop();
    else if (stream && video) record(stream);
    else if (stream) void takePhoto();
  });
  node.addEventListener('click', (event) => {
    if (hit(event, '[data-close]')) popLayer(layer);
    if (!hit(event, '[data-turn]')) return;
    camera = (camera + 1) % cameras.length;
    void start(cameras[camera]?.deviceId);
  });
  void start();
}
