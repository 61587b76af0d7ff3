/*
 * Shrinks and sends a post's photos, then its video, and returns the addresses sorted by kind.
 * Photos and video travel in one list, so progress can count them together, and the list of
 * addresses is split again at the end. A failed photo or video ends the whole upload with an
 * error, whereas trouble with compressing, or with the video's still, is only worked around.
 */
import { uploadNewsMedia } from '@/lib/api/news/newsPosting';
import { sendOnce, sendThumbnail } from '@/lib/api/uploads';
import { fileSize } from '@/platform/files';
import { openImage } from '@/platform/images';
import { sendEach } from '@/platform/sending';
import { videoFrame } from '@/platform/videoFrame';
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
  onProgress(text: string): void;
};

/** Sends a post's files one after another, and stops at the first that fails. */
export async function uploadAllMedia(
  post: { cityId: string; authorId: string; postId: string },
  { photos, video }: NewsMedia,
  { t, onProgress }: UploadContext,
): Promise<NewsMediaUploadResult> {
  // Gives back an address or throws. An error text from the reply wins over the general `failure`
  // sentence, which also covers a reply that is ok but has no address.
  async function send({ uri, name, mime }: NewsMediaFile, failure: string) {
    const reply = await uploadNewsMedia({ ...post, filename: name, fileUri: uri, contentType: mime });
    if (reply.ok && reply.url) return reply.url;
    throw new Error((!reply.ok && reply.error) || failure);
  }
  async function sendPhoto(photo: NewsMediaFile, isCover: boolean) {
    const url = await send(photo, t('imageUploadFailed'));
    // The thumbnail is sent under the full picture's address, so that upload has to finish first.
    if (isCover) await sendThumbnail(url, { bucket: 'city-news-media', uri: photo.uri });
    return url;
  }

  // The video must stay last, because the split at the end relies on it: with two photos and a
  // video, the first two addresses are photos and the third is the video.
  const files = video ? [...photos, video] : photos;
  const urls = await sendEach(files, (file, place) => {
    const [n, total] = [place + 1, files.length];
    const isVideo = file === video;
    onProgress(t('uploading', { item: isVideo ? t('videoLabel') : t('photoLabel', { n }), n, total }));
    // The key uses the uri of the picked file, before compression, so another attempt for the same
    // post and file arrives with the same key.
    return sendOnce(`${post.postId} ${file.uri}`, async () =>
      isVideo ? send(file, t('videoUploadFailed')) : sendPhoto(await compressImage(file), place === 0),
    );
  });
  if (!video) return { uploadedImages: urls, uploadedVideoUrl: null, videoThumbUrl: null };

  const uri = await extractVideoThumbnail(video.uri);
  // Size 0 will do here, since compressImage doesn't read it. The still counts as the cover only
  // if the post has no photos, and a failed upload leaves it null.
  const still = uri && (await compressImage({ uri, name: 'thumb.jpg', mime: 'image/jpeg', size: 0 }));
  // The video is worth more than its picture.
  const videoThumbUrl = still
    ? await sendPhoto({ ...still, name: `thumb_${Date.now()}.jpg` }, photos.length === 0).catch(() => null)
    : null;
  return { uploadedImages: urls.slice(0, -1), uploadedVideoUrl: urls.at(-1) ?? null, videoThumbUrl };
}

/** Never fails: a photo that can't be redrawn goes up as it is. */
async function compressImage(file: NewsMediaFile): Promise<NewsMediaFile> {
  try {
    const photo = await openImage(file.uri);
    // Keeps the proportions at a fixed width: 4000 × 3000 becomes 1080 × 810. The lower bound of 1
    // keeps a very flat picture from rounding to no height.
    const height = Math.max(1, Math.round((photo.height * NEWS_PHOTO_WIDTH) / photo.width));
    const uri = await photo
      .draw({ width: NEWS_PHOTO_WIDTH, height, format: 'jpeg', quality: NEWS_PHOTO_QUALITY })
      .finally(() => photo.close());
    // Swaps the last ending for that of the new format: a.b.png becomes a.b_c.jpg.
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
