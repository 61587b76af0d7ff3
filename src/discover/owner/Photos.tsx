import { Button } from '@/design/basics/Button';
import { Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { PostedPhotos } from '@/design/media/PostedPhotos';
import { ask } from '@/design/overlays/ask';
import { type TextKey, useText } from '@/design/texts/discover';
import { COLOR, MODULE } from '@/design/theme/theme';
import { removePlacePhoto } from '@/lib/api/discover/placeOwners';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { extractExtraPhotoSets } from '../detail/placeDetailFormat';
import { useOwnerAction } from './useOwnerAction';

/** What a place shows of itself, for its owner to take from. New photos come by a correction. */
export function Photos({ place, onChange }: { place: DiscoverPlace; onChange: () => Promise<unknown> }) {
  const t = useText();
  const { lang } = useLanguage();
  const { busy, run } = useOwnerAction(onChange, 'od_error_update');
  const remove = (photo: string, done: TextKey) => run(() => removePlacePhoto({ placeId: place.id, photo }), done);
  async function removeVideo(video: string) {
    if (await ask({ title: t('od_remove_video_q'), yes: t('pd_remove'), isDestructive: true }))
      await remove(video, 'od_video_removed');
  }
  const sets = [
    { key: 'photos', label: t('od_photos'), urls: place.photos },
    ...extractExtraPhotoSets(place.categoryData, place.categoryId, lang),
  ];
  return (
    <>
      {sets.map(({ key, label, urls }) => (
        <Section key={key} title={label}>
          <PostedPhotos
            photos={urls}
            label={label}
            color={MODULE.discover.dark}
            onRemove={(photo) => remove(photo, 'od_photo_removed')}
          />
        </Section>
      ))}
      {place.videoUrls.map((video) => (
        <Section key={video}>
          <Button
            look="outlined"
            icon="trash-outline"
            color={COLOR.dangerDark}
            label={t('od_remove_video')}
            busy={busy}
            onPress={() => removeVideo(video)}
          />
        </Section>
      ))}
    </>
  );
}
