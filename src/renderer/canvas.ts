/** Pictures, and the canvases on which they become others. */

/** Fails when there is no picture at the address. */
export async function loadPicture(src: string): Promise<HTMLImageElement> {
  const picture = new Image();
  picture.src = src;
  await picture.decode();
  return picture;
}

export function canvasOf(width: number, height: number, settings?: CanvasRenderingContext2DSettings) {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const pen = canvas.getContext('2d', settings);
  if (!pen) throw new Error('no canvas');
  return { canvas, pen };
}

/** The middle of a picture on a square canvas. As a JPEG, what is transparent in it turns black. */
export function squareOf(picture: HTMLImageElement, side: number): HTMLCanvasElement {
  const { naturalWidth, naturalHeight } = picture;
  const from = Math.min(naturalWidth, naturalHeight);
  const { canvas, pen } = canvasOf(side, side);
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(picture, (naturalWidth - from) / 2, (naturalHeight - from) / 2, from, from, 0, 0, side, side);
  return canvas;
}
