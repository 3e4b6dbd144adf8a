/** A field that keeps its name in sight: in its middle while it is empty, above the words afterwards. */
import { html, type Markup } from '../../renderer/markup.ts';

/** `more` holds its further attributes; the placeholder shows once the field has the caret. */
export const namedField = (name: string, label: string, more: Markup): Markup =>
  html`<label class="field named"><input name="${name}" autocomplete="off" ${more}><span>${label}</span></label>`;
