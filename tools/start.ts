/** `npm start`: builds the messenger and runs the local cloud that serves it. */
import { buildPage } from './bundles.ts';

await buildPage();
await import('../local-cloud/main.ts');
