/**
 * Takes the README's picture anew, from the demonstration: three telephones side by side. Run it after changing how
 * the screens look: `npx tsx test/look/readme.ts`.
 */
import { writeFileSync } from 'node:fs';
import { startMessenger } from '../support/messenger.ts';
import { openScene } from '../support/scene.ts';

const SHOWN = [
  { scene: 'list', dark: false },
  { scene: 'voice', dark: false },
  { scene: 'group', dark: true },
];

const FILE = 'docs/talking.webp';

const messenger = await startMessenger();
const shots = await Promise.all(
  SHOWN.map(async ({ scene, dark }) => {
    const { page } = await openScene(messenger, scene, { dark });
    return (await page.screenshot()).toString('base64');
  }),
);
const { page } = await messenger.open();
const picture = await page.evaluate(async (screens) => {
  const [width, height, gap, edge] = [520, 1125, 48, 40];
  const canvas = document.createElement('canvas');
  canvas.width = screens.length * (width + gap) - gap + 2 * edge;
  canvas.height = height + 2 * edge;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.imageSmoothingQuality = 'high';
  for (const [i, screen] of screens.entries()) {
    const image = new Image();
    image.src = `data:image/png;base64,${screen}`;
    await image.decode();
    const x = edge + i * (width + gap);
    // The page of the README may be light or dark: only the telephones are drawn, with their shadow.
    pen.save();
    pen.shadowColor = 'rgb(20 40 90 / 35%)';
    pen.shadowBlur = 36;
    pen.shadowOffsetY = 8;
    pen.beginPath();
    pen.roundRect(x, edge, width, height, 52);
    pen.fill();
    pen.restore();
    pen.save();
    pen.beginPath();
    pen.roundRect(x, edge, width, height, 52);
    pen.clip();
    pen.drawImage(image, x, edge, width, height);
    pen.restore();
  }
  return canvas.toDataURL('image/webp', 0.8);
}, shots);
await messenger.close();
writeFileSync(FILE, Buffer.from(picture.split(',')[1] ?? '', 'base64'));
