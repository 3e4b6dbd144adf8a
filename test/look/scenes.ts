/**
 * Takes pictures of the demonstration, the real page full of people:
 * `npx tsx test/look/scenes.ts [folder] [codes, as en,ar] [scenes, as list,chat] [light,dark]`.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { startMessenger } from '../support/messenger.ts';
import { openScene, SCENES } from '../support/scene.ts';

const [folder = 'dist/look', codes = 'en', scenes = Object.keys(SCENES).join(), looks = 'light,dark'] =
  process.argv.slice(2);
mkdirSync(folder, { recursive: true });
const messenger = await startMessenger();
const queue = codes
  .split(',')
  .flatMap((lang) =>
    looks.split(',').flatMap((look) => scenes.split(',').map((scene) => ({ lang, look, scene }))),
  );

await Promise.all(
  [0, 1, 2].map(async () => {
    for (let one = queue.shift(); one; one = queue.shift()) {
      const { lang, look, scene } = one;
      const { page, errors } = await openScene(messenger, scene, { lang, dark: look === 'dark' });
      await page.screenshot({ path: join(folder, `${scene}-${lang}-${look}.png`) });
      for (const error of errors) console.log(scene, lang, look, error);
      await page.context().close();
    }
  }),
);
await messenger.close();
