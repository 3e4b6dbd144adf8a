/** The controls of the composer: their elements, and which of them show. */
import { html, type IconName, icon, part, setHtml, tr } from '../../ui/index.ts';
import { C } from '../open/conversation.ts';
import { type RichInput, richField } from './field.ts';

/**
 * What other pieces of this screen add to the composer, in their start functions: `Object.assign(extras, …)`.
 * A button that leads nowhere yet stays out of sight.
 */
interface Extras {
  /** The sheet of everything that can be sent besides words. */
  attach?(): void;
  emoticons?(): void;
  camera?(): void;
  /** Takes the microphone's button, and the area that it covers the bar with, each time they are made anew. */
  recorder?(button: HTMLElement, area: HTMLElement): void;
  /** Offers emoji for the word before the caret. */
  suggest?: { bind(box: HTMLElement, field: RichInput): void; update(): void; hide?(): void };
}
export const extras: Extras = {};

interface Bar {
  readonly field: RichInput;
  readonly context: HTMLElement;
  readonly controls: HTMLElement;
  /** Stands in place of the controls while nobody can write here. */
  readonly closed: HTMLElement;
  readonly send: HTMLElement;
  readonly camera: HTMLElement;
  readonly mic: HTMLElement;
}

/** The composer of the open conversation. */
export let bar: Bar | null = null;

const button = (id: string, label: string, name: IconName, shown = true) =>
  html`<button type="button" id="${id}" class="c-btn" aria-label="${label}"${!shown && html` hidden`}>${icon(name)}</button>`;

export function buildBar(footer: HTMLElement, touch: boolean): Bar {
  const label = tr('Message');
  setHtml(
    footer,
    html`<div id="cSug" class="c-sug" role="group" aria-label="${tr('Emoticons')}" hidden></div><div id="cCtx" hidden></div><div id="cRec" hidden></div><div id="cBar" class="c-bar">${button('cPlus', tr('Attach'), 'plusCircle', Boolean(extras.attach))}<div class="c-field"><div id="cInput" class="rich-input" contenteditable="true" role="textbox" aria-multiline="true" aria-label="${label}" data-placeholder="${label}" autocapitalize="sentences" autocorrect="on" spellcheck="true" enterkeyhint="${touch ? 'enter' : 'send'}"></div>${button('cEmo', tr('Emoticons'), 'smile', Boolean(extras.emoticons))}</div>${button('cCam', tr('Camera'), 'camera')}${button('cMic', tr('Hold to record a voice message'), 'mic')}${button('cSend', tr('Send'), 'send', false)}</div><div id="cBlocked" class="c-blocked" hidden></div>`,
  );
  bar = {
    field: richField(part(footer, '#cInput')),
    context: part(footer, '#cCtx'),
    controls: part(footer, '#cBar'),
    closed: part(footer, '#cBlocked'),
    send: part(footer, '#cSend'),
    camera: part(footer, '#cCam'),
    mic: part(footer, '#cMic'),
  };
  extras.suggest?.bind(part(footer, '#cSug'), bar.field);
  extras.recorder?.(bar.mic, part(footer, '#cRec'));
  return bar;
}

/** Send for something to send; the microphone and the camera for an empty field. */
export function toggleSend(): void {
  if (!bar) return;
  const sends = C.mode.kind === 'edit' || bar.field.value.trim() !== '';
  bar.send.hidden = !sends;
  bar.camera.hidden = sends || !extras.camera;
  bar.mic.hidden = sends || !extras.recorder;
  extras.suggest?.update();
}
