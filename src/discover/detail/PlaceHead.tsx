import { getDiscoverCategoryIcon, getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Badge } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { DetailHead } from '@/shared/detail/DetailHead';
import { quickFacts } from './placeDetails';

/** What a place is, at a glance. */
export function PlaceHead({ place, onShare }: { place: DiscoverPlace; onShare(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <DetailHead
      title={t('dd_place_details')}
      share={{ label: t('dd_a11y_share'), onPress: onShare }}
      photos={place.photos}
      videos={place.videoUrls}
      badges={<Badges place={place} />}
      name={place.placeName}
      facts={quickFacts(place, lang)}
    />
  );
}

function Badges({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const { lang } = useLanguage();
  const { categoryId, posterType, isHighlight, subscriptionActive } = place;
  const isOwners = posterType === 'owner';
  return (
    <>
      <Badge
        icon={getDiscoverCategoryIcon(categoryId) as Glyph}
        label={getDiscoverCategoryLabel(categoryId, lang)}
        color={MODULE.discover.dark}
      />
      <Badge
        icon={isOwners ? 'storefront-outline' : 'people-outline'}
        label={t(isOwners ? 'dd_owner_listing' : 'dd_community')}
        color={COLOR.body}
      />
      {isHighlight && <Badge icon="star" label={t('disc_highlight_badge')} color={COLOR.warn} />}
      {isOwners && subscriptionActive && (
        <Badge icon="checkmark-circle" label={t('disc_verified')} color={COLOR.successDark} />
      )}
    </>
  );
}
