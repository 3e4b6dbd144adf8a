/**
 * Both windows over a shared screen: the clear layer on which the person draws, and the bar with the pen and the way
 * to stop. They ask the desktop program for the pen, and change when it says so.
 */
import { $ } from '../../renderer/dom.ts';
import { element, html, raw, setHtml } from '../../renderer/markup.ts';
import type { InkEvent, InkWords, XavoInkHost } from '../../shared/contract/ink.ts';
import { isColor } from '../ink/colours.ts';
import { Layer } from '../ink/layer.ts';

type Hear = (event: InkEvent) => void;

const PENCIL = raw(
  '<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2" stroke-linejoin="round" aria-hidden="true"><path d="M4 20l1-5L16.5 3.5l4 4L9 19zM14 6l4 4"/></svg>',
);
const STOP = raw(
  '<svg viewBox="0 0 24 24" fill="currentColor" aria-hidden="true"><rect x="5" y="5" width="14" height="14" rx="3.5"/></svg>',
);
/** The window is a little wider than the bar in it. */
const AROUND = 16;

function paintPen(color: string): void {
  if (isColor(color)) document.documentElement.style.setProperty('--pen', color);
}

function bar(host: XavoInkHost): Hear {
  let words: InkWords = { sharing: '', draw: '', stop: '' };
  let drawing = false;
  const pill = element(html`<div class="pill"></div>`);
  document.body.classList.add('bar');
  document.body.append(pill);
  pill.addEventListener('click', ({ target }) => {
    const button = target instanceof Element && target.closest('button');
    if (!button) return;
    if (button.matches('.stop')) host.post('stop');
    else host.post('draw', { on: !drawing });
  });
  const press = () => $('.pen', pill)?.setAttribute('aria-pressed', String(drawing));

  function paint(): void {
    const { sharing, draw, stop } = words;
    setHtml(
      pill,
      html`<span class="live"></span><b>${sharing}</b><button type="button" class="pen" title="${draw}">${PENCIL}${draw}<i></i></button><button type="button" class="stop" title="${stop}">${STOP}${stop}</button>`,
    );
    // Only now is there a text to go by.
    pill.dir = 'auto';
    press();
    requestAnimationFrame(() =>
      host.post('size', { w: Math.ceil(pill.getBoundingClientRect().width) + AROUND }),
    );
  }

  return (event) => {
    if (event.type === 'init' || event.type === 'color') paintPen(event.color);
    if (event.type === 'init') {
      words = event.words ?? words;
      drawing = event.drawing === true;
      paint();
    }
    if (event.type === 'draw') {
      drawing = event.on;
      press();
    }
  };
}

function layer(host: XavoInkHost): Hear {
  const surface = document.createElement('canvas');
  document.body.append(surface);
  const ink = new Layer(surface, { send: (message) => host.post('out', message) });
  addEventListener('keydown', ({ key }) => {
    if (key === 'Escape') host.post('draw', { on: false });
  });
  return (event) => {
    if (event.type === 'in') ink.take(event.m);
    else if (event.type === 'draw') {
      ink.input(event.on);
      document.body.classList.toggle('drawing', event.on);
    } else {
      ink.setColor(event.color);
      paintPen(event.color);
    }
  };
}

const host = (globalThis as { XavoInkHost?: XavoInkHost }).XavoInkHost;
const isBar = new URLSearchParams(location.search).get('bar') === '1';
if (host) host.on((isBar ? bar : layer)(host));
