/** The reader of QR codes. It is large: load it when there is something to read. */
import { prepareZXingModule, type ReaderOptions, readBarcodes } from 'zxing-wasm/reader';
import program from 'zxing-wasm/reader/zxing_reader.wasm' with { type: 'bytes' };

// The package declares the file's address, which the build replaces by the file's bytes. Without them the reader
// would fetch itself from somebody else's server.
const { buffer } = program as unknown as Uint8Array<ArrayBuffer>;

const OPTIONS: ReaderOptions = {
  formats: ['QRCode'],
  tryHarder: true,
  tryDenoise: true,
  maxNumberOfSymbols: 1,
};

/** The text of one code in the picture, or null. `inverted` also looks for a light code on a dark ground. */
export async function readQR(image: ImageData, { inverted = false } = {}): Promise<string | null> {
  prepareZXingModule({ overrides: { wasmBinary: buffer } });
  const [found] = await readBarcodes(image, { ...OPTIONS, tryInvert: inverted });
  return found?.text || null;
}
