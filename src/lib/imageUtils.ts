/*
 * Shrinks and crops photos, and reads files as base64, bytes or a size. Both ways of drawing share
 * one path: the photo is opened, a plan is computed from its original size, and the photo is drawn
 * and closed. Questions about size answer null when something fails, while conversions and
 * drawings log the failure and throw it on.
 */
import { fileAsBase64, fileSize } from '@/platform/files';
import { type Drawing, type OpenImage, openImage, type Size } from '@/platform/images';

type Processed = Size & { uri: string };
type Limits = { maxWidth?: number; maxHeight?: number; quality?: number; format?: string };

/** A photo as it is sent: small enough for a weak network, upright, and silent about where it was taken. */
export function compressImage(
  uri: string,
  { maxWidth = 1080, maxHeight = 1080, quality = 0.7, format = 'jpeg' }: Limits = {},
): Promise<Processed> {
  // Any format other than png, in either case, is written as jpeg.
  return drawn('Error compressing image:', uri, (photo) => ({
    ...sizeWithin(photo, maxWidth, maxHeight),
    quality,
    format: format.toLowerCase() === 'png' ? 'png' : 'jpeg',
  }));
}

/** The middle of a photo as a small square. */
export function createThumbnail(uri: string, { size = 300, quality = 0.5 } = {}): Promise<Processed> {
  return drawn('Error creating thumbnail:', uri, ({ width, height }) => {
    const side = Math.min(width, height);
    // Centres the square: 400 by 300 gives a side of 300 at x 50, y 0.
    const crop = { x: Math.round((width - side) / 2), y: Math.round((height - side) / 2), side };
    return { crop, width: size, height: size, quality, format: 'jpeg' };
  });
}

/**
 * Null for a missing uri, a missing file or a photo that can't be opened; `open` has logged the
 * reason by then.
 */
export async function getImageSize(uri: string): Promise<Size | null> {
  const photo = await open(uri);
  photo?.close();
  return photo && { width: photo.width, height: photo.height };
}

/**
 * The uri is checked inside the reported work, so that an empty one is logged and rejects the
 * promise instead of throwing at once.
 */
export const uriToBase64 = (uri: string): Promise<string> =>
  reporting('Error converting URI to base64:', () => fileAsBase64(given(uri, 'File URI is required')));

export function base64ToUint8Array(text: string): Uint8Array<ArrayBuffer> {
  try {
    if (typeof text !== 'string' || !text) throw new Error('base64 parameter must be a non-empty string');
    const characters = atob(text);
    const bytes = new Uint8Array(characters.length);
    // `atob` gives one character for each byte, with codes from 0 to 255, so nothing is cut off
    // here.
    for (let i = 0; i < bytes.length; i++) bytes[i] = characters.charCodeAt(i);
    return bytes;
  } catch (error) {
    warn('Error converting base64 to Uint8Array:', error);
    throw error;
  }
}

export async function getFileSizeBytes(uri: string): Promise<number | null> {
  try {
    const size = await fileSize(given(uri, 'File URI is required'));
    if (size === undefined) warn('File does not exist:', uri);
    // An empty file gives null too, so a caller can't tell it from a missing one except by the
    // log.
    return size || null;
  } catch (error) {
    warn('Error getting file size:', error);
    return null;
  }
}

/** The largest size within the limits that keeps the shape; nothing is enlarged. */
function sizeWithin({ width, height }: Size, maxWidth: number, maxHeight: number): Size {
  if (width <= maxWidth && height <= maxHeight) return { width, height };
  // Compares the shapes by multiplying crosswise. 4000 by 3000 within 1080 by 1080 is limited by
  // its width and becomes 1080 by 810. The minimum of 1 keeps a very long, thin photo from being
  // rounded to nothing.
  return width * maxHeight > height * maxWidth
    ? { width: maxWidth, height: Math.max(1, Math.round((height * maxWidth) / width)) }
    : { width: Math.max(1, Math.round((width * maxHeight) / height)), height: maxHeight };
}

const drawn = (failure: string, uri: string, plan: (original: Size) => Drawing): Promise<Processed> =>
  reporting(failure, async () => {
    // Checked here as well as in `open`, which would turn an empty uri into null and so into the
    // less exact error below.
    const photo = await open(given(uri, 'Image URI is required'));
    if (!photo) throw new Error('Unable to determine image dimensions');
    try {
      const drawing = plan(photo);
      // The drawing is awaited inside the `try`, so the photo is closed only when it is finished,
      // and also when it or the plan fails.
      return { uri: await photo.draw(drawing), width: drawing.width, height: drawing.height };
    } finally {
      photo.close();
    }
  });

async function open(uri: string): Promise<OpenImage | null> {
  try {
    if ((await fileSize(given(uri, 'Image URI is required'))) === undefined) {
      warn('File does not exist:', uri);
      return null;
    }
  } catch (error) {
    warn('Error in getImageSize:', error);
    return null;
  }
  return openImage(uri).catch((error) => {
    warn('Error getting image size:', error);
    return null;
  });
}

function given(uri: string, otherwise: string): string {
  if (!uri) throw new Error(otherwise);
  return uri;
}

async function reporting<T>(failure: string, work: () => Promise<T>): Promise<T> {
  try {
    // The `await` is needed: without it a rejected promise would leave past the `catch` and go
    // unlogged.
    return await work();
  } catch (error) {
    warn(failure, error);
    throw error;
  }
}

const warn = (what: string, why: unknown) =>
  console.warn('[imageUtils]', what, why instanceof Error ? why.message : why);
