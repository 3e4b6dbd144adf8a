import type { ShellPlatform } from '../../shared/contract/shell.ts';
import type { Menus } from '../platform/platform.ts';
import type { MainWindow } from './main-window.ts';

/** Calls for the person, each system in its own way, unless they are looking already. */
export function callFor(kind: unknown, system: ShellPlatform, menus: Menus, main: MainWindow): void {
  if (kind === 'nudge') main.shake();
  if (main.focused) return;
  if (system === 'mac') menus.bounceDock(kind === 'msg' ? 'informational' : 'critical');
  else main.flash();
}
