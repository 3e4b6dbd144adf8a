/** The photo or video that is shown, coming out of its blurred thumbnail, which stands there at once. */
import { soundAlone, unload } from '../../renderer/video.ts';
import { el, html, part, qs, qsa, safeImg, setHtml } from '../ui/index.ts';
import type { Heard } from './reel.ts';

/** A picture fills the screen if it costs no more of it than this. */
const MOST_CUT = 0.2;
const FADE_MS = 200;

interface Options {
  paused(): boolean;
  /** How far the video is, from 0 to 1, and how long it will go on; 0 when it stands. */
  at(part: number, ms: number): void;
}

export interface Screen {
  begin(thumb: string | null): void;
  /** `dur` is for videos that don't say themselves how long they are. */
  put(kind: 'image' | 'video', src: string, dur: number, heard: Heard): void;
  /** `alone` takes the thumbnail away. */
  note(text: string, alone: boolean): void;
  pause(on: boolean): void;
  /** Gives a muted video its sound; false when there is none. */
  unmute(): boolean;
}

export function createScreen(node: HTMLElement, { paused, at }: Options): Screen {
  const back = part(node, '.mv-back');
  const stage = part(node, '.mv-stage');
  const mute = part(node, '.mv-mute');
  let video: HTMLVideoElement | null = null;

  const fit = () => {
    const room = stage.clientWidth / stage.clientHeight;
    for (const picture of qsa<HTMLImageElement | HTMLVideoElement>('img, video', stage)) {
      const ratio =
        picture instanceof HTMLVideoElement
          ? picture.videoWidth / picture.videoHeight
          : picture.naturalWidth / picture.naturalHeight;
      picture.classList.toggle('whole', 1 - Math.min(ratio / room, room / ratio) > MOST_CUT);
    }
  };
  for (const event of ['load', 'loadedmetadata']) stage.addEventListener(event, fit, true);
  new ResizeObserver(fit).observe(stage);

  const clear = (but = '') => {
    const old = video;
    video = null;
    if (old) unload(old);
    for (const child of [...stage.children]) if (!but || !child.matches(but)) child.remove();
  };

  async function play(one: HTMLVideoElement): Promise<void> {
    try {
      await one.play();
    } catch (error) {
      // Any other failure means that it was stopped again, or tells of itself.
      if (one !== video || (error as Error).name !== 'NotAllowedError') return;
      one.muted = true;
      mute.hidden = false;
      await one.play().catch(() => {});
    }
    if (one !== video || paused()) one.pause();
  }

  return {
    begin(thumb) {
      clear();
      const src = safeImg(thumb);
      setHtml(back, html`${src && html`<img src="${src}" alt="">`}`);
      setHtml(
        stage,
        html`${src && html`<img class="thumb" src="${src}" alt="" draggable="false">`}<span class="spinner"></span>`,
      );
    },

    put(kind, src, dur, heard) {
      clear('.thumb, .spinner');
      const media = el<HTMLImageElement | HTMLVideoElement>(
        kind === 'video'
          ? html`<video class="due" src="${src}" playsinline preload="auto"></video>`
          : html`<img class="due" src="${src}" alt="" draggable="false">`,
      );
      const shown = () => {
        if (!media.matches('.due')) return;
        if (soundAlone(media)) {
          media.remove();
          heard.failed();
          return;
        }
        media.classList.remove('due');
        qs('.spinner', stage)?.remove();
        const thumb = qs('.thumb', stage);
        setTimeout(() => thumb?.remove(), FADE_MS);
        heard.shown(kind === 'video');
      };
      media.addEventListener('error', heard.failed);
      stage.append(media);
      if (media instanceof HTMLImageElement) {
        media.addEventListener('load', shown);
        return;
      }
      const tell = ({ type }: Event) => {
        const whole = Number.isFinite(media.duration) ? media.duration : dur;
        if (media !== video || !whole) return;
        const left = Math.max(0, whole - media.currentTime);
        at(1 - left / whole, type === 'playing' ? left * 1000 : 0);
      };
      for (const event of ['loadeddata', 'playing']) media.addEventListener(event, shown);
      for (const event of ['playing', 'pause', 'waiting']) media.addEventListener(event, tell);
      media.addEventListener('ended', heard.ended);
      video = media;
      void play(media);
    },

    note(text, alone) {
      clear(alone ? '' : '.thumb');
      stage.append(el(html`<p class="mv-fail" role="status">${text}</p>`));
    },

    pause(on) {
      if (on) video?.pause();
      else if (video) void play(video);
    },

    unmute() {
      if (mute.hidden || !video) return false;
      mute.hidden = true;
      video.muted = false;
      if (video.paused) void play(video);
      return true;
    },
  };
}
