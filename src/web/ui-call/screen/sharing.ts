/** What a shared screen adds to the buttons of a call. Until that is built nothing can be shared or drawn on. */
import type { Cx } from '../base/context.ts';
import type { CallState } from '../base/state.ts';

export const canShare = (_: CallState): boolean => false;
export const canDraw = (_: CallState): boolean => false;
export function toggleShare(_: Cx, __: CallState): void {}
export function toggleDraw(_: Cx, __: CallState): void {}
