/*
 * Turns a listing into the props of the shared module card, with stand-by texts for a lacking
 * title or place. The seller's own listing gets no save action, and a rating is passed on only
 * when somebody has rated it.
 */
import { memo } from 'react';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import type { Listing } from '@/lib/api/market/types';
import { normalizeImages, priceOrBand } from '@/lib/market/listingLabels';
import { ModuleCardInner } from '@/shared/cards/ModuleCard';
import { useAreaName } from '@/shared/city/useAreaName';
import { specChipTexts } from './specs';

/**
 * The card is memoised, so `item` and both callbacks should keep their identity between renders.
 * An inline callback in the parent would redraw every card.
 */
type Props = { item: Listing; isSaved: boolean; onPress(item: Listing): void; onSave(item: Listing): void };

/** One thing for sale in a list. */
export const ListingCard = memo(function ListingCard({ item, onSave, ...card }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const photos = normalizeImages(item.images);
  // An empty title falls back too, because `||` treats it like a lacking one. The result also
  // opens the spoken text.
  const title = item.title || t('mp_untitled');
  const headline = priceOrBand(item);
  // The area name is looked up within the listing's own city, not the one the reader has selected.
  const where = useAreaName(item.city_id)(item.locality) || t('mp_local_area');
  return (
    <ModuleCardInner
      {...card}
      {...{ item, title, headline, where }}
      module="market"
      image={photos[0]}
      photoCount={photos.length}
      facts={specChipTexts(item.card_fields, lang)}
      badge={{ text: t(item.type === 'service' ? 'r_kind_service' : 'r_kind_product') }}
      rating={item.rating_count ? item.rating_avg : null}
      onSave={item.is_mine ? undefined : onSave}
      speakText={[title, headline, where].filter(Boolean).join(', ')}
      style={{ marginHorizontal: 12 }}
    />
  );
});
