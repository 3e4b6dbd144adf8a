/**
 * `npm run desktop`: builds everything and opens the messenger in a window of its own. It runs in Electron where
 * that is installed with its program, else on the system's Chromium. XAVO_CLOUD names the cloud.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { buildPage, buildShell, ROOT } from './bundles.ts';

function electron(): string | undefined {
  try {
    const path: unknown = createRequire(import.meta.url)('electron');
    return typeof path === 'string' && existsSync(path) ? path : undefined;
  } catch {
    return undefined;
  }
}

await buildPage({ log: console.log });
await buildShell({ log: console.log });
const start = join(ROOT, 'dist/main/start.js');
if (!existsSync(start)) {
  console.error('The desktop program is not there yet.');
  process.exit(1);
}
const program = electron();
console.log(program ? 'Opening with Electron' : "Opening with the system's Chromium");
process.on('SIGINT', () => {});
process.exit(
  spawnSync(program ?? process.execPath, [start, ...process.argv.slice(2)], { stdio: 'inherit' }).status ?? 1,
);
