import { memo } from 'react';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { FeedShelf } from '@/design/browse/FeedShelf';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';

type Props = { places: DiscoverPlace[]; onOpen: (place: DiscoverPlace) => void };

/** A city's sights, above its other places. */
export const SightsShelf = memo(function SightsShelf({ places, onOpen }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <FeedShelf
      moduleKey="discover"
      title={t('disc_highlights')}
      subtitle={t('disc_landmarks_sub')}
      tiles={places.map((place) => ({
        id: place.id,
        image: place.photos[0],
        icon: 'compass',
        tag: { icon: 'star', text: getDiscoverCategoryLabel(place.categoryId, lang) },
        title: place.placeName,
        meta: place.shortDescription,
        onPress: () => onOpen(place),
      }))}
    />
  );
});
