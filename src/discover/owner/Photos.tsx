import { Section } from '@/design/detail/detailKit';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/discover';
import { MODULE } from '@/design/theme/theme';
import { removePlacePhoto } from '@/lib/api/discover/placeOwners';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { useOwnerAction } from './useOwnerAction';

/** What a place shows of itself, for its owner to take from. New photos come by a correction. */
export function Photos({ place, onChange }: { place: DiscoverPlace; onChange: () => Promise<unknown> }) {
  const t = useText();
  const { run } = useOwnerAction(onChange, 'od_error_update');

  async function keep(photos: string[]) {
    const photo = place.photos.find((uri) => !photos.includes(uri));
    if (!photo) return;
    const isSure = await ask({
      title: t('pd_remove_photo_q'),
      yes: t('od_remove_btn'),
      isDestructive: true,
    });
    if (isSure) await run(() => removePlacePhoto({ placeId: place.id, photo }), 'od_photo_removed');
  }

  return (
    <Section title={t('od_photos')}>
      <PhotoPicker
        photos={place.photos}
        most={place.photos.length}
        label={t('od_photos')}
        color={MODULE.discover.dark}
        onChange={keep}
      />
    </Section>
  );
}
