import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageTitle } from '@/design/basics/PageTitle';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { DetailSkeleton, DetailState } from '@/design/basics/skeletons';
import { Section } from '@/design/detail/detailKit';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { CachedImage } from '@/design/media/CachedImage';
import { ListPanel } from '@/design/overlays/ListPanel';
import { at, atf, type TextKey } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR, type FontTable, MODULE, RADIUS, SHADOW, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import {
  type DiscoverFeeConfig,
  type DiscoverPlace,
  DOCTOR_CATEGORY_IDS,
  fetchDiscoverFeeConfig,
  fetchMyPlaces,
  fetchOwnerAnalytics,
  resolveOwnerFee,
  toggleOpenClose,
} from '@/lib/api/discover';
import { usePagedList } from '@/lib/loading/pagedList';
import { useItem } from '@/lib/loading/useItem';
import AppHeader from '@/shared/header/AppHeader';
import { shareItem } from '@/shared/items/shareItem';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import { useReadWhenFocused } from '@/shared/navigation/useReadWhenFocused';
import { Doctors } from './Doctors';
import { formatDay } from './formatDay';
import { PlaceStatus, StatusBadge } from './PlaceStatus';
import { Subscription } from './Subscription';
import { useOwnerAction } from './useOwnerAction';

const MY_PLACES = { load: () => fetchMyPlaces() };

/** Where people look after the places that they have listed. */
export function OwnerDashboardScreen() {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const { left, right } = useSafeAreaInsets();
  const styles = useFontStyles(makeStyles);
  const hasTabBar = useHasTabBar();
  const bottom = useFooterPadding(22);
  const list = usePagedList(MY_PLACES);
  useReadWhenFocused(list);
  const { items, loading, error, refreshing, refresh, reload } = list;
  const [chosenId, choose] = useState<string>();
  const place = items.find(({ id }) => id === chosenId) ?? items[0];
  const addPlace = () => navigation.navigate('PostDiscover');

  const frame = (content: React.ReactNode) => (
    <View style={[styles.page, { paddingLeft: left, paddingRight: right }]}>
      <AppHeader />
      {content}
    </View>
  );
  const title = <PageTitle title={at('od_title', lang)} />;
  if (!place && loading) return frame(<DetailSkeleton hero={false} sections={3} />);
  if (!place && error)
    return frame(
      <>
        {title}
        <DetailState kind="failed" moduleKey="discover" onRetry={reload} onBack={() => navigation.goBack()} />
      </>,
    );
  if (!place)
    return frame(
      <>
        {title}
        <ListPanel
          icon="location-outline"
          color={MODULE.discover.dark}
          title={at('od_no_places', lang)}
          button={{ icon: 'add', label: at('od_no_places_desc', lang), onPress: addPlace }}
        />
      </>,
    );
  return frame(
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} colors={[MODULE.discover.dark]} />}
        contentContainerStyle={{ paddingBottom: bottom + 80 }}
      >
        {title}
        {items.length > 1 && <PlaceSelector places={items} chosen={place} onChoose={choose} />}
        <Dashboard key={place.id} place={place} reload={reload} />
      </ScrollView>
      {!hasTabBar && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={a11yLabel('a11y_add')}
          onPress={addPlace}
          style={[styles.add, { bottom }]}
        >
          <Ionicons name="add" size={28} color={COLOR.onDark} />
        </Pressable>
      )}
    </>,
  );
}

type SelectorProps = { places: DiscoverPlace[]; chosen: DiscoverPlace; onChoose: (id: string) => void };

function PlaceSelector({ places, chosen, onChoose }: SelectorProps) {
  const styles = useFontStyles(makeStyles);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.selector}>
      {places.map((place) => (
        <Pressable
          key={place.id}
          accessibilityRole="button"
          accessibilityLabel={place.placeName}
          aria-selected={place === chosen}
          aria-pressed={place === chosen}
          onPress={() => onChoose(place.id)}
          style={[styles.tile, place === chosen && { borderColor: MODULE.discover.dark }]}
        >
          {place.photos[0] && <CachedImage source={{ uri: place.photos[0] }} style={styles.thumb} />}
          <View style={styles.tileWords}>
            <Text numberOfLines={1} style={styles.name}>
              {place.placeName}
            </Text>
            <StatusBadge status={place.status} />
          </View>
        </Pressable>
      ))}
    </ScrollView>
  );
}

type DashboardProps = { place: DiscoverPlace; reload: () => Promise<void> };

function Dashboard({ place, reload }: DashboardProps) {
  const fees = useFees(place.cityId);
  const isOwners = place.posterType === 'owner';
  const isLive = place.status === 'live';
  const fee = fees ? resolveOwnerFee(fees, place.categoryId) : place.subscriptionFeeNc || null;
  return (
    <>
      <PlaceStatus place={place} />
      {isLive && isOwners && <OpenSwitch place={place} reload={reload} />}
      {isLive && <Analytics place={place} />}
      {isOwners && <Subscription place={place} fee={fee} onChange={reload} />}
      {DOCTOR_CATEGORY_IDS.has(place.categoryId) && <Doctors placeId={place.id} />}
      <QuickActions place={place} />
    </>
  );
}

function useFees(cityId: string): DiscoverFeeConfig | undefined {
  const [fees, setFees] = useState<DiscoverFeeConfig>();
  useEffect(() => {
    let here = true;
    fetchDiscoverFeeConfig({ cityId }).then((found) => here && setFees(found));
    return () => {
      here = false;
    };
  }, [cityId]);
  return fees;
}

function OpenSwitch({ place, reload }: DashboardProps) {
  const { lang } = useLanguage();
  const { busy, run } = useOwnerAction(reload);
  const isOpen = place.isOpen !== false;
  const when = formatDay(place.updatedAt) || at('od_just_now', lang);
  return (
    <Section title={at('od_store_status', lang)}>
      <SwitchRow
        title={at(isOpen ? 'od_currently_open' : 'od_currently_closed', lang)}
        body={atf('od_last_updated', lang, { when })}
        value={isOpen}
        disabled={busy}
        onChange={(isOpen) =>
          run({
            name: 'Toggle',
            send: () => toggleOpenClose({ placeId: place.id, isOpen }),
            done: isOpen ? 'od_status_open' : 'od_status_closed',
            failed: 'od_error_update',
          })
        }
      />
    </Section>
  );
}

function Analytics({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const { item, status } = useItem(useCallback(() => fetchOwnerAnalytics({ placeId: place.id }), [place.id]));
  const boxes: [Glyph, TextKey, number][] = item
    ? [
        ['eye', 'od_views', item.views],
        ['bookmark', 'od_saves', item.saves],
        ['share-social', 'od_shares', item.shares],
        ['flag', 'od_reports', place.reportCount],
      ]
    : [];
  return (
    <Section title={at('od_analytics', lang)}>
      {status === 'loading' ? (
        <ActivityIndicator color={MODULE.discover.dark} />
      ) : item ? (
        <View style={styles.boxes}>
          {boxes.map(([icon, label, count]) => (
            <View key={label} accessible style={styles.box}>
              <Ionicons name={icon} size={20} color={MODULE.discover.dark} />
              <Text style={styles.count}>{count.toLocaleString('en-IN')}</Text>
              <Text style={styles.note}>{at(label, lang)}</Text>
            </View>
          ))}
        </View>
      ) : (
        <Text style={styles.note}>{at('od_analytics_empty', lang)}</Text>
      )}
    </Section>
  );
}

function QuickActions({ place }: { place: DiscoverPlace }) {
  const navigation = useNavigation();
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const { id, placeName, shortDescription } = place;
  const actions: [Glyph, TextKey, () => void][] = [
    ['pencil', 'od_edit_place', () => navigation.navigate('SubmitCorrection', { placeId: id })],
    ['eye', 'od_view_public', () => navigation.navigate('DiscoverDetail', { placeId: id })],
    [
      'share-social',
      'od_share',
      () => shareItem({ module: 'discover', id, title: placeName, lines: [shortDescription] }),
    ],
  ];
  return (
    <Section title={at('od_quick_actions', lang)}>
      <View style={styles.boxes}>
        {actions.map(([icon, label, onPress]) => (
          <Pressable key={label} accessibilityRole="button" onPress={onPress} style={[styles.box, styles.action]}>
            <Ionicons name={icon} size={22} color={MODULE.discover.dark} />
            <Text style={styles.actionLabel}>{at(label, lang)}</Text>
          </Pressable>
        ))}
      </View>
    </Section>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: COLOR.surface },
    selector: { gap: SPACE.md, paddingHorizontal: 16, paddingTop: SPACE.lg },
    tile: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.md,
      maxWidth: 240,
      padding: SPACE.sm,
      borderWidth: 2,
      borderColor: COLOR.line,
      borderRadius: RADIUS.md,
    },
    thumb: { width: 48, height: 48, borderRadius: RADIUS.sm },
    tileWords: { flexShrink: 1, alignItems: 'flex-start', gap: SPACE.xs },
    name: { fontSize: font.body, fontWeight: '800', color: COLOR.ink },
    boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
    box: {
      flexGrow: 1,
      flexBasis: 5.2 * font.meta,
      alignItems: 'center',
      gap: 2,
      paddingVertical: SPACE.md,
      backgroundColor: COLOR.bg,
      borderRadius: RADIUS.sm,
    },
    count: { fontSize: font.h3, fontWeight: '900', color: COLOR.ink },
    note: { fontSize: font.meta, color: COLOR.muted },
    action: { minHeight: font.minTap, backgroundColor: MODULE.discover.tint },
    actionLabel: { fontSize: font.body, fontWeight: '800', color: MODULE.discover.dark },
    add: {
      position: 'absolute',
      right: 18,
      width: 58,
      height: 58,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: MODULE.discover.dark,
      borderRadius: 29,
      ...SHADOW.lift,
    },
  });
