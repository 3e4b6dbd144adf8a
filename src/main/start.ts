/** The desktop program on Electron. */
import { fileURLToPath } from 'node:url';
import { version } from '../../package.json';
import { partsOf } from './desktop/paths.ts';
import { startDesktop } from './desktop/start.ts';
import { electronPlatform } from './platform/electron/index.ts';

const built = fileURLToPath(new URL('..', import.meta.url));
await startDesktop({ platform: electronPlatform(), parts: partsOf(built), version });
