/** What the people of the demonstration say, written in each language and not translated. */
import type { ShownStatus } from '../../shared/contract/payloads.ts';
import ar from './texts/ar.json';
import de from './texts/de.json';
import en from './texts/en.json';
import es from './texts/es.json';
import fr from './texts/fr.json';
import it from './texts/it.json';
import ja from './texts/ja.json';
import ko from './texts/ko.json';
import pt from './texts/pt.json';
import zh from './texts/zh.json';
import zhTW from './texts/zh-TW.json';

export interface Texts {
  /** Name and personal message. */
  me: [string, string];
  /** Name, personal message, status and picture. */
  people: [string, string, ShownStatus, string | null][];
  /** The lines of the main conversation. */
  chat: string[];
  /** The last line of each of the other eight. */
  last: string[];
  /** The event's name, place and description, then a line by the second person and one by the third. */
  group: [string, string, string, string, string];
}

const TEXTS = { ar, de, en, es, fr, it, ja, ko, pt, zh, 'zh-TW': zhTW } as unknown as Record<string, Texts>;

/** "pt-BR" reads the Portuguese texts; a language without any reads the English ones. */
export const textsIn = (lang: string): Texts =>
  TEXTS[lang] ?? TEXTS[lang.split('-')[0] ?? ''] ?? (en as unknown as Texts);
