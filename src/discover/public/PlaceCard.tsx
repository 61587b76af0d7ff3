import { memo } from 'react';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { at } from '@/design/texts/discover';
import { MODULE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover';
import { resolvePlaceOpenState, summarizeOperatingHours } from '@/lib/discover/openingHours';
import ModuleCard from '@/shared/cards/ModuleCard';

type Props = {
  place: DiscoverPlace;
  lang: string;
  isSaved: boolean;
  onPress: (place: DiscoverPlace) => void;
  onSave: (place: DiscoverPlace) => void;
};

const OFFICIAL = { borderWidth: 1.5, borderColor: `${MODULE.offers.accent}66` };

/** A place in a list. */
export const PlaceCard = memo(function PlaceCard({ place, lang, isSaved, onPress, onSave }: Props) {
  const { placeName, photos, tags, isHighlight } = place;
  const title = placeName || '';
  const about = [getDiscoverCategoryLabel(place.categoryId, lang), place.neighborhoodName].filter(Boolean);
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
      facts={[
        isHighlight && at('disc_highlight_badge', lang),
        ...tags.slice(0, 2).map((tag) => `#${tag.replace(/^#/, '')}`),
      ]}
      badge={
        open === null
          ? null
          : open
            ? { text: at('disc_open_now_badge', lang), tone: 'positive' }
            : { text: at('disc_closed_now_badge', lang), tone: 'negative' }
      }
      trust={isOfficial ? { label: at('disc_official', lang), tone: 'official' } : null}
      speakText={[title, ...about].join(', ')}
      onPress={onPress}
      onSave={onSave}
      isSaved={isSaved}
      style={[{ marginHorizontal: 12 }, isOfficial && OFFICIAL]}
    />
  );
});
