const HEIC = ['heic', 'heix', 'heim', 'heis', 'hevc', 'hevx'];

/** The type of a photo, video or document by its own bytes: names and headers are only what a sender says. */
export function typeOf(bytes: Uint8Array): string | undefined {
  const text = (start: number, end: number) => String.fromCharCode(...bytes.subarray(start, end));
  if (text(0, 3) === '\xff\xd8\xff') return 'image/jpeg';
  if (text(0, 8) === '\x89PNG\r\n\x1a\n') return 'image/png';
  if (/^GIF8[79]a/.test(text(0, 6))) return 'image/gif';
  if (text(0, 4) === 'RIFF' && text(8, 12) === 'WEBP') return 'image/webp';
  if (text(0, 5) === '%PDF-') return 'application/pdf';
  if (text(0, 4) === '\x1aE\xdf\xa3' && text(4, 64).includes('webm')) return 'video/webm';
  if (text(4, 8) !== 'ftyp') return undefined;

  // What follows names the kinds of the family that a reader must know, the chief one first.
  const length = new DataView(bytes.buffer, bytes.byteOffset).getUint32(0);
  const [chief = '', ...others] = text(8, Math.min(length, 128)).match(/.{4}/gs) ?? [];
  if (HEIC.includes(chief)) return 'image/heic';
  if (['mif1', 'msf1'].includes(chief)) return others.some((kind) => HEIC.includes(kind)) ? 'image/heic' : 'image/heif';
  if (/^(avif|avis|M4A |M4B |crx )$/.test(chief)) return undefined;
  return chief === 'qt  ' ? 'video/quicktime' : 'video/mp4';
}
