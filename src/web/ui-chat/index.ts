/** The conversation screen. */
import { startView } from './view.ts';

export function startConversation(): void {
  startView();
}
