/** What stands inside a message's bubble: markup made from the message alone. What acts carries data attributes. */
import type { MessageView } from '../../../shared/contract/snapshots.ts';
import type { Markup } from '../../ui/index.ts';
import { callHTML, contactHTML } from './card.ts';
import { fileOfferHTML, mediaHTML } from './media.ts';
import { locHTML } from './place.ts';
import { pollHTML } from './poll.ts';
import { deletedHTML, plainHTML, textHTML } from './text.ts';

export function bodyHTML(message: MessageView): Markup {
  if (message.deleted) return deletedHTML(message);
  switch (message.kind) {
    case 'msg':
      return textHTML(message, message.text);
    case 'media':
      return mediaHTML(message);
    case 'call':
      return message.call ? callHTML(message) : plainHTML(message, '');
    case 'loc':
      return locHTML(message);
    case 'file':
      return fileOfferHTML(message, message.file);
    case 'poll':
      return pollHTML(message);
    case 'contact':
      return contactHTML(message);
    default:
      return plainHTML(message, 'text' in message ? (message.text ?? '') : '');
  }
}
