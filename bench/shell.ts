/** The desktop program's own process while its window is put away and nothing happens. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startCloud } from '../local-cloud/index.ts';
import { buildProgram, DesktopProgram } from '../test/desktop/support.ts';
import { hasDisplay, openDisplay } from '../test/support/display.ts';
import { pause } from '../test/support/wait.ts';
import type { Figure } from './figure.ts';

/**
 * The limit of 300 ms in this span is half a percent of it.
 */
const MINUTE = 60_000;

export async function run(): Promise<Figure[]> {
  // Without a display there is no figure at all, so the bench neither holds nor breaks because of
  // this module.
  if (!hasDisplay()) return [];
  // The three don't depend on one another and can start together; the program needs all of them.
  const [built, display, cloud] = await Promise.all([buildProgram(), openDisplay(), startCloud()]);
  const home = mkdtempSync(join(tmpdir(), 'xavo-home-'));
  const program = await DesktopProgram.open({ built, display, home, cloud: cloud.url, args: ['--hidden'] });
  try {
    await program.call('createAccount', { name: 'Ann' });
    // Past the first look for a new version.
    await pause(25_000);
    // A reading that goes up from the program's start, so only the difference counts: 1,200 before
    // and 1,350 after the minute make 150 ms.
    const before = await program.ask('worked');
    await pause(MINUTE);
    const measured = (await program.ask('worked')) - before;
    return [{ what: "the desktop program's own minute in the background", measured, limit: 300, unit: 'ms' }];
  } finally {
    // The program goes first, since it still uses the cloud, the display, the build and its home
    // folder.
    await program.quit();
    await cloud.close();
    display.close();
    built.remove();
    rmSync(home, { recursive: true, force: true });
  }
}
