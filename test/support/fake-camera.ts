/** A camera that looks at a picture: the browser reads its frames from a file, anew at every capture. */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { browser } from './browser.ts';

const WIDTH = 640;
const HEIGHT = 480;

export interface FakeCamera {
  /** Holds a picture (its address) to the camera; `page` only serves to draw it. */
  show(page: Page, picture: string): Promise<void>;
  /** Nothing but grey before it. */
  cover(): void;
  remove(): void;
}

/** Starts the test file's browser with this camera: call it before anything else opens a page. */
export async function fakeCamera(): Promise<FakeCamera> {
  const folder = mkdtempSync(join(tmpdir(), 'xavo-camera-'));
  const file = join(folder, 'frames.y4m');
  const write = (light: Uint8Array) =>
    writeFileSync(
      file,
      Buffer.concat([
        Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F30:1 Ip A1:1 C420jpeg\nFRAME\n`),
        light,
        Buffer.alloc((WIDTH * HEIGHT) / 2, 128),
      ]),
    );
  const cover = () => write(new Uint8Array(WIDTH * HEIGHT).fill(90));
  cover();
  await browser([`--use-file-for-fake-video-capture=${file}`]);
  return {
    async show(page, picture) {
      const light = await page.evaluate(
        async ([src, width, height]) => {
          const img = new Image();
          img.src = src;
          await img.decode();
          const pen = new OffscreenCanvas(width, height).getContext('2d');
          if (!pen) throw new Error('no canvas');
          pen.fillStyle = '#8a8f99';
          pen.fillRect(0, 0, width, height);
          const side = height * 0.8;
          pen.drawImage(img, (width - side) / 2, (height - side) / 2, side, side);
          const { data } = pen.getImageData(0, 0, width, height);
          return Array.from({ length: width * height }, (_, i) =>
            Math.round(
              0.3 * (data[4 * i] ?? 0) + 0.59 * (data[4 * i + 1] ?? 0) + 0.11 * (data[4 * i + 2] ?? 0),
            ),
          );
        },
        [picture, WIDTH, HEIGHT] as const,
      );
      write(Uint8Array.from(light));
    },
    cover,
    remove: () => rmSync(folder, { recursive: true, force: true }),
  };
}
