// The package would do the same with a file input, and bring 35 kB of Expo's modules to every first list.
import type { ImagePickerAsset, ImagePickerOptions } from 'expo-image-picker';
import type { Source } from './mediaChooser';

/** A browser asks by itself. */
export const mayUseCamera = async () => true;

/**
 * A cancelled choice leaves the input without files, so the result is an empty list, as on the
 * phone.
 */
export async function choose(source: Source, options: ImagePickerOptions): Promise<ImagePickerAsset[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.hidden = true;
  input.multiple = options.allowsMultipleSelection ?? false;
  input.accept = [options.mediaTypes]
    .flat()
    .map((kind) => (kind === 'videos' ? 'video/*' : 'image/*'))
    .join();
  if (source === 'camera') input.setAttribute('capture', options.cameraType === 'front' ? 'user' : 'environment');
  document.body.append(input);
  await new Promise((closed) => {
    input.addEventListener('change', closed);
    // Without this a cancelled choice would never settle, and the `finally` in `pick()` would not
    // run.
    input.addEventListener('cancel', closed);
    input.click();
  });
  input.remove();
  return Promise.all([...(input.files ?? [])].map(describe));
}

async function describe(file: File): Promise<ImagePickerAsset> {
  // Not revoked here, because the caller goes on to read the file through this address.
  const uri = URL.createObjectURL(file);
  const known = { uri, mimeType: file.type, fileName: file.name, fileSize: file.size };
  if (!file.type.startsWith('video/')) {
    // An image that fails to load has a width of 0, which `pick()` answers with an error.
    const image = await load(new Image(), uri);
    return { ...known, type: 'image', width: image.naturalWidth, height: image.naturalHeight };
  }
  const video = await load(Object.assign(document.createElement('video'), { preload: 'metadata' }), uri);
  // The element counts in seconds: 2.5 becomes 2500.
  return {
    ...known,
    type: 'video',
    width: video.videoWidth,
    height: video.videoHeight,
    duration: video.duration * 1000,
  };
}

/** What the browser can't show is left without a size. */
const load = <Media extends HTMLImageElement | HTMLVideoElement>(media: Media, uri: string) =>
  new Promise<Media>((done) => {
    // An image reports "load" and a video "loadedmetadata"; whichever event comes first settles
    // the promise.
    for (const event of ['load', 'loadedmetadata', 'error']) media.addEventListener(event, () => done(media));
    media.src = uri;
  });
