/*
 * Turns picked files into uniform records and applies the limits on a post's photos and video. A
 * pick passes through toMediaFile first, then through withPhotos or withVideo, which return new
 * media and perhaps a warning. They leave the media they were given unchanged, so the result can
 * go straight into React state.
 */
import type { Picked } from '@/platform/picker';
import type { FormText } from './createNewsStrings';

export const NEWS_MAX_PHOTOS = 5;
const NEWS_MAX_PHOTO_MB = 15;
const NEWS_MAX_VIDEO_MB = 100;
const NEWS_VIDEO_WARN_MB = 30;

/** `size` is in bytes, and 0 where nobody knows it. */
export type NewsMediaFile = { uri: string; name: string; mime: string; size: number };
export type NewsMedia = { photos: NewsMediaFile[]; video: NewsMediaFile | null };

const MIME_BY_ENDING = {
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp4': 'video/mp4',
  '.mov': 'video/quicktime',
  '.m4v': 'video/x-m4v',
};

export function pickMimeFromFilename(name?: string | null): string {
  // A missing name gives undefined here, matches no ending and ends as the general type.
  const known = Object.entries(MIME_BY_ENDING).find(([ending]) => name?.toLowerCase().endsWith(ending));
  return known?.[1] ?? 'application/octet-stream';
}

/**
 * An unknown size counts as 0 MB and so passes every limit below.
 */
export const bytesToMB = (bytes?: number | null) => (bytes ?? 0) / 1_048_576;
export const shownMB = (file: NewsMediaFile) => bytesToMB(file.size).toFixed(1);

export function toMediaFile(picked: Picked, sizeOnDisk?: number): NewsMediaFile {
  // The made-up name carries an ending, so the lookup on the next line still finds a type for it.
  const name = picked.fileName || (picked.type === 'video' ? `video-${Date.now()}.mp4` : `image-${Date.now()}.jpg`);
  const mime = pickMimeFromFilename(name);
  // The bucket takes no file of an unknown type, and some cameras' endings aren't in the table.
  const known = mime === 'application/octet-stream' && picked.type === 'video' ? picked.mimeType : undefined;
  // Uses `||` so that a disk size of 0 gives way to the picker's figure, and an empty picker type
  // to the one from the name.
  return { uri: picked.uri, name, mime: known || mime, size: sizeOnDisk || picked.fileSize || 0 };
}

/** The form's media after a pick, and what there is to say about it. */
type Outcome = { media: NewsMedia; warning?: string };

export function withPhotos(media: NewsMedia, picked: NewsMediaFile[], t: FormText): Outcome {
  const fits = (photo: NewsMediaFile) => bytesToMB(photo.size) <= NEWS_MAX_PHOTO_MB;
  // Oversize photos are dropped before the cut to five, so they take up no place: with four photos
  // kept, a pick of 20 MB and 2 MB still adds the second.
  const leftOut = picked.filter((photo) => !fits(photo)).pop();
  return {
    media: { ...media, photos: [...media.photos, ...picked.filter(fits)].slice(0, NEWS_MAX_PHOTOS) },
    warning: leftOut && t('imageTooLarge', { mb: shownMB(leftOut), max: NEWS_MAX_PHOTO_MB }),
  };
}

export function withVideo(media: NewsMedia, video: NewsMediaFile, t: FormText): Outcome {
  const [size, mb] = [bytesToMB(video.size), shownMB(video)];
  // Compares the unrounded size; the rounded `mb` serves the text only.
  if (size > NEWS_MAX_VIDEO_MB) return { media, warning: t('videoTooLarge', { mb, max: NEWS_MAX_VIDEO_MB }) };
  return { media: { ...media, video }, warning: size > NEWS_VIDEO_WARN_MB ? t('videoSlowWarn', { mb }) : undefined };
}
