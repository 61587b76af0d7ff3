import { memo } from 'react';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import { MODULE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { resolvePlaceOpenState, summarizeOperatingHours } from '@/lib/discover/openingHours';
import ModuleCard from '@/shared/cards/ModuleCard';
import { useAreaName } from '@/shared/city/useAreaName';

type Props = {
  place: DiscoverPlace;
  isSaved: boolean;
  onPress: (place: DiscoverPlace) => void;
  onSave: (place: DiscoverPlace) => void;
};

const OFFICIAL = { borderWidth: 1.5, borderColor: `${MODULE.offers.accent}66` };

/** A place in a list. */
export const PlaceCard = memo(function PlaceCard({ place, isSaved, onPress, onSave }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(place.cityId);
  const { placeName, photos, tags, isHighlight } = place;
  const title = placeName || '';
  const about = [
    getDiscoverCategoryLabel(place.categoryId, lang, place.categoryName),
    areaName(place.neighborhoodName),
  ].filter(Boolean);
  const open = resolvePlaceOpenState(place);
  const isOfficial = place.posterType === 'owner' && place.subscriptionActive;
  return (
    <ModuleCard
      module="discover"
      item={place}
      image={photos[0]}
      photoCount={photos.length}
      title={title}
      where={about.join(' · ')}
      when={summarizeOperatingHours(place.operatingHours, lang)}
      facts={[isHighlight && t('disc_highlight_badge'), ...tags.slice(0, 2).map((tag) => `#${tag.replace(/^#/, '')}`)]}
      badge={
        open === null
          ? null
          : open
            ? { text: t('disc_open_now_badge'), tone: 'positive' }
            : { text: t('disc_closed_now_badge'), tone: 'negative' }
      }
      trust={isOfficial ? { label: t('disc_official'), tone: 'official' } : null}
      speakText={[title, ...about].join(', ')}
      onPress={onPress}
      onSave={onSave}
      isSaved={isSaved}
      style={[{ marginHorizontal: 12 }, isOfficial && OFFICIAL]}
    />
  );
});
