import Ionicons from '@expo/vector-icons/Ionicons';
import { memo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDiscoverCategoryIcon, getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { PageTitle } from '@/design/basics/PageTitle';
import { Badge, FactChips } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { MediaGallery } from '@/design/media/MediaGallery';
import MediaLightbox, { type MediaItem } from '@/design/media/MediaLightbox';
import { at } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, SPACE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover';
import { quickFacts } from './placeDetails';

/** What a place is, at a glance. */
export const PlaceHead = memo(function PlaceHead({ place, onShare }: { place: DiscoverPlace; onShare(): void }) {
  const { lang } = useLanguage();
  const { font, tap } = useAccessibility();
  return (
    <>
      <PageTitle
        title={at('dd_place_details', lang)}
        right={
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={at('dd_a11y_share', lang)}
            onPress={onShare}
            style={[styles.share, { width: tap, height: tap }]}
          >
            <Ionicons name="share-social" size={22} color={COLOR.ink} />
          </Pressable>
        }
      />
      <Photos place={place} />
      <View style={styles.head}>
        <Badges place={place} />
        <Text
          accessibilityRole="header"
          style={[styles.name, { fontSize: font.h2, lineHeight: Math.round(font.h2 * 1.35) }]}
        >
          {place.placeName}
        </Text>
      </View>
      <FactChips facts={quickFacts(place, lang)} />
    </>
  );
});

function Photos({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const [page, setPage] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  const media: MediaItem[] = [
    ...place.videoUrls.map((uri) => ({ type: 'video' as const, uri })),
    ...place.photos.map((uri) => ({ type: 'photo' as const, uri })),
  ];
  return (
    <>
      <MediaGallery
        media={media}
        page={page}
        onPage={setPage}
        onOpen={() => setIsOpen(true)}
        openLabel={at('dd_a11y_fullscreen', lang)}
      />
      <MediaLightbox visible={isOpen} media={media} index={page} onClose={() => setIsOpen(false)} />
    </>
  );
}

function Badges({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const { categoryId, posterType, isHighlight, subscriptionActive } = place;
  const isOwners = posterType === 'owner';
  return (
    <View style={styles.badges}>
      <Badge
        icon={getDiscoverCategoryIcon(categoryId) as Glyph}
        label={getDiscoverCategoryLabel(categoryId, lang)}
        color={MODULE.discover.dark}
      />
      <Badge
        icon={isOwners ? 'storefront-outline' : 'people-outline'}
        label={at(isOwners ? 'dd_owner_listing' : 'dd_community', lang)}
        color={COLOR.body}
      />
      {isHighlight && <Badge icon="star" label={at('disc_highlight_badge', lang)} color={COLOR.warn} />}
      {isOwners && subscriptionActive && (
        <Badge icon="checkmark-circle" label={at('disc_verified', lang)} color={COLOR.successDark} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  share: { alignItems: 'center', justifyContent: 'center' },
  head: { gap: SPACE.md, padding: 16, paddingBottom: SPACE.md },
  name: { fontWeight: '900', color: COLOR.ink },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
