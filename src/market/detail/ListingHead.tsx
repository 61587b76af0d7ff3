import { useState } from 'react';
import { marketCatLabel } from '@/constants/categoryLabelsHi';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { BackOnPicture } from '@/design/detail/PictureButton';
import { useLanguage } from '@/design/language/language';
import { ItemMedia } from '@/design/media/ItemMedia';
import { normalizeMedia } from '@/design/media/MediaLightbox';
import { useText } from '@/design/texts/market';
import type { Glyph } from '@/design/theme/icons';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { COLOR } from '@/design/theme/theme';
import { reportListing } from '@/lib/api/market/comments';
import { normalizeImages, priceLabel, priceOrBand, purposeTag } from '@/lib/market/listingLabels';
import { formatDate } from '@/lib/values/dates';
import { useAreaName } from '@/shared/city/useAreaName';
import { ItemActions } from '@/shared/detail/ItemActions';
import { ReportSheet } from '@/shared/items/ReportSheet';
import { useItemShare } from '@/shared/items/useItemShare';
import { SpecHighlights } from '../public/specDisplays';
import type { ListingContact, ListingPage } from './useListingContact';

const { primary, primarySoft, info, infoLight, productGreen, serviceBlue } = MARKETPLACE_COLORS;

const LISTING_CONDITION_BADGES = {
  new: { tone: 'success' },
  like_new: { color: info, background: infoLight },
  used: { tone: 'warn' },
  well_used: { tone: 'brand' },
  for_parts: { tone: 'danger' },
} as const;
const isCondition = (code: unknown): code is keyof typeof LISTING_CONDITION_BADGES =>
  Object.hasOwn(LISTING_CONDITION_BADGES, String(code));

const LISTING_REPORT_REASONS = [
  { code: 'spam', labelKey: 'md_rep_spam' },
  { code: 'scam', labelKey: 'md_rep_scam' },
  { code: 'inappropriate', labelKey: 'md_rep_inappropriate' },
  { code: 'counterfeit', labelKey: 'md_rep_counterfeit' },
  { code: 'misleading_price', labelKey: 'md_rep_misleading' },
  { code: 'other', labelKey: 'md_rep_other' },
] as const;

/** A listing at a glance: photos, what it is, its price or price band, and where. */
export function ListingHead({
  page: { id, listing, fields, viewer, units_free: free },
  contact,
}: {
  page: ListingPage;
  contact: ListingContact;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(listing.city_id);
  const [isReporting, setReporting] = useState(false);
  const media = normalizeMedia(normalizeImages(listing.images));
  const isService = listing.type === 'service';
  const condition = isCondition(listing.condition) ? listing.condition : 'used';
  const title = listing.title || t('mp_untitled');
  const isPromised = listing.is_active && free <= 0 && !viewer.is_owner && !viewer.my_offer;
  // What is sent on names only what everybody may see: neither the exact price nor the pin's address.
  const lines = [[listing.price_band ?? priceLabel(listing.price_inr), listing.locality].filter(Boolean).join(' · ')];
  const { share, shareSheet } = useItemShare({ module: 'market', id, title, lines, thumb: media[0]?.uri });

  return (
    <>
      <Stack>
        <ItemMedia media={media} openLabel={t('photos')} />
        {viewer.is_owner && <BackOnPicture isBesideThree />}
        <ItemActions
          module="market"
          id={id}
          onShare={share}
          onReport={() => contact.requireSignIn() && setReporting(true)}
        />
        {shareSheet}
      </Stack>
      <Stack gap="sm" padX={16} style={{ paddingTop: 12 }}>
        {!listing.is_active && <InfoNote tone="warn" text={t(whyNotLive(listing))} />}
        {isPromised && <InfoNote tone="warn" text={t('md_promised')} />}
        <Row wrap gap="xs">
          <Pill
            label={t(purposeTag(listing).text)}
            color={COLOR.onDark}
            background={isService ? serviceBlue : productGreen}
          />
          <Pill
            color={primary}
            background={primarySoft}
            label={marketCatLabel(listing.category_id, listing.category_label ?? '', lang)}
          />
          {!isService && <Pill {...LISTING_CONDITION_BADGES[condition]} label={t(`r_cond_${condition}`)} />}
          {listing.is_negotiable && listing.price_inr !== 0 && <Pill label={t('mp_negotiable')} />}
        </Row>
        <Text heading size="h3" weight={900} leading={1.35}>
          {title}
        </Text>
        {listing.price_inr == null && listing.price_band ? (
          <Tap row wrap gap="sm" onPress={contact.open}>
            <Text size="h2" weight={900} color={primary}>
              {listing.price_band}
            </Text>
            <Pill tone="brand" icon="lock-closed" label={t('md_unlock_exact_price')} style={{ alignSelf: 'center' }} />
          </Tap>
        ) : (
          <Text size="h2" weight={900} color={primary}>
            {priceOrBand(listing)}
          </Text>
        )}
        <Fact icon="location" text={areaName(listing.locality) || t('mp_local_area')} />
        {listing.pickup_location ? (
          <Fact icon="people" text={t('mp_meetup', { place: listing.pickup_location })} />
        ) : (
          contact.isLocked &&
          listing.has_meeting_place && (
            <Tap least={36} justify="center" onPress={contact.open}>
              <Fact icon="lock-closed" tone="brandDeep" text={t('md_meetup_after_unlock')} />
            </Tap>
          )
        )}
        {listing.is_active && free > 1 && <Fact icon="layers" text={t('x_marketplace_detail_of_avail', { v: free })} />}
        <Fact icon="time" text={t('md_posted', { date: formatDate(listing.created_at, lang) })} />
        {listing.rating_count ? (
          <Fact icon="star" text={`${Number(listing.rating_avg).toFixed(1)}/10 (${listing.rating_count})`} />
        ) : null}
        <SpecHighlights fields={fields} />
      </Stack>
      <ReportSheet
        visible={isReporting}
        onClose={() => setReporting(false)}
        title={t('md_report_listing')}
        reasons={LISTING_REPORT_REASONS}
        send={(reason, details) => reportListing({ listingId: id, reason, description: details.trim() || null })}
      />
    </>
  );
}

function whyNotLive({ status, moderation_status }: ListingPage['listing']) {
  if (status === 'sold_out') return 'md_sold_out';
  return status === 'active' && moderation_status === 'pending_review' ? 'md_awaits_review' : 'md_not_for_sale';
}

function Fact({ icon, text, tone = 'body' }: { icon: Glyph; text: string; tone?: 'body' | 'brandDeep' }) {
  return (
    <Row gap="sm">
      <Icon name={icon} size={16} tone={tone} />
      <Text grow tone={tone}>
        {text}
      </Text>
    </Row>
  );
}
