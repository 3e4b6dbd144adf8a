import { afterAll, expect, it } from 'vitest';
import { closeBrowser, modulePage } from '../../../../test/support/browser.ts';

declare const window: {
  shrinkFace(data: string): Promise<string | null>;
  /** A picture whose middle square is red noise, with blue noise on both sides. */
  photo(width: number, height: number): string;
};

afterAll(closeBrowser);

it('makes the middle of a large photo a small square that every receiver takes', async () => {
  const page = await modulePage({
    code: `
      import { shrinkFace } from './src/web/host/device/faces.ts';
      function photo(width, height) {
        const canvas = Object.assign(document.createElement('canvas'), { width, height });
        const ink = canvas.getContext('2d');
        const edge = (width - height) / 2;
        for (let x = 0; x < width; x += 40)
          for (let y = 0; y < height; y += 40) {
            const light = Math.floor(Math.random() * 200) + 55;
            ink.fillStyle = x >= edge && x < width - edge ? \`rgb(\${light} 0 0)\` : \`rgb(0 0 \${light})\`;
            ink.fillRect(x, y, 40, 40);
          }
        return canvas.toDataURL('image/jpeg', 0.9);
      }
      Object.assign(window, { shrinkFace, photo });`,
  });
  const made = await page.evaluate(async () => {
    const face = (await window.shrinkFace(window.photo(4000, 3000))) ?? '';
    const picture = new Image();
    picture.src = face;
    await picture.decode();
    const canvas = document.createElement('canvas');
    const ink = canvas.getContext('2d');
    ink?.drawImage(picture, 0, 0);
    const [red = 0, , blue = 0] = ink?.getImageData(2, 90, 1, 1).data ?? [];
    return { length: face.length, size: [picture.width, picture.height], red: red > blue };
  });
  expect(made).toEqual({ length: expect.any(Number), size: [192, 192], red: true });
  expect(made.length).toBeLessThanOrEqual(45_000);
  expect(await page.evaluate(() => window.shrinkFace('data:image/png;base64,AAAA'))).toBeNull();
});
