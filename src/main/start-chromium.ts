/** The desktop program on the system's Chromium, where Electron can't be had. */
import { fileURLToPath } from 'node:url';
import { productName, version } from '../../package.json';
import { partsOf } from './desktop/paths.ts';
import { startDesktop } from './desktop/start.ts';
import { findChromium } from './platform/chromium/find.ts';
import { ChromiumPlatform } from './platform/chromium/index.ts';

const path = findChromium();
if (!path) {
  console.error('No Chromium found. Install Chromium or Google Chrome, or name one: CHROMIUM=/path/to/it');
  process.exit(1);
}
const built = fileURLToPath(new URL('..', import.meta.url));
await startDesktop({
  platform: new ChromiumPlatform({ path, name: productName }),
  parts: partsOf(built),
  version,
});
