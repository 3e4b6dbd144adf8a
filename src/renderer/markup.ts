/**
 * Markup as a type. Screens are drawn as markup text, and most of what they show was written by other
 * people. Only the functions here and those that draw pictures and rich text make a `Markup`; a plain string
 * put into a template is escaped, and one put where markup belongs does not compile.
 */
export class Markup {
  readonly #text: string;
  constructor(text: string) {
    this.#text = text;
  }
  toString(): string {
    return this.#text;
  }
}

const ENTITIES: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** The escaped text itself, for code that puts markup together piece by piece. */
export function escapeText(value: unknown): string {
  if (value === null || value === undefined) return '';
  return String(value).replace(/[&<>"']/g, (c) => ENTITIES[c] ?? c);
}

/** Any value as markup that shows it as written, also inside a quoted attribute; nothing gives an empty text. */
export function esc(value: unknown): Markup {
  return new Markup(escapeText(value));
}

/** Markup written by this program itself: a drawing, an icon. Never for a text that came from outside. */
export function raw(text: string): Markup {
  return new Markup(text);
}

type Hole = Markup | string | number | boolean | null | undefined | readonly Hole[];

/**
 * The template tag of every screen: markup goes in as it is, lists are joined, false, null and undefined
 * vanish, everything else is escaped. Attributes must be quoted.
 */
export function html(parts: TemplateStringsArray, ...holes: Hole[]): Markup {
  let out = parts[0] ?? '';
  for (let i = 0; i < holes.length; i++) out += fill(holes[i]) + (parts[i + 1] ?? '');
  return new Markup(out);
}

function fill(hole: Hole): string {
  if (hole instanceof Markup) return hole.toString();
  if (Array.isArray(hole)) return hole.map(fill).join('');
  if (hole === null || hole === undefined || typeof hole === 'boolean') return '';
  if (typeof hole === 'number') return String(hole);
  return escapeText(hole);
}

export function join(list: readonly Markup[], between = ''): Markup {
  return new Markup(list.join(between));
}

/** The one place where markup enters the page. */
export function setHtml(element: Element, markup: Markup): void {
  element.innerHTML = markup.toString();
}

/** The first element of a piece of markup, ready to be placed. */
export function element<E extends Element = HTMLElement>(markup: Markup): E {
  const holder = document.createElement('template');
  holder.innerHTML = markup.toString().trim();
  const first = holder.content.firstElementChild;
  if (!first) throw new Error('markup without an element');
  return first as E;
}
