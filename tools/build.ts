/** `npm run build`: every bundle into `dist/`; `--dev` leaves the code readable. */
import { buildPage, buildShell } from './bundles.ts';

const settings = { dev: process.argv.includes('--dev') };
const started = performance.now();
const files = await buildPage(settings);
await buildShell(settings);
console.log(`built ${files.length} files in ${Math.round(performance.now() - started)} ms`);
