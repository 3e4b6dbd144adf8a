/** The outline of a message that expired while its conversation was closed: side, kind and rough size, not a word. */
import type { Ghost } from '../../shared/contract/records.ts';
import { html, type Markup } from '../ui/index.ts';

const VOICE_BARS = 18;

const bars = (count: number) =>
  html`<span class="gl">${Array.from({ length: count }, () => html`<i></i>`)}</span>`;

function inside(kind: string, size: number): Markup | null {
  switch (kind) {
    case 't':
      return html`${bars(Math.max(1, size - 1))}<i class="gm"></i>`;
    case 'e':
      return html`<span class="ge"><i></i><i></i></span>`;
    case 'v':
      return html`<span class="gv"><b></b>${Array.from({ length: VOICE_BARS }, () => html`<i></i>`)}</span>`;
    case 'f':
      return html`<span class="gf"><b></b>${bars(2)}</span>`;
    default:
      return null;
  }
}

/** The records come from what the device kept: any field may be missing or strange. */
export function ghostHTML({ g, mine, k: kind = 't', s }: Ghost): Markup {
  const size = Math.max(1, Math.min(4, Math.floor(Number(s)) || 1));
  if (kind === 's')
    return html`<div class="sys ghost-sys" data-ghost="${g}" aria-hidden="true"><i></i></div>`;
  const body =
    kind === 'm'
      ? html`<div class="media-b gh-m gs${size}"></div>`
      : html`<div class="bub gh gh-${kind} gs${size}">${inside(kind, size)}</div>`;
  return html`<div class="m${mine ? ' me' : ''} first tail ghost" data-ghost="${g}" aria-hidden="true"><div class="m-line">${body}</div></div>`;
}
