/** Which emoji have a 3D picture, and where their pictures are. A window without the catalogue has none. */

export interface EmojiCatalogue {
  /** The version of the picture set; a new one gives every big picture a new address. */
  readonly v: number;
  /** Group id, the group's icon, and its emoji written one after the other. */
  readonly groups: readonly EmojiGroup[];
  /** The keys of all small pictures, and of those that also move, separated by blanks. */
  readonly keys: string;
  readonly anim: string;
}
type EmojiGroup = readonly [id: string, icon: string, emoji: string];

declare global {
  /** Where the big pictures and the animations come from; the page's host sets it once it knows the cloud. */
  var XAVO_EMOJI_CDN: string | undefined;
}

const TONED = '(?:\\uFE0F|\\p{Emoji_Modifier})?';
/** One emoji: a flag, a keycap, or a picture with its tone, tags and joined parts. */
const SEQ =
  '\\p{Regional_Indicator}{2}|[#*0-9]\\uFE0F?\\u20E3|' +
  `\\p{Extended_Pictographic}${TONED}[\\u{E0020}-\\u{E007F}]*(?:\\u200D\\p{Extended_Pictographic}${TONED})*`;

const HEART = '\u2764';
const DRAWN_BY_DEFAULT = /^\p{Emoji_Presentation}$/u;

class EmojiIndex {
  keys: ReadonlySet<string> = new Set();
  anim: ReadonlySet<string> = new Set();
  groups: readonly EmojiGroup[] = [];
  v = 0;
  /** The pattern's source, for patterns built around it; it needs the Unicode flag. */
  readonly SEQ = SEQ;
  readonly SEQ_RE = new RegExp(SEQ, 'u');
  readonly #each = new RegExp(SEQ, 'gu');

  get ready(): boolean {
    return this.keys.size > 0;
  }

  /** Called once at the page's start, before anything is drawn. */
  load(catalogue: EmojiCatalogue): void {
    this.keys = new Set(words(catalogue.keys));
    this.anim = new Set(words(catalogue.anim));
    this.groups = catalogue.groups;
    this.v = catalogue.v;
  }

  /** The emoji of a text that were written one after the other. */
  split(text: string): readonly string[] {
    return text.match(this.#each) ?? [];
  }

  /** The name of an emoji's pictures, whether there are any or not. */
  keyOf(s: string): string {
    const parts: string[] = [];
    for (const c of s) if (c !== '\uFE0F') parts.push((c.codePointAt(0) ?? 0).toString(16));
    return parts.join('-');
  }

  /**
   * The name of an emoji's pictures, or an empty text. A lone ©, ™ or ↔ is a letter unless a U+FE0F asks for
   * the picture; the heart is what people mean by it.
   */
  key(s: string | null | undefined): string {
    if (!s) return '';
    const alone = s.length === (s.charCodeAt(0) >> 10 === 0x36 ? 2 : 1);
    if (alone && s !== HEART && !DRAWN_BY_DEFAULT.test(s)) return '';
    const key = this.keyOf(s);
    return this.keys.has(key) ? key : '';
  }

  pic(key: string): string {
    return `emoji/s/${key}.webp`;
  }

  big(key: string): string {
    return `${base()}l/${key}.webp?v=${this.v}`;
  }

  /** The animation with a clear ground, as HEVC for Apple's web views; an empty text when it never moves. */
  moving(key: string, hevc = false): string {
    if (!this.anim.has(key)) return '';
    return `${base()}${hevc ? `h/${key}.mov` : `a/${key}.webm`}?v=${this.v}`;
  }
}

function base(): string {
  return globalThis.XAVO_EMOJI_CDN || 'emoji/';
}

function words(text: string): string[] {
  return text.split(' ').filter(Boolean);
}

export const Emoji3D = new EmojiIndex();

/**
 * A word as the keyword tables spell it. Accents go from Latin letters alone: in other scripts they make another
 * letter. A table that was folded otherwise is never found.
 */
export function foldWord(word: string): string {
  return word
    .toLowerCase()
    .normalize('NFD')
    .replace(/([a-z])[\u0300-\u036f]+/g, '$1')
    .normalize('NFC')
    .replaceAll('\u2019', "'");
}
