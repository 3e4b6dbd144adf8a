/** Whether a picture moves. Its type doesn't tell, and not every browser does. */

const text = (bytes: Uint8Array, at: number, length = 4): string =>
  String.fromCharCode(...bytes.subarray(at, at + length));

export function isMoving(bytes: Uint8Array): boolean {
  if (text(bytes, 0, 3) === 'GIF') return gifMoves(bytes);
  if (text(bytes, 1, 3) === 'PNG')
    return pngMoves(new DataView(bytes.buffer, bytes.byteOffset, bytes.length));
  if (text(bytes, 8) === 'WEBP') return text(bytes, 12) === 'VP8X' && ((bytes[20] ?? 0) & 2) !== 0;
  return text(bytes, 4, 8) === 'ftypavis';
}

/** A second picture follows the first. */
function gifMoves(bytes: Uint8Array): boolean {
  const colours = (at: number): number => {
    const flags = bytes[at] ?? 0;
    return flags & 128 ? 3 << ((flags & 7) + 1) : 0;
  };
  let pictures = 0;
  for (let at = 13 + colours(10); at < bytes.length; ) {
    const block = bytes[at];
    if (block === 0x2c) {
      if (++pictures > 1) return true;
      at += 11 + colours(at + 9);
    } else if (block === 0x21) at += 2;
    else return false;
    // Its parts, each after its length; the last one is empty.
    for (let size = bytes[at]; size; size = bytes[at]) at += size + 1;
    at++;
  }
  return false;
}

/** The count of its pictures stands before the first of them. */
function pngMoves(view: DataView): boolean {
  for (let at = 8; at + 12 <= view.byteLength; at += 12 + view.getUint32(at)) {
    const name = view.getUint32(at + 4);
    if (name === 0x6163544c) return view.getUint32(at + 8) > 1; // acTL
    if (name === 0x49444154) return false; // IDAT
  }
  return false;
}
