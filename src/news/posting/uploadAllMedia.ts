import { uploadNewsMedia } from '@/lib/api/news/newsPosting';
import { fileSize } from '@/platform/files';
import { openImage } from '@/platform/images';
import { videoFrame } from '@/platform/videoFrame';
import type { Submission } from '@/shared/posting/useSubmission';
import type { FormText } from './createNewsStrings';
import type { NewsMedia, NewsMediaFile } from './newsMedia';

const NEWS_PHOTO_WIDTH = 1080;
const NEWS_PHOTO_QUALITY = 0.78;
const THUMBNAIL_AT_SECONDS = 0.5;

export type NewsMediaUploadResult = {
  uploadedImages: string[];
  uploadedVideoUrl: string | null;
  videoThumbUrl: string | null;
};

export type UploadContext = {
  t: FormText;
  /** Remembers what has arrived, so that the next try sends only the rest. */
  upload: Submission['upload'];
  onProgress(text: string): void;
};

/** Sends a post's files one after another, and stops at the first that fails. */
export async function uploadAllMedia(
  post: { cityId: string; authorId: string; postId: string },
  { photos, video }: NewsMedia,
  { t, upload, onProgress }: UploadContext,
): Promise<NewsMediaUploadResult> {
  const total = photos.length + (video ? 1 : 0);

  async function send({ uri, name, mime }: NewsMediaFile, failure: string) {
    const reply = await uploadNewsMedia({ ...post, filename: name, fileUri: uri, contentType: mime });
    if (reply.ok && reply.url) return reply.url;
    throw new Error((!reply.ok && reply.error) || failure);
  }

  const uploadedImages: string[] = [];
  for (const [place, photo] of photos.entries()) {
    const n = place + 1;
    onProgress(t('uploading', { item: t('photoLabel', { n }), n, total }));
    const url = await upload(photo.uri, async () => send(await compressImage(photo), t('imageUploadFailed')));
    if (url) uploadedImages.push(url);
  }
  if (!video) return { uploadedImages, uploadedVideoUrl: null, videoThumbUrl: null };

  onProgress(t('uploading', { item: t('videoLabel'), n: total, total }));
  const videoThumbUrl = await upload(`thumbnail of ${video.uri}`, async () => {
    const uri = await extractVideoThumbnail(video.uri);
    if (!uri) return null;
    const still = await compressImage({ uri, name: 'thumb.jpg', mime: 'image/jpeg', size: 0 });
    // The video is worth more than its picture.
    return send({ ...still, name: `thumb_${Date.now()}.jpg` }, t('imageUploadFailed')).catch(() => null);
  });
  const uploadedVideoUrl = await upload(video.uri, () => send(video, t('videoUploadFailed')));
  return { uploadedImages, uploadedVideoUrl, videoThumbUrl };
}

/** Never fails: a photo that can't be redrawn goes up as it is. */
async function compressImage(file: NewsMediaFile): Promise<NewsMediaFile> {
  try {
    const photo = await openImage(file.uri);
    const height = Math.max(1, Math.round((photo.height * NEWS_PHOTO_WIDTH) / photo.width));
    const uri = await photo
      .draw({ width: NEWS_PHOTO_WIDTH, height, format: 'jpeg', quality: NEWS_PHOTO_QUALITY })
      .finally(() => photo.close());
    const name = `${file.name.replace(/\.[^.]*$/, '')}_c.jpg`;
    return { uri, name, mime: 'image/jpeg', size: (await fileSize(uri)) ?? 0 };
  } catch (error) {
    console.warn('[Media] Compression failed, using original:', (error as Error).message);
    return file;
  }
}

const extractVideoThumbnail = (uri: string) =>
  videoFrame(uri, THUMBNAIL_AT_SECONDS).catch((error: Error) => {
    console.warn('[Media] Thumbnail extraction failed:', error.message);
    return null;
  });
