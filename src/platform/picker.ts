import type { CameraType } from 'expo-image-picker';
import { forgetPlace } from './exif';
import { dropFile, editFile, fileAsBase64 } from './files';
import { dropAside, photoBefore, putAside } from './formsAside';
import { openImage } from './images';
import { choose, type Source } from './mediaChooser';

export { mayUseCamera, type Source } from './mediaChooser';

export type Picked = {
  uri: string;
  type: 'image' | 'video';
  mimeType?: string;
  fileName?: string;
  fileSize?: number;
  /** Of a video, in milliseconds. */
  duration?: number;
  /** The content itself, where it was asked for. */
  base64?: string;
};
type Wishes = {
  kinds?: ('images' | 'videos')[];
  /** From 0 to 1. */
  quality?: number;
  /** The person cuts out a part, of this width to height where given. A browser leaves the picture whole. */
  crop?: boolean | [width: number, height: number];
  /** The one that opens first. A browser takes it as a hint at most. */
  camera?: 'front' | 'back';
  /** How many at once. */
  most?: number;
  /** Some phones let people choose more. Those are left out, and this is called. */
  onTooMany?: () => void;
  /** Of a video. */
  mostSeconds?: number;
  base64?: boolean;
  /** What the form calls the field that waits for a photo of the camera: see `useReturnedPhoto`. */
  field?: string;
};

let open = 0;

/** Photos and videos that the person takes or chooses, or none. */
export async function pick(source: Source, wishes: Wishes = {}): Promise<Picked[]> {
  const { kinds = ['images'], quality = 1, crop = false, most = 1, base64 = false, mostSeconds = 0 } = wishes;
  await putAside(source === 'camera' ? wishes.field : undefined);
  open++;
  const assets = await choose(source, {
    mediaTypes: kinds,
    quality,
    allowsEditing: Boolean(crop),
    aspect: Array.isArray(crop) ? crop : undefined,
    allowsMultipleSelection: most > 1,
    selectionLimit: most,
    videoMaxDuration: mostSeconds,
    cameraType: wishes.camera as CameraType | undefined,
  }).finally(() => {
    open--;
    // A second press ends at once, while the camera of the first one is still open.
    return open ? undefined : dropAside();
  });
  if (assets.length > most) wishes.onTooMany?.();
  return Promise.all(
    assets.slice(0, most).map(async (asset) => {
      const type = asset.type === 'video' ? 'video' : 'image';
      // What this browser can't draw would be an empty frame for everybody.
      if (type === 'image' && !asset.width) throw new Error('This type of file is not allowed here.');
      const uri = type === 'image' ? await withoutPlace(asset.uri) : asset.uri;
      return {
        uri,
        type,
        mimeType: asset.mimeType,
        fileName: asset.fileName ?? undefined,
        fileSize: asset.fileSize,
        duration: asset.duration || undefined,
        base64: base64 ? await fileAsBase64(uri) : undefined,
      };
    }),
  );
}

/** Whatever is done with a photo later, where it was taken stays on the phone. */
const withoutPlace = (uri: string) => editFile(uri, forgetPlace);

/** The photo that somebody took for a form's field while Android ended the app. */
export async function pickedBefore(field: string): Promise<Picked | undefined> {
  const taken = photoBefore(field);
  if (!taken) return undefined;
  // As the camera wrote it, it can be more than the backend takes.
  const uri = await asJpeg(taken).catch(() => taken);
  if (uri !== taken) dropFile(taken);
  return { uri: await withoutPlace(uri), type: 'image', mimeType: 'image/jpeg' };
}

async function asJpeg(uri: string): Promise<string> {
  const { width, height, draw, close } = await openImage(uri);
  return draw({ width, height, format: 'jpeg', quality: 0.85 }).finally(close);
}
