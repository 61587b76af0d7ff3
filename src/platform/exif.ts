const GPS = 0x8825;
/** How long a value of each type is. */
const BYTES = [0, 1, 1, 2, 4, 8, 1, 1, 2, 4, 8, 4, 8];
const LONGEST = 1000;

/**
 * Removes the place where a photo was taken from its own bytes, and returns whether there was one. Everything else
 * stays, above all the orientation. Cameras write these notes as a small TIFF, whatever the photo's format.
 */
export function forgetPlace(photo: Uint8Array): boolean {
  let found = false;
  // It begins with "II*\0" or "MM\0*".
  for (let star = photo.indexOf(42); star >= 0; star = photo.indexOf(42, star + 1)) {
    const [first, second, third] = photo.subarray(star - 3, star);
    if (second === 73 && third === 73 && photo[star + 1] === 0) found = wipe(photo.subarray(star - 2), true) || found;
    if (first === 77 && second === 77 && third === 0) found = wipe(photo.subarray(star - 3), false) || found;
  }
  return found;
}

/** `little`: its numbers are little-endian. */
function wipe(tiff: Uint8Array, little: boolean): boolean {
  const view = new DataView(tiff.buffer, tiff.byteOffset, tiff.byteLength);
  const entriesOf = (list: number) => {
    const count = list + 2 <= tiff.length ? view.getUint16(list, little) : 0;
    return Array.from({ length: count }, (_, n) => list + 2 + n * 12).filter((entry) => entry + 12 <= tiff.length);
  };
  if (tiff.length < 8) return false;
  const pointer = entriesOf(view.getUint32(4, little)).find((entry) => view.getUint16(entry, little) === GPS);
  if (pointer === undefined) return false;

  const place = view.getUint32(pointer + 8, little);
  for (const entry of entriesOf(place)) {
    const size = (BYTES[view.getUint16(entry + 2, little)] ?? 0) * view.getUint32(entry + 4, little);
    const elsewhere = view.getUint32(entry + 8, little);
    if (size > 4) tiff.fill(0, elsewhere, elsewhere + Math.min(size, LONGEST));
    tiff.fill(0, entry, entry + 12);
  }
  tiff.fill(0, place, place + 2);
  return true;
}
