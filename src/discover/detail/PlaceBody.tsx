import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Badge, Rows, Section, Standing, Words } from '@/design/detail/detailKit';
import { LockedRow } from '@/design/detail/LockedRow';
import { useLanguage } from '@/design/language/language';
import { Note } from '@/design/listings/listingKit';
import { CachedImage } from '@/design/media/CachedImage';
import MediaLightbox from '@/design/media/MediaLightbox';
import { useText } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { castDiscoverVote } from '@/lib/api/discover/placeReviews';
import { normalizeOperatingHours } from '@/lib/discover/openingHours';
import { ReportFraudButton } from '@/moderation/public/ReportFraudButton';
import { UnlockOffer } from '@/shared/credits/UnlockOffer';
import type { Unlock } from '@/shared/credits/useUnlock';
import { ReasonNote } from '@/shared/items/ReasonNote';
import { ReviewVoteBar } from '@/shared/items/ReviewVoteBar';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { PlaceContacts } from './PlaceContacts';
import { PlaceLocation } from './PlaceLocation';
import { buildDetailGroups, type DetailGroups, extractExtraPhotoSets } from './placeDetailFormat';
import { hasContacts, openState, splitCategoryData } from './placeDetails';
import { UnlockedUntil } from './UnlockedUntil';
import { unlockPromises } from './unlockPromises';

type Props = {
  place: DiscoverPlace;
  unlock: Unlock;
  /** Where the paid part stands on the page: the contacts, or the address if there are none. */
  onContactsLayout(y: number): void;
};

/** Everything else about a place, down to its contacts. */
export function PlaceBody({ place, unlock, onContactsLayout }: Props) {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  const { user } = useAuth();
  const profile = useMyProfile();
  const addressAt = useRef(0);
  const isOwner = user !== null && user.id === place.pioneerId;
  const { publicData } = splitCategoryData(place.categoryData);
  const { facts, features, chipGroups } = buildDetailGroups(publicData, place.categoryId, {
    lang,
    hasPrice: Boolean(place.priceRange),
  });
  const locked = unlockPromises(place);
  const description = place.longDescription || place.shortDescription;
  const isUnderReview = place.status === 'pending' || place.status === 'in_review';
  const mayVote = profile !== null && profile.verification_level >= 1 && !isOwner && !profile.is_admin;

  return (
    <>
      {place.status === 'removed' && (
        <Section>
          <Note tone="danger" icon="ban-outline" text={t(place.isAutoRemoved ? 'od_reported' : 'dd_removed')} />
          {place.isTakenDown && <ReasonNote reason={String(place.categoryData._reject_reason ?? '')} />}
        </Section>
      )}
      {isUnderReview && mayVote && (
        <Section>
          <ReviewVoteBar
            module="discover"
            castVote={(vote, reason) => castDiscoverVote({ placeId: place.id, vote, reason })}
          />
        </Section>
      )}
      <ReportFraudButton
        module="discover"
        contentId={place.id}
        isAdmin={profile?.is_admin}
        isModerator={profile?.is_moderator}
      />
      <View
        onLayout={({ nativeEvent }) => {
          addressAt.current = nativeEvent.layout.y;
        }}
      >
        <Section>
          {place.seesContacts && <PlaceLocation place={place} />}
          {!place.seesContacts && place.has.location && !unlock.closedBecause && (
            <LockedRow
              title={t('dd_locked_teaser', { fee: place.unlockFeeNc })}
              busy={unlock.busy}
              onPress={unlock.start}
            />
          )}
          {place.tags.length > 0 && <Words words={place.tags.map((tag) => `#${tag.replace(/^#/, '')}`)} />}
        </Section>
      </View>
      {description ? (
        <Section title={t('dd_description')}>
          <Text selectable leading={1.6} tone="body">
            {description}
          </Text>
        </Section>
      ) : null}
      {chipGroups.length > 0 && (
        <Section title={t('dd_good_to_know')}>
          {chipGroups.map(({ key, label, chips }) => (
            <Stack key={key} gap="sm">
              <Text size="label" weight={800} tone="muted" style={styles.group}>
                {label}
              </Text>
              <Words words={chips} />
            </Stack>
          ))}
        </Section>
      )}
      <ExtraPhotos place={place} />
      {features.length > 0 && (
        <Section title={t('dd_facilities')}>
          <Facilities features={features} />
        </Section>
      )}
      {facts.length > 0 && (
        <Section title={t('dd_details')}>
          <Rows rows={facts} />
        </Section>
      )}
      <Hours place={place} />

      <View
        onLayout={({ nativeEvent }) => onContactsLayout(hasContacts(place) ? nativeEvent.layout.y : addressAt.current)}
      >
        {place.seesContacts && (place.unlockedUntil || isOwner) ? (
          <Section>
            {place.unlockedUntil && <UnlockedUntil until={place.unlockedUntil} />}
            {isOwner && (
              <Standing
                icon="person-circle"
                tone="info"
                title={t('dd_your_listing')}
                body={t('dd_your_listing_sub')}
                onPress={() => navigation.navigate('OwnerDashboard', { placeId: place.id })}
              />
            )}
          </Section>
        ) : null}
        {place.seesContacts && <PlaceContacts place={place} />}
        {!place.seesContacts && locked.length > 0 && (
          <UnlockOffer
            withContact={place.has.number}
            unlock={unlock}
            title={t('dd_unlock_title')}
            bullets={locked.map((key) => t(key))}
            keepNote={t('ddsx_one_time_open_for_30')}
          />
        )}
      </View>
    </>
  );
}

/** Photos of one kind, such as a menu's. A press opens a gallery of only these. */
function ExtraPhotos({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const [shown, setShown] = useState<{ urls: string[]; index: number }>();
  const [isOpen, setIsOpen] = useState(false);
  const sets = extractExtraPhotoSets(place.categoryData, place.categoryId, lang);
  return (
    <>
      {sets.map(({ key, label, urls }) => (
        <Section key={key} title={label}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.extras}>
            {urls.map((uri, index) => (
              <Tap
                key={uri}
                label={`${label}, ${index + 1} / ${urls.length}`}
                onPress={() => {
                  setShown({ urls, index });
                  setIsOpen(true);
                }}
              >
                <CachedImage source={{ uri }} style={styles.extra} />
              </Tap>
            ))}
          </ScrollView>
        </Section>
      ))}
      <MediaLightbox visible={isOpen} media={shown?.urls} index={shown?.index} onClose={() => setIsOpen(false)} />
    </>
  );
}

function Facilities({ features }: Pick<DetailGroups, 'features'>) {
  const t = useText();
  const { scale } = useAccessibility();
  return (
    <Row wrap gap="md">
      {features.map(({ key, label, on }) => (
        <Row
          key={key}
          accessible
          accessibilityRole="image"
          accessibilityLabel={t('dd_a11y_facility', { label, state: t(on ? 'dd_available' : 'dd_not_available') })}
          gap="sm"
          style={{ flexGrow: 1, flexBasis: scale(130) }}
        >
          <Icon name={on ? 'checkmark-circle' : 'close-circle'} size={18} tone={on ? 'success' : 'faint'} />
          <Text shrink weight={600} tone={on ? 'ink' : 'muted'} style={!on && styles.missing}>
            {label}
          </Text>
        </Row>
      ))}
    </Row>
  );
}

function Hours({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const { lang } = useLanguage();
  const { is24x7, rows } = normalizeOperatingHours(place.operatingHours, lang);
  const open = openState(place, lang);
  if (!is24x7 && rows.length === 0) return null;
  return (
    <Section
      title={t('dd_opening_hours')}
      right={
        open && <Badge icon="ellipse" label={open.label} color={open.isOpen ? COLOR.successDark : COLOR.dangerDark} />
      }
    >
      {is24x7 ? (
        <Row gap="md">
          <Icon name="infinite" tone="successDark" />
          <Text shrink tone="body">
            {t('dd_open24_daily')}
          </Text>
        </Row>
      ) : (
        <Rows
          rows={rows.map(({ key, day, text, closed, isToday }) => ({
            key,
            label: isToday ? day + t('dd_today_suffix') : day,
            text,
            tone: closed ? 'danger' : undefined,
            marked: isToday,
          }))}
        />
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  group: { letterSpacing: 0.4, textTransform: 'uppercase' },
  extras: { gap: SPACE.md },
  extra: { width: 120, height: 120, borderRadius: RADIUS.sm },
  missing: { textDecorationLine: 'line-through' },
});
