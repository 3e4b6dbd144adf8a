/** What a recording shows in the composer's place, and how it follows the finger. */
import { rtl } from '../../../shared/i18n/index.ts';
import {
  el,
  everyFrame,
  fmtDur,
  giveFocus,
  hit,
  html,
  icon,
  type Markup,
  part,
  setHtml,
  tr,
} from '../../ui/index.ts';
import { drawLine } from './line.ts';
import type { Recorder, Recording } from './recorder.ts';

const TIP_MS = 2200;
const CANCELS_SOON_PX = 70;

export interface Cover {
  show(recording: Recording | null): void;
  drag(across: number, down: number): void;
  /** How a recording is made, for somebody who only tapped. */
  hint(): void;
}

const soundHTML = (more: Markup | null = null) =>
  html`<span class="rec-dot orb"></span><span id="rTime" class="rec-time">0:00</span><canvas id="rWave" class="rec-wave"></canvas>${more}`;

const holdHTML = () =>
  html`<div id="rBar" class="rec-ov rec-hold">${soundHTML(html`<span id="rSlide" class="rec-slide">‹ ${tr('Slide to cancel')}</span>`)}</div>`;

type Act = 'discard' | 'pause' | 'hear' | 'once' | 'send';

const button = (act: Act, cls: string, label: string, body: Markup) =>
  html`<button type="button" class="c-btn ${cls}" data-rec="${act}" aria-label="${label}">${body}</button>`;

const actsHTML = () =>
  html`<div class="rec-ov rec-acts">${button('discard', 'red', tr('Discard'), icon('trash'))}${button('pause', 'ink', tr('Pause'), icon('pause'))}${button('hear', 'ink', tr('Listen before sending'), icon('play'))}${button('once', 'rec-once', tr('View once: they can play it only once'), html`${icon('once')}<span>1</span>`)}${button('send', 'c-send', tr('Send'), icon('send'))}</div>`;

/** `mic` stands in the composer's bar, `area` above it. */
export function createCover(mic: HTMLElement, area: HTMLElement, recorder: Recorder): Cover {
  const bar = mic.closest<HTMLElement>('.c-bar') ?? mic;
  const composer = bar.parentElement ?? bar;
  let shown: Recording | null = null;
  let mode: Recording['mode'] | null = null;
  let nodes: HTMLElement[] = [];

  function clear(): void {
    const focused = nodes.some((node) => node.contains(document.activeElement));
    for (const node of nodes) node.remove();
    nodes = [];
    area.replaceChildren();
    area.hidden = true;
    bar.classList.toggle('under', mode !== null);
    if (focused && !mode) giveFocus(mic);
  }

  function build(): void {
    if (mode === 'hold') {
      const lock = el(html`<div id="rLock" class="hold-lock">${icon('lock')}${icon('down')}</div>`);
      const held = el(html`<div id="rMic" class="hold-mic"><i></i>${icon('micFill')}</div>`);
      nodes = [el(holdHTML()), lock, held];
      bar.append(nodes[0] as HTMLElement);
      composer.append(lock, held);
      return;
    }
    setHtml(area, html`<div class="rec-locked">${soundHTML()}</div>`);
    area.hidden = false;
    const panel = el(actsHTML());
    panel.addEventListener('click', (event) => {
      const act = hit(event, '[data-rec]')?.dataset.rec as Act | undefined;
      if (act) void acts[act]();
    });
    // The key that began the recording may still be down.
    panel.addEventListener('keydown', (event) => event.repeat && event.preventDefault());
    nodes = [panel];
    bar.append(panel);
    // Whoever pressed the microphone by key has lost it from under the focus.
    if (document.activeElement === mic) giveFocus(part(panel, '[data-rec=send]'));
  }

  const acts: Record<Act, () => unknown> = {
    discard: () => recorder.cancel(),
    pause: () => recorder.pause(),
    hear: () => recorder.hear(),
    once: () => recorder.toggleOnce(),
    send: () => recorder.stop(true),
  };

  /** The buttons stay where they are, and so does the focus. */
  function update({ paused, lost, once }: Recording): void {
    part(composer, '.rec-hold, .rec-locked').classList.toggle('paused', paused);
    if (mode === 'hold') return;
    const pause = part(bar, '[data-rec=pause]');
    const label = tr(paused ? 'Continue recording' : 'Pause');
    if (pause.getAttribute('aria-label') !== label) {
      pause.setAttribute('aria-label', label);
      setHtml(pause, icon(paused ? 'mic' : 'pause'));
    }
    pause.style.visibility = lost ? 'hidden' : '';
    part(bar, '[data-rec=hear]').style.visibility = paused ? '' : 'hidden';
    const choice = part(bar, '[data-rec=once]');
    choice.classList.toggle('on', once);
    choice.classList.toggle('ink', !once);
    choice.setAttribute('aria-pressed', String(once));
  }

  function draw(): void {
    if (!shown) return;
    const time = part(composer, '#rTime');
    const text = fmtDur(Math.floor(recorder.elapsed));
    if (time.textContent !== text) time.textContent = text;
    drawLine(part(composer, '#rWave') as HTMLCanvasElement, shown.levels, shown.paused);
    const loud = 1 + Math.min(0.55, (shown.levels.at(-1) ?? 0) * 6);
    if (mode === 'hold') part(composer, '#rMic').style.setProperty('--loud', loud.toFixed(3));
  }
  const run = everyFrame(draw, () => shown !== null);

  return {
    show(recording) {
      shown = recording;
      if (mode !== (recording?.mode ?? null)) {
        mode = recording?.mode ?? null;
        clear();
        if (mode) build();
      }
      if (!recording) return;
      update(recording);
      run();
    },

    drag(across, down) {
      if (mode !== 'hold') return;
      const side = rtl ? -1 : 1;
      part(composer, '#rMic').style.translate = `${across * 0.9 * side}px ${down * 0.9}px`;
      part(composer, '#rLock').style.translate = `0 ${Math.max(-40, down * 0.4)}px`;
      part(composer, '#rSlide').style.translate = `${Math.max(-60, across * 0.5) * side}px`;
      part(composer, '#rBar').classList.toggle('cancel', across < -CANCELS_SOON_PX);
    },

    hint() {
      composer.querySelector('.rec-tip')?.remove();
      const tip = el(html`<div class="rec-tip" role="status">${tr('Hold to record, release to send')}</div>`);
      composer.append(tip);
      setTimeout(() => tip.remove(), TIP_MS);
    },
  };
}
