import { Section } from '@/design/detail/detailKit';
import { PostedPhotos } from '@/design/media/PostedPhotos';
import { useText } from '@/design/texts/discover';
import { MODULE } from '@/design/theme/theme';
import { removePlacePhoto } from '@/lib/api/discover/placeOwners';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { useOwnerAction } from './useOwnerAction';

/** What a place shows of itself, for its owner to take from. New photos come by a correction. */
export function Photos({ place, onChange }: { place: DiscoverPlace; onChange: () => Promise<unknown> }) {
  const t = useText();
  const { run } = useOwnerAction(onChange, 'od_error_update');
  return (
    <Section title={t('od_photos')}>
      <PostedPhotos
        photos={place.photos}
        label={t('od_photos')}
        color={MODULE.discover.dark}
        onRemove={(photo) => run(() => removePlacePhoto({ placeId: place.id, photo }), 'od_photo_removed')}
      />
    </Section>
  );
}
