/** What is new, and what a notice says: plain text with lists, in the reader's language where there is one. */
import { html, type Markup } from '../markup.ts';

/** The first of the reader's language, English and Portuguese that says something, else any that does. */
export function notesIn(notes: Readonly<Record<string, string>>, lang: string): string {
  const said = (code: string) => (Object.hasOwn(notes, code) ? notes[code] : undefined);
  return [said(lang), said('en'), said('pt'), ...Object.values(notes)].find((text) => text?.trim()) ?? '';
}

interface Block {
  list: boolean;
  lines: string[];
}

export function notesHTML(text: string): Markup {
  const blocks: Block[] = [];
  let open: Block | undefined;
  for (const line of text.split('\n').map((one) => one.trim())) {
    const item = /^[-•*]\s+(.*)/.exec(line);
    if (line && open?.list !== (item !== null)) {
      open = { list: item !== null, lines: [] };
      blocks.push(open);
    }
    if (line) open?.lines.push(item?.[1] ?? line);
    else open = undefined;
  }
  return html`${blocks.map(({ list, lines }) =>
    list
      ? html`<ul>${lines.map((line) => html`<li>${line}</li>`)}</ul>`
      : html`<p>${lines.map((line, k) => html`${k > 0 && html`<br>`}${line}`)}</p>`,
  )}`;
}

/** A day as people write it; empty for what is no day. */
export function day(date: string, locale: string): string {
  const noon = new Date(`${date}T12:00:00Z`);
  // The 31st of February would become a day of March.
  if (Number.isNaN(noon.getTime()) || noon.toISOString().slice(0, 10) !== date) return '';
  return noon.toLocaleDateString(locale, { day: 'numeric', month: 'long', year: 'numeric', timeZone: 'UTC' });
}
