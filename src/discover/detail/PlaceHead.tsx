import { ScrollView, StyleSheet } from 'react-native';
import { getDiscoverCategoryIcon, getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { Icon } from '@/design/basics/Icon';
import { PageTitle } from '@/design/basics/PageTitle';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Badge, FactChips } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { ItemMedia } from '@/design/media/ItemMedia';
import type { MediaItem } from '@/design/media/MediaLightbox';
import { useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { useAreaName } from '@/shared/city/useAreaName';
import { formatStatus } from './placeDetailFormat';
import { quickFacts } from './placeDetails';

/**
 * A place at a glance. The title row is low and the badges keep to one line, so that a small phone shows a name of two
 * lines above the page's own bar and the tab bar.
 */
export function PlaceHead({ place, onShare }: { place: DiscoverPlace; onShare(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(place.cityId);
  return (
    <>
      <PageTitle
        isKind
        title={t('dd_place_details')}
        style={styles.title}
        right={
          <Tap center label={t('dd_a11y_share')} onPress={onShare}>
            <Icon name="share-social" size={22} tone="ink" />
          </Tap>
        }
      />
      <ItemMedia media={mediaOf(place)} openLabel={t('dd_a11y_fullscreen')} />
      <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.badges}>
        <Badges place={place} />
      </ScrollView>
      <Text heading size="h2" weight={900} leading={1.35} style={styles.name}>
        {place.placeName}
      </Text>
      <FactChips facts={quickFacts({ ...place, neighborhoodName: areaName(place.neighborhoodName) }, lang)} />
    </>
  );
}

const mediaOf = ({ photos, videoUrls }: DiscoverPlace): MediaItem[] => [
  ...videoUrls.map((uri) => ({ type: 'video' as const, uri })),
  ...photos.map((uri) => ({ type: 'photo' as const, uri })),
];

function Badges({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const { lang } = useLanguage();
  const { categoryId, posterType, isHighlight, subscriptionActive, status } = place;
  const isOwners = posterType === 'owner';
  return (
    <>
      {status !== 'live' && <Badge icon="time" label={formatStatus(status, lang)} color={COLOR.warn} />}
      <Badge
        icon={getDiscoverCategoryIcon(categoryId) as Glyph}
        label={getDiscoverCategoryLabel(categoryId, lang, place.categoryName)}
        color={MODULE.discover.dark}
      />
      <Badge
        icon={isOwners ? 'storefront-outline' : 'people-outline'}
        label={t(isOwners ? 'dd_owner_listing' : 'dd_community')}
        color={COLOR.body}
      />
      {isHighlight && <Badge icon="star" label={t('disc_highlight_badge')} color={COLOR.warn} />}
      {isOwners && subscriptionActive && status !== 'removed' && (
        <Badge icon="checkmark-circle" label={t('disc_verified')} color={COLOR.successDark} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingVertical: 0 },
  badges: { gap: SPACE.sm, paddingHorizontal: 16, paddingTop: SPACE.xs, paddingBottom: SPACE.xs },
  name: { paddingHorizontal: 16, paddingBottom: SPACE.md },
});
