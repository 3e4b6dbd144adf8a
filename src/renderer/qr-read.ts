/** The reader of QR codes: large, so load it when there is something to read. */
import jsQR from 'jsqr';

/** The text of one code in the picture, or null. `inverted` also looks for a light code on a dark ground. */
export function readQR(image: ImageData, { inverted = false } = {}): string | null {
  return (
    jsQR(image.data, image.width, image.height, {
      inversionAttempts: inverted ? 'attemptBoth' : 'dontInvert',
    })?.data ?? null
  );
}
