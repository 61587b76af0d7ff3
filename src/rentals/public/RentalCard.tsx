import { memo } from 'react';
import { useLanguage } from '@/design/language/language';
import { hasValidCoords } from '@/design/maps/coordinates';
import { useText } from '@/design/texts/rentals';
import type { RentalCardRow } from '@/lib/api/rentals/records';
import { ModuleCardInner } from '@/shared/cards/ModuleCard';
import { isNew, kindOrCondition, priceHeadline, rentalCategoryName } from './cardFacts';
import { resolveAvailability } from './cardTexts';
import { normalizePhotosArray } from './photoList';

type Props = {
  item: RentalCardRow;
  /** The name of its neighbourhood; the city's stands in for it. */
  area?: string;
  cityLabel?: string;
  horizontal?: boolean;
  isSaved?: boolean;
  onPress(item: RentalCardRow): void;
  onSave?(item: RentalCardRow): void;
};

/** One rental in a list. */
export const RentalCard = memo(function RentalCard({ item, area, cityLabel, ...card }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const photos = normalizePhotosArray(item.photos);
  const headline = priceHeadline(item, lang);
  const { available, label, detail } = resolveAvailability(item, lang);
  const hasPin = hasValidCoords(item.address_fuzzy_lat, item.address_fuzzy_lng);
  const newBadge = isNew(item) ? { text: t('r_badge_new'), tone: 'attention' } : null;
  return (
    <ModuleCardInner
      {...card}
      module="rentals"
      item={item}
      image={photos[0]}
      photoCount={photos.length}
      dimMedia={!available}
      title={item.title || t('r_untitled_item')}
      headline={headline}
      where={[area || cityLabel, hasPin && t('r_map_pin')].filter(Boolean).join('  ·  ')}
      when={available ? null : detail || label}
      facts={[item.category && rentalCategoryName(item.category, lang), kindOrCondition(item, lang)]}
      badge={available ? newBadge : { text: label || t('r_badge_unavailable'), tone: 'negative' }}
      trust={item.owner_verified ? { label: t('r_badge_verified'), tone: 'verified' } : null}
      rating={item.avg_rating || null}
      speakText={[item.title, headline, area].filter(Boolean).join(', ')}
      style={card.horizontal ? { marginRight: 12 } : { marginHorizontal: 12 }}
    />
  );
});
