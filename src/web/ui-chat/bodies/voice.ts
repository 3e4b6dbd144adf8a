/** The card of a voice message. The player finds its parts by their classes and lights the bars. */
import { waveBars, waveDecode } from '../../../renderer/wave.ts';
import type { MessageViewOf } from '../../../shared/contract/snapshots.ts';
import { fmtDur, html, icon, type Markup, tr } from '../../ui/index.ts';
import { metaHTML } from './meta.ts';
import { EXPIRED, progressRing } from './progress.ts';

const BARS = 34;

function barsHTML(wave: string | undefined): Markup {
  const bars = waveBars(waveDecode(wave), BARS);
  return html`${bars.map((level) => html`<i style="--h:${Math.round(16 + level * 84)}%"></i>`)}`;
}

export function voiceHTML(message: MessageViewOf<'media'>): Markup {
  const { id, media } = message;
  const gone = media.state === 'expired';
  const heard = message.mine ? message.played : media.heard;
  const busy = media.state === 'downloading' || (media.state === 'uploading' && !media.local);
  return html`<div class="bub voice ${heard ? 'heard' : 'fresh'}" data-id="${id}"><button type="button" class="vbtn" data-play="${id}" aria-label="${tr('Play')}"${gone && html` disabled`}>${
    busy ? progressRing(0, true) : icon('play')
  }</button><div class="wave" data-wave="${id}">${barsHTML(media.wave)}<span class="knob" style="left:0%"></span></div><div class="vfoot"><span class="vmic">${icon('mic')}</span><span class="vtime">${fmtDur(media.dur)}</span><button type="button" class="vspeed" data-speed="${id}">1×</button>${metaHTML(message, 'meta in')}</div>${
    gone && html`<small class="vgone">${tr(EXPIRED)}</small>`
  }</div>`;
}
