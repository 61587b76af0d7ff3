import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Badge, Rows, Section, Standing, Words } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import MediaLightbox from '@/design/media/MediaLightbox';
import { at, atf } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, type FontTable, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import type { DiscoverPlace } from '@/lib/api/discover';
import {
  buildDetailGroups,
  type DetailGroups,
  extractExtraPhotoSets,
  normalizeOperatingHours,
} from '@/lib/discover/placeDetailFormat';
import { ReviewVoteBar } from '@/shared/items/ReviewVoteBar';
import { useAuth } from '@/state/AuthProvider';
import { useMyProfile } from '@/state/useMyProfile';
import { LockedContacts, UnlockedUntil } from './PlaceAccess';
import { PlaceContacts } from './PlaceContacts';
import { PlaceLocation } from './PlaceLocation';
import { hasContacts, openState, shownElsewhere, splitCategoryData } from './placeDetails';
import type { PlaceUnlock } from './usePlaceUnlock';

type Props = {
  place: DiscoverPlace;
  unlock: PlaceUnlock;
  /** Where on the page that stands which is paid for: the contacts, or the address if there are none. */
  onContactsLayout(y: number): void;
};

/** All else that there is to say about a place, down to its contacts. */
export function PlaceBody({ place, unlock, onContactsLayout }: Props) {
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const text = useFontStyles(texts);
  const { user } = useAuth();
  const profile = useMyProfile();
  const addressAt = useRef(0);
  const isOwner = user !== null && user.id === place.pioneerId;
  const { publicData } = splitCategoryData(place.categoryData);
  const { facts, features, chipGroups } = buildDetailGroups(publicData, place.categoryId, {
    lang,
    ...shownElsewhere(place),
  });
  const description = place.longDescription || place.shortDescription;
  const isUnderReview = place.status === 'pending' || place.status === 'in_review';
  const mayVote = profile !== null && profile.verification_level >= 1 && !isOwner && !profile.is_admin;

  return (
    <>
      {isUnderReview && mayVote && (
        <Section>
          <ReviewVoteBar module="discover" id={place.id} />
        </Section>
      )}
      <View
        onLayout={({ nativeEvent }) => {
          addressAt.current = nativeEvent.layout.y;
        }}
      >
        <Section>
          {place.seesContacts && <PlaceLocation place={place} />}
          {!place.seesContacts && !unlock.closedBecause && (
            <Pressable
              accessibilityRole="button"
              disabled={unlock.busy}
              onPress={unlock.start}
              style={[styles.teaser, { minHeight: Math.max(48, tap) }]}
            >
              <Ionicons name="lock-closed" size={18} color={MODULE.discover.dark} />
              <Text style={text.teaser}>{atf('dd_locked_teaser', lang, { fee: place.unlockFeeNc })}</Text>
              {unlock.busy ? (
                <ActivityIndicator size={18} color={MODULE.discover.dark} />
              ) : (
                <Ionicons name="chevron-forward" size={18} color={COLOR.muted} />
              )}
            </Pressable>
          )}
          {place.tags.length > 0 && <Words words={place.tags.map((tag) => `#${tag.replace(/^#/, '')}`)} />}
        </Section>
      </View>
      {description ? (
        <Section title={at('dd_description', lang)}>
          <Text selectable style={text.body}>
            {description}
          </Text>
        </Section>
      ) : null}
      {chipGroups.length > 0 && (
        <Section title={at('dd_good_to_know', lang)}>
          {chipGroups.map(({ key, label, chips }) => (
            <View key={key} style={styles.group}>
              <Text style={text.group}>{label}</Text>
              <Words words={chips} />
            </View>
          ))}
        </Section>
      )}
      <ExtraPhotos place={place} />
      {features.length > 0 && (
        <Section title={at('dd_facilities', lang)}>
          <Facilities features={features} />
        </Section>
      )}
      {facts.length > 0 && (
        <Section title={at('dd_details', lang)}>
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
                title={at('dd_your_listing', lang)}
                body={at('dd_your_listing_sub', lang)}
              />
            )}
          </Section>
        ) : null}
        {place.seesContacts ? <PlaceContacts place={place} /> : <LockedContacts place={place} unlock={unlock} />}
      </View>
    </>
  );
}

/** Photos of one kind, such as a menu's. Pressed, they open among themselves. */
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
              <Pressable
                key={uri}
                accessibilityRole="button"
                accessibilityLabel={`${label}, ${index + 1} / ${urls.length}`}
                onPress={() => {
                  setShown({ urls, index });
                  setIsOpen(true);
                }}
              >
                <CachedImage source={{ uri }} style={styles.extra} />
              </Pressable>
            ))}
          </ScrollView>
        </Section>
      ))}
      <MediaLightbox visible={isOpen} media={shown?.urls} index={shown?.index} onClose={() => setIsOpen(false)} />
    </>
  );
}

function Facilities({ features }: Pick<DetailGroups, 'features'>) {
  const { lang } = useLanguage();
  const { scale } = useAccessibility();
  const text = useFontStyles(texts);
  return (
    <View style={styles.facilities}>
      {features.map(({ key, label, on }) => (
        <View
          key={key}
          accessible
          accessibilityLabel={atf('dd_a11y_facility', lang, {
            label,
            state: at(on ? 'dd_available' : 'dd_not_available', lang),
          })}
          style={[styles.facility, { flexBasis: scale(130) }]}
        >
          <Ionicons
            name={on ? 'checkmark-circle' : 'close-circle'}
            size={18}
            color={on ? COLOR.success : COLOR.faint}
          />
          <Text style={[text.facility, !on && text.missing]}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

function Hours({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const text = useFontStyles(texts);
  const { is24x7, rows } = normalizeOperatingHours(place.operatingHours, lang);
  const open = openState(place, lang);
  if (!is24x7 && rows.length === 0) return null;
  return (
    <Section
      title={at('dd_opening_hours', lang)}
      right={
        open && <Badge icon="ellipse" label={open.label} color={open.isOpen ? COLOR.successDark : COLOR.dangerDark} />
      }
    >
      {is24x7 ? (
        <View style={styles.always}>
          <Ionicons name="infinite" size={20} color={COLOR.successDark} />
          <Text style={text.body}>{at('dd_open24_daily', lang)}</Text>
        </View>
      ) : (
        <Rows
          rows={rows.map(({ key, day, text, closed, isToday }) => ({
            key,
            label: isToday ? day + at('dd_today_suffix', lang) : day,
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
  teaser: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    backgroundColor: MODULE.discover.tint,
    borderRadius: RADIUS.md,
  },
  group: { gap: SPACE.sm },
  extras: { gap: SPACE.md },
  extra: { width: 120, height: 120, borderRadius: RADIUS.sm },
  facilities: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
  facility: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  always: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
});
const texts = (font: FontTable) =>
  StyleSheet.create({
    teaser: { flex: 1, fontSize: font.body, fontWeight: '800', color: MODULE.discover.dark },
    body: { flexShrink: 1, fontSize: font.body, lineHeight: Math.round(font.body * 1.6), color: COLOR.body },
    group: {
      fontSize: font.label,
      fontWeight: '800',
      letterSpacing: 0.4,
      textTransform: 'uppercase',
      color: COLOR.muted,
    },
    facility: { flexShrink: 1, fontSize: font.body, fontWeight: '600', color: COLOR.ink },
    missing: { textDecorationLine: 'line-through', color: COLOR.muted },
  });
