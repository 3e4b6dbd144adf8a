import { type Markup, raw } from './markup.ts';

const face = (): Markup =>
  raw('<svg class="emo" viewBox="0 0 64 64"><circle cx="32" cy="33" r="28" fill="#ffcc2e"/></svg>');

export const DRAWINGS: Readonly<Record<string, () => Markup>> = new Proxy({}, { get: () => face });
