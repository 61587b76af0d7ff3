import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FactTiles } from '@/design/detail/FactTiles';
import { BackOnPicture } from '@/design/detail/PictureButton';
import { useLanguage } from '@/design/language/language';
import { hasValidCoords } from '@/design/maps/coordinates';
import { LocationMapView } from '@/design/maps/LocationMapView';
import { MediaGallery } from '@/design/media/MediaGallery';
import { normalizeMedia } from '@/design/media/MediaLightbox';
import { useText } from '@/design/texts/rentals';
import { COIN, COLOR } from '@/design/theme/theme';
import { cityName, fetchCityById } from '@/lib/api/city';
import { getItemRatingSummary } from '@/lib/api/rentals/ratings';
import { rentSuffix } from '@/lib/feed/rentPrice';
import { useItem } from '@/lib/loading/useItem';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { ItemActions } from '@/shared/detail/ItemActions';
import { useItemShare } from '@/shared/items/useItemShare';
import { rentalCategoryName } from '../public/cardFacts';
import { formatMoney, resolveUnit, unitPriceRupees } from '../public/rentalPricing';
import { CommentsSheet } from './CommentsSheet';
import { GalleryModal } from './GalleryModal';
import { keyFacts } from './specs';
import { isFree } from './UnitPicker';
import type { RentalPage } from './useRentalPage';

/** What everybody sees first: photos, price, name, whereabouts and the key facts. */
export function RentalHead({ page }: { page: RentalPage }) {
  const { item, schema, units, availability } = page;
  const t = useText();
  const { lang } = useLanguage();
  const [photo, setPhoto] = useState(0);
  const [open, setOpen] = useState<'photos' | 'comments'>();
  const close = () => setOpen(undefined);
  const rating = useItem(item.id, () => getItemRatingSummary({ itemId: item.id })).item;
  const city = useItem(item.city_id, () => fetchCityById(item.city_id)).item;
  const area = useNeighborhoods(item.city_id).labelOf(item.neighborhood_id);

  const media = normalizeMedia(item.photos);
  const place = [area, city && cityName(city, lang)].filter(Boolean).join(' · ');
  const free = units.item.filter(isFree);
  const unitPrices = (free.length > 0 ? free : units.item)
    .map(({ price_paise }) => price_paise / 100)
    .filter((rupees) => rupees > 0);
  const lowest = unitPrices.length > 0 ? Math.min(...unitPrices) : unitPriceRupees(item);
  const price = `₹${formatMoney(lowest)}${rentSuffix(resolveUnit(item), lang)}`;
  const headline = unitPrices.some((rupees) => rupees > lowest) ? t('feed_price_from', { price }) : price;
  const lines = [[lowest > 0 && headline, place].filter(Boolean).join(' · ')];
  const thumb = media[0]?.uri;
  const { share, shareSheet } = useItemShare({ module: 'rentals', id: item.id, title: item.title, lines, thumb });

  return (
    <>
      <Stack>
        <MediaGallery
          media={media}
          page={photo}
          onPage={setPhoto}
          onOpen={() => setOpen('photos')}
          openLabel={t('rd_open_photo')}
        />
        <BackOnPicture />
        <ItemActions module="rentals" id={item.id} onSaved={page.noteInterest} onShare={share} />
        {shareSheet}
      </Stack>
      <Stack gap="sm" padX={16} style={{ paddingTop: 12 }}>
        <Row wrap gap="sm" justify="space-between">
          <Text size="h2" weight={900} tone="brandDeep">
            {headline}
          </Text>
          <Pill
            tone="brand"
            icon="pricetag"
            label={item.category ? rentalCategoryName(item.category, lang) : t('rc_rental')}
            style={{ alignSelf: 'center' }}
          />
        </Row>
        <Text heading size="h3" weight={900} leading={1.35}>
          {item.title || t('rd_untitled')}
        </Text>
        <Row gap="xs">
          <Icon name="location" size={16} tone="muted" />
          <Text grow tone="body" lines={2}>
            {place}
          </Text>
        </Row>
        {/* Types have their own counts below. */}
        {item.is_live && availability.available && item.units_total > 1 && item.listing_scope !== 'multi' && (
          <Row gap="xs">
            <Icon name="layers" size={16} tone="muted" />
            <Text grow tone="body">
              {availability.label}
            </Text>
          </Row>
        )}
        <Row wrap gap="sm" justify="space-between">
          <Row gap="xs">
            <Icon name="star" size={16} color={COIN.edge} />
            <Text size="meta" weight={700} tone="body">
              {rating?.avgScore
                ? `${rating.avgScore.toFixed(1)}/10 (${rating.count})`
                : t('x2_rental_detail_not_rated_yet')}
            </Text>
          </Row>
          <Button
            look="text"
            padX={0}
            icon="chatbubble-outline"
            color={COLOR.body}
            label={`${t('rd_comments')} (${item.comment_count})`}
            text={{ size: 'meta' }}
            onPress={() => page.requireSignIn() && setOpen('comments')}
          />
        </Row>
        <FactTiles columns={2} facts={keyFacts(schema, item.specifications, lang)} />
        {hasValidCoords(item.address_fuzzy_lat, item.address_fuzzy_lng) && (
          <LocationMapView
            lat={item.address_fuzzy_lat}
            lng={item.address_fuzzy_lng}
            height={150}
            label={t('rdsx_approximate_area_fuzzed_for_privacy')}
          />
        )}
      </Stack>
      {open === 'photos' && <GalleryModal photos={media.map(({ uri }) => uri)} first={photo} onClose={close} />}
      <CommentsSheet
        visible={open === 'comments'}
        rentalId={item.id}
        requireSignIn={page.requireSignIn}
        onPosted={page.reload}
        onClose={close}
      />
    </>
  );
}
