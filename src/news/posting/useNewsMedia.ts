/*
 * Keeps the form's photos and video in form state and connects the gallery picker to the limits in
 * newsMedia. Both pick methods open the gallery through `choose`, let withPhotos or withVideo
 * decide, and hand the outcome to `take`, which stores it and shows its warning. A failed pick
 * yields an empty list, so the media stay as they were.
 */
import { useFormState } from '@/design/forms/useFormState';
import { tl } from '@/design/texts/news';
import { fileSize } from '@/platform/files';
import { pick } from '@/platform/picker';
import { useFormText } from './createNewsStrings';
import { NEWS_MAX_PHOTOS, type NewsMedia, toMediaFile, withPhotos, withVideo } from './newsMedia';

/** The photos and the video of the form. `warn` shows a sentence in the red banner, or without one clears the banners. */
export function useNewsMedia(warn: (text?: string) => void) {
  const t = useFormText();
  const [media, setMedia] = useFormState<NewsMedia>('media', { photos: [], video: null });

  async function choose(wishes: Parameters<typeof pick>[1]) {
    warn();
    try {
      const picked = await pick('gallery', wishes);
      // An unreadable size becomes 0, and toMediaFile then falls back to the picker's figure.
      // Without the catch, one such file would reject the whole pick.
      return await Promise.all(picked.map(async (file) => toMediaFile(file, await fileSize(file.uri).catch(() => 0))));
    } catch (error) {
      console.warn('[Media] Picking failed:', (error as Error).message);
      warn(tl('cnx_pick_failed'));
      return [];
    }
  }

  function take(outcome: { media: NewsMedia; warning?: string }) {
    setMedia(outcome.media);
    warn(outcome.warning);
  }

  return {
    ...media,
    async pickImages() {
      // Asks only for what still fits: with three photos there, at most two more.
      const most = NEWS_MAX_PHOTOS - media.photos.length;
      if (most <= 0) return warn(t('maxImages', { max: NEWS_MAX_PHOTOS }));
      const photos = await choose({ quality: 0.85, most });
      // Taking an empty list would call `warn` without a text and wipe the message of a failed
      // pick.
      if (photos.length > 0) take(withPhotos(media, photos, t));
    },
    async pickVideo() {
      const [video] = await choose({ kinds: ['videos'], quality: 1 });
      // An empty pick leaves the old video; a new one that fits replaces it.
      if (video) take(withVideo(media, video, t));
    },
    // Goes by place, so of two equal photos only the chosen one disappears.
    removePhoto: (place: number) => setMedia((now) => ({ ...now, photos: now.photos.filter((_, i) => i !== place) })),
    clearVideo: () => setMedia((now) => ({ ...now, video: null })),
  };
}
