import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, Pressable, SectionList, StyleSheet, Text, View } from 'react-native';
import { Field, SecondaryButton } from '@/design/forms/onboardingUi';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { at, atf } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { useScaledStyles } from '@/design/theme/textScale';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { type CityRecord, cityName, fetchAllCities, stateName } from '@/lib/api/city';
import { citySections, type SearchableCity, searchable } from './citySearch';

const MOST_CITIES = 800;

type ListProps = { selectedCityId?: string | null; onPick?: (city: CityRecord) => void };
type Props = ListProps & { visible: boolean; onClose: () => void };

/** Picks one city. What that means, and closing the sheet, is up to the caller. */
export default function CitySwitchModal({ visible, onClose, ...list }: Props) {
  const { lang } = useLanguage();
  return (
    <SafeModal
      layout="sheet"
      visible={visible}
      onClose={onClose}
      title={at('x_city_switch_modal_choose_your_city', lang)}
      contentStyle={styles.sheet}
      noScroll
    >
      <CityList {...list} />
    </SafeModal>
  );
}

const count = (n: number) => n.toLocaleString('en-IN');

function CityList({ selectedCityId, onPick }: ListProps) {
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const text = useScaledStyles(texts);
  const [cities, setCities] = useState<SearchableCity[] | null>(null);
  const [search, setSearch] = useState('');
  const sections = useMemo(() => citySections(cities ?? [], search, lang), [cities, search, lang]);
  const found = sections.reduce((sum, { data }) => sum + data.length, 0);
  const current = cities?.find(({ city }) => city.id === selectedCityId)?.city;

  useEffect(() => {
    if (cities) return;
    let here = true;
    fetchAllCities({ limit: MOST_CITIES }).then((all) => here && setCities(all.map(searchable)));
    return () => {
      here = false;
    };
  }, [cities]);

  return (
    <>
      <View style={styles.line}>
        <Ionicons name="location" size={16} color={COLOR.brand} />
        <Text style={text.count}>
          {cities ? atf('cities_found', lang, { found: count(found), all: count(cities.length) }) : at('loading', lang)}
        </Text>
      </View>
      {current && (
        <View style={styles.currentCity}>
          <Ionicons name="checkmark-circle" size={20} color={COLOR.brandDeep} />
          <View style={styles.names}>
            <Text style={text.state}>{at('x_city_switch_modal_current_city', lang)}</Text>
            <Text style={text.city}>
              {cityName(current, lang)}
              <Text style={text.state}>{`  ·  ${stateName(current, lang)}`}</Text>
            </Text>
          </View>
        </View>
      )}
      <Field
        icon="search"
        accessibilityLabel={at('x_city_switch_modal_search_city_or_state', lang)}
        placeholder={at('x_city_switch_modal_search_city_or_state', lang)}
        value={search}
        onChangeText={setSearch}
        autoCorrect={false}
        autoCapitalize="none"
        style={styles.search}
        trailing={
          search !== '' && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={a11yLabel('a11y_close')}
              onPress={() => setSearch('')}
              style={[styles.clear, { minWidth: tap, minHeight: tap }]}
            >
              <Ionicons name="close-circle" size={20} color={COLOR.muted} />
            </Pressable>
          )
        }
      />
      {cities?.length ? (
        <SectionList
          sections={sections}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          stickySectionHeadersEnabled={false}
          style={styles.list}
          renderSectionHeader={({ section }) => (
            <View style={styles.line}>
              <Text accessibilityRole="header" style={text.section}>
                {section.title.toUpperCase()}
              </Text>
              <Text style={text.badge}>{count(section.data.length)}</Text>
            </View>
          )}
          renderItem={({ item }) => (
            <CityRow city={item} isCurrent={item.id === selectedCityId} onPress={() => onPick?.(item)} />
          )}
          ListEmptyComponent={
            <Empty
              icon="search"
              title={at('x_city_switch_modal_no_cities_found', lang)}
              body={at('x_city_switch_modal_try_a_different_spelling_or', lang)}
            />
          }
        />
      ) : cities ? (
        <Empty
          icon="cloud-offline-outline"
          title={at('no_connection_title', lang)}
          body={at('no_connection_body', lang)}
        >
          <SecondaryButton label={at('try_again_short', lang)} onPress={() => setCities(null)} />
        </Empty>
      ) : (
        <View style={styles.empty}>
          <ActivityIndicator color={COLOR.brand} />
          <Text style={text.state}>{at('x_city_switch_modal_loading_cities', lang)}</Text>
        </View>
      )}
    </>
  );
}

type RowProps = { city: CityRecord; isCurrent: boolean; onPress: () => void };

function CityRow({ city, isCurrent, onPress }: RowProps) {
  const { lang } = useLanguage();
  const { tap } = useAccessibility();
  const text = useScaledStyles(texts);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, { minHeight: tap }, isCurrent && styles.currentRow]}
    >
      <Ionicons name={isCurrent ? 'location' : 'location-outline'} size={20} color={COLOR.brand} />
      <View style={styles.names}>
        <Text style={text.city}>{cityName(city, lang)}</Text>
        <Text style={text.state}>{stateName(city, lang)}</Text>
      </View>
      {isCurrent ? (
        <>
          <Ionicons name="checkmark" size={16} color={COLOR.brandDeep} />
          <Text style={text.current}>{at('x_city_switch_modal_current', lang)}</Text>
        </>
      ) : (
        <Ionicons name="chevron-forward" size={18} color={COLOR.faint} />
      )}
    </Pressable>
  );
}

type EmptyProps = PropsWithChildren<{ icon: Glyph; title: string; body: string }>;

function Empty({ icon, title, body, children }: EmptyProps) {
  const text = useScaledStyles(texts);
  return (
    <View style={styles.empty}>
      <Ionicons name={icon} size={32} color={COLOR.faint} />
      <Text style={text.city}>{title}</Text>
      <Text style={[text.state, styles.centered]}>{body}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The same height whatever a search finds.
  sheet: { height: '100%' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 6 },
  currentCity: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderRadius: RADIUS.sm,
    backgroundColor: COLOR.brandTint,
  },
  names: { flex: 1, minWidth: 0 },
  search: { marginTop: 10 },
  clear: { alignItems: 'center', justifyContent: 'center', marginRight: -10 },
  list: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 8, paddingVertical: 8 },
  currentRow: { borderRadius: RADIUS.sm, backgroundColor: COLOR.brandTint },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 16 },
  centered: { textAlign: 'center' },
});
const texts = StyleSheet.create({
  count: { fontSize: 12.5, color: COLOR.muted },
  section: { fontSize: 12.5, fontWeight: '800', color: COLOR.body },
  badge: {
    paddingHorizontal: 7,
    borderRadius: RADIUS.chip,
    backgroundColor: COLOR.fill,
    fontSize: 11.5,
    fontWeight: '700',
    color: COLOR.muted,
  },
  city: { fontSize: 15, fontWeight: '700', color: COLOR.ink },
  state: { fontSize: 12.5, fontWeight: '400', color: COLOR.muted },
  current: { fontSize: 11.5, fontWeight: '700', color: COLOR.brandDeep },
});
