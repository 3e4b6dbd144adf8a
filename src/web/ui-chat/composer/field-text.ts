/**
 * What stands in the message field as plain text, and a plain text as what stands there. A picture keeps the
 * characters it was made from, so that the text comes back as it was typed.
 */
import { Emoji3D } from '../../../renderer/emoji-index.ts';
import { EMO_BY_CODE } from '../../../renderer/emoticon-codes.ts';
import { escapeText } from '../../../renderer/markup.ts';
import { TOKEN_RE, tokenImg } from '../../../renderer/rich-text.ts';
import { html, type Markup, raw } from '../../ui/index.ts';

const SIZE = 22;

/** A stretch of a text that is drawn as a picture. */
export interface Token {
  readonly start: number;
  readonly end: number;
}

/** Where a text has pictures. An emoji without one stays a letter, drawn by the system. */
export function tokensOf(text: string): Token[] {
  const tokens: Token[] = [];
  text.replace(TOKEN_RE, (code: string, start: number) => {
    if (EMO_BY_CODE.has(code) || Emoji3D.key(code)) tokens.push({ start, end: start + code.length });
    return code;
  });
  return tokens;
}

/** A part of a text as the field shows it, with these of its tokens as pictures. */
export function drawField(text: string, tokens: readonly Token[], from: number, to: number): Markup {
  const words = (start: number, end: number) => escapeText(text.slice(start, end)).replaceAll('\n', '<br>');
  let out = '';
  let at = from;
  for (const { start, end } of tokens) {
    const code = text.slice(start, end);
    out += words(at, start) + tokenImg(code, SIZE, html`data-code="${code}"`);
    at = end;
  }
  return raw(out + words(at, to));
}

export function fieldHTML(text: string): Markup {
  return drawField(text, tokensOf(text), 0, text.length);
}

/** One thing in the field that stands for characters: a run of text, a picture, a line break. */
interface Leaf extends Token {
  readonly node: Text | Element;
}

/** Formatting that the browser put in is passed over; the blocks it makes begin lines. */
export function readField(root: Node): { text: string; leaves: Leaf[] } {
  let text = '';
  const leaves: Leaf[] = [];
  const add = (node: Leaf['node'], words: string) => {
    leaves.push({ node, start: text.length, end: text.length + words.length });
    text += words;
  };
  const walk = (parent: Node) => {
    for (const node of parent.childNodes) {
      if (node instanceof Text) add(node, node.data);
      else if (node instanceof HTMLImageElement) add(node, node.dataset.code ?? node.alt);
      else if (node instanceof HTMLBRElement) add(node, '\n');
      else {
        const block = node instanceof HTMLDivElement || node instanceof HTMLParagraphElement;
        if (block && text && !text.endsWith('\n')) text += '\n';
        walk(node);
      }
    }
  };
  walk(root);
  return { text, leaves };
}

/** Without the marks that some browsers put where a caret is to stand. */
export const bare = (text: string): string => text.replaceAll('\u200B', '');

/** The browser holds an empty last line open with a break of its own, which is not part of the text. */
export function fieldText(root: Node): string {
  return bare(readField(root).text).replace(/\n$/, '');
}

/** The first stretch of the field whose pictures are not those of its text, or null. */
export function firstWrong(tokens: readonly Token[], leaves: readonly Leaf[]): Token | null {
  const pictures = leaves.filter(({ node }) => node instanceof HTMLImageElement);
  let same = 0;
  while (
    tokens[same] &&
    tokens[same]?.start === pictures[same]?.start &&
    tokens[same]?.end === pictures[same]?.end
  )
    same++;
  const [first, ...rest] = [...tokens.slice(same), ...pictures.slice(same)].sort((a, b) => a.start - b.start);
  if (!first) return null;
  // What overlaps is put right together: no picture is cut in two.
  let { end } = first;
  for (const other of rest) if (other.start < end) end = Math.max(end, other.end);
  return { start: first.start, end };
}

/** The place in the page that a place in the text has. */
export function pointAt(root: Node, leaves: readonly Leaf[], at: number): [Node, number] {
  const leaf = leaves.find(({ end }) => end >= at);
  if (!leaf) return [root, root.childNodes.length];
  if (leaf.node instanceof Text) return [leaf.node, at - leaf.start];
  const parent = leaf.node.parentNode ?? root;
  return [parent, [...parent.childNodes].indexOf(leaf.node) + (at > leaf.start ? 1 : 0)];
}

/** The place in the text that a place in the page has. */
export function offsetOf(leaves: readonly Leaf[], node: Node, offset: number): number {
  const inside = leaves.find((leaf) => leaf.node === node);
  if (inside) return inside.start + offset;
  const point = document.createRange();
  point.setStart(node, offset);
  return leaves.find((leaf) => point.comparePoint(leaf.node, 0) >= 0)?.start ?? leaves.at(-1)?.end ?? 0;
}
