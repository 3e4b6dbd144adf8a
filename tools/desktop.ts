/**
 * `npm run desktop`: builds everything and opens the messenger in a window of its own. It runs in Electron where
 * its program is there or can be fetched, else on the system's Chromium. XAVO_CLOUD names the cloud.
 */
import { execFileSync, spawn } from 'node:child_process';
import { join } from 'node:path';
import { buildPage, buildShell, ROOT } from './bundles.ts';

/** Electron's program. Its package fetches it when it is first asked for, and fails where it can't. */
function electron(): string | undefined {
  try {
    const said = execFileSync(process.execPath, ['-p', "require('electron')"], {
      cwd: ROOT,
      encoding: 'utf8',
      stdio: ['ignore', 'pipe', 'ignore'],
    });
    const program = said.trim().split('\n').pop() ?? '';
    // Fetched is not yet able to run: it may miss libraries, or its sandbox may be forbidden here.
    execFileSync(program, ['--version'], { stdio: 'ignore', timeout: 30_000 });
    return program;
  } catch {
    return undefined;
  }
}

if (process.platform === 'linux' && !process.env.DISPLAY && !process.env.WAYLAND_DISPLAY) {
  console.error('There is no display to open a window on: neither DISPLAY nor WAYLAND_DISPLAY is set.');
  console.error('`npm start` serves the messenger to a browser instead.');
  process.exit(1);
}
await buildPage();
await buildShell();
console.log('Looking for Electron; the first time it is fetched.');
const program = electron();
console.log(
  program ? 'Opening with Electron.' : "Electron can't be had here; opening with the system's Chromium.",
);
console.log('Closing its window leaves it running; Ctrl+C here ends it.');
const [command, start] = program
  ? [program, ROOT]
  : [process.execPath, join(ROOT, 'dist/main/start-chromium.mjs')];
const running = spawn(command, [start, ...process.argv.slice(2)], { stdio: 'inherit' });
running.on('exit', (status) => process.exit(status ?? 1));
// Ctrl+C reaches the program by itself.
process.on('SIGINT', () => {});
process.on('SIGTERM', () => running.kill('SIGTERM'));
