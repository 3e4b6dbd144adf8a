/** From the wish to share a screen to its picture, and how that is sent. */
import type { ScreenSource } from '../../../shared/contract/host.ts';
import { App, api, hit, html, icon, safeImg, sheet, toast, tr } from '../../ui/index.ts';

const failed = (): void => toast(tr("Couldn't share the screen."), { kind: 'error' });

/** The screen to share, on a computer that asks by itself; null when there is none, which the person knows. */
export async function chooseScreen(): Promise<ScreenSource | null> {
  const answer = await api('screens');
  const list = answer?.list ?? [];
  const refused = answer?.access !== undefined && answer.access !== 'granted';
  const [only] = list;
  if (refused || !only) {
    if (App.S?.platform === 'mac')
      toast(
        tr(
          'To share your screen, allow Xavo in System Settings › Privacy & Security › Screen & System Audio Recording, then open Xavo again.',
        ),
        { kind: 'error', ms: 7000 },
      );
    else failed();
    return null;
  }
  return list.length > 1 ? pickScreen(list) : only;
}

function pickScreen(list: readonly ScreenSource[]): Promise<ScreenSource | null> {
  return new Promise((resolve) => {
    const tiles = list.map(({ thumb }, i) => {
      const picture = safeImg(thumb);
      return html`<button type="button" data-at="${i}"><i>${picture ? html`<img src="${picture}" alt="">` : icon('screen')}</i><span>${tr('Screen {n}', { n: i + 1 })}</span></button>`;
    });
    const { body, close } = sheet({
      title: tr('Share screen'),
      body: html`<div class="screens">${tiles}</div>`,
      onClose: () => resolve(null),
    });
    body.addEventListener('click', (event) => {
      const at = hit(event, '[data-at]')?.dataset.at;
      if (at === undefined) return;
      resolve(list[Number(at)] ?? null);
      close();
    });
  });
}

/** Whoever changes their mind is not told so. */
const CHANGED = ['NotAllowedError', 'AbortError'];

export async function captureScreen(): Promise<MediaStream | null> {
  const video = {
    frameRate: { ideal: 15, max: 30 },
    width: { max: 2560 },
    height: { max: 1600 },
  };
  try {
    return await navigator.mediaDevices.getDisplayMedia({ video, audio: false });
  } catch (error) {
    if (!(error instanceof DOMException && CHANGED.includes(error.name))) failed();
    return null;
  }
}

/** Sends the track in place of the one before it, without asking the other side. */
export async function put(sender: RTCRtpSender, track: MediaStreamTrack | null): Promise<boolean> {
  try {
    await sender.replaceTrack(track);
    return true;
  } catch {
    if (track) failed();
    return false;
  }
}

/** Letters have to be sharp, faces have to move. */
export async function tune(sender: RTCRtpSender, screen: boolean): Promise<void> {
  const asked = sender.getParameters();
  const [first = {}, ...others] = asked.encodings ?? [];
  const { maxBitrate, maxFramerate, ...free } = first;
  const encoding = screen ? { ...free, maxBitrate: 2_500_000, maxFramerate: 20 } : free;
  const degradationPreference = screen ? 'maintain-resolution' : 'balanced';
  const encodings = [encoding, ...others] as RTCRtpEncodingParameters[];
  try {
    await sender.setParameters({ ...asked, encodings, degradationPreference });
  } catch {
    // Some browsers don't know the preference; each reading of the parameters serves for one attempt.
    await sender.setParameters({ ...sender.getParameters(), encodings }).catch(() => {});
  }
}
