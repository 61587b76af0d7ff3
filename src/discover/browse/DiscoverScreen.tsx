import Ionicons from '@expo/vector-icons/Ionicons';
import { useCallback, useMemo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { BrowseFrame } from '@/design/browse/BrowseFrame';
import { FeedShelf } from '@/design/browse/FeedShelf';
import friendlyError, { isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { ListPanel, type ListPanelProps } from '@/design/overlays/ListPanel';
import { at, atf } from '@/design/texts/discover';
import { COLOR, type FontTable, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import type { DiscoverPlace, PlaceSort } from '@/lib/api/discover';
import { handOver } from '@/lib/loading/handOver';
import { useHasNetwork } from '@/lib/loading/useHasNetwork';
import { ChooseCityPanel } from '@/shared/city/ChooseCityPanel';
import AppHeader from '@/shared/header/AppHeader';
import { useSaveToggle } from '@/shared/items/useSaveToggle';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useHasTabBar } from '@/shared/navigation/useHasTabBar';
import { useCity } from '@/state/CityProvider';
import { PlaceCard } from '../public/PlaceCard';
import { DiscoverBand } from './DiscoverBand';
import { DiscoverFilterSheet } from './DiscoverFilterSheet';
import { countActiveFilters, EMPTY_FILTERS, getSortLabel } from './discoverFilters';
import { SavedPlacesSheet } from './SavedPlacesSheet';
import { usePlaces } from './usePlaces';

/** The places of the city that the person looks at. */
export function DiscoverScreen() {
  useScreenTrack('discover', 'discover');
  const { lang } = useLanguage();
  const { selectedCity, hydrating } = useCity();
  const { navigate } = useGatedNavigation();
  const hasTabBar = useHasTabBar();
  const { isSaved, toggleSaved } = useSaveToggle('discover');

  const [filters, setFilters] = useState(EMPTY_FILTERS);
  const [sort, setSort] = useState<PlaceSort>('feed_score');
  const [query, setQuery] = useState('');
  const [isTyping, setTyping] = useState(false);
  const [sheet, setSheet] = useState<'filters' | 'saved'>();
  const closeSheet = () => setSheet(undefined);

  const cityId = selectedCity?.id;
  const hasNoCity = !selectedCity && !hydrating;
  const [filteredCity, setFilteredCity] = useState(cityId);
  if (cityId !== filteredCity) {
    setFilteredCity(cityId);
    setFilters(EMPTY_FILTERS);
  }
  const city = selectedCity ? cityName(selectedCity, lang) : at('your_city', lang);
  const { list, isSearching, words, sights, areas } = usePlaces(cityId, filters, sort, query, sheet === 'filters');
  const { items, loading, error, reload } = list;
  const hasNetwork = useHasNetwork();

  const openDetail = useCallback((placeId: string) => void navigate('DiscoverDetail', { placeId }), [navigate]);
  const openPlace = useCallback(
    (place: DiscoverPlace) => {
      handOver(place);
      openDetail(place.id);
    },
    [openDetail],
  );
  const addPlace = () => void navigate('PostDiscover');
  const clearAll = () => {
    setFilters(EMPTY_FILTERS);
    setSort('feed_score');
  };

  const isNarrowed = countActiveFilters(filters) > 0 || Boolean(filters.categoryId);
  const tiles = useMemo(
    () => sights.items.map((place) => tileOf(place, lang, openPlace)),
    [sights.items, lang, openPlace],
  );

  function emptyPanel(): ListPanelProps {
    const retry = (label: string) => ({ icon: 'refresh' as const, label, onPress: () => void reload() });
    if (!hasNetwork || isOffline(error))
      return {
        icon: 'cloud-offline-outline',
        color: COLOR.warn,
        title: at('disc_offline_title', lang),
        body: at('disc_offline_sub', lang),
        button: retry(at('retry', lang)),
      };
    if (error)
      return {
        icon: 'alert-circle-outline',
        color: COLOR.danger,
        title: at('disc_err_title', lang),
        body: friendlyError(error, lang),
        button: retry(at('disc_try_again', lang)),
      };
    if (isSearching)
      return {
        icon: 'search-outline',
        color: COLOR.muted,
        title: atf('disc_no_match_title', lang, { query: words }),
        body: at('disc_no_match_sub', lang),
        button: { icon: 'close-circle-outline', label: at('disc_clear_search', lang), onPress: () => setQuery('') },
      };
    if (isNarrowed || sort !== 'feed_score')
      return {
        icon: 'funnel-outline',
        color: COLOR.brandDeep,
        title: at('disc_no_filter_match_title', lang),
        body: at('disc_no_filter_match_sub', lang),
        button: { icon: 'close-circle-outline', label: at('disc_clear_filters', lang), onPress: clearAll },
      };
    return {
      icon: 'compass-outline',
      color: COLOR.brandDeep,
      title: at('disc_no_places', lang),
      body: at('disc_no_places_desc', lang),
      button: { icon: 'add-circle', label: at('disc_add_place', lang), onPress: addPlace },
    };
  }

  return (
    <View style={{ flex: 1 }}>
      <AppHeader />
      <BrowseFrame
        locked={isTyping}
        band={
          <DiscoverBand
            {...{ lang, city, query, filters, sort }}
            onSearch={setQuery}
            onTyping={setTyping}
            onFilter={(change) => setFilters({ ...filters, ...change })}
            onSort={setSort}
            onClear={clearAll}
            onOpenFilters={() => setSheet('filters')}
            onOpenSaved={() => setSheet('saved')}
          />
        }
        list={hasNoCity || !hasNetwork ? { ...list, loading: null } : list}
        onRefresh={() => void sights.reload()}
        renderItem={(place) => (
          <PlaceCard place={place} lang={lang} isSaved={isSaved(place.id)} onPress={openPlace} onSave={toggleSaved} />
        )}
        header={
          <>
            {!isSearching && !isNarrowed && (
              <FeedShelf
                moduleKey="discover"
                title={at('disc_highlights', lang)}
                subtitle={at('disc_landmarks_sub', lang)}
                tiles={tiles}
              />
            )}
            {items.length > 0 && (
              <ResultsRow
                text={
                  isSearching
                    ? atf(items.length === 1 ? 'disc_results_one' : 'disc_results_many', lang, {
                        count: items.length,
                        query: words,
                      })
                    : atf(items.length === 1 ? 'disc_places_one' : 'disc_places_many', lang, {
                        count: `${items.length}${list.hasMore ? '+' : ''}`,
                      })
                }
                sort={getSortLabel(sort, lang)}
                onSort={() => setSheet('filters')}
              />
            )}
          </>
        }
        empty={hasNoCity ? <ChooseCityPanel /> : <ListPanel {...emptyPanel()} />}
        end={isSearching ? undefined : atf('disc_seen_everything', lang, { city })}
        add={hasTabBar ? undefined : { label: at('disc_a11y_add_place', lang), onPress: addPlace }}
      />
      <DiscoverFilterSheet
        visible={sheet === 'filters'}
        onClose={closeSheet}
        filters={filters}
        sortBy={sort}
        neighborhoods={areas.items}
        loadingNeighborhoods={Boolean(areas.loading)}
        resultCount={loading === 'first' ? undefined : items.length}
        lang={lang}
        onApply={(filters, sort) => {
          setFilters(filters);
          setSort(sort);
        }}
      />
      <SavedPlacesSheet visible={sheet === 'saved'} onClose={closeSheet} onNavigate={openDetail} />
    </View>
  );
}

const tileOf = (place: DiscoverPlace, lang: string, open: (place: DiscoverPlace) => void) => ({
  id: place.id,
  image: place.photos[0],
  icon: 'compass' as const,
  tag: { icon: 'star' as const, text: getDiscoverCategoryLabel(place.categoryId, lang) },
  title: place.placeName,
  meta: place.shortDescription,
  onPress: () => open(place),
});

function ResultsRow({ text, sort, onSort }: { text: string; sort: string; onSort: () => void }) {
  const styles = useFontStyles(makeStyles);
  return (
    <View style={styles.results}>
      <Text style={styles.count}>{text}</Text>
      <Pressable accessibilityRole="button" onPress={onSort} style={styles.sort}>
        <Ionicons name="swap-vertical" size={16} color={COLOR.brandDeep} />
        <Text style={styles.sortLabel}>{sort}</Text>
      </Pressable>
    </View>
  );
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    results: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: SPACE.md,
      paddingHorizontal: 16,
    },
    count: { flexShrink: 1, fontSize: font.meta, fontWeight: '800', color: COLOR.body },
    sort: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: font.minTap },
    sortLabel: { fontSize: font.meta, fontWeight: '800', color: COLOR.brandDeep },
  });
